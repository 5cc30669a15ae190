/**
 * The maker's document library: furnaces, outdoor units, thermostats and accessories of four brands, with documents of
 * every kind. Those for dealers only can't be found, or read, without a dealer's token.
 */
import { addSwitches } from '../control.ts';

/** How often each document stands in the library, for lists longer than anybody reads. */
const library = addSwitches({ documentCopies: 1 });

/**
 * The order counts. Year, print date and language are worked out from a document's place in the
 * list made from this, so a row put in the middle changes them for the rows after it.
 */
const equipment = [
  ['73QZK', 'Solvane 96 Gas Furnace', ['Velmora', 'Ostrel', 'Drumlane']],
  ['74JQW6', 'Solvane 80 Gas Furnace', ['Velmora', 'Ostrel', 'Drumlane']],
  ['76KZW8', 'Comfort 92 Gas Furnace', ['Velmora', 'Ostrel', 'Drumlane']],
  ['78WJK', 'Solvane 98 Modulating Furnace', ['Velmora', 'Ostrel', 'Drumlane']],
  ['92KVV4', 'Solvane 17 Air Conditioner', ['Velmora', 'Ostrel', 'Mork']],
  ['83V2', 'Comfort 14 Air Conditioner', ['Velmora', 'Ostrel', 'Mork']],
  ['94KJ', 'Solvane 20 Heat Pump', ['Velmora', 'Ostrel', 'Mork']],
  ['KZ139', 'Solvane Wall Control', ['Velmora', 'Ostrel', 'Drumlane', 'Mork']],
  ['QKQ74', 'Fan-Powered Humidifier', ['Velmora', 'Ostrel', 'Drumlane', 'Mork']],
  ['77ZQX', 'Solvane 97 Gas Furnace', ['Velmora', 'Ostrel', 'Drumlane']],
] as const;

/**
 * `title` is a function only here; the library's documents hold the text that it returned.
 */
type Kind = {
  title: (name: string, model: string) => string;
  type: string;
  subtype: string;
  file: string;
  /** The back-end knows some documents by their file's ending and others by a name. */
  fileExtension?: string;
  fileType: string;
  /**
   * Decides twice: whether a search without a dealer's rights finds the document, and whether its
   * address leads to the 'Dealer' or the 'Public' folder. Left out, it means public.
   */
  isForDealers?: boolean;
};

const pdf = { file: 'manual.pdf', fileExtension: 'pdf', fileType: 'Adobe Acrobat' };

const kinds: Kind[] = [
  {
    ...pdf,
    title: (name, model) => `${name} ${model}, Installation Instructions`,
    type: 'Installation',
    subtype: 'Installation Instructions',
  },
  {
    ...pdf,
    title: (_, model) => `${model} Service Manual: Sequence of Operation and Fault Codes`,
    type: 'Technical Support Manual',
    subtype: 'Service Manual',
    isForDealers: true,
  },
  {
    title: (_, model) => `${model} Wiring Diagram`,
    type: 'Service',
    subtype: 'Wiring Diagram',
    file: 'blower-assembly.png',
    fileType: 'image',
  },
  {
    title: (name) => `Setting Up the ${name} by Phone`,
    type: 'Operation',
    subtype: 'Training Page',
    file: 'page.html',
    fileType: 'website',
  },
  {
    title: (_, model) => `${model} Static Pressure and Heat Rise Worksheet`,
    type: 'Accessory and Kit Data',
    subtype: 'Worksheet',
    file: 'worksheet.xls',
    fileExtension: 'xls',
    fileType: 'Microsoft Excel',
  },
  {
    ...pdf,
    title: (name, model) => `Owner’s Manual, ${name} ${model}`,
    type: "Owner's Manual",
    subtype: 'Owner’s Manual',
  },
];

/** Takes the place of the worksheet where there is nothing to measure. */
const program = {
  title: 'Wall Control Selection Program',
  subtype: 'Software',
  file: 'selection-tool.zip',
  fileExtension: 'zip',
  fileType: 'Software (Zipped)',
  isForDealers: true,
};

const newestYear = 2026;
const years = 12;
const pad = (value: number) => String(value).padStart(2, '0');

/**
 * Ten rows with six kinds each make 60 documents. A document's index is its row times six plus its
 * kind, so the wall control's worksheet (row 7, kind 4, both from zero) has index 46.
 */
const ofAllYears = equipment
  .flatMap(([model, name, brands]) => kinds.map((kind) => ({ ...kind, model, brands, title: kind.title(name, model) })))
  .map((kind, index) => {
    // Looks at the subtype before `program` replaces it. `program` is spread after `kind` so that
    // its values win; spreading `false` adds nothing.
    const isProgram = kind.model === 'KZ139' && kind.subtype === 'Worksheet';
    // Gives 2015 to 2026. Index 46 gives (230 + 7) % 12 = 9, so 2017, which makes it 'Previous'.
    // Without the quotient a kind would only alternate between two years, since six places further
    // on the sum grows by 30, which is 6 modulo 12; with it the ten rows of one kind get ten
    // different years.
    const year = newestYear - ((index * 5 + Math.floor(index / kinds.length)) % years);
    return {
      ...kind,
      ...(isProgram && program),
      year,
      printDate: `${year}-${pad((index % 12) + 1)}-${pad((index % 27) + 1)} 00:00:00`,
      status: year < newestYear - 8 ? 'Previous' : 'Current',
      language: index % 15 === 14 ? 'FR' : 'EN',
    };
  });

