/** Every screen draws without a complaint, and whoever can't see or hit it well can still use it. */
import assert from 'node:assert/strict';
import { parametersOn } from '../tools/screens.mjs';

/** Runs in the page: the controls that have no name, or are smaller than a finger. */
function findPoorControls() {
  const roles = ['button', 'link', 'checkbox', 'radio', 'tab', 'switch', 'slider', 'combobox', 'menuitem'];
  const controls = document.querySelectorAll(['input', 'textarea', ...roles.map((role) => `[role=${role}]`)].join());
  const shown = [...controls].filter((control) => control.checkVisibility() && control.ariaDisabled !== 'true');
  const textOf = (node) => {
    if (node.nodeType === Node.TEXT_NODE) return node.textContent;
    return node.ariaHidden === 'true' ? '' : [...node.childNodes].map(textOf).join(' ');
  };
  return shown.flatMap((control) => {
    const name = (control.ariaLabel ?? textOf(control)).trim();
    // A small control holds an invisible larger one, or stands in a block that takes its taps.
    const block = control.parentElement.closest('[tabindex="-1"]') ?? control;
    const boxes = [block, ...control.querySelectorAll('*')].map((each) => each.getBoundingClientRect());
    const size = (from, to) => Math.max(...boxes.map((box) => box[to])) - Math.min(...boxes.map((box) => box[from]));
    const [width, height] = [size('left', 'right'), size('top', 'bottom')];
    const isLine = control.role === 'link' && control.parentElement.closest('[dir=auto]'); // part of a text
    const isHeaderArrow = control.role === 'link' && /back$/.test(name); // phones draw their own
    if (name && (isLine || isHeaderArrow || Math.min(width, height) > 43.5)) return [];
    return `${control.role ?? control.tagName} "${name}" ${Math.round(width)}×${Math.round(height)}`;
  });
}

export const runs = [
  {
    start: 'activeDealer',
    name: 'every screen opens, and its controls have names and are large enough for a finger',
    async steps({ page, bench, problems, server }) {
      const parameters = parametersOn(server);
      const poor = [];
      for (const route of await bench.run('routes')) {
        await bench.run('open', route, parameters[route]);
        await page.waitForTimeout(400);
        const found = await page.evaluate(findPoorControls);
        const complaints = problems.splice(0);
        poor.push(...[...found, ...complaints].map((line) => `${route}: ${line}`));
      }
      assert.equal(poor.join('\n'), '');
    },
  },
];
