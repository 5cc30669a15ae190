/*
 * Sends each operation of orbisQueries and orbisMutations once through the app's own graphqlClient
 * to the simulator and checks the answer. An operation's name ties the parts together: it picks
 * the variables from the table and the member of the answer that is checked. The table is typed by
 * the same names, so an operation without an entry is a type error. The tests share one simulator
 * and one sign-in, and the last one reads what a mutation before it has changed, so their order
 * matters.
 */
import { simulator } from '../../../test/simulator';
import { makeStore } from '@/app/store/makeStore';
import { auth } from '../signIn/useAuth';
import { graphqlClient } from './client';
import { orbisMutations } from './mutations';
import { RUN_TEST_DEFAULTS } from './protocol';
import { orbisQueries } from './queries';

const dealer = '104233';
const thermostat = '521738820461';
const zonedControl = '2419W004417';
const bySerialNo = { id: zonedControl };
const byKind = { ...bySerialNo, systemType: 'SOLVANE' };
const oneHour = { startDate: '2026-01-05T06:00:00.000Z', endDate: '2026-01-05T07:00:00.000Z' };

/** What each operation is sent with. */
const variables: Record<keyof typeof orbisQueries | keyof typeof orbisMutations, object> = {
  queryAlertsBySerialNo: { id: thermostat, type: 'Indoor Unit', systemType: null },
  queryAlertsBySystemId: { id: 'sys-0201a', systemType: 'ECOBEE' },
  queryDealerById: { id: dealer },
  queryDealerControlStatus: { params: { dealerId: dealer, serialNoOrEsn: thermostat } },
  queryDiagnosticTestEquipmentBySerialNo: bySerialNo,
  queryNotificationsBySerialNo: bySerialNo,
  queryProductBySerialNo: bySerialNo,
  queryPropertiesByDealerId: { id: dealer, params: { searchTerm: 'holloway' } },
  queryPropertiesByDistributorId: {
    id: dealer,
    params: { filter: [{ field: 'systems.products.serialNo', value: '4023A71862' }] },
  },
  queryPropertiesForAdmin: {},
  queryPropertyById: { id: 'hm-0201', dealerId: dealer },
  querySystemsByPropertyId: { id: 'hm-0201' },
  sendCustomerNotificiationBySerialID: {
    ...bySerialNo,
    subject: 'Test Email',
    modelName: 'Thermostat',
    recipient: 'june@example.com',
    dealerId: dealer,
  },
  queryWallControlBySerialNo: byKind,
  queryWallControlConfigBySerialNo: { ...byKind, dealerId: null },
  queryWallControlStatusBySerialNo: byKind,
  queryWallControlSystemInfoBySerialNo: bySerialNo,
  queryWallControlZoningBySerialNo: bySerialNo,
  queryWallControlHumidAndVentBySerialNo: bySerialNo,
  queryIduConfigurationBySerialNo: bySerialNo,
  queryIduStatusBySerialNo: byKind,
  queryIduInfoBySerialNo: bySerialNo,
  queryIduHistoricalDataBySerialNo: bySerialNo,
  queryOduConfigurationBySerialNo: bySerialNo,
  queryOduStatusResponseBySerialNo: byKind,
  queryOduInfoBySerialNo: bySerialNo,
  queryOduHistoricalDataBySerialNo: bySerialNo,
  queryRuntimeReportBySerialNo: { ...byKind, params: oneHour },

  activateEcobeeControlBySerialNo: { id: thermostat },
  activateMQTTControlBySerialNo: bySerialNo,
  addDealerControl: {
    params: { dealerId: dealer, serialNoOrEsn: '2548T018901', controlState: 'CONTROL_FOUND_READY_TO_LINK' },
  },
  captureWrmaFeedback: { deviceType: 'ios', deviceOs: '26.1', deviceModel: 'iPhone 17', wraVersion: '5.4.1' },
  publishCommand: { id: thermostat, data: { command: 'RequestThermostatDataCommand' } },
  runDiagnosticsTestBySerialNo: { id: thermostat, data: { ...RUN_TEST_DEFAULTS, cool_stage: 1 } },
  updateVelmoraELTWallControlConfigBySerialNo: {
    id: '3223T01045',
    data: { heatToSetPoint: '70' },
    editParamsPrevValues: { heatToSetPoint: '68' },
  },
  updateEcobeeWallControlConfigBySerialNo: { id: thermostat, data: { heatToSetPoint: '70', acOvercoolMax: '2' } },
  updateIduConfigBySerialNo: { ...bySerialNo, data: { airflow: 'quiet' } },
  updateOduConfigBySerialNo: { ...bySerialNo, data: { quietShift: 'on' } },
  updateProductInfoBySystemId: {
    systemId: 'sys-0202',
    data: { modelNo: '92KVV424A003', serialNo: '1124E00871', unitType: 'outdoor unit' },
  },
  updateWallControlConfigBySerialNo: { ...bySerialNo, data: { zones: [{ id: 1, enabled: 'off' }] } },
};

beforeAll(async () => {
  await simulator.start();
  // The last test reads a change back without waiting, so it has to show at once.
  await simulator.set({ changeShowsAfter: 0 });
  makeStore();
  await auth.login('dwhitfield7', 'Warm-House-7');
});
afterAll(simulator.stop);

test.each(Object.entries(orbisQueries))('the service answers %s', async (name, query) => {
  // Object.entries gives the name as a plain string, and the cast to never switches off the check
  // of the variables against the document. A wrong member in the table shows up only when the test
  // runs.
  const sent = variables[name as keyof typeof variables] as never;
  const { data } = await graphqlClient.query<Record<string, { data?: unknown; statusCode?: string }>>({
    query,
    variables: sent,
  });
  // The statusCode counts only where data is null or undefined. An empty list in data passes,
  // since [] is truthy; null without a statusCode fails.
  expect(data?.[name]?.data ?? data?.[name]?.statusCode).toBeTruthy();
});

test.each(Object.entries(orbisMutations))('the service carries out %s', async (name, mutation) => {
  const sent = variables[name as keyof typeof variables] as never;
  const { data } = await graphqlClient.mutate({ mutation, variables: sent });
  // A mutation that resolves has not necessarily succeeded: the service can report a failure, such
  // as 503, in the code of an ordinary answer.
  expect(data?.[name as never]).toMatchObject({ code: 200 });
});

test('a changed setting is there on the next question', async () => {
  // With network-only, Apollo asks the simulator even if its cache could answer, so the test sees
  // what the service holds.
  const { data } = await graphqlClient.query({
    query: orbisQueries.queryWallControlConfigBySerialNo,
    variables: { id: thermostat },
    fetchPolicy: 'network-only',
  });
  // The 70 was sent by updateEcobeeWallControlConfigBySerialNo in the mutation tests, which must
  // have run before. The deadband wasn't part of that change, so it shows that other settings are
  // still reported beside it.
  expect(data?.queryWallControlConfigBySerialNo?.data).toMatchObject({ heatToSetPoint: '70', deadband: '4' });
});
