/*
 * Runs pairing and activation against simulated modules, with faked timers, and checks the store
 * and the commands that were sent. The pairing tests first let one run go through undisturbed to
 * learn its commands, then repeat it with a disturbance at each of them. The activation tests read
 * the new equipment first, as `handleActivation` needs the session and the module type from that,
 * and follow `onStep` to see how far a run came.
 */
import { getState } from '@/core/store/storeAccess';
import { bench } from '@/platform/bench.web';
import { moduleNamed } from '@/platform/equipmentModule/index.web';
import { RequestError } from '@/server/rest/sendRequest';
import type { ModuleName } from '../../../../simulator/devices/modules/modulePlans';
import { inTime } from '../../../../test/firmware';
import { freshModules, sentCommands } from '../../../../test/modules';
import { BluetoothAuthService } from '../BluetoothAuthService';
import { ManifestService } from '../firmware/ManifestService';
import { SystemParametersService } from '../readings/SystemParametersService';
import { TRModule2 } from '../transport/TRModule2';
import { Ended } from '../transport/waits';
import { activationSteps, handleActivation } from './activation';
import { pair, readNewEquipment } from './pairing';

beforeEach(async () => {
  // Pairing rests 5 seconds between two sessions and the search after an installation may take 60,
  // so the clock has to be moved by hand.
  jest.useFakeTimers();
  // Both downloads fail, so the tests run as on a phone without a network and show that pairing
  // gets by with that.
  jest.spyOn(ManifestService, 'loadRemoteManifestVersions').mockRejectedValue(new Error('No network'));
  jest.spyOn(ManifestService, 'loadRemoteDeluxeManifestVersions').mockRejectedValue(new Error('No network'));
  jest.spyOn(BluetoothAuthService, 'createDevice').mockResolvedValue();
  await freshModules();
});
afterEach(() => {
  jest.clearAllTimers();
  jest.restoreAllMocks();
});

/**
 * Never aborted: it serves the runs in which nobody leaves the screen.
 */
const { signal } = new AbortController();
/**
 * `changes` overlay what the module advertises, such as an empty model.
 */
const pairWith = (name: ModuleName, changes = {}) =>
  inTime(pair({ ...moduleNamed(name).advertisement(), ...changes }, signal));

test("a furnace that is paired after a heat pump has nothing of it, and tells its boards' part numbers", async () => {
  await pairWith('heatPump');
  expect(getState().bluetooth.activeFaults).toHaveLength(2);
  // There is no `freshModules` between the two pairings, so anything that the first leaves behind
  // would show up below.
  await pairWith('deluxeFurnace');
  expect(getState().bluetooth).toMatchObject({
    moduleType: 'indoorBluetoothModule',
    serialNumber: 'BT24300112',
    activeFaults: [],
    historicalFaults: [],
    deluxeBluetoothModuleKSPR: 'KSPR410275',
    deluxePrimaryControlModuleKSPR: 'KSPR410301',
    deluxeSecondaryControlModuleKSPR: 'KSPR410302',
  });
  expect(getState().nfc.modelSerial).toEqual({ model: '77ZQX-A060-10N1A', serial: '1224A37442' });
  expect(SystemParametersService.getSystemParametersList()).toBeNull();
});

test.each([
  ['heatPump', '94KJ60A003'],
  ['deluxeFurnace', '77ZQX-A060-10N1A'],
] as const)("a module of a %s that tells no model gets the board's, and keeps its own name", async (name, model) => {
  // The empty model makes the loaders fall back on the board, whereas the name is taken over as it
  // stands.
  await pairWith(name, { model: '', deviceName: 'its name' });
  expect(getState().bluetooth).toMatchObject({ modelNumber: model, equipmentSerialNumber: 'its name' });
});

