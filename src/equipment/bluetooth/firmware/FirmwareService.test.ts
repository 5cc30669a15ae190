/*
 * Checks how versions are compared, when files count as downloaded, and what happens when boards
 * refuse or answer late. Each test first sets up a simulated unit with `readyToUpdate`, then
 * changes what the boards, the manifests or the files hold. A refresh or reload follows, and the
 * result is read from the store or from the service. The order matters, because rows and the
 * download flag are built once and not recomputed when asked for.
 */
import { dispatch, getState } from '@/core/store/storeAccess';
import { bench } from '@/platform/bench.web';
import { moduleNamed } from '@/platform/equipmentModule/index.web';
import { files } from '@/platform/files';
import { firmwareReleases } from '../../../../simulator/devices/firmwareReleases';
import { manifestEntry, readyToUpdate } from '../../../../test/firmware';
import { setDeluxeSecondaryControlModuleKSPR } from '../bluetoothSlice';
import { pair } from '../pairing/pairing';
import { TRModule2 } from '../transport/TRModule2';
import { FirmwareService } from './FirmwareService';
import { handleFirmwareDownload, refreshFirmwareValues } from './firmwareLists';
import { ManifestService } from './ManifestService';

afterAll(TRModule2.closeSession);

// Columns are the board, the version it runs, the published one, and the expected current version,
// latest version and `isUpdated`. The `btm` is compared as a number: "030A" becomes 3.10, which is
// later than 3.09. The `vfd` is compared as text, so "1.10" comes before "1.9" and is outdated,
// while "2.0" comes after "10.0" and is not. A published version that gives no number, such as
// "soon", counts as up to date.
test.each([
  ['btm', '03.00', '0301', ['3.00', '3.01', false]],
  ['btm', '03.01', '0301', ['3.01', '3.01', true]],
  ['btm', '03.09', '030A', ['3.09', '3.10', false]],
  ['btm', '1.5', '3.1', ['1.50', '3.10', false]],
  ['btm', 'B-4.0', '3.1', ['4.00', '3.10', true]],
  ['btm', '03.00', 'soon', ['3.00', 'unknown', true]],
  ['btm', 'beta', '3.1', ['', '3.10', true]],
  ['vfd', '0309', '030A', ['0309', '030A', false]],
  ['vfd', '1.10', '1.9', ['1.10', '1.9', false]],
  ['vfd', '2.0', '10.0', ['2.0', '10.0', true]],
  ['vfd', '0309', 'soon', ['0309', 'soon', true]],
] as const)('%s at %s, with %s published', async (id, version, published, expected) => {
  await readyToUpdate('heatPump', { versions: { [id]: published } });
  const { firmware } = moduleNamed('heatPump').plan;
  // Changes the simulated board after the setup has read it, so only the refresh that follows can
  // bring the new version into the rows.
  Object.assign(firmware[id as 'btm'], { version });
  await refreshFirmwareValues();
  const row = FirmwareService.getDeviceDetails().find((it) => it.id === id);
  expect([row?.currentVersion, row?.latestVersion, row?.isUpdated]).toEqual(expected);
});

// Only `btm` and `vfd` are outdated here. The file of the up-to-date `pcm` isn't looked for, so
// its absence changes nothing.
test.each([
  ['pcm', true],
  ['vfd', false],
] as const)('without the file of the %s, the files for the update count as downloaded: %s', async (board, expected) => {
  await readyToUpdate('heatPump');
  expect(getState().bluetooth.firmware.outdatedDevices).toMatchObject([{ id: 'btm' }, { id: 'vfd' }]);
  await files.remove(`firmware/${firmwareReleases[board].kspr}.bin`);
  // The flag is worked out in this call. Without it the answer would still date from before the
  // file was removed.
  await FirmwareService.loadHardwareVersions();
  expect(FirmwareService.areAllFirmwareFilesDownloaded()).toBe(expected);
});

