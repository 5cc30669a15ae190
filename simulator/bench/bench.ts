/** The page around the phone frame: what surrounds the phone on the left, what left the app on the right. */
import type { RouteName } from '@/core/navigation/routes.ts';
import { element } from './elements.ts';
import { drawLeft, readMails } from './leftTheApp.ts';
import { refreshParts } from './parts.ts';
import { bench, frame, phone } from './phone.ts';
import { drawSections, showSectionsFor } from './surroundings.ts';

/** Draws the phone smaller where the window is too small for it. The app inside keeps its size. */
function fitPhone() {
  const { offsetWidth, offsetHeight, dataset } = element('phone');
  const hasPanelsBeside = matchMedia('(width > 1000px)').matches;
  const hasPanelBelow = hasPanelsBeside && dataset.orientation === 'landscape';
  const [besides, below] = hasPanelBelow ? [480, 200] : [hasPanelsBeside ? 760 : 120, 32];
  const scale = Math.min(1, (innerHeight - below) / offsetHeight, (innerWidth - besides) / offsetWidth);
  element('phone').style.transform = `scale(${scale})`;
  Object.assign(element('place').style, { width: `${offsetWidth * scale}px`, height: `${offsetHeight * scale}px` });
}

function followScreen() {
  // Until the app has drawn something, it can't be asked.
  const isDrawn = frame.contentDocument?.querySelector('#root')?.childElementCount;
  const route = isDrawn && phone.address('gallery') === undefined && (phone.run('route') as RouteName | undefined);
  if (route) showSectionsFor(route);
}

const clock = new Intl.DateTimeFormat('en-US', { hour: 'numeric', minute: '2-digit' });

function tick() {
  element('clock').textContent = clock.format(new Date()).replace(/\s.*/, '');
  element('phone').dataset.orientation = frame.contentDocument?.documentElement?.dataset.orientation ?? 'portrait';
  followScreen();
}

frame.onload = () => {
  refreshParts();
  drawLeft();
  bench()?.watch((name) => (name === 'left' ? drawLeft() : refreshParts()));
};
frame.src = `/app${location.search}`;
element('back').onclick = () => phone.run('back');
new ResizeObserver(fitPhone).observe(element('phone'));
addEventListener('resize', fitPhone);

drawSections();
drawLeft();
setInterval(tick, 250);
// A server that has ended sends no mails.
setInterval(() => readMails().catch(() => {}), 1000);
