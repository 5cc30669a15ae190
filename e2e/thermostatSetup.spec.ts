/*
 * Plays whole thermostat installations in the app: connecting, describing the equipment, wiring,
 * stage tests, settings and the link to a dealer. Each test opens its own phone and goes forward
 * by the step helpers and by tapping screen texts in order, so an error message in such a list is
 * a step that has to turn up. Between the steps `phone.bench` sets switches, such as a fault, and
 * reads the outputs, while `server` steers the dealer link and hands over the mails. A fault stays
 * set until a later line changes it, so the order of the lines matters.
 */
import type { Locator } from '@playwright/test';
import { testConstants } from '../src/ui/testConstants.ts';
import { expect, type Phone, test } from './fixtures.ts';
import { openDrawer, signIn } from './steps/account.ts';
import { connectThermostat, thermostatState } from './steps/thermostatLink.ts';
import {
  applyAndKeepSettings,
  confirmStage,
  describeAcAndFurnace,
  group,
  openDealerSelection,
  openStageTests,
  openSummary,
  option,
  saveContact,
  startStage,
  tapAll,
  tapIn,
} from './steps/thermostatSetup.ts';

const writeError = 'An error occurred while writing to the device, please try again.';
const readError = 'An error occurred while reading from the device, please try again.';
const linked = 'You are now the servicing dealer';
/**
 * Expected where the installer has saved a customer's address. The run without contact info
 * expects the shorter text.
 */
const linkedAndTold = `${linked} and an email notification has been sent to the customer`;

/**
 * Polls, because the outputs follow a tap with a delay. The whole string must be equal, so one
 * output too many fails as well as a missing one. Await the result, or the check is lost.
 */
const expectOutputs = (phone: Phone, outputs: string) =>
  expect.poll(() => phone.bench.get('thermostatOutputs')).toBe(outputs);
const expectWires = (phone: Phone, wires: string) => expect(phone.labelled(wires)).toBeVisible();

/**
 * Needs the stage tests on screen and the stage unlocked. The outputs are checked while the stage
 * runs and again after its confirmation, so a confirmation that leaves them unchanged fails.
 */
async function passStage(phone: Phone, stage: string, outputs: string) {
  await startStage(phone, stage);
  await expectOutputs(phone, outputs);
  await confirmStage(phone, stage);
  await expectOutputs(phone, '');
}

/** Presses a button, and tells whether a second tap reaches it as soon as it says the other thing. */
const isExposedAs = (next: string, button: Locator) =>
  button.evaluate(
    (element: HTMLElement, text) =>
      new Promise<boolean>((tell) => {
        // The observer calls back right after a change of the page, before the browser paints, so
        // it catches the first moment at which a quick second tap could land.
        new MutationObserver(() => {
          // A disabled button takes no tap, so waiting goes on until it has the new text and is
          // enabled too. If that never comes, the promise stays open until the test times out.
          if (element.textContent !== text || element.matches(':disabled, [aria-disabled=true]')) return;
          // Asks what lies on top at the button's centre: with x 20 and width 100 that is 70
          // across. A dialog above the button makes the answer false. Later calls of `tell` change
          // nothing, as the promise is settled.
          const { x, y, width, height } = element.getBoundingClientRect();
          tell(element.contains(document.elementFromPoint(x + width / 2, y + height / 2)));
        }).observe(document.body, { subtree: true, childList: true, characterData: true, attributes: true });
        // Clicks only once the observer is watching, and from inside the page, so no change slips
        // by between the press and the check.
        element.click();
      }),
    next,
  );

/**
 * Doesn't wait for a screen, because the outcome differs: a thermostat that refuses to stop keeps
 * the user here, otherwise the way ends at Home.
 */
async function leaveByMenu(phone: Phone) {
  await openDrawer(phone);
  await tapAll(phone, 'Home', 'Yes, I want to Disconnect');
}

