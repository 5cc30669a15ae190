/** The first day with the phone's own forms of all facilities, and the libraries' real scripts. */
import './debugBuild';
import './nativeModules';

import { globSync } from 'node:fs';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { File } from 'expo-file-system';
import { App } from '@/app/App';
import { findVersionsDifference } from '@/app/overlays/appVersion';
import { midSettingsLayout } from '@/equipment/board/maps/installerSettings';
import { deviceInfo } from '@/platform/deviceInfo';
import { files } from '@/platform/files';
import { fetchForSharing } from '@/platform/share';
import { getControlConfigParams } from '@/server/connectedSystems/controlConfigParams';
import { answered, link } from './bleRadio';
import { keychain, shareSheet, storage } from './nativeModules';
import { board, session } from './nfcReader';

/**
 * A screen's first visit includes compiling it, so a single wait may take 90 seconds, well within
 * the 600 that the config gives a test.
 */
const patience = { timeout: 90_000 };
const see = (text: string | RegExp) => screen.findAllByText(text, {}, patience);

/** Waits until the topmost of these can be pressed. */
async function press(find: () => ReturnType<typeof screen.getAllByText>) {
  // Screens further down the stack stay mounted and can hold the same text, so the last match
  // counts. The wait tries again both when nothing is found, as the query throws, and when the
  // match is still disabled.
  const target = await waitFor(() => {
    const last = find().at(-1);
    expect(last).toBeEnabled();
    return last;
  }, patience);
  if (target) await fireEvent.press(target);
}

/**
 * Each text is looked up only after the press before it, so a list can lead through several
 * screens.
 */
async function tap(...texts: string[]) {
  for (const text of texts) await press(() => screen.getAllByText(text));
}
const tapLabelled = (label: string) => press(() => screen.getAllByLabelText(label));

/** The drawer tells screen readers that it is open from the animation's thread, which Jest doesn't have. */
async function chooseInMenu(entry: string) {
  await tapLabelled('headerConfig');
  await press(() => screen.getAllByText(entry, { includeHiddenElements: true }));
}
/**
 * Takes the first match instead of the last: press picks the end of the list, and this list is cut
 * to one entry.
 */
const tapId = (id: string) => press(() => screen.getAllByTestId(id).slice(0, 1));

async function startAndSignIn() {
  await render(<App />);
  await tapId('acceptPrivacyPolicy');
  await tapId('acceptLicenseAgreement');
  await tap('Continue As Guest', 'Skip');

  await chooseInMenu('Sign In');
  await fireEvent.changeText(await screen.findByLabelText('Username'), 'dwhitfield7');
  await fireEvent.changeText(screen.getByTestId('passwordInput'), 'Warm-House-7');
  await tapId('signInButton');
  await tapId('favoriteId');
  await tap('Continue');
  await see('Connect to Equipment');

  // A JSON Web Token starts with "eyJ", the Base64 form of an opening brace and quote. The token
  // must be in the keychain and must not turn up in the plain storage.
  const token = /eyJ[\w-]+\.[\w-]+/;
  expect([...keychain.values()].join()).toMatch(token);
  expect([...storage.values()].join()).not.toMatch(token);
}

async function changeFurnace() {
  // A function, so that each call decodes the board's memory as it is then. The check goes by what
  // was written to the board, not by what the screen claims: 140 seconds before, 180 after.
  const delay = () => midSettingsLayout.decode(board.read('installerSettings')).heatingBlowerOffDelay;
  expect(delay()).toBe(140);
  await tap('Connect to Equipment', 'Furnace', 'Installer Setup', 'Connect', 'Update Later');
  await tap('Heating Blower Off Delay', '180 Seconds', 'OK', 'Continue');
  await see('Summary of Changes');
  await tap('Continue');
  await see('Successfully Updated!');
  expect(delay()).toBe(180);
  // The phone's NFC session must be closed again once the board is written.
  expect(session.isOpen).toBe(false);
}

async function shareReport() {
  await tapLabelled('Share PDF');
  await tap('Share Without Notes');
  // Exactly one call, so another share earlier in the same test would fail here.
  await waitFor(() => expect(shareSheet).toHaveBeenCalledTimes(1), patience);
  const [address = '', options] = shareSheet.mock.lastCall ?? [];
  expect(options).toMatchObject({ mimeType: 'application/pdf' });
  // PDF files begin with these characters: the address must lead to a real document, not only
  // carry the right type.
  expect(await new File(address).text()).toMatch(/^%PDF-/);
  await tap('Done', 'Defer notification for one hour.', 'Okay');
}

