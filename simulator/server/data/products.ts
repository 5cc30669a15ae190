/** The maker's products: families with their models and parts, and the serial numbers of single units. */

import recipes from '@/core/data/recipes.json';
import { furnaces } from '../../devices/furnaces';
import { connectedProducts } from './homes';

type Family = {
  /** Begins every model number of the family, and is its key in the catalog. */
  urn: string;
  name: string;
  kind: string;
  /**
   * Both this and `subcategory` are keys of `categoryNames`, so a new value needs a name there as
   * well.
   */
  category: string;
  subcategory?: string;
  /**
   * The order counts: `mediaOf` credits the picture to the first one.
   */
  brands: readonly string[];
  picture: 'furnace' | 'outdoor' | 'control' | 'cleaner';
  /** Ends of the model numbers. Furnaces have those that the control boards' recipes know. */
  models?: string[];
};

/**
 * Has no `models`, which sends `modelsOf` to the recipes for the furnaces' numbers.
 */
const furnace = { category: 'furnaces', picture: 'furnace', brands: ['Velmora', 'Ostrel', 'Drumlane'] } as const;
const outdoor = { category: 'split-systems', picture: 'outdoor', brands: ['Velmora', 'Ostrel', 'Mork'] } as const;
/**
 * Appended to the `urn`: '92KVV4' and '24A003' make the model '92KVV424A003'.
 */
const sizes = ['24A003', '36A003', '48A003', '60A003'];

/**
 * Order has effects beyond display. `familyOf` takes the first family that fits, and `findUnit`
 * picks from a list built in this order, so moving or adding a family can give a serial number
 * another model. The names hold HTML entities, which whoever shows them has to decode.
 */
const families: Family[] = [
  { ...furnace, urn: '73QZK', name: 'Solvane&#174; 96 Gas Furnace', kind: 'GAS FURNACE 96% 2-STAGE' },
  { ...furnace, urn: '74JQW6', name: 'Solvane&#174; 80 Gas Furnace', kind: 'GAS FURNACE 80% 2-STAGE' },
  { ...furnace, urn: '76KZW8', name: 'Comfort 92 Gas Furnace', kind: 'GAS FURNACE 92% 1-STAGE' },
  { ...furnace, urn: '78WJK', name: 'Solvane&#174; 98 Modulating Furnace', kind: 'GAS FURNACE 98% MODULATING' },
  {
    ...outdoor,
    urn: '92KVV4',
    name: 'Solvane&#174; 17 Air Conditioner',
    kind: 'AIR CONDITIONER 2-STAGE',
    subcategory: 'air-conditioners',
    models: sizes,
  },
  {
    ...outdoor,
    urn: '83V2',
    name: 'Comfort 14 Air Conditioner',
    kind: 'AIR CONDITIONER 1-STAGE',
    subcategory: 'air-conditioners',
    models: sizes,
  },
  {
    ...outdoor,
    urn: '94KJ',
    name: 'Solvane&#174; 20 Heat Pump',
    kind: 'HEAT PUMP VARIABLE SPEED',
    subcategory: 'heat-pumps',
    models: sizes,
  },
  {
    urn: 'KZ139',
    name: 'Solvane&#174; Wall Control',
    kind: 'COMMUNICATING WALL CONTROL',
    category: 'residential-controls',
    brands: ['Velmora', 'Ostrel', 'Drumlane', 'Mork'],
    picture: 'control',
    models: ['-W', '-B'],
  },
  {
    urn: 'QKQ74',
    name: 'Fan-Powered Humidifier',
    kind: 'HUMIDIFIER',
    category: 'iaq',
    brands: ['Velmora', 'Ostrel', 'Drumlane', 'Mork'],
    picture: 'cleaner',
    models: ['LFP', 'SFP'],
  },
];

const categoryNames: Record<string, string> = {
  furnaces: 'Furnaces',
  'split-systems': 'Split Systems',
  'residential-controls': 'Residential Controls',
  iaq: 'IAQ',
  'air-conditioners': 'Air Conditioners',
  'heat-pumps': 'Heat Pumps',
};

/**
 * The fallback applies when `models` is missing, not when it is empty. For a furnace it gives the
 * keys of `recipe_xref` that begin with the `urn`, so the recipes decide which furnace models
 * exist.
 */
const modelsOf = ({ urn, models }: Family) =>
  models?.map((end) => urn + end) ?? Object.keys(recipes.recipe_xref).filter((model) => model.startsWith(urn));

