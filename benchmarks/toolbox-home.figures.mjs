/** What Home asks the servers for. */

const sentTo = async (requests, places) => (await requests()).filter(({ path }) => places.test(path)).length;

/**
 * Screens further down can stay mounted with the same test id, so the box is narrowed to the
 * visible one. The phone's tools are passed on together with it.
 */
async function openHome(openPhone) {
  const phone = await openPhone({ start: 'onboardedGuest' });
  await phone.bench.run('open', 'Home');
  const box = phone.page.getByTestId('searchTextBox').filter({ visible: true });
  await box.waitFor();
  return { ...phone, box };
}

export const figures = [
  {
    name: 'look-ups, dealer and shop queries when a guest opens Home',
    atMost: 0,
    async measure({ openPhone, clearLog, requests }) {
      // Cleared before the app opens, so the requests of the start count too. The figure below
      // clears the log after opening and counts the typing alone.
      await clearLog();
      const { settled } = await openHome(openPhone);
      await settled();
      return sentTo(requests, /serial|model-mask|graphql|shop/);
    },
  },
  {
    name: 'look-ups for a model number of 12 characters, typed without a pause',
    atMost: 1,
    async measure({ openPhone, clearLog, requests }) {
      const { box, see } = await openHome(openPhone);
      await clearLog();
      // Twelve keys at 60 ms take about 0.7 seconds. Waiting for the full model number makes sure
      // that the look-up has been answered before it is counted.
      await box.pressSequentially('73QZK-A040-1', { delay: 60 });
      await see('Model #: 73QZK-A040-10L1A').waitFor();
      return sentTo(requests, /serial|model-mask/);
    },
  },
];
