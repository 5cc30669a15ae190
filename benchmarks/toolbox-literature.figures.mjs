/** What a search for documents costs. */

async function searchFurnaces({ openPhone, server }, switches = {}) {
  // The switches go to the server before the phone opens, so that the app's first requests already
  // meet them.
  await fetch(`${server}/sim/control`, { method: 'POST', body: JSON.stringify(switches) });
  const phone = await openPhone({ start: 'activeDealer' });
  await phone.bench.run('open', 'Literature Lookup');
  await phone.page.getByTestId('searchInput').fill('furnace');
  await phone.tap('Search');
  // The pattern ends after "for ", so it fits any number of results and leaves out the search
  // term.
  await phone.see(/Results for $/).waitFor();
  return phone;
}

/** Taps a filter so many times, and counts what the last tap sent. */
const requestsForTap = (taps) => async (tools) => {
  const { page, tap, settled } = await searchFurnaces(tools);
  await page.getByTestId('filtersButton').click();
  await tap('Type');
  // The filter is toggled, so three taps mean on, off and on again. The log is cleared before each
  // tap and thus holds the requests of the last one: with one tap the first use, with three the
  // repeated one.
  for (let count = 1; count <= taps; count++) {
    await settled();
    await tools.clearLog();
    await tap('Installation');
  }
  await settled();
  return (await tools.requests()).length;
};

export const figures = [
  { name: 'requests for one tap on a document filter', atMost: 1, measure: requestsForTap(1) },
  { name: 'requests for the same filter again', atMost: 0, measure: requestsForTap(3) },
  {
    name: 'document rows that stand ready for 500 results',
    atMost: 25,
    async measure(tools) {
      const { page, see, settled } = await searchFurnaces(tools, { documentCopies: 50 });
      // Waits for the full count, since the general wait in searchFurnaces would accept any number
      // of results.
      await see('500 Results for ').waitFor();
      await settled();
      return page.getByTestId('itemID').filter({ visible: true }).count();
    },
  },
];
