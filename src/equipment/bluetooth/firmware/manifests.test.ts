/*
 * Checks the way of the firmware from the manifest to the phone's folder against a simulated
 * server. The manifest tests parse a fixed text, while those of the set and the folder load the
 * simulator's manifests and let `downloadFirmware` fetch real bytes. Storage, the simulator's
 * settings and its request log are shared, so they are reset before each test. Tests that need the
 * service take a fresh instance from `newRun`, because its module keeps state.
 */
import { simulator } from '../../../../test/simulator';
import { files } from '@/platform/files';
import { crc16ccitt } from './crc16ccitt';
import { downloadFirmware } from './firmwareFolder';
import { fileNameOf, type ManifestEntry, readManifest } from './manifestDocument';

beforeAll(simulator.start);
afterAll(simulator.stop);
// `set()` without arguments ends the faults that an earlier test asked for, and taking the
// requests empties the log, so that a count covers one test only.
beforeEach(async () => {
  localStorage.clear();
  await simulator.set();
  await simulator.takeRequests();
});

/** The service as a new run of the app finds it. */
function newRun() {
  // `isolateModules` runs its callback at once, which is why `service` is set by the return. The
  // module is evaluated anew each time, so what one run leaves to the next has to come from
  // storage.
  let service!: typeof import('./ManifestService');
  jest.isolateModules(() => {
    service = require('./ManifestService');
  });
  return service.ManifestService;
}

/**
 * Takes the manifest requests out of the log, so that later counts see only firmware files.
 */
async function loadedSet() {
  const service = newRun();
  await service.loadRemoteManifestVersions();
  await simulator.takeRequests();
  return service.getLatestManifestUpdates();
}

/**
 * Each oddity tests a rule: the first of two versions counts, the checksum keeps its zeros, a page
 * for one brand goes before the general one, and the `board` requirement is dropped while those of
 * both `requires` blocks are joined.
 */
const manifest = `<?xml version="1.0"?>
<updates>
  <update>
    <kspr>KSPR1</kspr><version>0301</version><version>9.99</version>
    <url>https://a.example.com/a1.bin?x=1&amp;y=2</url>
    <crc>00417</crc>
    <releaseNotes>
      <url type="application/pdf">https://a.example.com/notes.pdf</url>
      <url type="text/html" brand="Ostrel">https://a.example.com/ostrel</url>
      <url type="text/html">https://a.example.com/all</url>
    </releaseNotes>
    <requires><req type="board" kspr="B" op="gte" version="1"/><req type="thermostat" kspr="T1" op="gte" version="4.10"/></requires>
    <requires><req type="thermostat" kspr="T2" op="eq" version="2"/></requires>
  </update>
</updates>`;

// 0x29b1 is the published check value of this CRC variant for the digits 1 to 9.
test('the file CRC is CRC-16/CCITT-FALSE', () => {
  expect(crc16ccitt(new TextEncoder().encode('123456789'))).toBe(0x29b1);
});

describe('a manifest', () => {
  test('gives its texts as they are written', () => {
    expect([...readManifest(manifest)]).toEqual([
      {
        kspr: 'KSPR1',
        version: '0301',
        firmwareUrl: 'https://a.example.com/a1.bin?x=1&y=2',
        crc: '00417',
        releaseNotesByBrand: { velmora: 'https://a.example.com/all', ostrel: 'https://a.example.com/ostrel' },
        thermostatRequirements: [
          { type: 'thermostat', kspr: 'T1', op: 'gte', version: '4.10' },
          { type: 'thermostat', kspr: 'T2', op: 'eq', version: '2' },
        ],
      },
    ]);
  });

  // In the last case `replace` changes only the first match, the page without a brand. Ostrel
  // keeps its own page, so it is Velmora that lacks one.
  test.each([
    ['cut off', manifest.replace('</updates>', '')],
    ['a sign-in page of a guest network', '<html><body>Welcome</body></html>'],
    ['without updates', '<updates/>'],
    ['without a checksum', manifest.replace(/<crc>.*/, '')],
    ['without release notes for one brand', manifest.replace('type="text/html">', 'type="text/plain">')],
  ])('is refused: %s', (_, xml) => {
    // The generator does nothing until it is read, so the spread is what makes it throw.
    expect(() => [...readManifest(xml)]).toThrow();
  });

  test('names no release whose file it lacks', () => {
    const service = newRun();
    // The pattern needs a bare `<url>`, so it empties the file's address and leaves the release
    // notes, whose tags have attributes. The entry still parses, but its address yields no file
    // name.
    service.formatResponse(manifest.replace(/<url>.*/, '<url/>'));
    expect(service.getLatestFirmwareVersion('KSPR1')).toBeUndefined();
  });

  test('holds an update back from a thermostat that is too old, and takes the brand from the wall control', () => {
    const service = newRun();
    service.formatResponse(manifest);
    const allows = (thermostatKspr: string, thermostatVersion: number) =>
      service.verifyThermostatAllowsUpdate(['other', 'KSPR1'], { thermostatKspr, thermostatVersion });
    // The requirement for T1 is "4.10", which the number 4.1 meets and 4.09 doesn't. T9 isn't
    // named in any requirement, so even version 0 passes.
    expect([allows('T1', 4.09), allows('T1', 4.1), allows('T9', 0)]).toEqual([false, true, true]);
    expect(() => allows('T2', 2)).toThrow('Unknown operator');
    expect(service.getLatestFirmwareReleaseNotesUrl('KSPR1', 'SOLVXOSWIF01-A')).toMatch(/ostrel$/);
    expect(service.getLatestFirmwareReleaseNotesUrl('KSPR1', 'unheard of')).toMatch(/all$/);
  });
});

