/** The left panel: what is always at hand, then the sections of the screen in view, then the others, folded. */
import type { RouteName } from '@/core/navigation/routes.ts';
import { element, make } from './elements.ts';
import { drawPart } from './parts.ts';
import type { Section } from './section.ts';

const names = (await (await fetch('/bench/sections.json')).json()) as string[];
const files = await Promise.all(names.map((name) => import(`./sections/${name}`) as Promise<{ section: Section }>));
const sections = files.map((file) => file.section).sort((a, b) => a.order - b.order);

element('atHand').append(...sections.flatMap(({ routes, parts }) => (routes === 'always' ? parts.map(drawPart) : [])));

const folds = sections.flatMap(({ title, routes, parts }) => {
  if (routes === 'always') return [];
  const heading = make('summary', '', title);
  const fold = { routes, box: make('details', 'section', heading, ...parts.map(drawPart)), isOpenedByHand: false };
  heading.onclick = () => {
    fold.isOpenedByHand = !fold.box.open;
  };
  return fold;
});
element('others').append(...folds.map(({ box }) => box));

let shownFor: RouteName | undefined;

export function showSectionsFor(route: RouteName) {
  if (route === shownFor) return;
  shownFor = route;
  for (const { routes, box, isOpenedByHand } of folds) {
    const belongs = routes.includes(route);
    box.open = belongs || isOpenedByHand;
    element(belongs ? 'ofScreen' : 'others').append(box);
  }
  if (element('ofScreen').childElementCount) element('sections').scrollTop = 0;
}
