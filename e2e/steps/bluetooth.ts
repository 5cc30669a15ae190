import type { Phone } from '../../tools/phone.ts';

/** The names under which the bench's activated modules stand in the list. */
export const units = {
  heatPump: '2224E10457',
  airConditioner: '1824E20933',
  deluxeFurnace: '1224A37442',
  secondFurnace: '1324A38101',
};

/** From the hub to the list of modules in reach. */
export async function search({ goTo, tap }: Phone) {
  await goTo('Connect To Equipment Home');
  await tap('Furnace / AC / HP');
}

/** Up to the unit's connect menu. */
export async function pairWith(phone: Phone, unit: keyof typeof units) {
  await search(phone);
  await phone.tap(units[unit]);
  await phone.tap('Pair');
  await phone.see('Connected').waitFor({ timeout: 30_000 });
}

/** Up to the dialog for a new module, which is left as the only new one in reach. */
export async function pairNew(phone: Phone, module: 'newWithoutSerial' | 'newWithSerial' | 'newFurnace') {
  for (const name of ['newWithoutSerial', 'newWithSerial', 'newFurnace']) {
    await phone.bench.set(`${name}InReach`, name === module);
  }
  await search(phone);
  await phone.tap('New Equipment');
  await phone.tap('Pair');
}