// The query goes before the last slash is looked for, or "x/y.bin" would win. Names are judged
// after decoding, which catches `%2e%2e` and `%2F`; `%E0` alone isn't valid UTF-8, so decoding
// throws and gives no name.
test.each([
  ['https://a.example.com/fw/a%201.bin?path=x/y.bin#z/', 'a 1.bin'],
  ['https://a.example.com/fw/', undefined],
  ['https://a.example.com/fw/..', undefined],
  ['https://a.example.com/fw/%2e%2e', undefined],
  ['https://a.example.com/fw/..%2Ffavorites', undefined],
  ['https://a.example.com/fw/a%5Cb', undefined],
  ['https://a.example.com/fw/%E0', undefined],
])('the file of %s is %s', (address, name) => {
  expect(fileNameOf(address)).toBe(name);
});

describe('the set', () => {
  test('is there in the next run, also when one of its manifests is out of reach', async () => {
    const set = await loadedSet();
    // With its manifest out of reach, the Bluetooth module's entry can only come from what the
    // first run stored.
    await simulator.set({ faults: [{ path: 'btm.xml' }] });
    const service = newRun();
    await expect(service.loadRemoteManifestVersions()).rejects.toThrow('Unable to load latest HVAC firmware');
    expect(Object.keys(set)).toHaveLength(3);
    expect(service.getLatestManifestUpdates()).toEqual(set);
  });

  // The records are broken JSON, no object, an empty entry and an entry that lacks most fields.
  test.each(['{"A', 'null', '{"A":null}', '{"A":{"kspr":"A"}}'])('starts empty from the record %s', async (record) => {
    localStorage.setItem('manifestVersions', record);
    const service = newRun();
    await service.restore();
    expect(service.getLatestManifestUpdates()).toEqual({});
  });
});

describe('the folder', () => {
  // These stand in alphabetical order, as `present` sorts what it finds.
  const [pcm, vfd, btm] = ['KSPR410120_402.bin', 'KSPR410188_020A.bin', 'KSPR410240_0301.bin'];
  const present = async () => (await files.list('firmware')).sort();

  test('comes to hold exactly the files of the set, each fetched once', async () => {
    const set = await loadedSet();
    await files.write('firmware/old.bin', 'old');
    await files.write(`firmware/${vfd}.unfinished`, 'half');
    const twin = { ...set.KSPR410120, kspr: 'twin' } as ManifestEntry;
    // The twin shares its address with another entry, so both mean one file. The two passes start
    // together but run in turn, and the second finds everything there: three requests in all.
    await Promise.all([downloadFirmware({ ...set, twin }), downloadFirmware(set)]);
    expect(await present()).toEqual([pcm, vfd, btm]);
    expect(await simulator.takeRequests()).toHaveLength(3);
  });

  test("doesn't take a file from an address that only contains its name", async () => {
    const set = await loadedSet();
    // The address ends in the Bluetooth module's file name, but only within its query. Its real
    // name is that of the first board's file, so the length below shows that the right content was
    // stored.
    const other = { ...set.KSPR410120, firmwareUrl: `${set.KSPR410120?.firmwareUrl}?after=${btm}` } as ManifestEntry;
    await downloadFirmware({ other, ...set });
    expect(await files.readBytes(`firmware/${btm}`)).toHaveLength(21_400);
  });

  test.each(['missing', 'wrongChecksum', 'cutOff'])('keeps nothing of a file that is %s', async (firmwareFiles) => {
    const set = await loadedSet();
    await simulator.set({ firmwareFiles });
    await expect(downloadFirmware(set)).rejects.toThrow();
    // One failed file doesn't stop the others, and the list also shows that no `.unfinished` piece
    // stays behind. The next pass then completes the folder.
    expect(await present()).toEqual([pcm, btm]);

    await simulator.set();
    await downloadFirmware(set);
    expect(await present()).toEqual([pcm, vfd, btm]);
  });
});
