/** Whichever way a technician leaves a stage test, no equipment runs on without his knowing. */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { goHome, navigate, navigationRef } from '@/core/navigation/navigate';
import { bench } from '@/platform/bench.web';
import type { ThermostatFault } from '../../../../simulator/devices/thermostat';
import { type ThermostatName, thermostats } from '../../../../simulator/devices/thermostats';
import { connectAndOpen, showScreens, tap } from '../../../../test/thermostatScreens';
import { done, thermostatState, withThermostats } from '../../../../test/thermostats';
import { testModeCommand } from '../../link/runningStages';
import { sendWhenFree } from '../../link/sendWhenFree';
import { ignore } from '../../link/waiting';

withThermostats();

const notice = 'Equipment May Still Be Running';
const lostLink = /keeping the connection alive/;
/**
 * Lets a query count elements that are hidden from accessibility as well. With it `dialogs` misses
 * no backdrop, and a STOP TEST button that lies under a dialog is still found.
 */
const drawn = { includeHiddenElements: true };
const shows = (text: string | RegExp) => screen.queryAllByText(text).length > 0;
const dialogs = () => screen.queryAllByTestId('backdrop', drawn).length;
/**
 * Moves Jest's fake clock, so `pass(40)` runs whatever falls due within 40,000 ms without waiting
 * for it. The async form lets promises settle between the timers, which chains of commands and
 * answers need.
 */
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
const setFault = (fault: ThermostatFault | null) => act(async () => bench.set('thermostatFault', fault));
async function dropLink() {
  await act(async () => void bench.run('dropThermostatLink'));
  await pass(1);
}
/**
 * Asks the simulated thermostat and not the app's store, so a stage that the app has lost sight of
 * still counts as running. Any mode but `S0` is a running stage.
 */
const isRunning = () => thermostatState('C7D3').settings['zones/0/HVAC_test_mode'] !== 'S0';

/**
 * Ends with a check that the stage really runs; otherwise a test of leaving could pass because
 * nothing had ever started.
 */
async function startStage() {
  await showScreens();
  await connectAndOpen('C7D3', 'Thermostat Testing');
  await tap('Next', 'START TEST');
  expect(isRunning()).toBe(true);
}

const openConnection = (name: ThermostatName) =>
  act(async () => navigate('Connection Instructions', { scannedDevice: thermostats[name].code }));

const leaveForSignIn = () => act(async () => navigate('Sign In', { isFromDealerSelection: false }));

/**
 * The keys become the names of the tests. A fault may already be set when one of these functions
 * runs, so none of them may rely on the thermostat agreeing.
 */
const waysOut: Record<string, () => Promise<unknown>> = {
  'STOP TEST': () => tap('STOP TEST'),
  'the tick': () => tap('Everything is working properly'),
  'Help me troubleshoot': () => tap('Help me troubleshoot'),
  Cancel: () => tap('Cancel', 'Yes, I want to Cancel'),
  'the Back key': async () => {
    await act(async () => void bench.run('back'));
    await tap('Yes, I want to Cancel');
  },
  'the menu': () => tap('Menu', 'Yes, I want to Disconnect'),
  'the menu, and again': async () => {
    // The second try depends on the message, because without a fault the first one succeeds and
    // there is no Try Again to tap.
    await tap('Menu', 'Yes, I want to Disconnect');
    if (shows('Disconnect Unsuccessful.')) await tap('Try Again', 'Yes, I want to Disconnect');
  },
  "a guest's Sign In": leaveForSignIn,
  'the cart': () => act(async () => navigate('CartDetails')),
  'the end of a session': () => act(async () => goHome()),
  'the next thermostat': () => openConnection('4F02'),
  'a lost link': dropLink,
  'Bluetooth off': () => act(async () => bench.set('bluetooth', 'off')),
  'Sign In, while START TEST ends another stage': async () => {
    // Starts `C1` by a command of its own, past the buttons of the screen. The fault may make this
    // command fail; the `catch` keeps that from failing the test, which judges only the state at
    // the end.
    await act(() => done(sendWhenFree(testModeCommand('C1')).catch(ignore)));
    await act(async () => void fireEvent.press(screen.getByText('START TEST')));
    await leaveForSignIn();
  },
  'no tap at all': () => pass(60),
};

// Crosses 15 ways with four cases, no fault and three faults, which makes 60 tests.
describe.each(Object.entries(waysOut))('%s', (_, leave) => {
  test.each([null, 'refusesStop', 'silent', 'halfReply'] as const)('with the fault %s', async (fault) => {
    await startStage();
    // Set only after the stage has started, so that the fault meets the way out and not the start.
    await setFault(fault);
    await leave();
    await pass(40);
    // A stop button helps only on the current screen and with a live link. The testing screen may
    // still be drawn below another one, so finding the button is not enough.
    const isHere = navigationRef.getCurrentRoute()?.name === 'Testing' && thermostatState('C7D3').isConnected;
    const offersStop = isHere && screen.queryAllByText('STOP TEST', drawn).length > 0;
    // The rule under test: the equipment is off, or it can be stopped right here, or the notice is
    // on display. The notice is searched for without `drawn`, so a hidden one doesn't count.
    expect(!isRunning() || offersStop || shows(notice)).toBe(true);
    expect(dialogs()).toBeLessThan(2);
  });
});

