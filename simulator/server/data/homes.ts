/** Customers with connected systems. Each has a file in `customers/`. */

import { baptiste } from './customers/baptiste.ts';
import { duarte } from './customers/duarte.ts';
import { featherstonehaugh } from './customers/featherstonehaugh.ts';
import { holloway } from './customers/holloway.ts';
import type { System } from './customers/home.ts';
import { lindgrenMoss } from './customers/lindgrenMoss.ts';
import { novak } from './customers/novak.ts';
import { okafor } from './customers/okafor.ts';
import { rivera } from './customers/rivera.ts';
import { vasquez } from './customers/vasquez.ts';
import { companyOf, findPerson } from './people.ts';

/**
 * This order carries over to `connectedProducts` and to the lists that `homesFor` returns.
 */
export const homes = [holloway, rivera, lindgrenMoss, okafor, novak, baptiste, featherstonehaugh, duarte, vasquez];

/**
 * Gives the first match, or undefined for a system that has no such product, which callers must
 * allow for.
 */
export const wallControlOf = ({ products }: System) => products.find(({ type }) => type === 'Wall Control');

/**
 * Flattened once, when the module loads; a home added to the array later would not show up here.
 */
export const connectedProducts = homes.flatMap(({ systems }) => systems.flatMap(({ products }) => products));

/** A dealer sees the own customers; distributors and the maker see everybody's. */
export function homesFor(username: string | undefined) {
  const person = findPerson(username);
  const company = person && companyOf(person);
  // An unknown name and a person without a company end alike, with an empty list.
  if (!company) return [];
  // Other company types receive the `homes` array itself, not a copy, so callers must not change
  // it in place.
  return company.type === 'DCR' ? homes.filter(({ dealerId }) => dealerId === company.id) : homes;
}
