/** Warranty records, as the warranty service answers them. */
import { furnaces } from '../../devices/furnaces.ts';

/**
 * One entry of a section's `detail`. The description is a text here, but bareEntitlement also has
 * one that is a record.
 */
const row = (dataKey: string, dataDescription: string) => ({ dataKey, dataDescription });
/**
 * The same pair one level deeper, in `detailExt`, where the keys have other names.
 */
const extension = (extDataKey: string, extDataDescription: string) => ({ extDataKey, extDataDescription });

/**
 * Length and end are given separately and nothing checks them against each other. They have to fit
 * the fixed start: 10 years from 10/14/2023 end on 10/14/2033.
 */
const component = (name: string, length: string, stop: string) => ({
  ...row('component', name),
  detailExt: [
    extension('componentCode', name),
    extension('applicationType', 'Residential'),
    extension('originalEquipmentOwner', 'Yes'),
    extension('warrantyLength', length),
    extension('installedAfter', '01/01/2020'),
    extension('warrantyStart', '10/14/2023'),
    extension('warrantyStop', stop),
  ],
});

/**
 * The answer is the same for each serial number, which is only repeated in it.
 */
const fullEntitlement = (serialNumber: string) => ({
  EntitlementResponse: {
    serialNumber,
    entitlementData: [
      {
        header: 'Entitlement Overview',
        detail: [
          row('owner', 'HOLLOWAY, JUNE'),
          row('dateInstalled', '10/14/2023'),
          row('warrantyPolicyDescription', 'Residential registered'),
          row('markedAs', 'Registered'),
          row('shippedDate', '08/02/2023'),
        ],
      },
      {
        header: 'Entitlement Warranty Info',
        detail: [
          component('Heat exchanger', '20 years', '10/14/2043'),
          component('Parts', '10 years', '10/14/2033'),
          component('Labor', '1 year', '10/14/2024'),
        ],
      },
      {
        header: 'Service Contract Info',
        detail: [
          row('contractNumber', 'SC-48210'),
          row('serviceProviderName', 'Whitfield Heating & Air'),
          {
            ...row('planInfo', 'Comfort plan'),
            detailExt: [
              extension('PlanNumber', 'CP-10'),
              extension('PlanType', 'Parts and labor'),
              extension('CoverageStart', '10/14/2024'),
              extension('CoverageEnd', '10/13/2029'),
            ],
          },
        ],
      },
    ],
  },
});

/**
 * Never registered. The answers are made from XML: wherever there is only one record it comes without a list, and an
 * empty element as a record of its attributes.
 */
const unregistered = '2419E08834';

/**
 * Stands where a text would otherwise be, so a reader that expects a string gets an object.
 */
const emptyElement = { '@xsi:nil': 'true' };

/**
 * Has the same three sections as the full answer, but the first two hold a single record as
 * `detail` where the full one has a list. The third keeps its list, with an empty element and a
 * record without any keys.
 */
const bareEntitlement = (serialNumber: string) => ({
  EntitlementResponse: {
    serialNumber,
    entitlementData: [
      { header: 'Entitlement Overview', detail: row('shippedDate', '05/21/2019') },
      { header: 'Entitlement Warranty Info', detail: component('Parts', '5 years', '10/14/2028') },
      { header: 'Service Contract Info', detail: [{ dataKey: 'contractNumber', dataDescription: emptyElement }, {}] },
    ],
  },
});

/**
 * The comparison is exact, so the same serial number in small letters gets the full answer.
 */
export const entitlement = (serial: string) => (serial === unregistered ? bareEntitlement : fullEntitlement)(serial);

/**
 * Gives a list of two details. The claim of the unregistered unit overwrites `service` with a
 * single record, so the defect passed for it isn't used.
 */
const claim = (claimNumber: string, serviceDate: string, serviceExplanation: string, defect: string) => ({
  claimNumber,
  serviceDate,
  serviceExplanation,
  service: { serviceDetail: [row('Defect Code', defect), row('Part', '1184-305')] },
});

/** Other units have never been repaired. */
const claims: Record<string, object> = {
  [furnaces.twoStage.serial]: [
    claim('C-771203', '01/22/2025', 'Igniter cracked, replaced', 'Open circuit'),
    claim('C-693518', '11/30/2024', 'Pressure switch stuck, replaced', 'Stuck open'),
    claim('C-602944', '12/09/2023', 'Inducer noisy at start, replaced', 'Bearing worn'),
  ],
  [unregistered]: {
    ...claim('C-718840', '07/03/2024', 'Run capacitor swollen, replaced', ''),
    service: { serviceDetail: row('Defect Code', 'Out of tolerance') },
  },
};

/**
 * The claim can be a list, a single record or undefined, and in the last case the key disappears
 * when the answer is written as JSON.
 */
export const serviceHistory = (serialNumber: string) => ({
  ServiceHistoryResponse: { serialNumber, serviceData: { claim: claims[serialNumber] } },
});
