/** The two searches for model numbers. */
import { families, familyOf, modelsOf } from './families.ts';

export function modelFamilies(text: string) {
  const family = familyOf(text);
  // A family that lacks its 'family' data answers just like unknown text, with an empty list.
  if (!family || family.lacks?.includes('family')) return [];
  // `ProdFamily` holds the `urn`, not the display name.
  return modelsOf(family).map((ModelNumber) => ({ ModelNumber, ProdFamily: family.urn }));
}

/** Models whose number or description holds the text. */
export function salesPackages(text: string, origin: string) {
  // Raised once for both comparisons. A `kind` is in capitals already, but a model number may come
  // from a customer's system, so it is raised as well. Blank text must be refused below, because
  // every string includes it.
  const wanted = text.toUpperCase();
  return families.flatMap((family) =>
    modelsOf(family)
      .filter((model) => wanted && (model.toUpperCase().includes(wanted) || family.kind.includes(wanted)))
      .map((model) => ({
        salesPackageId: model,
        description: family.kind,
        family: family.lacks?.includes('family') ? undefined : family.urn,
        sigChartLinks: family.lacks?.includes('sigChart') ? undefined : [`${origin}/documents/sig-chart.pdf`],
      })),
  );
}
