/*
 * Sets the state of the phone's disk and can fill it with sample favorites. The button writes five
 * files one after another: three for recipe 10, one for recipe 143 and one with torn JSON.
 */
import type { Phone, Section } from '../section.ts';

/** Favorites of the first two-stage furnace: a rising airflow each time, so that one sees which is applied. */
const favorite = (label: string, highCoolMode: number, recipeNumber = 10) =>
  JSON.stringify({
    highCoolMode,
    lowCoolMode: highCoolMode - 8,
    orientation: 1,
    label,
    recipeNumber,
    recipeVersion: 4,
  });

async function putFavorites(phone: Phone) {
  const files = [
    favorite('Attic', 12),
    favorite('Basement with long ducts', 20),
    favorite('Crawl space', 16),
    favorite('Other recipe', 10, 143),
    '{"label": "Torn',
  ];
  for (const [index, content] of files.entries()) {
    // The index keeps the names distinct and in list order, from 1760000000000.txt to
    // 1760000000004.txt. A second press uses the same five names again.
    await phone.run('writeFile', `wrenchly/favorites/${1_760_000_000_000 + index}.txt`, content);
  }
}

export const section: Section = {
  title: "Phone's storage",
  order: 60,
  routes: ['Installer Settings', 'NFC Success Screen'],
  parts: [
    {
      kind: 'segments',
      name: 'disk',
      options: [
        { value: 'fine', label: 'Fine' },
        { value: 'full', label: 'Full' },
        { value: 'unreadable', label: "Can't be read" },
      ],
    },
    { kind: 'button', label: 'Put favorite settings there', press: putFavorites },
  ],
};
