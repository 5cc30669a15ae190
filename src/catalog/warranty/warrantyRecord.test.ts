import { updateValueWithAsterisk } from './updateValueWithAsterisk';
import { claims, contractRows, coveredComponents, overviewRows } from './warrantyRecord';

test.each([
  ['SMITH, JOHN', 'S****,***N'],
  ['JOHN SMITH', 'J********'],
  ['LEE,', 'L**,'],
  ['LEE, ANN, JR', 'L**,**N,**R'],
])('the owner %s is shown as %s', (owner, shown) => {
  expect(updateValueWithAsterisk(owner)).toBe(shown);
});

const filled = (rows: { label: string; value?: string }[]) =>
  Object.fromEntries(rows.flatMap(({ label, value }) => (value ? [[label, value]] : [])));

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
  expect(filled(overviewRows(entitlement))).toEqual({
    Owner: 'S****,***N',
    'Mark as': 'Registered',
    'Replacement of Serial': '1234A56789',
  });
  expect(coveredComponents(entitlement).map(({ title, rows }) => [title, filled(rows)])).toEqual([
    ['COIL', { 'Warranty Stop': '2031-04-01' }],
    ['N/A', { 'Warranty Length': '5 YR' }],
  ]);
  expect(filled(contractRows(entitlement))).toEqual({ 'Coverage End': '2029-10-13' });

  const [overview] = entitlement.EntitlementResponse.entitlementData;
  expect(overviewRows({ EntitlementResponse: { entitlementData: overview } })).toEqual(overviewRows(entitlement));
  expect(overviewRows(null).map(({ value }) => value)).toEqual(Array(8).fill(undefined));
});

const defect = (dataDescription: string) => ({ dataKey: 'Defect Code', dataDescription });

test.each([
  [defect('Leak'), 'Leak'],
  [[{ dataKey: 'Part', dataDescription: '12' }, defect('Leak'), defect('Noise')], 'Leak'],
  [{ dataKey: 'Part', dataDescription: '12' }, undefined],
])('a claim with the details %j', (serviceDetail, code) => {
  const claim = {
    claimNumber: '771',
    serviceExplanation: 'Brazed',
    serviceDate: '2025-01-22',
    service: { serviceDetail },
  };
  expect(claims({ ServiceHistoryResponse: { serviceData: { claim } } })).toEqual([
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
