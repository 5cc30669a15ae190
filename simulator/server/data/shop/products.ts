/** What the parts shop has. Most numbers are those of the catalog's parts lists. */

type Variant = readonly [sku: string, price: string, title?: string];
/**
 * The picture is a key of the drawings in pictures.ts, without a view. It has to be written out as
 * undefined where there is none, since the variants follow it.
 */
type Row = readonly [title: string, picture: string | undefined, ...variants: Variant[]];

/**
 * Numbers the variants in the order the prices are written: "5 MFD" under 2260-220 becomes
 * 2260-220-1, "10 MFD" becomes 2260-220-2. Putting a size in between renumbers the ones after it.
 * A key that is a plain whole number would move to the front, because JavaScript lists such keys
 * first.
 */
const sizes = (number: string, prices: Record<string, string>) =>
  Object.entries(prices).map(([title, price], place): Variant => [`${number}-${place + 1}`, price, title]);

/**
 * The order counts, because ids and the number of pictures come from a row's place. New rows
 * belong at the end, or the ids of all later products shift.
 */
const rows: Row[] = [
  ['Furnace Control Board', 'board', ['1184-201', '286.50', 'Single stage'], ['1184-201C', '342.00', 'Two stage']],
  ['Hot Surface Igniter', 'igniter', ['1184-305', '38.75']],
  ['Flame Sensor', 'igniter', ['1184-310', '14.90', 'Straight'], ['1184-314', '16.40', 'Bent 90°']],
  ['Gas Valve', 'valve', ['1184-402', '164.00', 'Natural gas'], ['1184-403', '171.25', 'Propane']],
  ['Inducer Motor Assembly', 'motor', ['1184-118', '312.80']],
  [
    'Blower Motor',
    'motor',
    ['1184-122', '428.00', '1/2 HP'],
    ['1184-126', '512.50', '3/4 HP'],
    ['1184-128', '1049.00', '1 HP, variable speed'],
  ],
  ['Secondary Heat Exchanger with Collector Box and Gaskets', 'coil', ['1184-702', '1840.00']],
  [
    'Run Capacitor',
    'capacitor',
    ...sizes('2260-220', {
      '5 MFD': '8.60',
      '10 MFD': '9.80',
      '35/5 MFD': '19.50',
      '40/5 MFD': '21.00',
      '45/5 MFD': '23.40',
      '60/5 MFD': '28.90',
    }),
  ],
  ['Gasket Kit', undefined, ['1184-655', '12.50']],
  ['Pressure Switch', 'switch', ['1184-510', '42.30']],
  ['Blower Wheel', 'wheel', ['1184-124', '96.00']],
  ['Grommet, Pack of 10', 'wheel', ['1190-102', '4.20']],
  ['Limit Switch', 'switch', ['1184-513', '18.20', '160 F'], ['1184-514', '18.20', '180 F']],
  ['Flame Rollout Switch', 'switch', ['1184-515', '15.60']],
  ['Transformer, 40 VA', 'board', ['1184-230', '33.10']],
  ['Blower Motor Control Module', 'board', ['1184-123', '389.00']],
  ['Primary Heat Exchanger', 'coil', ['1184-701', '1265.00']],
  ['Condensate Trap', 'mislaid', ['1184-810', '27.45']],
  ['Blower Compartment Door', 'filter', ['1184-640', '74.00']],
  ['Outdoor Control Board', 'board', ['2260-201', '418.00']],
  ['Contactor', 'switch', ['2260-214', '24.75', '30 A'], ['2260-215', '31.20', '40 A']],
  ['Condenser Fan Motor', 'motor', ['2260-310', '236.00', '1/4 HP'], ['2260-311', '268.00', '1/3 HP']],
  [
    'Expansion Valve',
    'valve',
    ...sizes('2260-405', { '2 ton': '88.00', '3 ton': '92.00', '4 ton': '97.50', '5 ton': '104.00' }),
  ],
  ['Filter Drier', 'capacitor', ['2260-412', '22.80']],
  ['Reversing Valve', 'valve', ['2260-430', '198.00']],
  ['Fan Blade, 22 in', 'wheel', ['2260-320', '68.40']],
  ['Defrost Sensor', 'igniter', ['2260-240', '21.15']],
  [
    'Pleated Air Filter',
    'filter',
    ...sizes('3310-100', {
      '14 × 20': '9.40',
      '16 × 20': '9.90',
      '16 × 25': '10.60',
      '20 × 20': '10.90',
      '20 × 25': '11.80',
    }),
  ],
  ['Humidifier Pad', 'filter', ['3310-210', '13.25']],
  ['Evaporator Coil', 'coil', ['2260-500', '1120.00']],
];

/**
 * These are variant numbers, compared exactly. A listed one gets a stock of 0, which productAnswer
 * turns into not available for sale.
 */
const soldOut = ['2260-500'];

/**
 * Title and number go into the HTML as they are, without escaping. The number is that of the
 * product's first variant.
 */
const descriptionOf = (title: string, number: string) => `
<p>Factory replacement: <strong>${title}</strong>. Fits without changes to wiring or cabinet.</p>
<script>document.title = 'A script has run';</script>
<ul><li>Tested before it ships</li><li>One year of parts warranty</li></ul>
<table><tbody>
  <tr><th>Part number</th><td>${number}</td></tr>
  <tr><th>Storage</th><td>Dry, < 140 &deg;F</td></tr>
</tbody></table>
<p>Read the <a href="https://www.example.com/parts/${number}">installation notes</a> first.</p>`;

/**
 * Every fourth row, starting with the first, gets a side and a back view as well, unless it has no
 * picture: the gasket kit at place 8 keeps an empty list. A variant's id is the product's number
 * with the variant's index written behind it, so the third blower motor, at place 5, is 70062.
 */
export const shopProducts = rows.map(([title, picture, ...variants], place) => ({
  id: `gid://shopify/Product/${7001 + place}`,
  title,
  descriptionHtml: descriptionOf(title, variants[0]?.[0] ?? ''),
  pictures: picture ? [picture, ...(place % 4 === 0 ? [`${picture}-side`, `${picture}-back`] : [])] : [],
  variants: variants.map(([sku, price, name = 'Standard'], index) => ({
    id: `gid://shopify/ProductVariant/${7001 + place}${index}`,
    sku,
    price,
    title: name,
    stock: soldOut.includes(sku) ? 0 : 10,
  })),
}));

/**
 * Taken from the list itself, so a field added above is also known to productAnswer.
 */
export type ShopProduct = (typeof shopProducts)[number];

/**
 * The picture may be missing, as with the hardware, so whoever reads it has to allow for that.
 */
export const collections = [
  { number: 11, title: 'Control Boards', picture: 'board' },
  { number: 12, title: 'Motors', picture: 'motor' },
  { number: 13, title: 'Ignition', picture: 'igniter' },
  { number: 14, title: 'Valves', picture: 'valve' },
  { number: 15, title: 'Coils and Heat Exchangers', picture: 'coil' },
  { number: 16, title: 'Hardware' },
];