/**
 * Kept apart from `equipment` so that they take no part in its index arithmetic. The filter on
 * `type` leaves three kinds for each: instructions, wiring diagram and owner's manual.
 */
const thermostats = [
  ['LV-LUMEN', 'Smart Thermostat'],
  ['VT-ELT', 'Velmora Smart Thermostat'],
] as const;

/** The Wi-Fi thermostats are new: they have few documents, and all are current. */
const ofThermostats = thermostats.flatMap(([model, name]) =>
  kinds
    .filter(({ type }) => ['Installation', 'Service', "Owner's Manual"].includes(type))
    .map((kind) => ({
      ...kind,
      model,
      brands: ['Velmora', 'Ostrel'],
      title: kind.title(name, model),
      year: newestYear - 1,
      printDate: `${newestYear - 1}-03-10 00:00:00`,
      status: 'Current',
      language: 'EN',
    })),
);

/**
 * Newest first. Comparing as text works because the dates are padded with zeros. The order must
 * stay fixed after this, as a document's place here becomes part of its id.
 */
const documents = [...ofAllYears, ...ofThermostats].sort((a, b) => b.printDate.localeCompare(a.printDate));

type LibraryDocument = (typeof documents)[number];

/** What a search can be narrowed by. */
const facets: Record<string, (document: LibraryDocument) => readonly string[]> = {
  // A reader returns a list because a document can have several brands, and it then counts under
  // each of them.
  DocumentBrands: ({ brands }) => brands,
  DocSpecType_f: ({ type }) => [type],
  DocStatus: ({ status }) => [status],
  ProdModelNumList_f: ({ model }) => [model],
  // Made into text, since the chosen values it is compared with are text.
  PrintYear: ({ year }) => [String(year)],
  FileType: ({ fileType }) => [fileType],
  Language: ({ language }) => [language],
};
const facetNames = Object.keys(facets);

/**
 * `q`, `brand` and `max` use their first value alone; the names in `facets` use all of theirs.
 */
export type DocumentFilters = Record<string, string[] | undefined>;

const recordOf = ({ title, file, isForDealers, ...document }: LibraryDocument, id: string, origin: string) => ({
  id,
  title,
  url: `${origin}/documents/${isForDealers ? 'Dealer' : 'Public'}/${file}?title=${encodeURIComponent(title)}`,
  printDate: document.printDate,
  subtype: [document.subtype],
  fileExtension: document.fileExtension,
  fileType: document.fileType,
});

/** Values of one name widen the search, values of different names narrow it. A facet counts what its own values hide. */
export function searchDocuments(filters: DocumentFilters, origin: string, isDealer = false) {
  const words = (filters.q?.[0] ?? '').toLowerCase().split(/\s+/).filter(Boolean);
  // Dropping empty parts matters: splitting an empty text gives one empty brand, which no document
  // has, and nothing would be found.
  const brands = (filters.brand?.[0] ?? '').split(',').filter(Boolean);
  const allows = (document: LibraryDocument, name: string) =>
    !filters[name]?.length || facets[name]?.(document).some((value) => filters[name]?.includes(value));

  // Documents for dealers drop out before anything is counted, so the facet counts don't give them
  // away either. Without words or brands nothing is narrowed, as `every` is true for an empty
  // list.
  const inReach = documents.filter(
    (document) =>
      (isDealer || !document.isForDealers) &&
      (brands.length === 0 || document.brands.some((brand) => brands.includes(brand))) &&
      words.every((word) => `${document.title} ${document.model} ${document.subtype}`.toLowerCase().includes(word)),
  );
  const found = inReach.filter((document) => facetNames.every((name) => allows(document, name)));
  // `library` is the shared `control` object, so a changed `documentCopies` takes effect with the
  // next search. Ids are place and copy: with two copies the first document is '0-0' and '0-1'.
  const copies = Array.from({ length: library.documentCopies }, (_, copy) =>
    found.map((document) => recordOf(document, `${documents.indexOf(document)}-${copy}`, origin)),
  ).flat();

  // With Language set to FR, the Language facet still counts the EN documents, so that one can
  // switch over, while the other facets count French ones only.
  const categories = facetNames.map((name) => {
    const others = facetNames.filter((other) => other !== name);
    const counts = new Map<string, number>();
    for (const document of inReach.filter((each) => others.every((other) => allows(each, other)))) {
      for (const value of facets[name]?.(document) ?? []) counts.set(value, (counts.get(value) ?? 0) + 1);
    }
    const values = [...counts].map(([value, count]) => ({ name: value, count }));
    // Years run from the newest down. Elsewhere the comparison gives 0, and the stable sort keeps
    // the order in which the values first turned up.
    return { name, filters: values.sort((a, b) => (name === 'PrintYear' ? b.name.localeCompare(a.name) : 0)) };
  });
  // Cut before counting, so `count` is the number sent and not the number found. Without `max` up
  // to 500 go out.
  const results = copies.slice(0, Number(filters.max?.[0] ?? 500));
  return { documents: { count: results.length, results, metadata: { categories } } };
}