/**
 * A Set keeps the order of first appearance, so the result follows the order of `families`.
 */
const unique = (list: (string | undefined)[]) => [...new Set(list.filter((entry) => entry !== undefined))];

/**
 * Families of another category are mapped to undefined, which `unique` drops. A category whose
 * families have no subcategory, such as 'iaq', therefore gets an empty list.
 */
export const categories = () =>
  unique(families.map(({ category }) => category)).map((urn) => ({
    urn,
    name: categoryNames[urn],
    subcategories: unique(families.map((family) => (family.category === urn ? family.subcategory : undefined))).map(
      (subcategory) => ({ urn: subcategory, name: categoryNames[subcategory] }),
    ),
  }));

const mediaOf = ({ picture, brands }: Family, origin: string) => ({
  '500x500': [{ url: `${origin}/pictures/${picture}.svg`, brand: brands[0] }],
});

/**
 * The text may be a category or a subcategory: 'split-systems' gives three families, 'heat-pumps'
 * one of them. An unknown one gives an empty list.
 */
export const familiesIn = (category: string, origin: string) =>
  families
    .filter((family) => family.category === category || family.subcategory === category)
    .map((family) => ({
      urn: family.urn,
      name: family.name,
      brandNames: family.brands,
      media: mediaOf(family, origin),
    }));

/**
 * Matches in both directions: a full number begins with its family's `urn`, while a few typed
 * characters begin the `urn` themselves. So '92KVV424A003' and '92K' both lead to '92KVV4', and
 * '7' leads to the first furnace. Empty text has to be refused, because every string starts with
 * it. Capitals matter.
 */
const familyOf = (model: string) =>
  families.find(({ urn }) => model && (model.startsWith(urn) || urn.startsWith(model)));

/** The catalog's record of a model, of a family, or of the first characters of either. */
export function catalogRecord(model: string, origin: string) {
  const family = familyOf(model);
  if (!family) return undefined;
  // The record's own `urn` repeats what was asked for, while `familyProductOf` names the family:
  // for '73' they are '73' and '73QZK'.
  const { urn, name, brands } = family;
  const media = mediaOf(family, origin);
  return {
    urn: model,
    name,
    names: { Velmora: name, Ostrel: name.replace('Solvane', 'Meridane') },
    brandNames: brands,
    media,
    familyProductOf: { urn, name, brandNames: brands, media },
  };
}

/**
 * At most one family passes the filter, the one that `familyOf` picks. For unknown text its
 * undefined equals no `urn`, and the result is empty. `ProdFamily` is the display name here, not
 * the `urn`.
 */
export const modelFamilies = (text: string) =>
  families
    .filter(({ urn }) => familyOf(text)?.urn === urn)
    .flatMap((family) => modelsOf(family).map((ModelNumber) => ({ ModelNumber, ProdFamily: family.name })));

/** Models whose number or description holds the text. */
export const salesPackages = (text: string, origin: string) =>
  families.flatMap((family) =>
    modelsOf(family)
      .filter((model) => text && (model.includes(text.toUpperCase()) || family.kind.includes(text.toUpperCase())))
      .map((model) => ({
        salesPackageId: model,
        description: family.kind,
        family: family.urn,
        sigChartLinks: [`${origin}/documents/sig-chart.pdf`],
      })),
  );

/**
 * An unknown `urn` gives undefined. Otherwise the family and its models share one `attributes`
 * object, so a change to it would show in all of them.
 */
export function attributesOf(urn: string) {
  const family = familyOf(urn);
  if (!family) return undefined;
  // Turns a plain object into the nested name and value pairs of the answer, in the order written.
  const list = (values: Record<string, string>) =>
    Object.entries(values).map(([name, value]) => ({ type: { name }, value }));
  const attributes = {
    Electrical: list({ Voltage: '115 V', Phase: '1', Frequency: '60 Hz' }),
    Performance: list({ Efficiency: '96 %', Stages: '2' }),
    Physical: list({ Height: '35 in', Width: '17.5 in', Depth: '29.5 in' }),
    Shipping: list({ Weight: '148 lb' }),
  };
  return { attributes, familyProducts: modelsOf(family).map((model) => ({ urn: model, attributes })) };
}

/**
 * Positions have meaning: `partsOf` derives the item number, the history flag, the note and the
 * drawing from them, so a row inserted near the top shifts these for the rows after it.
 */