test('from the QR code to the dealer link, and on to the next thermostat', async ({ phone, server }) => {
  await phone.open('onboardedGuest', { switches: { codeInView: 'FILTER 16X25' } });
  await phone.goTo('Connect To Equipment Home');
  await tapAll(phone, 'Smart Thermostat', 'Continue', 'FILTER 16X25');
  await expect(phone.see('Invalid QR Code')).toBeVisible();
  // The first code in view is no thermostat's and gets refused. The last four characters of this
  // one, 89AB, are the name under which the test later asks for the thermostat's state.
  await phone.bench.set('codeInView', '0123456789AB');
  await tapAll(phone, 'Try Again', 'Locate QR Code', 'Continue', '0123456789AB', 'Continue');
  await tapAll(phone, 'Connection Successful', 'Continue');

  await describeAcAndFurnace(phone);
  await tapAll(phone, 'Accessory', 'Humidifier', 'Next');
  await expectWires(phone, 'Y1, G, RC, RH, ACC, ACC, W1/A1, C');
  await applyAndKeepSettings(phone);
  expect((await thermostatState(phone, '89AB')).settings).toMatchObject({
    'zones/0/system_type': 'standard',
    'zones/0/subsystem_type': '1 Heat 1 Cool',
    'zones/0/fan_type': 'gas',
    'zones/0/accessory_output': 'humidifier',
  });

  await phone.tap('Next');
  // This furnace heats on W1/A1 without G, while cooling runs Y1 together with G.
  await passStage(phone, 'Stage 1 Heat Test', 'W1/A1 orange');
  await phone.tap('Test Cooling');
  await passStage(phone, 'Stage 1 Cooling Test', 'Y1 G blue');
  await tapAll(phone, 'Next', 'Continue', 'Yes', 'Next');

  // This address ends in a dialog to close, not in a link. Only the second one brings the flow to
  // signing in.
  await saveContact(phone, 'a@b.c');
  await phone.tap('Close');
  await expect(phone.page.getByRole('textbox', { name: 'Customer Contact' })).toHaveValue('');
  await saveContact(phone, 'june@example.com');
  await signIn(phone);
  await expect(phone.see(linkedAndTold)).toBeVisible();
  await phone.tap('Review my HVAC System');
  await expect(group(phone, 'Dealer Name')).toContainText('Linked to Current Dealer');
  await expect(group(phone, 'Cool Test')).toContainText('Completed');
  // An array has to match in length too, so exactly one mail has gone out.
  expect(await server.mails()).toMatchObject([{ to: 'june@example.com', text: expect.stringContaining('ST-100W') }]);
  // Searches everything that left the app as one text, so the customer's address is found in a
  // title as well as deep in a detail.
  expect(JSON.stringify(await phone.left())).not.toContain('june@');

  // From here on a second thermostat is visited in the same run of the app. It must show its own
  // wiring, dealer and tests, with nothing carried over from the first.
  await server.set({ dealerLink: 'CONTROL_FOUND_READY_TO_LINK' });
  await tapAll(phone, 'Home Screen', 'Yes, I want to Disconnect');
  await expect.poll(phone.route).toBe('Home');
  await openSummary(phone, '4F02');
  await openStageTests(phone);
  await startStage(phone, 'Stage 1 Heat Test');
  await tapAll(phone, 'Help me troubleshoot', 'Wiring Configuration');
  await expect(phone.see('Two Stage Heat Pump')).toBeVisible();
  await phone.goTo('Thermostat Summary');
  await expect(group(phone, 'Dealer Name')).toContainText('No Dealer');
  await expect(group(phone, 'System Testing')).not.toContainText('Completed');
});

test('a heat pump with a fan coil gets only the electric heat that it can run', async ({ phone }) => {
  await phone.open();
  await connectThermostat(phone, '89AB');
  // Two stages of electric heat can be picked at first. Once the heat pump itself is set to two
  // stages, that option is disabled and the earlier pick falls back to "No Electric Heat".
  await tapAll(phone, 'Heat Pump', 'Fan Coil', 'Next', 'Next', 'Cool', 'Continue', 'Two Stage Electric Heat', 'Cancel');
  await tapAll(phone, 'Two Stage', 'Next', 'Continue');
  await expect(option(phone, 'Two Stage Electric Heat')).toBeDisabled();
  await expect(option(phone, 'No Electric Heat')).toBeChecked();
  await tapAll(phone, 'Cancel', 'Single Stage', 'Next', 'Continue', 'Single Stage Electric Heat', 'Continue', 'Next');
  await applyAndKeepSettings(phone);
  await tapAll(phone, 'Skip Testing', 'No', 'Next', 'Review my HVAC System');

  await expect(group(phone, 'System Type')).toContainText('Heat Pump System');
  await expect(group(phone, 'Subsystem Type')).toContainText('1 Stage w/Aux');
  // The texts of neighbouring elements join without blanks, hence the run-on words. One "Skip
  // Testing" marks all three tests.
  await expect(group(phone, 'System Testing')).toContainText('Heat TestSkippedAux Heat TestSkippedCool TestSkipped');
  // "Cool" was tapped once, before the two changes of stages. It has to survive both of them to
  // arrive here.
  expect((await thermostatState(phone, '89AB')).settings).toMatchObject({ 'zones/0/change_over_type': 'co_cool' });
});

