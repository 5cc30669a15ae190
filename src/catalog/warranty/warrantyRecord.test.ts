/*
 * Checks the way from the raw answers of the warranty service to the rows on the screens. Each raw
 * object first goes through the answer function of the API module, which evens out its shape, and
 * then through the row builders. The fixtures vary that shape: lists or single records, empty
 * marks, numbers and booleans in place of texts.
 */
import { entitlementAnswer, serviceHistoryAnswer } from '@/server/rest/warrantyApi';
import { updateValueWithAsterisk } from './updateValueWithAsterisk';
import { claims, contractRows, coveredComponents, overviewRows } from './warrantyRecord';

// Only the first space is removed before the masking. In "LEE, ANN, JR" the third part is
// therefore " JR" with its space, which gives two stars and the R. A name without a comma is one
// part and keeps just its first letter.
test.each([
  ['SMITH, JOHN', 'S****,***N'],
  ['JOHN SMITH', 'J********'],
  ['LEE,', 'L**,'],
  ['LEE, ANN, JR', 'L**,**N,**R'],
])('the owner %s is shown as %s', (owner, shown) => {
  expect(updateValueWithAsterisk(owner)).toBe(shown);
});

/**
 * Turns rows into an object by label and drops those without a value, so that a test names only
 * what it expects to be filled. The text "0" counts as filled, an empty text doesn't.
 */
const filled = (rows: { label: string; value?: string }[]) =>
  Object.fromEntries(rows.flatMap(({ label, value }) => (value ? [[label, value]] : [])));

/**
 * Mixes both shapes on purpose: `detail` and `detailExt` are lists in some places and single
 * objects in others. The remark has no extensions and must not turn up as a component.
 */
const entitlement = {
  EntitlementResponse: {
    entitlementData: [
      {
        header: 'Entitlement Overview',
        detail: [
          { dataKey: 'owner', dataDescription: 'SMITH, JOHN' },
          { dataKey: 'markedAs', dataDescription: 'Registered' },
          { dataKey: 'replacementOfSerialNumber', dataDescription: '1234A56789' },
        ],
      },
      {
        header: 'Entitlement Warranty Info',
        detail: [
          { dataKey: 'remark' },
          {
            dataKey: 'component',
            detailExt: [
              { extDataKey: 'componentCode', extDataDescription: 'COIL' },
              { extDataKey: 'warrantyStop', extDataDescription: '2031-04-01' },
            ],
          },
          { dataKey: 'component', detailExt: { extDataKey: 'warrantyLength', extDataDescription: '5 YR' } },
        ],
      },
      {
        header: 'Service Contract Info',
        detail: { dataKey: 'planInfo', detailExt: { extDataKey: 'CoverageEnd', extDataDescription: '2029-10-13' } },
      },
    ],
  },
};

test('an entitlement is read whether its records come in lists or alone', () => {
  const answer = entitlementAnswer(entitlement);
  expect(filled(overviewRows(answer))).toEqual({
    Owner: 'S****,***N',
    'Mark as': 'Registered',
    'Replacement of Serial': '1234A56789',
  });
  expect(coveredComponents(answer).map(({ title, rows }) => [title, filled(rows)])).toEqual([
    ['COIL', { 'Warranty Stop': '2031-04-01' }],
    ['N/A', { 'Warranty Length': '5 YR' }],
  ]);
  expect(filled(contractRows(answer))).toEqual({ 'Coverage End': '2029-10-13' });

  // A lone section in place of the list has to give the same overview. Without any answer, the
  // eight overview rows remain, each with an undefined value.
  const [overview] = entitlement.EntitlementResponse.entitlementData;
  const alone = entitlementAnswer({ EntitlementResponse: { entitlementData: overview } });
  expect(overviewRows(alone)).toEqual(overviewRows(answer));
  expect(overviewRows(null).map(({ value }) => value)).toEqual(Array(8).fill(undefined));
});

/**
 * The XML mark for an element without content, as it arrives in JSON. The tests put it where a
 * value, a record or a whole list would stand.
 */
const empty = { '@xsi:nil': 'true' };

test('numbers and yes/no values are shown as texts, and what is empty not at all', () => {
  const details = [
    null,
    {},
    { dataKey: 'owner', dataDescription: {} },
    { dataKey: 'dateInstalled', dataDescription: empty },
    { dataKey: 'markedAs', dataDescription: false },
    { dataKey: 'shippedDate', dataDescription: 20230802 },
    { dataKey: 'planInfo', detailExt: [null, empty, { extDataKey: 'PlanNumber', extDataDescription: 0 }] },
    { dataKey: 'component', detailExt: empty },
  ];
  // All three sections get the same details, so every row builder meets every odd record.
  const headers = ['Entitlement Overview', 'Entitlement Warranty Info', 'Service Contract Info'];
  const entitlementData = [null, empty, ...headers.map((header) => ({ header, detail: details }))];
  const answer = entitlementAnswer({ EntitlementResponse: { entitlementData } });
  expect(filled(overviewRows(answer))).toEqual({ 'Mark as': 'false', 'Shipped Date': '20230802' });
  // The one component is the `planInfo` record: components are picked by having extensions, not by
  // their key. The `component` record drops out because its extensions are only the empty mark.
  expect(coveredComponents(answer)).toHaveLength(1);
  expect(filled(contractRows(answer))).toEqual({ 'Plan Number': '0' });
  for (const sent of [{}, { EntitlementResponse: empty }, { EntitlementResponse: { entitlementData: '' } }]) {
    expect(filled(overviewRows(entitlementAnswer(sent)))).toEqual({});
  }
});

const defect = (dataDescription: string) => ({ dataKey: 'Defect Code', dataDescription });

// The first defect code counts, wherever it stands in the list. Without one, the row stays and its
// value is undefined.
test.each([
  [defect('Leak'), 'Leak'],
  [[{ dataKey: 'Part', dataDescription: '12' }, defect('Leak'), defect('Noise')], 'Leak'],
  [{ dataKey: 'Part', dataDescription: '12' }, undefined],
  [empty, undefined],
])('a claim with the details %j', (serviceDetail, code) => {
  const claim = {
    claimNumber: 771,
    serviceExplanation: 'Brazed',
    serviceDate: '2025-01-22',
    service: { serviceDetail },
  };
  // The null and the empty mark beside the real claim must vanish; otherwise they would show as
  // claims without a number.
  const answer = serviceHistoryAnswer({ ServiceHistoryResponse: { serviceData: { claim: [null, empty, claim] } } });
  expect(claims(answer)).toEqual([
    {
      title: 'Claim: 771',
      rows: [
        { label: 'Explanation', value: 'Brazed' },
        { label: 'Service Date', value: '2025-01-22' },
        { label: 'Defect Code', value: code },
      ],
    },
  ]);
});