const parts = [
  ['1184-201', 'CONTROL BOARD', 'Electrical', true],
  ['1184-305', 'HOT SURFACE IGNITER', 'Burner', true],
  ['1184-310', 'FLAME SENSOR', 'Burner', true],
  ['1184-402', 'GAS VALVE', 'Burner', true],
  ['1184-118', 'INDUCER MOTOR ASSEMBLY', 'Blower', true],
  ['1184-122', 'BLOWER MOTOR, 1/2 HP', 'Blower', true],
  ['1184-124', 'BLOWER WHEEL', 'Blower', false],
  ['1184-510', 'PRESSURE SWITCH', 'Electrical', false],
  ['1184-513', 'LIMIT SWITCH, 160 F', 'Electrical', false],
  ['1184-640', 'DOOR, BLOWER COMPARTMENT', 'Cabinet', false],
  ['1184-655', 'GASKET KIT', 'Cabinet', false],
] as const;

/**
 * An unknown model gives undefined rather than an empty list; any known family gets the same
 * parts. The first four are marked as having a history, and items 1, 4, 7 and 10 come with a
 * drawing.
 */
export const partsOf = (model: string, origin: string) =>
  familyOf(model) &&
  parts.map(([partNumber, serviceDescription, group, isCritical], index) => ({
    partNumber,
    itemNumber: String(index + 1),
    serviceDescription,
    isCritical,
    group: [group],
    isPartHistory: index < 4,
    sbomGeneralNotes: index === 0 ? 'Order with a new model plug.' : '',
    drawingLink: index % 3 === 0 ? [`${origin}/documents/drawing.pdf`] : [],
  }));

/**
 * Makes up a predecessor and a successor for any listed part. '1184-201' gives two rows, oldest
 * first: '1184-201A' to '1184-201', then '1184-201' to '1184-201C', which is the latest. The
 * made-up numbers aren't in `parts`, so asking for one of them gives an empty list.
 */
export function partHistory(partNumber: string) {
  const part = parts.find(([number]) => number === partNumber);
  if (!part) return [];
  const [number, description] = part;
  const [older, newer] = [`${number}A`, `${number}C`];
  const row = (oldPart: string, newPart: string, isLatest: boolean) => ({
    oldPart,
    oldPartDescription: description,
    newPart,
    newPartDescription: description,
    isLatest,
  });
  return [row(older, number, false), row(number, newer, true)];
}

/**
 * Units that other simulated things name by their serial number: boards, customers' systems. Nobody knows the one
 * without a model.
 */
export const knownUnits: Record<string, string> = {
  ...Object.fromEntries(Object.values(furnaces).map(({ serial, model }) => [serial, model])),
  ...Object.fromEntries(connectedProducts.map(({ serialNo, modelNo }) => [serialNo, modelNo])),
  '0000X00000': '',
};

/**
 * Accepts a letter and nine digits, four digits with a letter and five or six more digits, or
 * eighteen digits, with the letter in either case. The anchors refuse anything around them.
 */
const isSerial = (text: string) => /^([A-Z]\d{9}|\d{4}[A-Z]\d{5,6}|\d{18})$/i.test(text);

/** Every other well-formed serial number belongs to some model, always to the same one. */
export function findUnit(serial: string) {
  // The unit listed without a model is well-formed, so the pattern alone would let it through; the
  // second test turns it away.
  if (!isSerial(serial) || knownUnits[serial] === '') return undefined;
  // No more than three models of a family take part, so a furnace with many recipes doesn't crowd
  // out the rest. The length of this list enters the remainder below, so a change to the catalog
  // can reassign serial numbers that `knownUnits` doesn't hold.
  const models = families.flatMap((family) => modelsOf(family).slice(0, 3));
  // Mixes the characters so that their order counts as well: 'A1' gives 65 * 7 + 49 = 504.
  // Eighteen digits exceed the range of exact integers, but the rounding is the same each time, so
  // the choice stays stable.
  const sum = [...serial].reduce((total, letter) => total * 7 + letter.charCodeAt(0), 0);
  // A known unit keeps its real model; the sum decides for the others. With 20 models, a sum of
  // 504 would choose index 4.
  const model = knownUnits[serial] ?? models[sum % models.length] ?? '';
  // Older units have no discreet number.
  const discreetNo = serial.startsWith('38') ? ' ' : model;
  // `productFamily` is blank when no family fits, as can happen for a customer's product that
  // isn't in `families`.
  return { serial, model, discreetNo, productFamily: familyOf(model)?.urn ?? '' };
}
