/** From Home to a product and to what a job needs. */
import assert from 'node:assert/strict';

/**
 * The locator matches nothing once Product covers Home, and `waitFor({ state: 'hidden' })` takes
 * no match for hidden.
 */
const box = ({ page }) => page.getByTestId('searchTextBox').filter({ visible: true });

export const runs = [
  {
    name: 'a guest finds a product by part of its number, and again in the last searches',
    start: 'onboardedGuest',
    async steps(phone) {
      const { page, bench, see, tap } = phone;
      await bench.run('open', 'Home');
      // The search has to ignore case and find the text inside a number: `qzk-a040-10l1a` lacks
      // the leading 73 of `73QZK-A040-10L1A`.
      await box(phone).fill('qzk-a040-10l1a');
      await tap('Model #: 73QZK-A040-10L1A');
      await box(phone).waitFor({ state: 'hidden' });
      // Index 0 is the newest record: Home was opened before Product, yet Product is expected
      // here.
      assert.equal((await bench.left('Screen views'))[0].title, 'Product');
      await bench.run('back');
      assert.equal(await box(phone).inputValue(), '');
      // Nothing is typed this time, so the number that shows up comes from the last searches.
      await box(phone).click();
      await see('Model #: 73QZK-A040-10L1A').waitFor();

      await bench.set('codeInView', 'SD203456789');
      await tap('Scan');
      await page.getByTestId('takeCode').click();
      await see('Invalid serial number').waitFor();
      await tap('OK');
      await see('Invalid serial number').waitFor({ state: 'hidden' });
    },
  },
  {
    name: 'a number that is searched without a network stays, and is found with it',
    start: 'activeDealer',
    async steps(phone) {
      const { bench, see, tap } = phone;
      await bench.set('network', false);
      await tap('OK');
      await box(phone).fill('4023A71862');
      await see('Model/Serial number not found').waitFor();
      assert.equal(await box(phone).inputValue(), '4023A71862');
      const failures = (await bench.left('Session recording')).filter(({ title }) => title === 'Product Search Error');
      // Comparing the whole list also proves that the failed search was recorded once, not once
      // for each key or try.
      assert.deepEqual(
        failures.map(({ detail }) => detail.note),
        ['searchedValue: 4023A71862'],
      );

      await bench.set('network', true);
      // The number is not typed again: Enter searches for the text that stayed in the box while
      // the network was off.
      await box(phone).press('Enter');
      await tap('Serial #: 4023A71862');
      await box(phone).waitFor({ state: 'hidden' });
      assert.equal((await bench.left('Screen views'))[0].title, 'Product');
    },
  },
  {
    name: 'a document goes into a new job, which is closed, opened and ordered for',
    start: 'activeDealer',
    async steps({ page, bench, tap }) {
      const jobs = () => page.getByTestId('accordionTestId').filter({ visible: true }).allTextContents();
      await tap('My Jobs');
      // The closed job stands last in the list, which the order checks below rely on.
      const [first, second, closed] = await jobs();
      await tap(first);
      await tap(/73QZK.*Manual/);
      await tap('Add to Job');
      await tap('Create New Job');
      const street = await page.getByLabel('Job name').inputValue();
      assert.equal(street, '90 W Broad St');
      await tap('Create and Add');
      await bench.run('back');

      // The new job goes in behind the two open ones and before the closed one.
      assert.deepEqual(await jobs(), [first, second, street, closed]);
      await tap(street);
      await tap('Close Job');
      // Closing moves the job behind the one that was closed already; opening it again below has
      // to restore the earlier order.
      assert.deepEqual(await jobs(), [first, second, closed, street]);
      await tap(street);
      await tap('Open Job');
      assert.deepEqual(await jobs(), [first, second, street, closed]);

      await tap('Call to Order');
      assert.match((await bench.left('Opened addresses'))[0].title, /^tel:/);
    },
  },
];
