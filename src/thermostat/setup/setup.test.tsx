/** What comes after: another connection, other equipment, the way back. */
import { act, screen } from '@testing-library/react-native';
import { goBack, navigate, navigationRef } from '@/core/navigation/navigate';
import { bench } from '@/platform/bench.web';
import type { ThermostatFault } from '../../../simulator/devices/thermostat';
import { type ThermostatData, type ThermostatName, thermostats } from '../../../simulator/devices/thermostats';
import { connectAndOpen, showScreens, tap } from '../../../test/thermostatScreens';
import { thermostatState, withThermostats } from '../../../test/thermostats';
import { ignore } from '../link/waiting';

withThermostats();

/**
 * Moves Jest's fake clock, so it needs fake timers to be on. Running inside act lets React apply
 * the updates that the timers cause.
 */
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
const route = () => navigationRef.getCurrentRoute()?.name;
/**
 * Uses the query form, which gives an empty list when nothing matches, so a test can also check
 * that a text is absent.
 */
const shows = (text: string | RegExp) => screen.queryAllByText(text).length > 0;
const setFault = (fault: ThermostatFault | null) => act(async () => bench.set('thermostatFault', fault));

/**
 * Takes the same arguments as navigate, so the compiler checks route names and parameters. The
 * three seconds give the new screen time for its first work.
 */
async function open(...destination: Parameters<typeof navigate>) {
  await act(async () => navigate(...destination));
  await pass(3);
}

async function pressBack() {
  // The simulated back key goes first, and plain navigation follows if nothing handled the key.
  await act(async () => void (bench.run('back') || goBack()));
  await pass(3);
}

/**
 * Goes through the connection with a code that counts as scanned. It ends right after the second
 * Continue, on the screen that the app chose, which is what the callers check.
 */
async function connectByCode(name: ThermostatName) {
  await open('Connection Instructions', { scannedDevice: thermostats[name].code });
  await tap('Continue');
  await pass(15);
  await tap('Continue');
}

const fromSummary = { isFromThermostatSummary: true };

/**
 * The taps that describe a heat pump, up to but not including Apply. The fifth is the changeover,
 * which a test below replaces by its index, so the order matters.
 */
const heatPump = ['Heat Pump', 'Fan Coil', 'Next', 'Next', 'Heat', 'Continue', 'Continue', 'Next'];
/**
 * Puts the electric heat between the two Continue taps, which gives other equipment than the list
 * above.
 */
const heatPumpWithHeat = [...heatPump.slice(0, 6), 'Single Stage Electric Heat', ...heatPump.slice(6)];

async function describe(...answers: string[]) {
  await open('Thermostat System Setup', fromSummary);
  await tap(...answers);
}

/**
 * This and the next helper are passed as functions, so that they run after the failed Apply and
 * not while the table is built.
 */
const reset = () => bench.run('resetThermostats');
const lackChangeOver = () => bench.set('thermostatOmits', 'zones/0/change_over_type');

// The columns are the case, the fault during Apply, the changeover chosen, what happens before the
// next connection, and the screen expected then. Setup opens again when the write broke off and
// the thermostat lacks part of it. A refused write, or a break that left nothing out, leads to the
// summary.
test.each([
  ['broke off', 'dropsInWrite', 'Cool', ignore, 'Thermostat System Setup'],
  ['broke off before a new one had any changeover', 'dropsInWrite', 'Heat', lackChangeOver, 'Thermostat System Setup'],
  ['broke off, but left nothing out', 'dropsInWrite', 'Heat', ignore, 'Thermostat Summary'],
  ['broke off, and that of other equipment by a colleague', 'dropsInWrite', 'Cool', reset, 'Thermostat Summary'],
  ['was refused', 'refusesWrite', 'Cool', ignore, 'Thermostat Summary'],
] as const)(
  'after an Apply that %s the next connection opens the right screen',
  async (_, fault, changeOver, then, next) => {
    await showScreens();
    await connectByCode('4F02');
    // Makes a changed copy, so the shared list stays as it is for the second description below.
    await describe(...heatPump.with(4, changeOver));
    // Set after the description and lifted right after Apply, so the later connections don't meet
    // the fault.
    await setFault(fault);
    await tap('Apply This Configuration', 'Close');
    await setFault(null);
    await act(async () => void then());

    // Another thermostat is connected first. It must open its summary, which shows that the
    // unfinished Apply belongs to 4F02 alone, and 4F02 must still be remembered afterwards.
    for (const [name, screenName] of [
      ['C7D3', 'Thermostat Summary'],
      ['4F02', next],
    ] as const) {
      await connectByCode(name);
      expect(route()).toBe(screenName);
    }
    // The remaining steps concern the cases that ended in setup: a complete Apply there has to
    // clear the memory, so the next connection opens the summary.
    if (next === 'Thermostat Summary') return;
    await tap(...heatPump, 'Apply This Configuration', 'Continue');
    await connectByCode('4F02');
    expect(route()).toBe('Thermostat Summary');
  },
);

