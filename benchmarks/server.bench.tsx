/** How many requests the app sends, and what typing redraws. */

import { simulator } from '../test/simulator';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { SignIn } from '@/account/signIn/SignIn';
import { makeStore } from '@/app/store/makeStore';
import { dispatch } from '@/core/store/storeAccess';
import { bench } from '@/platform/bench.web';
import { documentsAuthAPI } from '@/server/rest/documentsApi';
import { warrantyAPI } from '@/server/rest/warrantyApi';
import { auth } from '@/server/signIn/useAuth';
import { setIdTokenExpiration } from '@/server/user/userSlice';
import { StatusModal } from '@/ui/dialogs/StatusModal';
import { openCustomer } from '../test/systems';
import { figure } from './figure';

// Draws nothing, but as a mock it records a call for each drawing of a dialog.
jest.mock('@/ui/dialogs/StatusModal', () => ({ StatusModal: jest.fn(() => null) }));
// `SignIn` is rendered without a navigation container, where the real hooks would throw. The rest
// of the library stays real.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useNavigation: () => ({ getState: () => ({ routes: [] }) }),
}));

beforeAll(simulator.start);
afterAll(simulator.stop);

/**
 * Takes the requests noted since the last call, so each figure covers one step. A step that
 * skipped it would add its requests to the next.
 */
const countRequests = async () => (await simulator.takeRequests()).length;
/** As a screen that has closed again: it doesn't ask anew after a sign-in. */
const once = { forceRefetch: true, subscribe: false };
/**
 * Ten different serials, because RTK Query would merge equal ones that run at once into a single
 * request.
 */
const searchSerials = () =>
  Promise.all(
    Array.from({ length: 10 }, (_, index) =>
      dispatch(warrantyAPI.endpoints.serialSearch.initiate(`1234A5678${index}`, once)),
    ),
  );
const searchDocuments = () =>
  Promise.all(
    Array.from({ length: 10 }, (_, index) =>
      dispatch(documentsAuthAPI.endpoints.documentAuthSearch.initiate({ q: `${index}` }, once)),
    ),
  );

test('requests', async () => {
  const store = makeStore();
  await searchSerials();
  // The ten searches may share one further request; one for each would make 20.
  figure('Ten public requests at once after the start: requests', await countRequests(), 11);

  await auth.login('dwhitfield7', 'Warm-House-7');
  figure('Sign-in: requests', await countRequests(), 6);

  await searchDocuments();
  figure('Ten signed-in requests with a valid token: requests', await countRequests(), 10);

  // The expiry is in seconds and `Date.now()` in milliseconds. It lies five minutes ahead, so the
  // token is still valid but close to its end.
  dispatch(setIdTokenExpiration(Math.floor(Date.now() / 1000) + 300));
  // The queries equal those before, and `forceRefetch` makes them ask again instead of answering
  // from the cache.
  await searchDocuments();
  figure('The same with a token about to expire: requests', await countRequests(), 13);

  const customer = await openCustomer(store, 'Okafor');
  figure('A customer with one system: the search and seven questions', await countRequests(), 8);
  // Closed before the network goes, so that its queries can't add to the last count.
  await customer.unmount();

  bench.set('network', false);
  // RTK Query resolves a failed request with an error in its result, so `Promise.all` doesn't
  // reject here.
  await Promise.all([searchSerials(), searchDocuments()]);
  bench.set('network', true);
  figure('Twenty without a network: requests', await countRequests(), 0);
});

test('typing', async () => {
  const route = { key: '', name: 'Sign In', params: undefined };
  await render(
    <Provider store={makeStore()}>
      <SignIn navigation={{} as never} route={route} />
    </Provider>,
  );
  // Waits for a part of the form that may appear late, so that drawings from the opening aren't
  // blamed on the letter.
  await screen.findByLabelText('Enable Face ID');
  jest.mocked(StatusModal).mockClear();
  await fireEvent.changeText(screen.getByTestId('usernameInput'), 'd');
  figure('A letter typed in the sign-in form: drawings of its dialogs', jest.mocked(StatusModal).mock.calls.length, 0);
});
