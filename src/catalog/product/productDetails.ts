/** What the back-end's look-ups say about a product, taken together. */
import type { CatalogProduct, ModelFamily, SalesPackage } from '@/server/rest/modelApi';
import type { SerialAnswer } from '@/server/rest/warrantyApi';

/** The unit that a serial search has found. Its fields may be padded with blanks. */
export function foundUnit(answer: SerialAnswer | undefined) {
  const unit = answer?.suggestedResults?.[0];
  const [discreetNo, model, productFamily] = [unit?.discreetNo, unit?.model, unit?.productFamily].map(
    (field) => field?.trim() || undefined,
  );
  return { discreetNo, model, productFamily };
}

/** Whether the searched serial number is one of this model. */
export const isOfModel = (answer: SerialAnswer | undefined, modelNumber = '') =>
  Object.values(foundUnit(answer)).some((beginning) => beginning && modelNumber.startsWith(beginning));

/** Each is undefined until it has been answered. */
export type ModelAnswers = {
  catalog?: CatalogProduct | null;
  /** The catalog's record for the first five characters of the model number. */
  catalogOfSeries?: CatalogProduct | null;
  modelList?: SalesPackage[] | null;
  family?: ModelFamily | null;
};

/** An answer may know nothing of the model. */
const asRecord = (answer?: CatalogProduct | null) =>
  answer?.urn || answer?.name || answer?.familyProductOf ? answer : undefined;

export function productDetails({ catalog, catalogOfSeries, modelList, family }: ModelAnswers) {
  const record = catalog === undefined ? undefined : (asRecord(catalog) ?? asRecord(catalogOfSeries));
  const ofFamily = record?.familyProductOf;
  const listed = modelList?.[0];
  return {
    /** May hold HTML character references. */
    modelName: ofFamily?.name || record?.name || listed?.description || undefined,
    modelFamily: listed?.family || family?.ProdFamily || undefined,
    brand: ofFamily?.brandNames?.[0] ?? record?.brandNames?.[0],
    urn: record?.urn,
    images: ofFamily?.media?.['500x500']?.map(({ url }) => url) ?? [],
    media: record?.media,
    /** Undefined when the model is listed without any. */
    sigChartLinks: listed ? (listed.sigChartLinks ?? undefined) : [],
  };
}