describe.each(['heatPump', 'deluxeFurnace'] as const)('pairing the %s', (name) => {
  // The length of an undisturbed pairing, from which the tests below work out where to interfere.
  async function commandCount() {
    await pairWith(name);
    return sentCommands().length;
  }

  test('fails wherever the link is cut, and works at the next attempt', async () => {
    // With 40 commands the cuts would run from 39 down to 0, so at least one command is left to
    // fail each time.
    for (let cut = (await commandCount()) - 1; cut >= 0; cut--) {
      await freshModules();
      bench.set('signalLostAfter', cut);
      await expect(pairWith(name)).rejects.toMatchObject({ code: expect.any(String) });
      // `pair` leaves its session to the caller, also after a failure, so the test has to close it
      // before the next attempt.
      await TRModule2.closeSession();
      bench.set('moduleSignal', 'good');
      await pairWith(name);
    }
  });

  test('works whichever of its reads is refused: older boards lack some tables', async () => {
    await commandCount();
    // The set tries each command once, however often a pairing sends it.
    const reads = new Set(sentCommands());
    for (const refusedCommand of reads) {
      await freshModules();
      bench.set('refusedCommand', refusedCommand);
      await pairWith(name);
      // A refused read may cost a detail, but the module's type and a serial number that isn't
      // empty must be there.
      expect(getState().bluetooth).toMatchObject({
        moduleType: moduleNamed(name).plan.type,
        serialNumber: expect.stringMatching(/./),
      });
    }
  });

  test('sends nothing more wherever the screen is left', async () => {
    for (let last = await commandCount(); last > 0; last--) {
      await freshModules();
      const leaving = new AbortController();
      const module = moduleNamed(name);
      const { exchange } = module;
      module.exchange = (frame) => {
        // The current frame isn't counted yet at this point. With `last` at 3, two commands have
        // been sent and the screen is left during the third, which still goes out; a fourth must
        // not follow.
        if (sentCommands().length === last - 1) {
          leaving.abort();
          void TRModule2.closeSession();
        }
        return exchange(frame);
      };
      await expect(inTime(pair(module.advertisement(), leaving.signal))).rejects.toThrow(Ended);
      // Gives a timer that is left over a minute to send something before the commands are
      // counted.
      await jest.advanceTimersByTimeAsync(60_000);
      expect(sentCommands()).toHaveLength(last);
      expect(getState().bluetooth.serialNumber).toBe('');
    }
  });
});

describe('activation', () => {
  const onStep = jest.fn();

  async function activated(name: ModuleName = 'newWithSerial') {
    onStep.mockClear();
    const { serialNumber } = moduleNamed(name).plan;
    // This opens the session that `handleActivation` later stops for the installation.
    const unit = await inTime(readNewEquipment(serialNumber, signal));
    await inTime(handleActivation(unit, serialNumber, signal, onStep));
  }

  // Returns a function, as `flip` does, so that the change is made inside the test. Done while the
  // table is built, it would come before `beforeEach`.
  const registration = (status: number) => () =>
    jest.mocked(BluetoothAuthService.createDevice).mockRejectedValue(new RequestError('Refused', status));
  const flip = (name: string, value: string) => () => bench.set(name, value);

  test.each([
    ['all goes well', () => {}],
    ['the unit is registered already', registration(409)],
    ['the sync is refused', flip('credentialSync', 'refused')],
    ['the module was installed before', flip('moduleActivation', 'doneBefore')],
  ])('comes through when %s', async (_, arrange) => {
    arrange();
    await activated();
    expect(BluetoothAuthService.createDevice).toHaveBeenCalledWith('4526E30218', '94KJ48A003', 39.9612, -82.9988);
    // Several native states can report the same step. The set keeps the first appearance of each,
    // and with it the order.
    expect([...new Set(onStep.mock.calls.flat())]).toEqual(activationSteps);
    expect(moduleNamed('newWithSerial').plan.deviceName).toBe('4526E30218');
    expect(getState().bluetooth).toMatchObject({ modelNumber: '94KJ48A003', equipmentSerialNumber: '4526E30218' });
  });

  test.each([
    ['the unit refuses to say who it is', flip('refusedCommand', 'read pcm 1/4'), undefined],
    ['the position is refused', flip('position', 'refused'), undefined],
    ['the registration fails', registration(500), 'createCredentials'],
    ['the installation fails', flip('moduleActivation', 'fails'), 'finalizingInstall'],
    ['the module is never seen again', flip('moduleActivation', 'neverSeenAgain'), 'paringEquipment'],
  ])('fails when %s', async (_, arrange, lastStep) => {
    arrange();
    // An `Ended` would be wrong here: `useAttempt` drops it silently, and the user would never
    // hear of the failure.
    await expect(activated()).rejects.not.toBeInstanceOf(Ended);
    // Undefined where the run fails before its first report, that is, while reading the unit or
    // getting the position.
    expect(onStep.mock.lastCall?.[0]).toBe(lastStep);
    // The search must be off after a failure too, which `findByName` sees to when the module
    // doesn't turn up.
    expect(bench.run('moduleRadio')).toMatchObject({ isDiscovering: false });
  });

  // Covers the branch of `handleActivation` that reads the full system information before the
  // initial load.
  test('of an indoor module reads the whole board', async () => {
    await activated('newFurnace');
    expect(getState().nfc).toMatchObject({ tier: 2, readable: { factory: { furnaceSerial: '1424B39256' } } });
  });
});
