/*
 * Runs the phone's NFC module against a mocked library, loaded anew for each case as on an iPhone
 * or on Android. The cases cover how a wait ends, how the library's errors become reasons, and how
 * a missing answer is treated. All loads share one mock object, so its calls and set results carry
 * over from test to test.
 */
import { Platform } from 'react-native';
import type { Nfc } from './types';

/**
 * Jest lifts `jest.mock` above this line and lets its factory use outside names only when they
 * begin with "mock". The factory runs at the first `require`, when this object exists.
 */
const mockLibrary = {
  start: jest.fn(async () => undefined),
  requestTechnology: jest.fn(),
  cancelTechnologyRequest: jest.fn(async () => undefined),
  invalidateSessionWithErrorIOS: jest.fn(async () => undefined),
  transceive: jest.fn(),
  sendMifareCommandIOS: jest.fn(),
  getTimeout: jest.fn(async () => 618),
  setTimeout: jest.fn(async () => undefined),
};
class MockUserCancel extends Error {}
class MockTimeout extends Error {}
class MockSessionInvalidated extends Error {}
jest.mock('react-native-nfc-manager', () => ({
  __esModule: true,
  default: mockLibrary,
  NfcAdapter: {},
  NfcTech: { MifareIOS: 'mifare', NfcA: 'NfcA' },
  NfcError: { UserCancel: MockUserCancel, Timeout: MockTimeout, SessionInvalidated: MockSessionInvalidated },
}));

/** The phone's own form; elsewhere tests get the browser's. */
function nfcOn(system: 'ios' | 'android') {
  // The module reads the system once, while it loads. So the old copy is dropped and the system
  // set before the `require`, and the mock hands it this same `Platform` object rather than a
  // fresh one.
  jest.resetModules();
  jest.replaceProperty(Platform, 'OS', system);
  jest.doMock('react-native', () => ({ Platform }));
  return (require('./index.ts') as { nfc: Nfc }).nfc;
}

test('a wait that the app ends is cancelled, even if the phone never settles it', async () => {
  const nfc = nfcOn('android');
  mockLibrary.requestTechnology.mockReturnValue(new Promise(() => {}));
  const wait = nfc.waitForTag('Hold');
  // The request passes several awaits before it reaches the library. Closing earlier would test
  // the other case, in which no tag is looked for.
  while (!mockLibrary.requestTechnology.mock.calls.length) await null;
  nfc.close();
  await expect(wait).rejects.toMatchObject({ reason: 'cancelled' });
});

test('a wait that ends before the radio is ready never looks for a tag', async () => {
  const nfc = nfcOn('android');
  mockLibrary.requestTechnology.mockClear();
  const wait = nfc.waitForTag('Hold');
  nfc.close();
  await expect(wait).rejects.toMatchObject({ reason: 'cancelled' });
  // Lets the request's remaining steps run out first; checked at once, the expectation would hold
  // even if the search started a moment later.
  await new Promise((resolve) => setTimeout(resolve));
  expect(mockLibrary.requestTechnology).not.toHaveBeenCalled();
});

test.each([
  ['the user cancels', new MockUserCancel(), { reason: 'cancelled' }],
  ['no tag comes in time', new MockTimeout(), { reason: 'timedOut' }],
  ['the radio fails', new Error('radio'), { message: 'radio' }],
])('the wait ends when %s', async (_, error, expected) => {
  mockLibrary.requestTechnology.mockRejectedValue(error);
  await expect(nfcOn('ios').waitForTag('Hold')).rejects.toMatchObject(expected);
});

test('a tag that could not be connected is no found tag', async () => {
  mockLibrary.requestTechnology.mockResolvedValue(null);
  await expect(nfcOn('android').waitForTag('Hold')).rejects.toThrow('could not be connected');
});

test.each([
  ['during a command', new MockSessionInvalidated()],
  ['between two commands', new Error('Not even registered')],
])('closing the sheet of an iPhone %s is a cancel, too', async (_, error) => {
  // The first error is known by its class, the second only by its exact message.
  mockLibrary.sendMifareCommandIOS.mockRejectedValue(error);
  await expect(nfcOn('ios').send([0x3a, 0, 1])).rejects.toMatchObject({ reason: 'cancelled' });
});

test('silence is an answer, and is not waited for as long as others', async () => {
  mockLibrary.transceive.mockRejectedValue(new Error('transceive fail'));
  expect(await nfcOn('android').sendUnanswered([1, 0, 0, 0])).toEqual([]);
  // The wait drops to 20 ms for this frame, then returns to the 618 that `getTimeout` gave,
  // although the frame failed.
  expect(mockLibrary.setTimeout.mock.calls).toEqual([[20], [618]]);
});
