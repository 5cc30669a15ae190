/** The link is cut after each command in turn. No screen may tell of a success, and the next attempt has to work. */
import { screen } from '@testing-library/react-native';
import { navigationRef } from '@/core/navigation/navigate';
import { bench } from '@/platform/bench.web';
import { connectAndOpen, showScreens, tap } from '../../../test/thermostatScreens';
import { thermostatState, withThermostats } from '../../../test/thermostats';

withThermostats();

/**
 * The taps in lead prepare the flow before the cut is armed, and those in writing send the
 * commands that it counts. What held lists must be in the thermostat after the second attempt,
 * which runs uncut.
 */
const flows = {
  'the set-up': {
    thermostat: '89AB',
    route: 'Thermostat System Setup',
    lead: ['AC', 'Furnace', 'Next', 'Next', 'Next', 'Enabled', 'Continue', 'Accessory', 'Humidifier'],
    writing: ['Next', 'Apply This Configuration'],
    success: 'Configurations applied successfully.',
    held: {
      'zones/0/accessory_output': 'humidifier',
      'zones/0/subsystem_type': '1 Heat 1 Cool',
      'zones/0/fan_type': 'electric',
    },
  },
  'a stage test': {
    thermostat: 'C7D3',
    route: 'Thermostat Testing',
    lead: ['Next'],
    writing: ['START TEST', 'Everything is working properly'],
    success: 'RETEST STAGE 1',
    held: { 'zones/0/HVAC_test_mode': 'S0' },
  },
} as const;

const lostLink = () => screen.queryByText(/keeping the connection alive/);
const notice = () => screen.queryByText('Equipment May Still Be Running');

/** Cuts the link once the thermostat has answered so many commands: at once, or when it has obeyed the next one. */
function cutLink(answered: number, isInWrite: boolean) {
  const cut = () => (isInWrite ? bench.set('thermostatFault', 'dropsInWrite') : bench.run('dropThermostatLink'));
  bench.clearLeft();
  // Each change on the bench counts the thermostat's commands again. The watch ends before the
  // cut, so that changes made by the cut itself can't set it off a second time.
  const stop = bench.watch(() => {
    if (bench.left('Thermostat').filter(({ title }) => title.endsWith('localControl')).length < answered) return;
    stop();
    cut();
  });
  // With 0 there is no answered command to wait for, so clearing once more serves to wake the
  // watcher.
  if (answered === 0) bench.clearLeft();
}

/**
 * Each number of answered commands gives two rows, one per kind of cut. Two commands give 0 and 1,
 * each with false and true, so four rows; the set-up's three give six.
 */
const cuts = (flow: keyof typeof flows, commands: number) =>
  Array.from({ length: commands }, (_, answered) => [
    [flow, answered, false] as const,
    [flow, answered, true] as const,
  ]).flat();

test.each([...cuts('the set-up', 3), ...cuts('a stage test', 2)])(
  '%s, cut after %i commands (inside the next one: %s)',
  async (name, answered, isInWrite) => {
    const { thermostat, route, lead, writing, success, held } = flows[name];
    await showScreens();
    await connectAndOpen(thermostat, route);
    await tap(...lead);
    cutLink(answered, isInWrite);
    // The link can go at any of these taps. The rest are skipped once a dialog tells of it,
    // because their buttons may no longer be within reach.
    for (const text of writing) if (!lostLink() && !notice()) await tap(text);
    // The notice about running equipment has to be answered first; the message about the lost link
    // must be there after it.
    if (notice()) await tap('OK');

    expect(lostLink()).toBeTruthy();
    // Hidden elements are searched too, since a success that lies beneath the dialog would also be
    // wrong.
    expect(screen.queryByText(success, { includeHiddenElements: true })).toBeNull();
    await tap('Close');
    expect(navigationRef.getCurrentRoute()?.name).toBe('Home');

    // The fault is taken away before the second attempt, whose writes mustn't meet it. That
    // attempt starts again from the connection, with the same taps.
    bench.set('thermostatFault', null);
    await connectAndOpen(thermostat, route);
    await tap(...lead);
    await tap(...writing);
    expect(screen.getByText(success)).toBeTruthy();
    expect(thermostatState(thermostat).settings).toMatchObject(held);
  },
);
