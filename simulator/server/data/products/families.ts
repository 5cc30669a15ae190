/** The maker's products: families, and the models in each. */
import recipes from '@/core/data/recipes.json';
import { connectedProducts } from '../homes.ts';

export type Family = {
  /** Begins every model number of the family, and is its key in the catalog. */
  urn: string;
  name: string;
  /** How the parts service describes its models. */
  kind: string;
  /** Without one it isn't found by browsing. */
  category?: string;
  /**
   * Has no effect on who may see the family; that depends on `category` and `brands`.
   */
  subcategory?: string;
  /**
   * The first is the one that the catalog credits with the pictures. Readers' brands are compared
   * with these in small letters.
   */
  brands: readonly string[];
  /**
   * File names without folder or ending. An empty list is allowed and leaves the family without
   * media.
   */
  pictures: readonly string[];
  /** Ends of the model numbers. Furnaces have those that the control boards' recipes know. */
  models?: readonly string[];
  /** What the servers don't have for it. */
  lacks?: readonly ('family' | 'sigChart' | 'parts' | 'attributes')[];
};

/**
 * What families of one sort have in common. The three omitted fields are those that `family` takes
 * one by one.
 */
type Line = Omit<Family, 'urn' | 'name' | 'kind'>;

const everyBrand = ['Velmora', 'Ostrel', 'Drumlane', 'Mork'];
const sizes = ['24A003', '36A003', '48A003', '60A003'];

/**
 * `more` comes last, so it replaces a default as a whole; lists aren't merged. A key given as
 * undefined replaces one too, which `furnace` depends on.
 */
const line = (category: string, picture: string, more: Partial<Line> = {}): Line => ({
  category,
  pictures: [picture],
  brands: everyBrand,
  models: sizes,
  ...more,
});

/**
 * `models` has to be named as undefined. If it were left out, the furnaces would get `sizes`, and
 * `modelsOf` would not turn to the recipes.
 */
const furnace = line('furnaces', 'furnace', { brands: ['Velmora', 'Ostrel', 'Drumlane'], models: undefined });
const split = (subcategory: string) =>
  line('split-systems', 'outdoor', { subcategory, brands: ['Velmora', 'Ostrel', 'Mork'] });
const fanCoil = line('split-systems', 'cabinet', { subcategory: 'fan-coils', models: ['024L', '036L', '048L'] });
/**
 * The families built on this bring their own `models`, since the default `sizes` from `line` are
 * still in it.
 */
const control = line('residential-controls', 'control', { lacks: ['sigChart', 'parts'] });
const air = (subcategory: string) => line('iaq', 'cleaner', { subcategory, models: ['LFP', 'SFP'] });
const ductless = (subcategory: string, picture: string) => line('ductless-systems', picture, { subcategory });
const boiler = line('boilers', 'cabinet', { models: ['075', '100', '150'] });
const geothermal = line('geothermal-heat-pumps', 'cabinet', { brands: ['Velmora'] });
const packaged = line('packaged-outdoor-units', 'outdoor');

/**
 * `Line` has no `urn`, `name` or `kind`, so the type keeps the spread from overwriting the first
 * three.
 */
const family = (urn: string, name: string, kind: string, its: Line): Family => ({ urn, name, kind, ...its });

/** What stands in most homes, and has literature. */
export const bestSellers = [
  family('73QZK', 'Solvane&#174; 96 Gas Furnace', 'GAS FURNACE 96% 2-STAGE', {
    ...furnace,
    pictures: ['furnace', 'furnaceOpen', 'furnaceSide'],
  }),
  family('74JQW6', 'Solvane&#174; 80 Gas Furnace', 'GAS FURNACE 80% 2-STAGE', furnace),
  family('76KZW8', 'Comfort 92 Gas Furnace', 'GAS FURNACE 92% 1-STAGE', furnace),
  family('78WJK', 'Solvane&#174; 98 Modulating Furnace', 'GAS FURNACE 98% MODULATING', furnace),
  family('92KVV4', 'Solvane&#174; 17 Air Conditioner', 'AIR CONDITIONER 2-STAGE', split('air-conditioners')),
  family('83V2', 'Comfort 14 Air Conditioner', 'AIR CONDITIONER 1-STAGE', split('air-conditioners')),
  family('94KJ', 'Solvane&#174; 20 Heat Pump', 'HEAT PUMP VARIABLE SPEED', split('heat-pumps')),
  family('KZ139', 'Solvane&#174; Wall Control', 'COMMUNICATING WALL CONTROL', { ...control, models: ['-W', '-B'] }),
  family('QKQ74', 'Fan-Powered Humidifier', 'HUMIDIFIER', air('humidifiers')),
];

/**
 * The best sellers stand first and so win when typed characters fit several families: '7' finds
 * '73QZK', not '75XJV'. A spread such as `{ ...furnace, pictures: [] }` changes one family and
 * leaves the shared line as it is. A family with an empty `models` list can be browsed but has no
 * model numbers.
 */
