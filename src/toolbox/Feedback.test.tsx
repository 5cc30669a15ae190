/*
 * Sends the form inside a real navigator and holds the request open while the user stays, goes
 * back or goes on to another screen. Only then does the request fail, and the message must appear
 * exactly once, whichever way was taken. After it has been closed and the user goes back, it must
 * not return.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { makeStore } from '@/app/store/makeStore';
import { MainStack } from '@/core/navigation/mainStack';
import { goBack, navigate, navigationRef } from '@/core/navigation/navigate';
import { graphqlClient } from '@/server/connectedSystems/client';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { Feedback } from './Feedback';

jest.useFakeTimers();

const Other = () => null;

test.each([
  ['stayed', () => {}],
  ['went back', goBack],
  ['went on', () => navigate('Sign In', { isFromDealerSelection: false })],
])(
  'feedback goes out without the blank behind its address, and whoever %s hears once that it failed',
  async (_, leave) => {
    // The screen reads the user through getState, so a store is made although no Provider stands
    // around the screen.
    makeStore();
    // It stays pending until the test rejects it, which puts the leaving between the sending and
    // the failure.
    const request = Promise.withResolvers<never>();
    const send = jest.spyOn(graphqlClient, 'mutate').mockReturnValue(request.promise);
    await render(
      <DialogLayer>
        <NavigationContainer ref={navigationRef}>
          <MainStack.Navigator>
            <MainStack.Screen name="Home" component={Other} />
            <MainStack.Screen name="Feedback" component={Feedback} />
            <MainStack.Screen name="Sign In" component={Other} />
          </MainStack.Navigator>
        </NavigationContainer>
      </DialogLayer>,
    );
    // Home lies below, so going back has somewhere to lead.
    await act(() => navigate('Feedback'));
    await fireEvent.changeText(screen.getByTestId('nameInput'), 'Dana');
    await fireEvent.changeText(screen.getByTestId('emailAddressInput'), 'dana@example.com ');
    await fireEvent.changeText(screen.getByTestId('commentInput'), 'Fine');
    await fireEvent.press(screen.getByText('Select Issue Type *'));
    await fireEvent.press(screen.getByText('Other'));
    await act(async () => void fireEvent.press(screen.getByText('Send'))); // it ends with the request
    expect(send.mock.lastCall?.[0].variables).toMatchObject({ userEmail: 'dana@example.com' });

    await act(leave);
    await act(async () => request.reject(new Error('Network request failed')));
    // getAllByText throws when nothing is found, and the length rules out a second message from
    // the other of the two dialogs.
    expect(screen.getAllByText('Something went wrong')).toHaveLength(1);
    await fireEvent.press(screen.getByText('OK'));
    // For whoever went on, this leads back to the form, which is still mounted. The alert has told
    // the failure already, so the form's own dialog must stay closed.
    await act(goBack);
    expect(screen.queryByText('Something went wrong')).toBeNull();
  },
);
