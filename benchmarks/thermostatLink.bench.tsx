/** What the thermostat's link asks of the radio, the cloud and the screens. */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { central } from '@/platform/ble';
import { graphqlClient } from '@/server/connectedSystems/client';
import { BleProvider, useBleProvider } from '@/thermostat/link/BleProvider';
import { bleService } from '@/thermostat/link/bleService';
import { ConnectionInstructions } from '@/thermostat/link/ConnectionInstructions';
import { sendWhenFree } from '@/thermostat/link/sendWhenFree';
import { accessorySettingsOptions, systemSettingsOptions } from '@/thermostat/model/settingOptions';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { connect, done, takeLog, withThermostats } from '../test/thermostats';
import { figure } from './figure';

withThermostats();

/**
 * Moves Jest's fake clock, letting promises settle between timers, and applies the resulting
 * updates through act. No real time passes.
 */
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

/**
 * Connects first and spies afterwards, so the fragments of the connection itself are not counted.
 * The reads go out one after another, since each is awaited before the next is sent.
 */
async function fragmentsFor(reads: string[][]) {
  await connect('C7D3');
  const written = jest.spyOn(central, 'writeWithoutResponse');
  for (const params of reads) await done(sendWhenFree({ method: 'read', params }));
  return written.mock.calls.length;
}

test('one setting', async () => {
  figure('Fragments written for a READ of one setting', await fragmentsFor([['zones/0/system_type']]), 1);
});

test('a summary', async () => {
  // Each of these four paths becomes a READ of its own, whereas the groups below put all their
  // paths into one.
  const types = ['subsystem_type', 'accessory_output', 'system_type', 'fan_type'].map((name) => [`zones/0/${name}`]);
  const equipment = ['standard', '1 Heat 1 Cool'] as const;
  const groups = {
    ...systemSettingsOptions(...equipment),
    Accessory: accessorySettingsOptions('humidifier', ...equipment),
  };
  // Four types, the temperature unit and one list of paths per group. Groups that have no settings
  // for this equipment are dropped, as there would be nothing to ask for.
  const reads = [...types, ['system/temp_unit_format'], ...Object.values(groups).map(Object.keys)].filter(
    (paths) => paths.length,
  );
  // Guards the figure below: if the options change, the number of READs changes too and the
  // fragments are no longer comparable. Twelve fragments for eleven READs leave room for one READ
  // that needs two.
  expect(reads).toHaveLength(11);
  figure('Fragments written for the eleven READs of a summary', await fragmentsFor(reads), 12);
});

test('connecting by a code', async () => {
  // Only the scanned code matters here. The navigation below is an empty object, so the screen
  // can't call any of its methods on this way.
  const route = { key: '', name: '', params: { scannedDevice: '0123456789AB' } };
  await render(
    <Provider store={makeStore()}>
      <BleProvider>
        <NavigationContainer>
          <DialogLayer>
            <ConnectionInstructions navigation={{} as never} route={route} />
          </DialogLayer>
        </NavigationContainer>
      </BleProvider>
    </Provider>,
  );
  await act(async () => void fireEvent.press(screen.getByText('Continue')));
  await wait(5000);
  // getByText throws when the text is missing, so the exchanges are counted only for a connection
  // that succeeded.
  screen.getByText('Connection Successful');
  const exchanges = takeLog().filter((line) => !line.includes(': is '));
  figure('Exchanges from "Continue" to "Connection Successful"', exchanges.length, 3);
  figure('Cloud requests on that way', jest.mocked(graphqlClient.query).mock.calls.length, 1);
});

test('a crowded scan', async () => {
  jest.spyOn(central, 'onDiscover').mockImplementation((listener) => {
    const timer = setInterval(() => {
      for (let id = 0; id < 30; id++) listener({ id: String(id), rssi: -40 - Math.random() * 50 });
    }, 100);
    return () => clearInterval(timer);
  });
  // Both components draw nothing and just count. The bystander doesn't read the provider's
  // context, the user does, so together they show redraws of either kind.
  const drawn = { bystander: jest.fn(() => null), user: jest.fn(() => null) };
  const Bystander = () => drawn.bystander();
  const User = () => useBleProvider() && drawn.user();
  await render(
    <BleProvider>
      <Bystander />
      <User />
    </BleProvider>,
  );
  const onList = jest.fn();
  await act(async () => void bleService.scan(onList));
  drawn.user.mockClear();
  await wait(4900);
  figure('List updates in a scan of 30 peripherals that report ten times a second', onList.mock.calls.length, 30);
  // The bystander's counter was not cleared, so its first drawing is taken off. The user's was
  // cleared after the scan had begun and needs no correction.
  const redraws = drawn.bystander.mock.calls.length - 1 + drawn.user.mock.calls.length;
  figure('Redraws under the provider while nothing in use changes', redraws, 0);
  await wait(200);
});

test('the end of a disconnect', async () => {
  await connect('89AB');
  // If the link is never dropped, this stays NaN and so does the difference, which can't pass for
  // a short time.
  let droppedAt = Number.NaN;
  const stop = central.onDisconnect(() => {
    droppedAt = Date.now();
  });
  // Date.now runs as soon as the command's promise is fulfilled, on the same fake clock as
  // droppedAt, so the difference is free of the machine's speed.
  const endedAt = await done(sendWhenFree({ method: 'disconnect' }).then(Date.now));
  stop();
  figure('Milliseconds from the dropped link to the end of a disconnect', Number(endedAt) - droppedAt, 100);
});
