/** Every screen draws without a complaint, and whoever can't see or hit it well can still use it. */
import type { RouteName } from '@/core/navigation/routes.ts';
import { allScenes, showScreen } from '../tools/scenes.ts';
import { expect, test } from './fixtures.ts';

/** Runs in the page: the controls that have no name, or are smaller than a finger. */
function findPoorControls() {
  const roles = ['button', 'link', 'checkbox', 'radio', 'tab', 'switch', 'slider', 'combobox', 'menuitem'];
  const controls = document.querySelectorAll(['input', 'textarea', ...roles.map((role) => `[role=${role}]`)].join());
  const shown = [...controls].filter((control) => control.checkVisibility() && control.ariaDisabled !== 'true');
  const textOf = (node: Node): string => {
    if (!(node instanceof Element)) return node.textContent ?? '';
    return node.ariaHidden === 'true' ? '' : [...node.childNodes].map(textOf).join(' ');
  };
  return shown.flatMap((control) => {
    const name = (control.ariaLabel ?? textOf(control)).trim();
    // A small control holds an invisible larger one, or stands in a block that takes its taps.
    const block = control.parentElement?.closest('[tabindex="-1"]') ?? control;
    const parts = [block, ...control.querySelectorAll('*')].map((each) => each.getBoundingClientRect());
    const boxes = parts.filter(({ width }) => width > 0); // what isn't drawn stands in the page's corner
    const size = (from: 'left' | 'top', to: 'right' | 'bottom') =>
      Math.max(...boxes.map((box) => box[to])) - Math.min(...boxes.map((box) => box[from]));
    const [width, height] = [size('left', 'right'), size('top', 'bottom')];
    const isLine = control.role === 'link' && control.parentElement?.closest('[dir=auto]'); // part of a text
    const isHeaderArrow = control.role === 'link' && /back$/.test(name); // phones draw their own
    if (name && (isLine || isHeaderArrow || Math.min(width, height) > 43.5)) return [];
    return `${control.role ?? control.tagName} "${name}" ${Math.round(width)}×${Math.round(height)}`;
  });
}

const scenes = allScenes();

for (const { area, route, scene } of scenes) {
  test(`${area}: "${route}" opens with its data, and its controls suit a finger`, async ({ phone, server, page }) => {
    await showScreen(phone, server, route, scene);
    await expect.poll(phone.route).toBe(route);
    await expect.poll(() => page.evaluate(findPoorControls)).toEqual([]);
  });
}

test('the screens that need no data open, and their controls suit a finger', async ({ phone, page }) => {
  await phone.open('activeDealer');
  const routes = await phone.bench.run<RouteName[]>('routes');
  for (const route of routes.filter((name) => !scenes.some((each) => each.route === name))) {
    await phone.goTo(route);
    await phone.settled();
    expect.soft([...(await page.evaluate(findPoorControls)), ...phone.problems.splice(0)], route).toEqual([]);
  }
});
