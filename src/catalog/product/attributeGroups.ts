import type { FamilyAttributes } from '@/server/rest/catalogApi';

const titles = ['Electrical', 'Performance', 'Physical', 'Shipping'] as const;

/** What follows these characters of a model number tells its revision. */
const withoutRevision = (model: string) => model.slice(0, 12);

/** The technical data of one model. A family that lists its models has no data for any other. */
export function attributeGroups(family: FamilyAttributes | null | undefined, modelNumber: string) {
  const models = family?.familyProducts ?? [];
  const source = models.length
    ? (models.find(({ urn }) => urn === modelNumber) ??
      models.find(({ urn = '' }) => withoutRevision(urn) === withoutRevision(modelNumber)))
    : family;
  return titles.flatMap((title) => {
    const rows = source?.attributes?.[title];
    return rows ? { title, details: rows.map(({ type, value }) => ({ label: type.name, value })) } : [];
  });
}
