/*
 * Opens the literature screen and searches it for the given text.
 */
import type { Phone } from '../../tools/phone.ts';

export async function searchDocuments({ goTo, byId, tap }: Phone, text: string) {
  await goTo('Literature Lookup');
  await byId('searchInput').fill(text);
  await tap('Search');
}
