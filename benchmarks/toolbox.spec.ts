/** What Home asks the servers for, and what a search for documents costs. */
import { test } from '../e2e/fixtures.ts';
import { searchDocuments } from '../e2e/steps/literature.ts';
import { figure } from './figure.ts';

test('Home', async ({ phone, server }) => {
  await phone.open('onboardedGuest');
  await phone.goTo('Home');
  await phone.byId('searchTextBox').waitFor();
  await phone.settled();
  // The log is read without having been cleared, so requests of the app's start count as well as
  // those of Home.
  const atOpening = await server.requests(/serial|model-mask|graphql|shop/);
  figure('A guest opens Home: look-ups, dealer and shop queries', atOpening.length, 0);

  await phone.byId('searchTextBox').pressSequentially('73QZK-A040-1', { delay: 60 });
  await phone.see('Model #: 73QZK-A040-10L1A').waitFor();
  // This counts from the start of the app too. That is still the typing alone as long as the
  // figure above is 0, because its pattern includes both kinds of look-up.
  const lookUps = await server.requests(/serial|model-mask/);
  figure('A model number of 12 characters, typed without a pause: look-ups', lookUps.length, 1);
});

test('a document filter', async ({ phone, server }) => {
  await phone.open('activeDealer');
  await searchDocuments(phone, 'furnace');
  await phone.tap(phone.byId('filtersButton'));
  await phone.tap('Type');
  // Waits before clearing, so that answers to an earlier tap don't fall into the new count, and
  // again afterwards to catch late requests.
  const requestsForTap = async () => {
    await phone.settled();
    await server.clearLog();
    await phone.tap('Installation');
    await phone.settled();
    return (await server.requests()).length;
  };
  figure('One tap on a document filter: requests', await requestsForTap(), 1);
  // The tap has to be undone first: the third one then sets the same filter as the first, and its
  // results should still be at hand.
  await requestsForTap(); // off again
  figure('The same filter again: requests', await requestsForTap(), 0);
});

test('many documents', async ({ phone, server }) => {
  // Set before the app opens, so that the search already finds the enlarged stock.
  await server.set({ documentCopies: 50 });
  await phone.open('activeDealer');
  await searchDocuments(phone, 'furnace');
  await phone.see('500 Results for ').waitFor();
  await phone.settled();
  // The list claims 500 results, but only the rows that are mounted carry this id. A low count
  // shows that rows are made as they are needed.
  figure('500 documents: rows that stand ready', await phone.byId('itemID').count(), 25);
});