test('a board that no manifest names is up to date', async () => {
  await readyToUpdate('heatPump');
  // Replaces the whole set instead of adding to it, so no board of the unit has a published
  // version any more.
  await ManifestService.updateLocalManifestVersions({ other: manifestEntry('other', '9.99') });
  await refreshFirmwareValues();
  expect(getState().bluetooth.firmware.badgeCount).toBe(0);
});

test("an answer of the last unit that comes late doesn't count for the next", async () => {
  const { serial } = await readyToUpdate('heatPump');
  // Deliberately not awaited. The call takes hold of the old unit's record before its first wait,
  // and `forget` then puts a new record in place, so the late answer lands in the old one.
  const late = FirmwareService.loadFirmwareInfoFromBoards('pcm', serial);
  FirmwareService.forget();
  await late;
  expect(FirmwareService.getCurrentVersionInfo()).toEqual({});
  // The new record holds no boards, and building rows from a board that was never read throws.
  await expect(FirmwareService.loadHardwareVersions()).rejects.toThrow();
});

// Pairs the board with the block whose reading is refused. The `vfd` stays unread when either of
// two `pcm` blocks is refused.
test.each([
  ['pcm', 'pcm 1/4'],
  ['btm', 'bluetoothModule 1/4'],
  ['vfd', 'pcm 7/2'],
  ['vfd', 'pcm 6/22'],
])('%s that refuses %s is neither up to date nor outdated, and keeps nobody from an update', async (id, block) => {
  await readyToUpdate('heatPump');
  bench.set('refusedCommand', `read ${block}`);
  // The setup has already read this board, so a refusal now is an error and not a missing version.
  await expect(refreshFirmwareValues()).rejects.toThrow('refused');

  jest.spyOn(ManifestService, 'loadRemoteManifestVersions').mockResolvedValue();
  bench.set('fastClock', true);
  // After pairing anew, the same refusal no longer fails the refresh: the board has told nothing
  // before, and is listed as unread.
  await pair(moduleNamed('heatPump').advertisement(), new AbortController().signal);
  const { badgeCount } = getState().bluetooth.firmware;
  await refreshFirmwareValues();
  const { outdatedDevices, updatedDevices, unreadDevices } = getState().bluetooth.firmware;
  expect(unreadDevices).toMatchObject([{ id }]);
  // `badgeCount` was taken before the refresh, so this shows that pairing and refreshing count the
  // same boards.
  expect(outdatedDevices).toHaveLength(badgeCount);
  expect([...outdatedDevices, ...updatedDevices]).toHaveLength(2);
  // An unread board has `isUpdated` undefined, not false, so its file isn't asked for.
  expect(FirmwareService.areAllFirmwareFilesDownloaded()).toBe(true);
});

test.each([
  ["a furnace's file is no obstacle to a heat pump", 'secondaryControl', true],
  ['its own file is one', 'vfd', false],
] as const)("a file that can't be had: %s", async (_, board, canUpdate) => {
  await readyToUpdate('heatPump');
  jest.spyOn(ManifestService, 'loadRemoteManifestVersions').mockResolvedValue();
  await files.remove(`firmware/${firmwareReleases[board].kspr}.bin`);
  // Reduces the download to whether it went through; the kind of error doesn't matter here.
  const outcome = handleFirmwareDownload().then(
    () => true,
    () => false,
  );
  expect(await outcome).toBe(canUpdate);
});

test('a furnace whose boards kept their part numbers back while pairing gets its manifests later, once', async () => {
  await readyToUpdate('deluxeFurnace');
  // Empties the part number in the store, as if the board had kept it back, while the simulated
  // board can still tell it.
  dispatch(setDeluxeSecondaryControlModuleKSPR(''));
  await ManifestService.updateLocalManifestVersions({});
  // The stub stores no manifest, so the set is still empty on the second visit, and even so no
  // second load may follow.
  const load = jest.spyOn(ManifestService, 'loadRemoteDeluxeManifestVersions').mockResolvedValue();
  for (let visit = 0; visit < 2; visit++) await refreshFirmwareValues();
  expect(load).toHaveBeenCalledTimes(1);
  expect(getState().bluetooth.deluxeSecondaryControlModuleKSPR).toBe(firmwareReleases.secondaryControl.kspr);
});