test('the stages open one after the other, and the summary knows', async ({ phone }) => {
  await phone.open();
  await openSummary(phone, '4F02');
  await openStageTests(phone);
  await expect(group(phone, 'Stage 2 Heat Test').getByRole('button')).toBeDisabled();
  // In this test heating differs from cooling by W2/O, and each second stage adds Y2/A2 to the
  // outputs of its first.
  await passStage(phone, 'Stage 1 Heat Test', 'Y1 G W2/O orange');
  await startStage(phone, 'Stage 2 Heat Test');
  await phone.still();
  // The locator is resolved once, before the press. `isExposedAs` then holds on to the element
  // itself, although its name changes from STOP TEST to START TEST.
  const stop = group(phone, 'Stage 2 Heat Test').getByRole('button', { name: 'STOP TEST' });
  // Were the button within reach, a double tap on STOP TEST would start the equipment again.
  expect(await isExposedAs('START TEST', stop), 'a second tap').toBe(false);
  await expectOutputs(phone, '');
  await expect(phone.labelled('RETEST STAGE 1')).toBeDisabled();
  await passStage(phone, 'Stage 2 Heat Test', 'Y1 Y2/A2 G W2/O orange');
  await phone.tap('Test Aux Heating');
  await passStage(phone, 'Stage 1 Aux Heat', 'W1/A1 G orange');
  await phone.tap('Test Cooling');
  await passStage(phone, 'Stage 1 Cooling Test', 'Y1 G blue');
  await passStage(phone, 'Stage 2 Cooling Test', 'Y1 Y2/A2 G blue');
  await tapAll(phone, 'Next', 'Return to System Summary');
  // Five stages have passed, but the summary counts kinds of test: two heat stages, one aux stage
  // and two cooling stages make three.
  await expect(group(phone, 'System Testing').getByText('Completed')).toHaveCount(3);
});

test('no way off the stage tests leaves the equipment running', async ({ phone }) => {
  await phone.open();
  await openSummary(phone, 'C7D3');
  await openStageTests(phone);
  await startStage(phone, 'Stage 1 Heat Test');

  // While the thermostat refuses to stop, each way out must report the failed write and stay on
  // the running stage. Leaving would take the user away from equipment that is still on.
  await phone.bench.set('thermostatFault', 'refusesStop');
  for (const way of [
    ['Cancel', 'Yes, I want to Cancel'],
    ['Help me troubleshoot'],
    ['Everything is working properly'],
  ]) {
    await tapAll(phone, ...way, writeError, 'Close');
    await expect(phone.see('Stage 1 On')).toBeVisible();
  }
  // The menu has a dialog of its own for this. "Try Again" fails as well, since the fault is still
  // set, and the outputs below prove that the stage goes on.
  await leaveByMenu(phone);
  await tapAll(phone, 'Disconnect Unsuccessful.', 'Try Again', 'No, I want to Continue');
  await expectOutputs(phone, 'W1/A1 orange');

  // With the fault gone, the same question after Back stops the stage before the screen changes.
  await phone.bench.set('thermostatFault', null);
  await phone.back();
  await phone.tap('Yes, I want to Cancel');
  await expect.poll(phone.route).toBe('Thermostat Testing');
  await expectOutputs(phone, '');

  await phone.tap('Next');
  await startStage(phone, 'Stage 1 Heat Test');
  await leaveByMenu(phone);
  await expect.poll(phone.route).toBe('Home');
  // The messages that keep the connection alive come in between at times of their own and would
  // shift the three entries compared below.
  const log = (await phone.left('Thermostat')).filter(({ title }) => !title.includes('keepAlive'));
  // The newest entry stands first. Read from the bottom: the test mode is written, then the phone
  // disconnects, then the thermostat is free. The other order would cut the link before the stop
  // is sent.
  expect(log.slice(0, 3)).toMatchObject([
    { title: 'C7D3: is free' },
    { title: 'C7D3: disconnect' },
    { detail: { note: 'write zones/0/HVAC_test_mode = S0' } },
  ]);

  await openSummary(phone, 'C7D3');
  await openStageTests(phone);
  await startStage(phone, 'Stage 1 Heat Test');
  await openDrawer(phone);
  await phone.tap('Sign Out');
  await phone.tap('Yes, I want to Disconnect');
  await expectOutputs(phone, '');
  await expect.poll(phone.route).toBe('Sign In');
});

