/*
 * Tables of inputs and expected results pin down the shop's rules for search suggestions, the
 * collection query, the listed price, the order quantity and HTML descriptions. Each row runs as a
 * test of its own, and its values fill the `%s` places of the title in order. The rows call the
 * rules directly and render nothing. Two helpers keep them short: `edges` builds the nested input,
 * and `outline` flattens parsed descriptions for comparison.
 */
import { collectionQuery } from './home/collectionQuery';
import { suggestionsOf } from './home/suggestions';
import { type Block, descriptionBlocks } from './order/descriptionBlocks';
import { quantityFault } from './order/orderQuantity';
import { listedPrice } from './products/price';

/**
 * Wraps nodes the way a GraphQL connection does: `edges({ sku: 'AB-10' })` gives `{ edges: [{
 * node: { sku: 'AB-10' } }] }`.
 */
const edges = <Node>(...nodes: Node[]) => ({ edges: nodes.map((node) => ({ node })) });

test.each([
  ['ab-1', ['AB-10', 'ab-11']],
  ['VALVE', ['Gas Valve', 'Gas Valve', 'VALVE-3']],
  ['', ['AB-10', 'Gas Valve', 'VALVE-3', 'ab-11']],
])('suggestions for "%s"', (text, labels) => {
  const valve = { title: 'Gas Valve', variants: edges({ sku: 'AB-10' }, { sku: null }, { sku: 'VALVE-3' }) };
  // The type argument lets nodes of different shapes share one list, among them one with neither
  // title nor variants, which must add no label.
  const search = edges<object>(valve, {}, { title: 'Igniter', variants: edges({ sku: 'ab-11' }) });
  expect(suggestionsOf({ search }, text).map(({ label }) => label)).toEqual(labels);
});

// No categories give an empty query, while a setting that isn't a JSON list of strings gives
// undefined. Callers can tell the two apart.
test.each([
  ['["gid://shopify/Collection/11","gid://shopify/Collection/12"]', '11 OR 12'],
  ['[]', ''],
  [null, ''],
  ['[11]', undefined],
  ['"11"', undefined],
  ['11, 12', undefined],
])('the category setting %s', (setting, query) => expect(collectionQuery(setting)).toBe(query));

test.each([
  ['12.5', 'USD', '$12.50'],
  ['1840.00', 'CAD', 'CA$1,840.00'],
  ['0.00', 'USD', '$0.00'],
  ['12.50', 'dollars', '12.50'],
  ['12.50', null, '12.50'],
  [null, 'USD', undefined],
  ['', 'USD', undefined],
  ['ask us', 'USD', undefined],
])('the price %s in %s', (price, currencyCode, text) => {
  // The amount comes from the variant but the currency from the price range. An unusable currency
  // leaves the bare amount, an unusable amount leaves no price.
  const variants = edges({ id: '1', title: '', sku: null, price });
  expect(listedPrice({ variants, priceRangeV2: { maxVariantPrice: { currencyCode } } })).toBe(text);
});

// The bounds are inclusive: 1 and 10 pass, 0 and 11 don't. Fractions pass too, but '0x5' fails
// although `Number` would read it as 5.
test.each([
  ['', 'required'],
  ['two', 'invalidQuantity'],
  ['0x5', 'invalidQuantity'],
  ['0', 'minQuantity'],
  ['-2', 'minQuantity'],
  ['1', undefined],
  ['2.5', undefined],
  ['10', undefined],
  ['11', 'maxQuantity'],
])('the quantity "%s"', (typed, fault) => expect(quantityFault(typed)).toBe(fault));

const outline = (blocks: Block[]): unknown[] =>
  blocks.map((block) => {
    if (block.kind === 'list') return { items: block.items.map(outline) };
    // Flattens each cell's blocks into its row, so a row reads ['A', 'B'] and not [['A'], ['B']].
    if (block.kind === 'table') return { rows: block.rows.map((cells) => cells.flatMap(outline)) };
    return block.spans.map(({ text, link }) => (link ? `[${text}](${link})` : text)).join('');
  });

test.each([
  ['<p>Before <script>alert("<p>")</script> after<style>p{}</style></p><!-- note -->', ['Before after']],
  ['1 < 2 &amp; <blink>more</blink><br>\n  below<div>apart', ['1 < 2 & more\nbelow', 'apart']],
  [
    '<a href="https://a.example/x">web</a> <a href="javascript:go()">code</a> <a href="tel:1">call</a>',
    ['[web](https://a.example/x) code call'],
  ],
  ['<ul>\n<li>One<li>Two<ol><li>Inner</ol></ul>', [{ items: [['One'], ['Two', { items: [['Inner']] }]] }]],
  [
    '<table><caption>Data</caption><thead><tr><th>A<th>B</thead><tbody><tr><td>1<td>2</table>',
    [
      'Data',
      {
        rows: [
          ['A', 'B'],
          ['1', '2'],
        ],
      },
    ],
  ],
])('the description %s', (html, expected) => expect(outline(descriptionBlocks(html))).toEqual(expected));
