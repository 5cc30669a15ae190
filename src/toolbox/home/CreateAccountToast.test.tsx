/*
 * Walks one store through a chain of sign-ins and checks the band's text after each. The steps
 * build on one another: NICO's confirmation stays in the store, so the last step can show that
 * DANA still gets a band of her own.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { setUserDetails, type UserDetails } from '@/server/user/userSlice';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { CreateAccountToast } from './CreateAccountToast';

test('the band follows the account, and each user confirms it once', async () => {
  const store = makeStore();
  await render(
    <Provider store={store}>
      <DialogLayer>
        <CreateAccountToast />
      </DialogLayer>
    </Provider>,
  );
  // The casts let a step pass only the two fields that the band reads.
  const signIn = (user: object | null) => act(async () => store.dispatch(setUserDetails(user as UserDetails | null)));
  // Undefined while no band is drawn, since `queryByTestId` gives null then instead of throwing.
  const shown = () => screen.queryByTestId('txtLogin')?.children.join('');
  const tap = (text: string) => fireEvent.press(screen.getByText(text));

  expect(shown()).toBeUndefined();
  await signIn({ userId: 'NICO', userStatus: 'Pending' });
  await tap('Details');
  // This OK only closes the explanation; nothing is acknowledged while the account is pending, so
  // the band has to survive it.
  await tap('OK');
  expect(shown()).toBe('Account approval in progress.');

  await signIn({ userId: 'NICO', userStatus: 'Active' });
  expect(shown()).toBe('You now have full access.');
  await signIn(null);
  expect(shown()).toBeUndefined();

  await signIn({ userId: 'NICO', userStatus: 'Active' });
  await tap('OK');
  expect(shown()).toBeUndefined();
  await signIn({ userId: 'DANA', userStatus: 'Active' });
  expect(shown()).toBe('You now have full access.');
});