async function visitThermostat() {
  await chooseInMenu('Home');
  await tap('Connect to Equipment', 'Smart Thermostat', 'I Can’t Find My QR Code', 'Continue');
  await tap('Smart Thermostat-4F02', 'Next');
  // link is read anew at each try, because the radio's module changes it as the connection comes
  // and goes. The button counts as pressed only once the thermostat waits for it.
  await waitFor(() => expect(link?.isWaitingForFanButton()).toBe(true), patience);
  link?.pressFanButton();
  await see('Connection Successful');
  await tap('Continue');
  await see(/2 Stage w\/Aux/i);

  await chooseInMenu('Home');
  await tap('Yes, I want to Disconnect');
  await waitFor(() => expect(link).toBeUndefined(), patience);
  // A link that merely dropped would also be undefined, so the last entry must be the app's own
  // "disconnect".
  expect(answered.at(-1)).toBe('disconnect');
}

// One long walk, whose steps rely on each other: shareReport starts on the screen where
// changeFurnace ends, and visitThermostat leaves it through the menu.
test('from the first start to a changed furnace, its report, and a thermostat', async () => {
  const warnings: unknown[] = [];
  // Radios and servers answer when they like, not only within a step of the test.
  const note = (...[words]: unknown[]) => String(words).includes('not wrapped in act') || warnings.push(words);
  // Both levels go to the same list, which is checked at the end. A warning therefore fails the
  // test only after the whole walk.
  for (const level of ['warn', 'error'] as const) jest.spyOn(console, level).mockImplementation(note);

  await startAndSignIn();
  await changeFurnace();
  await shareReport();
  await visitThermostat();
  expect(warnings).toEqual([]);
});

test.each(['airflow.bin', 'airflow.xlsx.bin'])(
  'a document that came as %s keeps its kind for the other app, and stays when its screen is left',
  async (name) => {
    const leaving = new AbortController();
    // The wanted extension replaces ".bin" and isn't doubled: "airflow.bin" and "airflow.xlsx.bin"
    // both become "airflow.xlsx".
    const fetching = { signal: leaving.signal, onProgress() {}, extension: '.xlsx' };
    const share = await fetchForSharing(`https://example.com/${name}?id=token`, fetching);
    await share();
    // Leaves the screen after the file was handed over, when the other app may still be reading
    // it.
    leaving.abort();
    const file = new File(shareSheet.mock.lastCall?.[0] ?? '');
    expect([file.name, file.exists]).toEqual(['airflow.xlsx', true]);
  },
);

test('a file for which the phone has too little room is not taken for written', async () => {
  // Keeps the real function, since calling this.write inside the spy would reach the spy again.
  const write = File.prototype.write;
  // Only the first write is cut short: of "half" just "ha" reaches the file, without an error from
  // the file system. The second goes through to the real function.
  jest.spyOn(File.prototype, 'write').mockImplementationOnce(function (this: File, content) {
    return write.call(this, content.slice(0, 2));
  });
  await expect(files.write('firmware/a.bin', 'half')).rejects.toThrow('no room');
  // The same path again: what the failed attempt left must not get in the way.
  await files.write('firmware/a.bin', 'whole');
  expect(await files.readText('firmware/a.bin')).toBe('whole');
});

test("the app's version isn't below the servers' lowest, which would lock it", async () => {
  const lowest = (await getControlConfigParams()).data.forceUpdateVersion?.minRequiredVersion ?? '';
  // Checks the form of both first, as the comparison below means little for anything but three
  // numbers.
  for (const version of [deviceInfo.appVersion(), lowest]) expect(version).toMatch(/^\d+\.\d+\.\d+$/);
  expect(findVersionsDifference(deviceInfo.appVersion(), lowest)).toBeLessThanOrEqual(0);
});

// The pattern is resolved from the working directory, so Jest has to run from the project's root;
// the require below starts from this folder and climbs back there.
test.each(globSync('src/platform/*/index.{ts,tsx}'))('%s loads', (file) => {
  expect(Object.keys(require(`../../${file}`))).not.toEqual([]);
});
