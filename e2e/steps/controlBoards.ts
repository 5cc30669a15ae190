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