test('a changed setting shows in the summary and stays in the thermostat', async ({ phone }) => {
  await phone.open();
  await openSummary(phone, '4F02');
  await tapIn(phone, 'System Settings', 'EDIT');
  await phone.tap('Set Point Settings');
  await phone.bench.set('thermostatFault', 'refusesWrite');
  await tapIn(phone, 'Heat To', 'Edit');
  await expect(phone.page.getByRole('radio').last()).toHaveText('70°F');
  await tapAll(phone, '68', 'Update Setting', writeError, 'Close');
  // After a refused write the summary keeps the old value and doesn't show the 68 that was tapped.
  await expect(group(phone, 'Heat To')).toContainText('70°F');

  await phone.bench.set('thermostatFault', null);
  await tapIn(phone, 'Heat To', 'Edit');
  await tapAll(phone, '68', 'Update Setting');
  await expect(group(phone, 'Heat To')).toContainText('68°F');
  await phone.tap('Customize Settings');
  await phone.back();
  await expect.poll(phone.route).toBe('Thermostat Summary');
  await expect(group(phone, 'Heat To')).toContainText('68°F');

  // Disconnects and connects again, so the 68 has to outlast the connection in which it was
  // written.
  await tapAll(phone, 'Home Screen', 'Yes, I want to Disconnect');
  await expect.poll(phone.route).toBe('Home');
  await openSummary(phone, '4F02');
  await expect(group(phone, 'Heat To')).toContainText('68°F');
});

test('the summary makes up no value that the thermostat left out', async ({ phone }) => {
  // Without the unit no temperature can be shown, so reading has to fail with a message. Both ways
  // on from it are tried: closing it leads back to the summary, and "Retry" reads again.
  await phone.open('activeDealer', { switches: { thermostatOmits: 'system/temp_unit_format' } });
  await connectThermostat(phone, 'C7D3');
  await tapAll(phone, readError, 'Close');
  await tapIn(phone, 'System Settings', 'EDIT');
  await phone.see('Retry').waitFor();
  await phone.tap(phone.byId(testConstants.SECONDARY_BUTTON_STATUSMODAL));
  await expect.poll(phone.route).toBe('Thermostat Summary');
  await tapAll(phone, readError, 'Close');
  await tapIn(phone, 'System Settings', 'EDIT');
  await phone.see(readError).waitFor();
  // Now the unit arrives and one limit is missing instead. The screen opens, but the row of that
  // limit offers no button, as there is no value to edit.
  await phone.bench.set('thermostatOmits', 'zones/0/max_htsp');
  await tapAll(phone, 'Retry', 'Set Point Settings');
  await expect(group(phone, 'Heat To')).toContainText('21°C');
  await expect(group(phone, 'Max Heat Setpoint').getByRole('button')).toHaveCount(0);

  await tapAll(phone, 'Cancel', 'Yes, I want to Cancel', 'RETRY');
  await expect(group(phone, 'Max Heat Setpoint').getByTestId('summary-item-image')).toBeVisible();
  await phone.settled();
  // The retry before this one ran with the limit still missing. Only now can it arrive, and RETRY
  // goes away with the last gap.
  await phone.bench.set('thermostatOmits', null);
  await phone.tap('RETRY');
  await expect(group(phone, 'Max Heat Setpoint')).toContainText('29.5°C');
  await expect(phone.see('RETRY')).toBeHidden();
});

