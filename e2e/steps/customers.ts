import type { HouseChange } from '../../simulator/server/routes/house.ts';
import type { Phone } from '../../tools/phone.ts';
import type { Server } from '../../tools/server.ts';

export type ProductType = 'Wall Control' | 'Indoor Unit' | 'Outdoor Unit';

export async function searchCustomers({ goTo, type, tap, labelled }: Phone, term: string, companyType = 'DCR') {
  await goTo('CustomerSearch', { companyType });
  await type('Serial number, name, or address', term);
  await tap(labelled('Search'));
}

/** Picks another system of the open customer by its name. */
export async function chooseSystem(phone: Phone, system: string) {
  await phone.tap(phone.byId('dropdownPicker'));
  await phone.tap(system);
}

/**
 * Finds a customer of `simulator/server/data/customers/` and opens the first system, or the named one. Afterwards its
 * data is in the store, and every screen of the connected systems can be opened with `goTo`.
 */
export async function openCustomer(phone: Phone, name: string, system?: string) {
  await searchCustomers(phone, name);
  await phone.tap(phone.byId('customer').first());
  await phone
    .byId(/^card /)
    .first()
    .waitFor();
  if (system) await chooseSystem(phone, system);
  await phone.settled();
}

/** Taps View on a product's card. */
export async function viewProduct(phone: Phone, type: ProductType = 'Wall Control') {
  await phone.tap(phone.byId(`card ${type}`).getByRole('button', { name: 'View All', exact: true }));
  await phone.see('Firmware').waitFor();
}

export async function openDashboard(phone: Phone, name: string, type?: ProductType, system?: string) {
  await openCustomer(phone, name, system);
  await viewProduct(phone, type);
}

/** What the app has sent to the connected systems since the log was cleared. A command goes by its own name. */
export const operations = async (server: Server) =>
  (await server.requests('/graphql')).map(({ body }) => {
    const { operationName, variables } = JSON.parse(body);
    return { name: (variables?.data?.command ?? operationName) as string, variables };
  });

export const sent = async (server: Server, name: string) =>
  (await operations(server)).filter((each) => each.name === name).map(({ variables }) => variables);

/** Changes the house that the app has opened last. */
export const changeHouse = (server: Server, change: HouseChange) => server.ask('house', change);
