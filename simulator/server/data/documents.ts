/** The maker's document library. */
const documents = [
  ['Installation Instructions 73QZK Gas Furnace', 'Installation Instructions', 2025, '73QZK'],
  ['Installation Instructions 74JQW6 Gas Furnace', 'Installation Instructions', 2024, '74JQW6'],
  ['Installation Instructions 94KJ Heat Pump', 'Installation Instructions', 2025, '94KJ'],
  ['Service and Maintenance 73QZK Gas Furnace', 'Service and Maintenance', 2025, '73QZK'],
  ['Diagnostics and Fault Codes, Control Boards with NFC', 'Service and Maintenance', 2026, '73QZK'],
  ['Wiring Diagram 78WJK Modulating Furnace', 'Wiring Diagram', 2023, '78WJK'],
  ['Wiring Diagram 92KVV4 Air Conditioner', 'Wiring Diagram', 2022, '92KVV4'],
  ["Owner's Manual Solvane Wall Control", "Owner's Manual", 2024, 'KZ139'],
  ['Product Data 92KVV4 Air Conditioner', 'Product Data', 2025, '92KVV4'],
  ['Product Data 76KZW8 Gas Furnace', 'Product Data', 2021, '76KZW8'],
  ['Fan-Powered Humidifier Quick Start', 'Quick Start Guide', 2020, 'QKQ74'],
] as const;

type Filters = Record<string, string[]>;

const facetNames = ['DocSpecType_f', 'DocStatus', 'ProdModelNumList_f', 'PrintYear', 'Language', 'FileType'];

/** The answer of the document search, with the facets that the found documents can be narrowed by. */
export function searchDocuments(filters: Filters, origin: string) {
  const words = (filters.q?.[0] ?? '').toLowerCase().split(/\s+/).filter(Boolean);
  const records = documents.map(([title, type, year, model], index) => ({
    id: `doc-${index + 1}`,
    title,
    url: `${origin}/documents/sample.pdf?doc=${index + 1}`,
    printDate: `${year}-03-01`,
    subtype: [type],
    fileExtension: 'pdf',
    fileType: 'pdf',
    facets: {
      DocSpecType_f: type,
      DocStatus: 'Current',
      ProdModelNumList_f: model,
      PrintYear: String(year),
      Language: 'EN',
      FileType: 'PDF',
    } as Record<string, string>,
  }));
  const found = records.filter(
    ({ title, facets }) =>
      words.every((word) => `${title} ${facets.ProdModelNumList_f}`.toLowerCase().includes(word)) &&
      facetNames.every((name) => !filters[name]?.length || filters[name].includes(facets[name] ?? '')),
  );
  const categories = facetNames.map((name) => {
    const groups = Map.groupBy(found, ({ facets }) => facets[name] ?? '');
    const values = [...groups].map(([value, { length }]) => ({ name: value, count: length }));
    return { name, filters: name === 'PrintYear' ? values.sort((a, b) => b.name.localeCompare(a.name)) : values };
  });
  const results = found.map(({ facets, ...document }) => document);
  return { documents: { count: found.length, results, metadata: { categories } } };
}
