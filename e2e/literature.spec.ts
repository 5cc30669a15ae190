/** Documents, videos, decision trees, and a message to the maker. */
import { expect, test } from './fixtures.ts';
import { searchDocuments } from './steps/literature.ts';

/**
 * Serves both to open the document from the job and to recognise the job's list after Go Back.
 */
const document = '73QZK Service Manual: Sequence of Operation and Fault Codes';

test('a dealer narrows a search by type and year, undoes it and opens what was found', async ({ phone, page }) => {
  const { see, tap, byId, back, still } = phone;
  await phone.open('activeDealer');
  await searchDocuments(phone, 'furnace');
  await expect(see('11 Results for ')).toBeVisible();
  await tap(byId('filtersButton'));
  await tap('Type');
  await tap('Installation');
  // Asks only that the count is in the page, as the filters are still open at this point.
  await expect(see('4 Results for ')).toBeAttached();
  await tap('Print year');
  const thumb = byId('firstYear');
  await still(); // The opening section takes the slider along.
  await thumb.hover();
  // boundingBox gives null for an element that is not visible. The zeros satisfy the types; the
  // hover before has already waited for a visible thumb.
  const { x = 0, y = 0 } = (await thumb.boundingBox()) ?? {};
  await page.mouse.down();
  // The target is 180 pixels from the thumb's left edge, while the mouse starts from its middle,
  // so the thumb travels 180 less half its own width.
  await page.mouse.move(x + 180, y + 22, { steps: 5 });
  await page.mouse.up();
  await back();
  // The year takes one more document away from the 4 that the type had left.
  await expect(see('3 Results for ')).toBeVisible();

  await tap(byId('filtersButton'));
  // Clears both filters at once, so all 11 documents have to come back.
  await tap('Reset');
  await tap('Done');
  await expect(see('11 Results for ')).toBeVisible();
  const title = 'Solvane 96 Gas Furnace 73QZK, Installation Instructions';
  await tap(title);
  await expect(byId('pdfView')).toBeVisible();
  await back();
  await expect(see('11 Results for ')).toBeVisible();
});

test('filters that leave no document stay ticked, and a search goes on where the connection was lost', async ({
  phone,
  page,
}) => {
  const { bench, see, tap, byId } = phone;
  await phone.open('onboardedGuest');
  await bench.set('network', false);
  // Closes the notice that the loss of the network brings up.
  await tap('OK');
  await searchDocuments(phone, 'furnace');
  await expect(see('Something went wrong')).toBeVisible();
  await bench.set('network', true);
  // Repeats the failed search without a word being typed again.
  await tap('Retry');
  await tap(byId('filtersButton'));
  await tap('Type');
  await tap('Installation');
  await tap('Operation');
  await tap('File type');
  await tap('website');
  // Unticks Operation, which was ticked three taps earlier. What stays is one choice under Type
  // and one under File type, and together they match nothing.
  await tap('Operation');
  await tap('Done');
  await expect(see(/^There are no results matching your current filters/)).toBeVisible();
  await tap(byId('filtersButton'));
  const ticked = page.getByRole('checkbox', { checked: true });
  // Reads the labels of all ticked boxes in one go and repeats that until the list is right, since
  // the filters may still be opening. The order counts.
  await expect
    .poll(() => ticked.evaluateAll((boxes) => boxes.map((box) => box.ariaLabel)))
    .toEqual(['Installation', 'website']);
});

test('a wiring diagram that is a picture fits the width of the phone', async ({ phone, page }) => {
  await phone.open('onboardedGuest');
  await phone.goTo('Literature', { q: '73QZK wiring' });
  await phone.tap('73QZK Wiring Diagram');
  const diagram = page.frameLocator('[data-testid=webView]').getByRole('img');
  // Runs inside the browser, so it can use nothing but its argument. The document is that of the
  // frame holding the picture: 360 pixels of picture in a frame of 360 give 1, and 720 would give
  // 2.
  const shareOfWidth = ({ width, ownerDocument }: HTMLImageElement) =>
    width / ownerDocument.documentElement.clientWidth;
  // A picture that has not loaded yet may have another width, so the share is measured until it is
  // 1.
  await expect.poll(() => diagram.evaluate(shareOfWidth)).toBe(1);
});

test('a document for dealers opens after a long day, and not once the session is over', async ({
  phone,
  server,
  page,
}) => {
  const { see, tap } = phone;
  await phone.open('activeDealer');
  // Starts a new session each time, so the second call does not live on the token that the first
  // one renewed.
  const openFromJob = async () => {
    // So short a life makes the token one that has to be renewed.
    await server.set({ idTokenLife: 5 });
    await phone.open('activeDealer');
    // Set back only after the app has opened with its short-lived token; the token that replaces
    // it then lasts for the rest of the test.
    await server.set({ idTokenLife: 3600 });
    await tap('My Jobs');
    await tap('18 Orchard Lane, no heat');
    await tap(document);
  };
  await openFromJob();
  await expect(page.frameLocator('[data-testid=webView]').getByText('Before you begin')).toBeVisible();

  // From here on a renewal is refused with the OAuth error for a grant that is no longer valid, so
  // the same taps must end at the login.
  await server.set({ faults: [{ path: '/v1/token', status: 400, text: '{"error":"invalid_grant"}' }] });
  await openFromJob();
  await expect(see('Login Required')).toBeVisible();
  await tap('Go Back');
  await expect(see(document)).toBeVisible();
});

