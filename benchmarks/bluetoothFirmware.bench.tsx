/** What a firmware update and the work on a deluxe board cost in requests, commands and draws. */
import { simulator } from '../test/simulator';
import { act, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { dispatch } from '@/core/store/storeAccess';
import * as slice from '@/equipment/bluetooth/bluetoothSlice';
import { BluetoothFirmwareInstall } from '@/equipment/bluetooth/firmware/BluetoothFirmwareInstall';
import { handleFirmwareDownload, refreshFirmwareValues } from '@/equipment/bluetooth/firmware/firmwareLists';
import { writeDeluxeInstallerSettings } from '@/equipment/bluetooth/indoorBoard/changeDeluxeBoard';
import { fullReadDeluxeSystemInfoData } from '@/equipment/bluetooth/indoorBoard/readDeluxeBoard';
import { TRModule2 } from '@/equipment/bluetooth/transport/TRModule2';
import { setNfcAllStagedData } from '@/equipment/board/nfcSlice';
import { bench } from '@/platform/bench.web';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { firmwareReleases } from '../simulator/devices/firmwareReleases';
import { readyToUpdate } from '../test/firmware';
import { connectTo, sentCommands } from '../test/modules';
import { figure } from './figure';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory refer to outer variables only if
 * their names start with `mock`.
 */
const mockDraw = jest.fn();
// Notes the text of each draw and then draws the real component, so the screen still behaves as
// usual.
jest.mock('@/ui/Text', () => {
  const { Text } = jest.requireActual('@/ui/Text');
  return {
    Text: (props: { children: ReactNode }) => {
      // Children may be one value or a list. Both become one string, so that 42 and '%' are noted
      // as '42%' and can be recognised by their ending below.
      mockDraw([props.children].flat().join(''));
      return <Text {...props} />;
    },
  };
});

beforeAll(simulator.start);
afterAll(async () => {
  jest.useRealTimers();
  await TRModule2.closeSession();
  await simulator.stop();
});

// Each row gives the module, the word for the figure's name and the number of manifests allowed.
test.each([
  ['heatPump', 'outdoors', 2],
  ['deluxeFurnace', 'indoors', 3],
] as const)('a download for the %s', async (name, where, manifests) => {
  await connectTo(name);
  dispatch(slice.setDeluxeBluetoothModuleKSPR(firmwareReleases.indoorBtm.kspr));
  dispatch(slice.setDeluxePrimaryControlModuleKSPR(firmwareReleases.primaryControl.kspr));
  dispatch(slice.setDeluxeSecondaryControlModuleKSPR(firmwareReleases.secondaryControl.kspr));
  await refreshFirmwareValues();
  // This first download is not measured. It fetches the files, so that the second one shows what
  // is asked for again: the manifests, but no file.
  await handleFirmwareDownload();
  await simulator.takeRequests();
  await handleFirmwareDownload();
  const requests = await simulator.takeRequests();
  const files = requests.filter(({ path }) => path.includes('/files/')).length;
  // Whatever has no `/files/` in its path counts as a manifest, so three requests without such a
  // path give three manifests and no files.
  figure(`Download ${where}: manifests`, requests.length - files, manifests);
  figure(`Download ${where}: files fetched a second time`, files, 0);
});

test('a deluxe board', async () => {
  const { serial } = await connectTo('deluxeFurnace');
  await fullReadDeluxeSystemInfoData(serial);
  figure('Read a deluxe board over its module: commands', sentCommands().length, 18);
  // The full read has been counted; without this its commands would be added to those of the
  // change.
  bench.run('forgetModuleCommands');
  dispatch(setNfcAllStagedData({ highCoolMode: { id: 'highCoolMode', label: '', value: 12, order: 3 } }));
  await writeDeluxeInstallerSettings();
  figure('Change one of its settings: commands', sentCommands().length, 21);
});

test('the transfer of a file of 200 chunks', async () => {
  jest.useFakeTimers();
  // 219 bytes for each of 200 chunks make 43,800. The content is made of 'x', which takes one
  // byte, so the length of the string is also the size in bytes.
  const size = 219 * 200;
  await readyToUpdate('deluxeFurnace', { content: 'x'.repeat(size) });
  bench.set('moduleExchangeTime', 10);
  // The spy passes calls on to the real method and must be in place before the screen is rendered,
  // or it could miss the first commands.
  const send = jest.spyOn(TRModule2, 'sendCommand');
  await render(
    <DialogLayer>
      <BluetoothFirmwareInstall
        {...({ navigation: {}, route: {} } as Parameters<typeof BluetoothFirmwareInstall>[0])}
      />
    </DialogLayer>,
  );
  // Drops the draws of the first render, which would otherwise count as draws of other texts.
  mockDraw.mockClear();
  // Each turn moves the fake clock by one exchange of 10 ms. The 403 commands expected below need
  // about 4 s of the 10 s that 1000 turns allow, and the limit keeps a stalled transfer from
  // looping forever.
  for (let tick = 0; tick < 1000 && !screen.queryByText('100%'); tick++) {
    await act(() => jest.advanceTimersByTimeAsync(10));
  }
  expect(screen.getByText('100%')).toBeOnTheScreen();

  // Frames with a 4 at index 10 are left out, so neither the number of commands nor the number of
  // bytes below includes them.
  const ofFile = send.mock.calls.map(([frame]) => frame).filter((frame) => frame[10] !== 4);
  const draws = mockDraw.mock.calls.map(([text]) => text as string);
  const ofProgress = draws.filter((text) => text.endsWith('%')).length;
  figure('Send 200 chunks: commands', ofFile.length, 2 * 200 + 3);
  // Flattening joins the frames into one list of bytes. At 1.14 the 43,800 bytes of the file may
  // cost about 49,900 on the way.
  figure('Send 200 chunks: bytes for each byte of the file', Number((ofFile.flat().length / size).toFixed(3)), 1.14);
  // A chunk is half a percent of the file, so 100 draws allow one for each whole percent and none
  // for the halves.
  figure('Send 200 chunks: draws of the progress', ofProgress, 100);
  figure('Send 200 chunks: draws of any other text', draws.length - ofProgress, 0);
  await screen.unmount();
});