// `pause` and `cancel` look at the focus again once the stop is answered. Without that, the late
// answer would pull the user out of the cart to troubleshooting or one screen back.
test.each([
  ['Help me troubleshoot', 'CartDetails'],
  ['Yes, I want to Cancel', 'CartDetails'],
  ['Yes, I want to Cancel', 'Home'],
] as const)('whoever leaves while "%s" waits for a slow stop stays on %s', async (text, route) => {
  await startStage();
  // The question is opened before the thermostat becomes slow, so that only the answer to it has
  // to wait.
  if (text === 'Yes, I want to Cancel') await tap('Cancel');
  await setFault('late');
  await tap(text);
  await act(async () => navigate(route));
  await pass(20);
  expect(navigationRef.getCurrentRoute()?.name).toBe(route);
});

test('whoever leaves is told once, and once more after each Retry that fails', async () => {
  await startStage();
  await setFault('refusesStop');
  await leaveForSignIn();
  await pass(1);
  await tap('Retry');
  expect(shows(/Try again, or have it checked/)).toBe(true);
  await tap('OK');
  await act(async () => goHome());
  await pass(60);
  expect(dialogs()).toBe(0);

  // The fault is still set: the first attempt to disconnect fails and brings up Try Again, and the
  // second lets go of the link all the same.
  await tap('Menu', 'Yes, I want to Disconnect', 'Try Again', 'Yes, I want to Disconnect');
  expect([dialogs(), thermostatState('C7D3').isConnected]).toEqual([0, false]);
});

test.each(['Retry', 'OK', 'no tap'])(
  'after %s the stage ends as soon as the thermostat agrees, without a word',
  async (answer) => {
    await startStage();
    await setFault('refusesStop');
    await leaveForSignIn();
    await pass(1);
    await setFault(null);
    if (answer !== 'no tap') await tap(answer);
    // Retry sends the stop at once, so no time may be needed. After OK or no tap the app has to
    // try again by itself, and 20 seconds are allowed for that.
    if (answer !== 'Retry') await pass(20);
    expect([isRunning(), dialogs()]).toEqual([false, 0]);
  },
);

test('tests of another kind end a stage that was left running, and go on until the thermostat agrees', async () => {
  await showScreens();
  await connectAndOpen('C7D3', 'Thermostat Testing');
  await act(() => done(sendWhenFree(testModeCommand('C1'))));
  await setFault('refusesStopOnce');
  await tap('Next');
  // Only the first stop is refused, so at this point the stage still runs and the notice is up.
  // The 20 seconds below leave room for the next attempt.
  expect([isRunning(), shows(notice)]).toEqual([true, true]);
  await tap('OK');
  await pass(20);
  expect([isRunning(), shows('Heat Testing')]).toEqual([false, true]);
});

test('a link that is lost under the notice waits for its end, and makes Retry an advice to reconnect', async () => {
  await startStage();
  await setFault('refusesStop');
  await act(async () => goHome());
  await pass(1);
  await dropLink();
  // The lost link has its own dialog, but it must not lie over the notice or replace it: one
  // backdrop, and the message about the link not yet shown.
  expect([shows(notice), shows(lostLink), dialogs()]).toEqual([true, false, 1]);
  await tap('Retry');
  expect([shows(/Reconnect to stop it/), shows(lostLink), dialogs()]).toEqual([true, false, 1]);
  await tap('OK');
  expect([shows(notice), shows(lostLink), dialogs()]).toEqual([false, true, 1]);
  await tap('Close');
  await pass(60);
  expect(dialogs()).toBe(0);
});

test.each([null, 'refusesStop'] as const)(
  'the next connection ends the stage before anything else, with the fault %s',
  async (fault) => {
    await startStage();
    await dropLink();
    await tap('OK', 'Close');
    await openConnection('4F02');
    await tap('Continue');
    await pass(20);
    await tap('Continue', 'Menu', 'Yes, I want to Disconnect');
    // C7D3 runs on without a link, and neither connecting to the other thermostat nor leaving it
    // changes that or brings up a dialog.
    expect([isRunning(), dialogs()]).toEqual([true, 0]);

    await setFault(fault);
    await openConnection('C7D3');
    // Empties the bench's record, so that the notes read below begin with this connection.
    bench.clearLeft();
    await tap('Continue');
    await pass(20);
    // `reverse` puts the oldest entry first, and `?? []` makes `flatMap` drop entries without a
    // note. `notes[0]` is thus the first thing noted, which has to be the stop.
    const notes = bench
      .left('Thermostat')
      .reverse()
      .flatMap(({ detail }) => (detail as { note?: string }).note ?? []);
    expect(notes[0]).toMatch(/zones\/0\/HVAC_test_mode = S0$/);
    // Without a fault this expects false, false and 1, with `refusesStop` true, true and 1. The
    // one dialog is the report of the connection in the first case and the notice in the second.
    expect([isRunning(), shows(notice), dialogs()]).toEqual([fault !== null, fault !== null, 1]);
    if (fault) await tap('OK');
    expect([shows('Connection Successful'), dialogs()]).toEqual([true, 1]);
  },
);