test("a dealers' program goes to another app as a file, and not once its screen was left", async ({
  phone,
  server,
}) => {
  const { bench, see, tap, back, byId, goTo, left } = phone;
  await phone.open('activeDealer');
  await goTo('Literature', { q: 'program' });
  const program = 'Wall Control Selection Program';
  // Holds back the answer to the first download only, which leaves time to go away while it is
  // still under way.
  await server.set({ faults: [{ path: 'selection-tool.zip', silent: true, times: 1 }] });
  await tap(program);
  // The request must have reached the server before Back is pressed, or the test would leave a
  // download that had not begun.
  await expect.poll(() => server.requests('selection-tool.zip')).toHaveLength(1);
  await expect(byId('spinner')).toBeVisible();
  await back();

  await expect(see('1 Result for ')).toBeVisible();
  await bench.set('network', false);
  await tap('OK');
  await tap(program);
  await expect(see('Something went wrong')).toBeVisible();
  await bench.set('network', true);
  await tap('Retry');
  // The list must have exactly one entry. Had the download that was left behind still been shared,
  // there would be two.
  await expect.poll(() => left('Shared files')).toMatchObject([{ title: 'selection-tool.zip' }]);
  await expect(byId('spinner')).toBeHidden();
  await tap('View');
  // View hands the file over once more, which makes the second entry.
  await expect.poll(() => left('Shared files')).toHaveLength(2);
  // Shows that the program went out as a file each time and was not opened as an address.
  expect(await left('Opened addresses')).toEqual([]);
});

test('feedback stays in its form until the maker has it', async ({ phone, server }) => {
  const { see, tap, type, byId, goTo } = phone;
  await phone.open('onboardedGuest');
  await goTo('Home');
  await goTo('Feedback');
  // The curly quotes, the line break and the percent sign have to survive the way to the mail,
  // whose last words are checked below.
  await type('Comments', 'Where is the “filter” button?\n50% of the time I miss it.');
  await tap('Send');
  await expect(see('Your name is required')).toBeVisible();
  await type('Name', 'Jo Berg');
  await type('Email', 'jo.berg@example.com');
  await tap('Select Issue Type *');
  await tap('App Issue');
  await server.set({ feedbackCode: 503 });
  await tap('Send');
  await expect(see('- Feedback form submission', { exact: false })).toBeVisible();
  await tap('OK');
  await server.set({ feedbackCode: 200 });
  // Sent again with no field filled in anew, so the form must have kept its contents through the
  // 503.
  await tap('Send');
  await expect(see('Your message has been sent.')).toBeVisible();
  await tap('OK');
  await expect(byId('searchTextBox')).toBeVisible();

  // With no mail in the list this is undefined, and the expectations below fail instead of the
  // access throwing.
  const [mail] = await server.mails();
  expect(mail?.subject).toBe('Velmora Wrenchly User Feedback -- App Issue - jo.berg@example.com');
  expect(mail?.text).toMatch(/miss it\.$/);
});

test('decision trees are for dealers who have read the warning', async ({ phone, page }) => {
  const { see, tap, byId, goTo } = phone;
  await phone.open('onboardedGuest');
  await goTo('Interactive Troubleshooting');
  await expect(see('Login Required')).toBeVisible();
  await tap('Go Back');
  await expect(see('No model data could be found')).toBeVisible();

  await phone.open('activeDealer');
  await goTo('Interactive Troubleshooting');
  await tap('Accept');
  // Waits until all seven are there, as the list may appear a moment after Accept.
  await expect(byId(/^troubleshoot_item_/)).toHaveCount(7);
  await tap('Heat Pump');
  await expect(
    page.frameLocator('[data-testid=webView]').getByText('Does the thermostat call for heat?'),
  ).toBeVisible();
});

test('tech tips that failed to load come at the next try, and play', async ({ phone, server, page }) => {
  const { see, tap, goTo } = phone;
  await phone.open('onboardedGuest');
  // Set before the screen opens, because its first request is the one that has to fail; Retry then
  // gets through.
  await server.set({ faults: [{ path: '/youtube/v3/videos', times: 1 }] });
  await goTo('Tech Tips');
  await tap('Retry');
  // One hour, two minutes and three seconds, or 3723 seconds in all, so the hours have to be shown
  // as well.
  await expect(see('1:02:03')).toBeVisible();
  await tap('Cleaning the Flame Sensor');
  await expect(page.frameLocator('[data-testid=webView]').getByText('Cleaning the Flame Sensor')).toBeVisible();
});
