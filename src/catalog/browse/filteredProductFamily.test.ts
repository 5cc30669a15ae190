/*
 * Checks the order of the families and the removal of repeats.
 */
import { filteredProductFamily } from './filteredProductFamily';

test('families stand brand by brand, each once, and those of other brands not at all', () => {
  const families = [
    { urn: 'O', name: 'first', brandNames: ['Ostrel'] },
    { urn: 'both', name: 'first', brandNames: ['Ostrel', 'Velmora'] },
    { urn: 'M', name: 'first', brandNames: ['Mork'] },
    { urn: 'none', name: 'first' },
    { urn: 'O', name: 'second', brandNames: ['Ostrel'] },
  ];
  // The first label yields 'both', the second yields the first 'O', 'both' and the second 'O'.
  // Dropping repeated urns leaves 'both', then the first 'O'.
  expect(filteredProductFamily(families, ['Velmora', 'Ostrel'])).toEqual([families[1], families[0]]);
});
