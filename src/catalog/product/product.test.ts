/*
 * Checks the pure helpers behind the product screen, with hand-made look-up answers in place of a
 * server. The tables cover matching a found unit to a model, merging catalog, list and family
 * answers, choosing pictures and picking technical data. Most rows pin which source wins when
 * several could answer.
 */
import { decodeName } from '../decodeName';
import { attributeGroups } from './attributeGroups';
import { getProductImagesUtil } from './getProductImagesUtil';
import { foundUnit, isOfModel, type ModelAnswers, productDetails } from './productDetails';

const search = (unit: object) => ({ suggestedResults: [{ serial: '1234A56789', ...unit }] });

// A model fits when it starts with a trimmed field of the unit: "73QZK-B" doesn't begin "73QZK-A",
// but the family "73QZK" does. Blank fields must drop out, since every model number starts with an
// empty string.
test.each([
  ['its discreet number, padded', search({ discreetNo: ' 73QZK-A040  ' }), '73QZK-A040-10', true],
  ['its family alone', search({ discreetNo: '73QZK-B', model: '73QZK-B', productFamily: '73QZK' }), '73QZK-A', true],
  ['another model', search({ discreetNo: '94KJ24', model: '94KJ24', productFamily: '94KJ' }), '73QZK-A', false],
  ['blank fields', search({ discreetNo: ' ', model: '', productFamily: ' ' }), '73QZK-A', false],
  ['no model to compare with', search({ model: '73QZK' }), '', false],
  ['no unit', { suggestedResults: [] }, '73QZK-A', false],
])('a serial number and a model: %s', (_, answer, model, fits) => {
  expect(isOfModel(answer, model)).toBe(fits);
});

test('a blank discreet number is none', () => {
  expect(foundUnit(search({ discreetNo: ' ', model: ' AB12 ' }))).toEqual({ model: 'AB12' });
});

const series = { urn: 'ABCDE', name: 'Series', brandNames: ['Ostrel'] };
const modelList = [{ salesPackageId: 'ABCDE1', description: 'FURNACE', family: 'ABC' }];
const pictures = (...brands: (string | undefined)[]) => ({
  '500x500': brands.map((brand) => ({ url: `/${brand}`, brand })),
});

// A missing catalog key means not answered yet, so the series is held back; null or an empty
// object is an answer without a record, and lets the series in.
test.each<[string, ModelAnswers, object]>([
  [
    "the series waits for the model's own record",
    { catalogOfSeries: series, modelList },
    { modelName: 'FURNACE', urn: undefined },
  ],
  [
    'the series stands in for no record',
    { catalog: null, catalogOfSeries: series },
    { modelName: 'Series', brand: 'Ostrel' },
  ],
  ['and for an empty one', { catalog: {}, catalogOfSeries: series }, { urn: 'ABCDE' }],
  [
    'a family gives name and brand',
    { catalog: { ...series, familyProductOf: { name: 'Family', brandNames: ['Mork'] } }, modelList },
    { modelName: 'Family', brand: 'Mork', urn: 'ABCDE', images: [] },
  ],
  ["the list's family comes first", { modelList, family: { ProdFamily: 'XYZ' } }, { modelFamily: 'ABC' }],
  [
    'else the other one',
    { modelList: [{ salesPackageId: 'A', description: 'B' }], family: { ProdFamily: 'XYZ' } },
    { modelFamily: 'XYZ', sigChartLinks: undefined },
  ],
])('%s', (_, answers, expected) => {
  expect(productDetails(answers)).toMatchObject(expected);
});

// The brand isn't mocked here, so the second row needs a build whose app name is "velmora". In the
// third no brand matches, and all pictures are shown.
test.each([
  [['/family'], pictures('Velmora'), ['/family']],
  [[], pictures('Ostrel', 'Velmora', undefined), ['/Velmora']],
  [[], pictures('Ostrel', 'Mork'), ['/Ostrel', '/Mork']],
  [[], {}, []],
])('pictures of the family %j and the model %j', (images, media, shown) => {
  expect(getProductImagesUtil({ images, media })).toEqual(shown);
});

// Decoding happens once: "&amp;amp;" ends as "&amp;", not as "&".
test('names lose their character references and nothing else', () => {
  expect(decodeName('A&#174; &trade; &amp;amp; &#x2122; <b> R&D')).toBe('A® ™ &amp; ™ <b> R&D');
});

const volts = (value: string) => ({ Electrical: [{ type: { name: 'Voltage' }, value }] });
/**
 * Both share their first twelve characters. A model ending in 5 matches neither exactly and takes
 * the first, 115; eleven characters match none, and the family's own 24 counts only when the list
 * is empty.
 */
const familyProducts = [
  { urn: 'ABCDEFGHIJKL1', attributes: volts('115') },
  { urn: 'ABCDEFGHIJKL9', attributes: volts('230') },
];

test.each([
  ['ABCDEFGHIJKL9', familyProducts, '230'],
  ['ABCDEFGHIJKL5', familyProducts, '115'],
  ['ABCDEFGHIJK', familyProducts, undefined],
  ['ABCDEFGHIJK', [], '24'],
])('the data of %s', (model, products, value) => {
  const [electrical] = attributeGroups({ attributes: volts('24'), familyProducts: products }, model);
  expect(electrical?.details[0]?.value).toBe(value);
});