// A skipped test stands in for a result. It survives applying the same equipment again and
// disappears once the electric heat is left out.
test('results of tests count until other equipment is applied', async () => {
  await showScreens();
  await connectAndOpen('4F02', 'Thermostat Summary');
  await describe(...heatPumpWithHeat, 'Apply This Configuration', 'Return to System Summary');
  await open('Thermostat Testing', fromSummary);
  await tap('Skip Testing');
  expect(shows('Skipped')).toBe(true);
  await describe(...heatPumpWithHeat, 'Apply This Configuration', 'Return to System Summary');
  expect(shows('Skipped')).toBe(true);
  await describe(...heatPump, 'Apply This Configuration', 'Return to System Summary');
  // The heat test must still be listed, otherwise the missing result could just mean that the list
  // wasn't drawn.
  expect([shows('Heat Test'), shows('Skipped')]).toEqual([true, false]);
});

test("the phone's back key returns to the summary, as the header's arrow does", async () => {
  await showScreens();
  await connectAndOpen('89AB', 'Thermostat System Setup');
  // Walks through the first setup before the visits from the summary, so older copies of these
  // screens have been opened and back could wrongly lead to one of them.
  await tap(...heatPump, 'Apply This Configuration', 'Continue', 'Custom Settings', 'Next');
  await open('Thermostat Testing');
  await tap('Skip Testing');
  await open('Thermostat Summary');
  for (const name of ['Thermostat Testing', 'Customize Settings', 'Thermostat System Setup'] as const) {
    await open(name, fromSummary);
    // Proves that the screen did open, since otherwise the check after the back key would pass
    // without any movement.
    expect(route()).toBe(name);
    await pressBack();
    expect(route()).toBe('Thermostat Summary');
  }
});

test('after a description that was given up, troubleshooting draws what the thermostat holds', async () => {
  await showScreens();
  await connectAndOpen('C7D3', 'Thermostat Summary');
  await open('Thermostat Testing', fromSummary);
  // Describes a heat pump but stops before Apply, so the thermostat itself still holds a single
  // stage AC.
  await tap('Next', 'START TEST', 'Help me troubleshoot', 'Return to System Setup', ...heatPump);
  expect(shows('Single Stage Heat Pump')).toBe(true);
  for (let times = 0; times < 3; times++) await pressBack();
  expect(route()).toBe('Thermostat Summary');
  await open('TroubleShoot Thermostat', fromSummary);
  await tap('Wiring Configuration');
  // The wiring has to follow the thermostat and not the abandoned answers, so the AC shows and the
  // heat pump doesn't.
  expect([shows('Single Stage Heat Pump'), shows('Single Stage AC')]).toEqual([false, true]);
});

test('a temperature is not written to a thermostat that uses another unit by now', async () => {
  await showScreens();
  await connectAndOpen('4F02', 'Customize Settings');
  await tap('Lockout Settings', 'Edit', '45');
  // The unit changes while the editor is open with 45 chosen in Fahrenheit. Pressing Update reads
  // the unit again, notices the difference and reads all settings anew before anything is written.
  jest.replaceProperty<ThermostatData, 'unit'>(thermostats['4F02'], 'unit', 'C');
  await tap('Update Setting', 'Close');
  // The old 50 proves that 45 was not written, and the Celsius label below proves that the rows
  // were read again.
  expect(thermostatState('4F02').settings['zones/0/auxiliary_heat_lockout_temp']).toBe(50);
  expect([shows('50°C'), shows('50°F')]).toEqual([true, false]);
});

test("news of a thermostat that isn't identified waits until the menu's question is answered", async () => {
  const failure = /identifying the device/;
  await showScreens();
  await connectAndOpen('4F02', 'Device Confirmation');
  await tap('Menu');
  // Long enough for the identification to fail while the question is open. The failure must not
  // show over the question, but it must not get lost either: it appears once the user chooses to
  // continue.
  await pass(20);
  expect([shows('Yes, I want to Disconnect'), shows(failure)]).toEqual([true, false]);
  await tap('No, I want to Continue');
  expect(shows(failure)).toBe(true);
  await tap('Retry Connection');
  // Retrying has to close the message as well as return to the selection.
  expect([route(), shows(failure)]).toEqual(['Thermostat Selection', false]);
});