const listed = [
  ...bestSellers,
  family('75XJV', 'Comfort 95 Low-NOx Furnace', 'GAS FURNACE 95% LOW NOX', furnace),
  family('77ZQX', 'Solvane&#174; 97 Gas Furnace', 'GAS FURNACE 97% MODULATING', furnace),
  family('79QJZ4', 'Comfort 80 Gas Furnace', 'GAS FURNACE 80% 1-STAGE', { ...furnace, pictures: [] }),
  family('476KZQ', 'Meridane&trade; 97 Gas Furnace', 'GAS FURNACE 97% 2-STAGE', { ...furnace, brands: ['Ostrel'] }),
  family('QZ96M', 'Drumlane 96 Gas Furnace', 'GAS FURNACE 96% 2-STAGE', { ...furnace, brands: ['Drumlane', 'Mork'] }),
  family('85V6', 'Comfort 16 Air Conditioner', 'AIR CONDITIONER 1-STAGE', split('air-conditioners')),
  family('96KVX', 'Solvane&#174; 26 Air Conditioner', 'AIR CONDITIONER VARIABLE SPEED', split('air-conditioners')),
  family('87KH', 'Comfort 15 Heat Pump', 'HEAT PUMP 1-STAGE', split('heat-pumps')),
  family('95KHC', 'Cold-Climate Heat Pump', 'HEAT PUMP VARIABLE SPEED', { ...split('heat-pumps'), lacks: ['family'] }),
  family('QVB4', 'Solvane&#174; Fan Coil', 'FAN COIL VARIABLE SPEED', fanCoil),
  family('QMB2', 'Comfort Fan Coil', 'FAN COIL MULTI-SPEED', { ...fanCoil, lacks: ['sigChart'] }),
  family('LV-LUMEN', 'Smart Thermostat', 'WI-FI THERMOSTAT', { ...control, models: ['5KJQ-01', '6WZX-01'] }),
  family('VT-ELT', 'Velmora Smart Thermostat', 'WI-FI THERMOSTAT', { ...control, models: ['100'] }),
  family('KZ220', 'Zone Damper Panel', 'ZONE PANEL', { ...control, models: [] }),
  family('QKB31', 'Bypass Humidifier', 'HUMIDIFIER', air('humidifiers')),
  family('QKS90', 'Steam Humidifier', 'HUMIDIFIER', air('humidifiers')),
  family('QAP16', 'Capture &amp; Clean Air Purifier', 'AIR PURIFIER', air('air-cleaners')),
  family('QAM20', 'Media Filter Cabinet', 'FILTER CABINET', { ...air('air-cleaners'), lacks: ['attributes'] }),
  family('DW40H', 'High-Wall Indoor Unit', 'DUCTLESS HIGH WALL', ductless('ductless-indoor', 'cleaner')),
  family('DC40C', 'Ceiling Cassette', 'DUCTLESS CASSETTE', ductless('ductless-indoor', 'cleaner')),
  family('DS38R', 'Single-Zone Heat Pump', 'DUCTLESS HEAT PUMP', ductless('ductless-outdoor', 'outdoor')),
  family('DM38G', 'Multi-Zone Heat Pump', 'DUCTLESS HEAT PUMP', ductless('ductless-outdoor', 'outdoor')),
  family('BWM95', 'Solvane&#174; 95 Condensing Boiler', 'GAS BOILER 95%', boiler),
  family('BWC84', 'Comfort 84 Cast-Iron Boiler', 'GAS BOILER 84%', boiler),
  family('GTV50', 'Solvane&#174; Geothermal Heat Pump', 'GEOTHERMAL VARIABLE SPEED', geothermal),
  family('GTW20', 'Water-to-Water Heat Pump', 'GEOTHERMAL WATER TO WATER', geothermal),
  family('PG48V', 'Packaged Gas Heat &amp; Cooling', 'PACKAGED GAS/ELECTRIC', packaged),
  family('PH50V', 'Packaged Heat Pump', 'PACKAGED HEAT PUMP', packaged),
  family('AH39S', 'Modular Air Handler', 'AIR HANDLER', line('airside', 'cabinet')),
  family('CH30R', 'Air-Cooled Scroll Chiller', 'CHILLER AIR COOLED', line('chillers', 'outdoor')),
  family('WX06D', 'Semi-Hermetic Compressor', 'COMPRESSOR', line('wexmoor-compressors', 'cabinet')),
];

/**
 * Looks for a family whose `urn` begins the model, with capitals counting. `familyOf` tries this
 * first and treats the text as the beginning of a `urn` only when nothing is found, so a complete
 * number is settled by its own family.
 */
const withPrefix = (known: Family[], model: string) => known.find(({ urn }) => model.startsWith(urn));

/**
 * Keyed by the `type` of a connected product; a further type needs an entry, as the lookup below
 * has no fallback. Each gives a display name and the line to borrow from.
 */
const standIns = {
  'Wall Control': ['Smart Thermostat', control],
  'Indoor Unit': ['Indoor Unit', fanCoil],
  'Outdoor Unit': ['Outdoor Unit', packaged],
} as const;

/** What stands in a customer's home has a record even when it is no longer sold. */
const discontinued = [...new Map(connectedProducts.map(({ modelNo, type }) => [modelNo, type]))]
  .filter(([model]) => model && !withPrefix(listed, model))
  .map(([model, type]) => {
    // Takes just these three fields of the line. Category and subcategory stay behind on purpose
    // of the lookup: such a family isn't found by browsing, yet `familyOf` and the model searches
    // know it.
    const [name, { brands, pictures, lacks }] = standIns[type];
    // The customer's whole model number serves as the `urn`, and the single ending makes
    // `modelsOf` return one model for it.
    return family(model, name, name.toUpperCase(), { brands, pictures, lacks, models: [''] });
  });

/**
 * Sold families come first, so they take precedence in `familyOf`, which stops at the first match.
 */
export const families = [...listed, ...discontinued];

/**
 * An empty `models` list means no models; a missing one means that the keys of `recipe_xref`
 * beginning with the `urn` are used.
 */
export const modelsOf = ({ urn, models }: Family) =>
  models?.map((end) => urn + end) ?? Object.keys(recipes.recipe_xref).filter((model) => model.startsWith(urn));

/** The family of a model, or of the first characters of one. */
export const familyOf = (model: string) =>
  withPrefix(families, model) ?? families.find(({ urn }) => model && urn.startsWith(model));