test('after an abandoned description the wiring shows and writes what the thermostat holds', async ({ phone }) => {
  await phone.open();
  await openSummary(phone, '4F02');
  await tapIn(phone, 'System Configuration', 'EDIT');
  await describeAcAndFurnace(phone);
  await tapAll(phone, 'Accessory', 'Dehumidifier', 'Next', 'Return to System Setup');
  await expect.poll(phone.route).toBe('Thermostat System Setup');
  await phone.back();
  await openStageTests(phone);
  await startStage(phone, 'Stage 1 Heat Test');
  await tapAll(phone, 'Help me troubleshoot', 'Wiring Configuration');
  // Y2/A2 and W2/O belong to what the thermostat holds. The abandoned air conditioner and furnace
  // would give a list without them, like the one in the first test.
  await expectWires(phone, 'Y2/A2, Y1, G, RC, RH, ACC, ACC, W2/O, W1/A1, C');
  await tapAll(phone, 'Apply This Configuration', 'Return to System Summary');
  await expect(group(phone, 'Subsystem Type')).toContainText('2 Stage w/Aux');
});

test('a refused mail is tried again without a second link, and "Done" frees the thermostat', async ({
  phone,
  server,
}) => {
  await phone.open();
  await openDealerSelection(phone);
  // First the link itself is refused, then only the mail. After each message the user is still in
  // the flow and can go on from there.
  await server.set({ dealerLinkRefuses: 'link' });
  await tapAll(phone, 'Yes', 'Next', 'Continue Without Contact Info');
  await tapAll(phone, 'An error occurred while adding dealer, please try again.', 'Close', 'Next');
  await server.set({ dealerLinkRefuses: 'mail' });
  await saveContact(phone, 'june@example.com');
  await tapAll(phone, 'An error occurred while sending email, please try again.', 'Close');
  await server.set({ dealerLinkRefuses: '' });
  await saveContact(phone, 'june@example.com');
  await tapAll(phone, linkedAndTold, 'Done');
  await expect.poll(phone.route).toBe('Home');
  expect(await thermostatState(phone, '89AB')).toMatchObject({ isConnected: false });
});

test('a link lost at the last step still lets the dealer link finish, without a word about it', async ({ phone }) => {
  await phone.open();
  await openDealerSelection(phone);
  await phone.tap('Yes');
  // The dealer link goes through the server, so the last steps can do without the thermostat.
  await phone.bench.run('dropThermostatLink');
  await tapAll(phone, 'Next', 'Continue Without Contact Info', linked, 'Done');
  await expect.poll(phone.route).toBe('Home');
  // Waits before counting, because a late dialog would escape a check made at once.
  await phone.settled();
  await expect(phone.page.getByRole('dialog')).toHaveCount(0);
});

test('a link lost in the middle has one dialog, which leads home, and the next start of the app knows', async ({
  phone,
}) => {
  await phone.open();
  await openSummary(phone, '4F02');
  await tapIn(phone, 'System Configuration', 'EDIT');
  await tapAll(phone, 'Heat Pump', 'Fan Coil', 'Next', 'Two Stage', 'Next', 'Cool', 'Continue');
  await tapAll(phone, 'Single Stage Electric Heat', 'Continue', 'Next');
  await phone.see('Apply This Configuration').waitFor();
  // The link breaks during the write, so two failures could be reported: the write and the lost
  // connection. Only the second may show.
  await phone.bench.set('thermostatFault', 'dropsInWrite');
  await phone.tap('Apply This Configuration');
  await phone.see(/keeping the connection alive/).waitFor();
  await phone.settled();
  await expect(phone.see(writeError)).toBeHidden();
  await phone.tap('Close');
  await expect.poll(phone.route).toBe('Home');

  await phone.bench.set('thermostatFault', null);
  await phone.restart();
  await connectThermostat(phone, '4F02');
  // The setup was cut off before its end, so connecting after the restart leads to the setup and
  // not to the summary.
  await expect.poll(phone.route).toBe('Thermostat System Setup');
});

test('the summary sends a guest to sign in, and no dealer takes over from another', async ({ phone }) => {
  await phone.open('onboardedGuest');
  await openSummary(phone, '4F02');
  await tapAll(phone, 'Sign In', 'Go Back');
  await expect.poll(phone.route).toBe('Thermostat Summary');
  await tapIn(phone, 'Servicing Dealer', 'Sign In');
  await signIn(phone, 'mbauer1');
  await tapAll(phone, 'Associate Device', 'An error occurred while adding dealer, please try again.', 'Try Again');
  await tapAll(phone, 'Sign in successful', 'Cancel');
  // The refused association must leave the other dealer's link as it was, also after trying again.
  await expect(group(phone, 'Dealer Name')).toContainText('Linked to Other Dealer');
  await phone.tap('UPDATE');
  await expect(phone.see('Associate Device')).toBeVisible();
});
