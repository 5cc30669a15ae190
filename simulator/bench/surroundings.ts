/** The left panel: what is always at hand, then the sections of the screen in view, then the others, folded. */
import type { RouteName } from '@/core/navigation/routes.ts';
import { element, make } from './elements.ts';
import { drawPart, refreshParts } from './parts.ts';
import type { Section } from './section.ts';
import { askServers } from './serverSwitches.ts';

/**
 * Imports the modules named in the JSON list side by side, then sorts by `order`; the list itself
 * decides only between equal orders. One failed import rejects the whole call.
 */
async function loadSections() {
  const names = (await (await fetch('/bench/sections.json')).json()) as string[];
  const files = await Promise.all(names.map((name) => import(`./sections/${name}`) as Promise<{ section: Section }>));
  return files.map((file) => file.section).sort((a, b) => a.order - b.order);
}

type Fold = { routes: RouteName[]; box: HTMLDetailsElement; isOpenedByHand: boolean };
let folds: Fold[] = [];

export async function drawSections() {
  const [sections] = await Promise.all([loadSections(), askServers()]);
  element('atHand').append(
    ...sections.flatMap(({ routes, parts }) => (routes === 'always' ? parts.map(drawPart) : [])),
  );
  folds = sections.flatMap(({ title, routes, parts }) => {
    if (routes === 'always') return [];
    const heading = make('summary', '', title);
    const fold = { routes, box: make('details', 'section', heading, ...parts.map(drawPart)), isOpenedByHand: false };
    // The click arrives before the browser toggles the box, so `open` still holds the old state: a
    // closed box gives true here, just as it opens.
    heading.onclick = () => {
      fold.isOpenedByHand = !fold.box.open;
    };
    return fold;
  });
  element('others').append(...folds.map(({ box }) => box));
  refreshParts();
}

let shownFor: RouteName | undefined;

export function showSectionsFor(route: RouteName) {
  // With no folds drawn yet it returns before `shownFor` is set, so the same route can be asked
  // for again later.
  if (route === shownFor || folds.length === 0) return;
  shownFor = route;
  for (const { routes, box, isOpenedByHand } of folds) {
    const belongs = routes.includes(route);
    box.open = belongs || isOpenedByHand;
    // Appending moves a box that is already on the page. All boxes are appended in fold order, so
    // both lists keep the sections' order.
    element(belongs ? 'ofScreen' : 'others').append(box);
  }
  if (element('ofScreen').childElementCount) element('sections').scrollTop = 0;
}
