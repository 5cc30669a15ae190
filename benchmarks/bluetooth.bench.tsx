/** What pairing and an open session cost in commands and requests. */
import { simulator } from '../test/simulator';
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { BluetoothFaultsScreen } from '@/equipment/bluetooth/BluetoothFaultsScreen';
import { readCommand } from '@/equipment/bluetooth/bus/frames';
import { pair } from '@/equipment/bluetooth/pairing/pairing';
import { TRModule2 } from '@/equipment/bluetooth/transport/TRModule2';
import { bench } from '@/platform/bench.web';
import { moduleNamed } from '@/platform/equipmentModule/index.web';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { inTime } from '../test/firmware';
import { connectTo, freshModules, sentCommands } from '../test/modules';
import { figure } from './figure';

beforeAll(simulator.start);
// The last test leaves fake timers behind, so the real ones come back before anything here waits.
// The session closes while the simulator still runs.
afterAll(async () => {
  jest.useRealTimers();
  await TRModule2.closeSession();
  await simulator.stop();
});

/**
 * Pairs with a fresh module and returns the store that the pairing filled. The fast clock runs
 * only during the pairing, and the keep-alive is stopped so that it adds no commands to what the
 * tests count next.
 */
async function pairWith(name: 'heatPump' | 'deluxeFurnace') {
  const store = await freshModules();
  bench.set('fastClock', true);
  // The result is dropped on purpose: it takes away the requests made so far, and the next call
  // then returns those of the pairing alone.
  await simulator.takeRequests();
  await pair(moduleNamed(name).advertisement(), new AbortController().signal);
  TRModule2.stopKeepAlive();
  bench.set('fastClock', false);
  return store;
}

/** A busy machine may wait long enough for the manifests that one comes due. */
const withoutKeepAlive = () => sentCommands().filter((command) => !/(Module|indoorControl) 7\/2/.test(command));

test('an outdoor unit', async () => {
  const store = await pairWith('heatPump');
  figure('Pair an outdoor unit: commands', withoutKeepAlive().length, 21);
  figure('Pair an outdoor unit: requests', (await simulator.takeRequests()).length, 2);

  // Empties the list of commands, so that the count below starts at the opening of the screen and
  // not at the pairing.
  bench.run('forgetModuleCommands');
  // Only the route is supplied, hence the cast: the screen's full props have more to them.
  const props = { route: { params: { name: 'Faults' } } } as Parameters<typeof BluetoothFaultsScreen>[0];
  await render(
    <Provider store={store}>
      <DialogLayer>
        <NavigationContainer>
          <BluetoothFaultsScreen {...props} />
        </NavigationContainer>
      </DialogLayer>
    </Provider>,
  );
  await screen.findByText('Active Faults');
  await fireEvent.press(screen.getByText('System'));
  await screen.findByText('Compressor RPM');
  // A limit of 0 means that both tabs must show what the pairing has already read, without asking
  // the unit again.
  figure('Open its Faults and System: commands', sentCommands().length, 0);
  await screen.unmount();
});

test('a deluxe furnace', async () => {
  await pairWith('deluxeFurnace');
  figure('Pair a deluxe furnace: commands', withoutKeepAlive().length, 10);
  figure('Pair a deluxe furnace: requests', (await simulator.takeRequests()).length, 3);
});

test('the keep-alive', async () => {
  jest.useFakeTimers();
  const { serial } = await connectTo('heatPump');
  // The fake clock stops one second short of a minute, and a single command is allowed in that
  // time.
  await jest.advanceTimersByTimeAsync(59_000);
  figure('A rest of just under a minute: commands', sentCommands().length, 1);

  bench.run('forgetModuleCommands');
  // Each exchange now takes 20 s, so the five reads below last 100 s, longer than the rest
  // measured above. A keep-alive that ignored a running batch would come due in the middle of it.
  bench.set('moduleExchangeTime', 20_000);
  const batch = Array.from({ length: 5 }, () => readCommand('pcm', 6, 4));
  await inTime(TRModule2.sendCommandsSynchronously(batch, serial));
  // The batch's own five commands are subtracted: five sent in all give 0, and a sixth would count
  // as a keep-alive read.
  figure('A batch of 100 s: keep-alive reads', sentCommands().length - batch.length, 0);
});
