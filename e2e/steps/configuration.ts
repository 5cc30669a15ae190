import type { House } from '../../simulator/server/routes/house.ts';
import type { Phone } from '../../tools/phone.ts';
import type { Server } from '../../tools/server.ts';
import { openDashboard, type ProductType } from './customers.ts';

/** All rows in view with this label; zones have one each. */
export const row = ({ page }: Phone, label: string) =>
  page.getByRole('group', { name: label, exact: true }).filter({ visible: true });

export const button = ({ page }: Phone, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });

export async function openConfiguration(phone: Phone, customer: string, system?: string, type?: ProductType) {
  await openDashboard(phone, customer, type, system);
  await phone.tap('Configuration');
}

/** From the warning of a co-branded thermostat to its rows that say EDIT. */
export async function startRapidMode(phone: Phone) {
  await phone.tap('OK');
  await phone.tap('EDIT CONFIGURATIONS');
  await phone.see('Connection established successfully').waitFor();
}

/** Stages a value in the last row of that label. */
export async function choose(phone: Phone, label: string, value: string) {
  await phone.tap(
    row(phone, label)
      .last()
      .getByRole('button', { name: /^edit$/i }),
  );
  await phone.tap(phone.page.getByRole('radio', { name: value, exact: true }));
  await phone.tap(/^(Update Setting|Select)$/);
  await phone.page.getByRole('radiogroup').waitFor({ state: 'hidden' });
}

export async function save(phone: Phone) {
  await phone.tap('Save Changes');
  await phone.see(/^(Save Changes|Saving changes\.\.\.)$/).waitFor({ state: 'hidden' });
  await phone.see('Changes Saved').waitFor();
}

/** What the bench lists for the open house. */
export const saves = async (server: Server) => (await server.ask<House>('house')).saves;
