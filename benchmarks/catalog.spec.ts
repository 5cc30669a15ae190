/** What products, parts and warranties ask the servers for. */
import { type Phone, type Server, test } from '../e2e/fixtures.ts';
import { figure } from './figure.ts';

const unit = { modelNumber: '73QZK-A040-10L1A', serialNumber: '4023A71862' };

/** The addresses that a step asks for, without pictures and the app's own token. */
async function askedBy(step: () => Promise<unknown>, { settled }: Phone, server: Server) {
  // Waiting before the log is cleared keeps late requests of an earlier step out; waiting after
  // the step lets its own late requests in.
  await settled();
  await server.clearLog();
  await step();
  await settled();
  // The query stays part of the address, so two requests to one path with different queries don't
  // pass for a repetition.
  return (await server.requests(/^\/(apps|public|inventory)\//)).map(({ path, search }) => path + search);
}

test('a product', async ({ phone, server, page }) => {
  await phone.open('onboardedGuest');
  // Kept as a function because it runs twice: once for a product not seen before, and once after
  // going back.
  const open = async () => {
    await phone.goTo('Product', { modelNumber: unit.modelNumber });
    await phone.see('Solvane® 96 Gas Furnace').waitFor();
  };
  const asked = await askedBy(open, phone, server);
  figure('A guest opens a product by its model: requests', asked.length, 8);
  // A set keeps each address once, so the difference is the number of repetitions: eight requests
  // to seven addresses give 1.
  figure('Of these: repeated', asked.length - new Set(asked).size, 0);
  figure('Of these: without a model', asked.filter((address) => !address.includes('73QZK')).length, 0);

  await phone.back();
  figure('The same product again: requests', (await askedBy(open, phone, server)).length, 0);

  // Opening the dialog stays outside the measured step, so its requests, if there are any, are
  // cleared away with the log.
  await phone.tap('Enter Serial Number');
  const enter = async () => {
    await page.getByPlaceholder('Enter Serial Number').pressSequentially(unit.serialNumber);
    await phone.tap('Continue');
    await phone.see(`Serial: ${unit.serialNumber}`).waitFor();
  };
  figure('A serial number typed into its dialog: requests', (await askedBy(enter, phone, server)).length, 1);
});

test('150 parts', async ({ phone, server }) => {
  await phone.open('activeDealer');
  await phone.goTo('Parts', unit);
  await phone.tap('Critical Parts');
  await phone.tap('All Parts');
  await phone.see('BLOWER WHEEL').waitFor();
  await phone.settled();
  // With 150 parts in the list, a limit of 15 holds only if cards further down are not yet built.
  figure('150 parts: cards that stand ready', await phone.byId('partCard').count(), 15);
  figure('150 parts: stock requests', (await server.requests('/inventory/')).length, 0);

  // The card ends up open. The log isn't cleared in between, so the figure below covers both
  // openings, and a second request for the same stock would make it 2.
  for (const _ of ['open', 'close', 'open']) await phone.tap('CONTROL BOARD');
  await phone.settled();
  figure('One card opened twice: stock requests', (await server.requests('/inventory/')).length, 1);
});

test('40 families', async ({ phone, server }) => {
  // Builds the families F0 to F39. The server answers with them in place of its own list, so a
  // request for each family would give some 40 requests instead of 1.
  const items = Array.from({ length: 40 }, (_, place) => ({
    urn: `F${place}`,
    name: 'Furnace',
    brandNames: ['Velmora'],
  }));
  await server.set({ faults: [{ path: '/category-products/', status: 200, text: JSON.stringify({ items }) }] });
  await phone.open('activeDealer');
  const open = async () => {
    await phone.goTo('Product Model Family', { heading: 'Furnaces', subCategory: 'furnaces', stepCount: 2 });
    await phone.see('F0').waitFor();
  };
  figure('A list of 40 families: requests', (await askedBy(open, phone, server)).length, 1);
});

test('a warranty', async ({ phone, server }) => {
  await phone.open('activeDealer');
  // Goes through the overview, the warranty details and the service contract, waiting for a text
  // that belongs to each of the last two. One request has to serve all three.
  const read = async () => {
    await phone.goTo('Entitlement Overview', unit);
    await phone.tap('Warranty Details');
    await phone.see('Heat exchanger').waitFor();
    await phone.back();
    await phone.tap('Service Contract');
    await phone.see('SC-48210').waitFor();
  };
  figure('Three warranty screens of one unit: requests', (await askedBy(read, phone, server)).length, 1);
});
