/** Documents, videos, decision trees, and a message to the maker. */
import assert from 'node:assert/strict';

/**
 * Resolves once the server has answered, so a step that awaits it can rely on the new switches.
 */
const control = ({ server }, switches) =>
  fetch(`${server}/sim/control`, { method: 'POST', body: JSON.stringify(switches) });

const document = '73QZK Service Manual: Sequence of Operation and Fault Codes';

/**
 * Takes the whole phone, opens the lookup screen itself and returns right after the tap. Callers
 * wait for the result, or for the failure, that they expect.
 */
async function search({ page, bench, tap }, text) {
  await bench.run('open', 'Literature Lookup');
  await page.getByTestId('searchInput').fill(text);
  await tap('Search');
}

/**
 * Each run names the state that the app starts from, with the same names that
 * bench.run('startFrom') takes, and its steps get the phone to work with.
 */
export const runs = [
  {
    name: 'a dealer narrows a search by type and year, undoes it and opens what was found',
    start: 'activeDealer',
    async steps(phone) {
      const { page, bench, see, tap } = phone;
      await search(phone, 'furnace');
      await see('11 Results for ').waitFor();
      await page.getByTestId('filtersButton').click();
      await tap('Type');
      await tap('Installation');
      // The filters are still open here, so it is enough that the new count is in the page. The
      // counts tell which filters are at work: 11 without any, 4 with the type, 3 with the year as
      // well.
      await see('4 Results for ').waitFor({ state: 'attached' });
      await tap('Print year');
      const thumb = page.getByTestId('firstYear');
      await phone.still(); // The opening section takes the slider along.
      // Hovering scrolls the thumb into view and puts the mouse on its middle. The box is measured
      // only afterwards, because scrolling would make earlier numbers wrong.
      await thumb.hover();
      const { x, y } = await thumb.boundingBox();
      await page.mouse.down();
      // Counted from the left edge of the thumb, not from its middle where the mouse is. Five
      // steps give the slider moves in between, as a real drag does.
      await page.mouse.move(x + 180, y + 22, { steps: 5 });
      await page.mouse.up();
      await bench.run('back');
      await see('3 Results for ').waitFor();

      await page.getByTestId('filtersButton').click();
      // Takes back the type and the year together, which is why the count returns to 11 and not to
      // 4.
      await tap('Reset');
      await tap('Done');
      await see('11 Results for ').waitFor();
      const title = 'Solvane 96 Gas Furnace 73QZK, Installation Instructions';
      await tap(title);
      await page.getByTestId('pdfView').waitFor();
      await bench.run('back');
      await see('11 Results for ').waitFor();
    },
  },
  {
    name: 'filters that leave no document stay ticked, and a search goes on where the connection was lost',
    start: 'onboardedGuest',
    async steps(phone) {
      const { page, bench, see, tap } = phone;
      // Losing the network brings up a notice, which has to be closed with OK before the search
      // can be reached.
      await bench.set('network', false);
      await tap('OK');
      await search(phone, 'furnace');
      await see('Something went wrong').waitFor();
      await bench.set('network', true);
      // The text is not typed again: Retry has to go on with the search for "furnace".
      await tap('Retry');
      await page.getByTestId('filtersButton').click();
      await tap('Type');
      await tap('Installation');
      await tap('Operation');
      await tap('File type');
      await tap('website');
      // The second tap on Operation unticks it, so only Installation and website are left.
      await tap('Operation');
      await tap('Done');
      await see(/^There are no results matching your current filters/).waitFor();
      await page.getByTestId('filtersButton').click();
      const ticked = await page.getByRole('checkbox', { checked: true }).all();
      // Compares the order too, which is that of the boxes in the page.
      assert.deepEqual(await Promise.all(ticked.map((box) => box.getAttribute('aria-label'))), [
        'Installation',
        'website',
      ]);
    },
  },
  {
    name: 'a document for dealers opens after a long day, and not once the session is over',
    start: 'activeDealer',
    async steps(phone) {
      const { page, bench, see, tap, open } = phone;
      const openFromJob = async () => {
        // So short a life makes the token one that has to be renewed.
        await control(phone, { idTokenLife: 5 });
        // The session has to begin while the short life is set, since that is when its token is
        // issued. The long life comes back afterwards, so that a renewed token lasts.
        await bench.run('startFrom', 'activeDealer');
        await open();
        await control(phone, { idTokenLife: 3600 });
        await tap('My Jobs');
        await tap('18 Orchard Lane, no heat');
        await tap(document);
      };
      await openFromJob();
      await page.frameLocator('[data-testid=webView]').getByText('Before you begin').waitFor();

      // By the OAuth standard, invalid_grant says that the grant behind a renewal is no longer
      // valid. The fault has no "times", unlike the one for the videos below.
      await control(phone, { faults: [{ path: '/v1/token', status: 400, text: '{"error":"invalid_grant"}' }] });
      await openFromJob();
      await see('Login Required').waitFor();
      // Leads back to the job, where the document is still listed by its title.
      await tap('Go Back');
      await see(document).waitFor();
    },
  },
  {
    name: 'feedback stays in its form until the maker has it',
    start: 'onboardedGuest',
    async steps(phone) {
      const { page, bench, see, tap, type } = phone;
      // Home is opened first so that there is a screen to return to when the feedback has been
      // sent.
      await bench.run('open', 'Home');
      await bench.run('open', 'Feedback');
      // Quotes beyond ASCII, a line break and a percent sign are characters that careless encoding
      // would spoil or cut off.
      await type('Comments', 'Where is the “filter” button?\n50% of the time I miss it.');
      await tap('Send');
      await see('Your name is required').waitFor();
      await type('Name', 'Jo Berg');
      await type('Email', 'jo.berg@example.com');
      await tap('Select Issue Type *');
      await tap('App Issue');
      await control(phone, { feedbackCode: 503 });
      await tap('Send');
      await see('- Feedback form submission', { exact: false }).waitFor();
      await tap('OK');
      await control(phone, { feedbackCode: 200 });
      // Nothing is filled in again after the 503, so this succeeds only if the form has kept every
      // entry.
      await tap('Send');
      await see('Your message has been sent.').waitFor();
      await tap('OK');
      await page.getByTestId('searchTextBox').filter({ visible: true }).waitFor();

      const [{ subject, text }] = await (await fetch(`${phone.server}/sim/mails`)).json();
      assert.equal(subject, 'Velmora Wrenchly User Feedback -- App Issue - jo.berg@example.com');
      // The end of the text proves that nothing was lost after the line break or the percent sign.
      assert.match(text, /miss it\.$/);
    },
  },
  {
    name: 'decision trees are for dealers who have read the warning',
    start: 'onboardedGuest',
    async steps({ page, bench, see, tap, open }) {
      await bench.run('open', 'Interactive Troubleshooting');
      await see('Login Required').waitFor();
      await tap('Go Back');
      await see('No model data could be found').waitFor();

      // The guest becomes a dealer in the middle of the run, and the app is opened anew to start
      // from that state.
      await bench.run('startFrom', 'activeDealer');
      await open();
      await bench.run('open', 'Interactive Troubleshooting');
      await tap('Accept');
      assert.equal(await page.getByTestId(/^troubleshoot_item_/).count(), 7);
      await tap('Heat Pump');
      await page.frameLocator('[data-testid=webView]').getByText('Does the thermostat call for heat?').waitFor();
    },
  },
  {
    name: 'tech tips that failed to load come at the next try, and play',
    start: 'onboardedGuest',
    async steps(phone) {
      const { page, bench, see, tap } = phone;
      // Only the first request fails, so the one that Retry sends gets its answer.
      await control(phone, { faults: [{ path: '/youtube/v3/videos', times: 1 }] });
      await bench.run('open', 'Tech Tips');
      await tap('Retry');
      // A length of more than an hour: 3723 seconds are 1 hour, 2 minutes and 3 seconds, the last
      // two written with two digits.
      await see('1:02:03').waitFor();
      await tap('Cleaning the Flame Sensor');
      await page.frameLocator('[data-testid=webView]').getByText('Cleaning the Flame Sensor').waitFor();
    },
  },
];
