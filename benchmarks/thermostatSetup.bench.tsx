/** The commands that the set-up's screens send to a thermostat, and how often the summary is drawn. */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigate } from '@/core/navigation/navigate';
import { bench } from '@/platform/bench.web';
import * as summary from '@/thermostat/setup/summary/useThermostatSummary';
import { answers, connectAndOpen, showScreens, tap } from '../test/thermostatScreens';
import { withThermostats } from '../test/thermostats';
import { figure } from './figure';

withThermostats();
beforeEach(showScreens);

/**
 * Counts logged thermostat entries of one kind by the word in title and note. The spaces around
 * the kind make it match as a whole word, so "read" is not found inside a longer one.
 */
function sent(kind: 'read' | 'write' | 'disconnect') {
  const lines = bench.left('Thermostat').map(({ title, detail }) => `${title} ${(detail as { note?: string }).note}`);
  return lines.filter((line) => line.includes(` ${kind} `)).length;
}

test('a new thermostat', async () => {
  await act(() => navigate('Connection Instructions', { scannedDevice: '0123456789AB' }));
  await tap('Continue', 'Continue', 'AC', 'Furnace', 'Next', 'Next', 'Next', 'Continue');
  // The extra 1 takes the accessory's WRITE off in advance, as it is sent after this point but
  // doesn't belong to the wiring screen. With none sent so far, three WRITEs in all leave 2 for
  // that screen.
  const before = { reads: sent('read'), writes: sent('write') + 1 }; // and the accessory
  await tap('Next', 'Apply This Configuration');
  figure('READs of the wiring screen after the questions', sent('read') - before.reads, 0);
  figure('WRITEs of the wiring screen', sent('write') - before.writes, 2);
  await tap('Continue', 'Next', 'Continue', 'Skip Testing', 'No', 'Next', 'Done');
  // The log was not cleared on the way, so these last three figures cover the whole set-up, the
  // connection included.
  figure('WRITEs of the shortest set-up', sent('write'), 3);
  figure('READs of it', sent('read'), 2);
  figure('DISCONNECTs of it', sent('disconnect'), 1);
});

test('the summary', async () => {
  // The spy still calls the real hook. A component calls its hook once per drawing, so the calls
  // count the drawings.
  const drawn = jest.spyOn(summary, 'useThermostatSummary');
  await connectAndOpen('C7D3', 'Thermostat Summary');
  // Throws unless this setting is on the screen, so the READs are counted when the summary has its
  // values.
  screen.getByText('RH Humidification Set Point');
  figure('READs of the summary', sent('read'), 11);
  figure('Redraws of the summary during that', drawn.mock.calls.length, 15);

  await tap('TEST', 'Next', 'START TEST', 'Everything is working properly', 'Test Cooling');
  // Cleared between the two equipment tests, so that the figure below covers the second test and
  // the way back, not the first loading.
  bench.clearLeft();
  await tap('START TEST', 'Everything is working properly', 'Next', 'Return to System Summary');
  screen.getAllByText('Completed');
  figure('READs of the summary, back from the tests', sent('read'), 0);

  bench.clearLeft();
  await tap('EDIT', 'Fan Settings', 'Edit');
  await fireEvent.press(screen.getByRole('radio', { name: '30' }));
  await tap('Update Setting');
  // Zero means that the editor works with the values the summary has already read.
  figure('READs of the settings editor from the summary', sent('read'), 0);
  figure('WRITEs for one change', sent('write'), 1);

  await tap('Cancel');
  // Pressed directly and followed by a separate wait, because leaving the editor makes the summary
  // read again.
  await fireEvent.press(screen.getByText('Yes, I want to Cancel'));
  await answers();
  // The new value in the summary shows that the change came back from the thermostat's side. The
  // log still runs from before the edit, which added no READs, so the eleven below are those of
  // the reload.
  screen.getByText('30');
  figure('READs of the summary after a change', sent('read'), 11);
});

// Without the summary before it, the editor has no values to take over and must read them itself.
test('the settings editor from the wizard', async () => {
  await connectAndOpen('C7D3', 'Customize Settings');
  screen.getByText('Accessory');
  figure('READs of the settings editor from the wizard', sent('read'), 10);
});
