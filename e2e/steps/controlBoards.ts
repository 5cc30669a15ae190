import type { Phone } from '../../tools/phone.ts';

/** Chooses a flow in the connect menu and holds the phone to the board in reach. */
export async function connect({ goTo, tap }: Phone, flow: 'Diagnostics' | 'Installer Setup') {
  await goTo('NFC Connect Menu');
  await tap(flow);
  await tap('Connect');
}

/** Reads a board of the bench as a technician does, up to the list of its settings. */
export async function readSettings(phone: Phone, board: string) {
  await phone.bench.set('board', board);
  await connect(phone, 'Installer Setup');
  await phone.see('Installation Settings').waitFor();
  await phone.still();
}

/** Gives a furnace's serial number in some way, and goes on once it is looked up: until then Continue does nothing. */
export async function continueWithSerial({ page, tap }: Phone, give: () => Promise<unknown>) {
  await Promise.all([page.waitForResponse(/apps\/serial\//), give()]);
  await page.getByRole('progressbar').filter({ visible: true }).waitFor({ state: 'hidden' });
  await tap('Continue');
}

/** Moves the open slider with the keyboard: up for more steps than none, down for fewer. */
export async function slide({ byId }: Phone, steps: number) {
  for (let step = 0; step < Math.abs(steps); step++)
    await byId('SliderView').press(steps > 0 ? 'ArrowUp' : 'ArrowDown');
}
