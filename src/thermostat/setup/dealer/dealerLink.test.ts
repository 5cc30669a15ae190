/*
 * Runs the dealer link against a simulated cloud and checks the outcome, the number of GraphQL
 * requests and the status left in the store. The cases about the link begin with `signIn`, which
 * prepares the simulator, the store and the session in that order. The last table checks the
 * address pattern alone and needs none of this.
 */
import { simulator } from '../../../../test/simulator';
import { makeStore } from '@/app/store/makeStore';
import { dispatch, getState } from '@/core/store/storeAccess';
import { auth } from '@/server/signIn/useAuth';
import { setUserDetails, type UserDetails } from '@/server/user/userSlice';
import { setThermostatSerialNumber } from '../../thermostatSlice';
import { addDealerControl, getDealerControlStatus } from './dealerLink';
import { isContactAddress } from './emailAddress';

beforeAll(simulator.start);
afterAll(simulator.stop);

/**
 * The new store keeps a status from the case before out of this one. The requests made so far are
 * taken last, so that a case counts its own.
 */
async function signIn(username: string, serialNumber: string, switches = {}) {
  await simulator.set(switches);
  makeStore();
  await auth.login(username, 'Warm-House-7');
  dispatch(setThermostatSerialNumber(serialNumber));
  await simulator.takeRequests();
}

const [unlinked, ofDemoCompany, unregistered] = ['2548T018901', '2511T004402', '2503T007733'];
const noStatus = { faults: [{ operation: 'queryDealerControlStatus' }] };
const failed = 'ADD DEALER ERROR';

// The last column counts GraphQL requests. A linked thermostat costs two, the status and the mail;
// an unregistered one stops after the status, and a missing serial number stops before the first.
test.each([
  ['already linked', 'dwhitfield7', ofDemoCompany, {}, { isEmailSent: true }, 2],
  [
    'a technician is linked',
    'dwhitfield7',
    unlinked,
    { dealerLink: 'CONTROL_LINKED_SERVICE_TECHNICIAN' },
    { isEmailSent: true },
    2,
  ],
  ['not registered', 'dwhitfield7', unregistered, {}, { isEmailSent: false }, 1],
  ["another company's", 'mbauer1', ofDemoCompany, {}, failed, 2],
  ['unknown to the cloud', 'dwhitfield7', '0000T000000', {}, failed, 2],
  ['no status', 'dwhitfield7', unlinked, noStatus, failed, 1],
  ['no serial number', 'dwhitfield7', '', {}, failed, 0],
  ['the mail is refused', 'dwhitfield7', ofDemoCompany, { dealerLinkRefuses: 'mail' }, 'SEND EMAIL ERROR', 2],
])('%s', async (_, username, serialNumber, switches, outcome, requests) => {
  await signIn(username, serialNumber, switches);
  // A rejection becomes its message, so one column can hold either a result or an error text.
  expect(await addDealerControl({ email: 'june@example.com' }).catch(({ message }) => message)).toEqual(outcome);
  expect((await simulator.takeRequests()).filter(({ path }) => path === '/graphql')).toHaveLength(requests);
});

test('a profile without a company links nothing', async () => {
  await signIn('dwhitfield7', unregistered);
  // This serial number would otherwise resolve without a mail, so the rejection shows that the
  // company is checked first.
  dispatch(setUserDetails({ ...(getState().user.userDetails as UserDetails), company: { id: '', name: '' } }));
  await expect(addDealerControl({ email: '' })).rejects.toThrow(failed);
});

test('a late status is not stored for the next thermostat', async () => {
  await signIn('dwhitfield7', ofDemoCompany);
  // Not awaited, so the serial number changes while the answer is under way. The caller still gets
  // the status, but it no longer fits the stored thermostat.
  const asked = getDealerControlStatus();
  dispatch(setThermostatSerialNumber(unlinked));
  expect(await asked).toBe('CONTROL_ALREADY_LINKED_TO_DEALER');
  expect(getState().thermostat.dealerControlStatus).toBe('');
});

test.each([
  ['june.b-h+1@my-home.example.com', true],
  ['a@b.c', false],
  ['june@example.com ', false],
  ['jüne@example.com', false],
])('"%s" is an address: %s', (text, isValid) => {
  expect(isContactAddress(text)).toBe(isValid);
});
