import type { CatalogModelFamily } from '@/server/rest/catalogApi';

/** The families of these brands, brand by brand and each of them once. */
export const filteredProductFamily = (families: CatalogModelFamily[], brandLabels: string[]) =>
  brandLabels
    .flatMap((label) => families.filter(({ brandNames }) => brandNames?.includes(label)))
    .filter((family, place, all) => all.findIndex(({ urn }) => urn === family.urn) === place);
