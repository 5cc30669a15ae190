import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { PageView } from '@/platform/pageView';
import { checkTokenExpiryAndRefreshTokens } from '@/server/tokens/idToken';
import { DocumentViewer } from './DocumentViewer';

jest.mock('@/platform/pageView', () => ({ PageView: jest.fn(() => null) }));
jest.mock('@/server/tokens/idToken');

const page = () => jest.mocked(PageView).mock.lastCall?.[0];

test('another try at a document for dealers takes the token of that moment', async () => {
  jest.mocked(checkTokenExpiryAndRefreshTokens).mockResolvedValueOnce('morning').mockResolvedValueOnce('noon');
  const props = { route: { params: { assetUrl: '/tech/manual.pdf', fileExtension: 'pdf', type: 'literature' } } };
  await render(
    <Provider store={makeStore()}>
      <DocumentViewer {...(props as ComponentProps<typeof DocumentViewer>)} />
    </Provider>,
  );
  expect(page()?.address).toMatch(/Bearer%20morning$/);

  await act(async () => page()?.onFail());
  await fireEvent.press(screen.getByText('Retry'));
  expect(page()?.address).toMatch(/Bearer%20noon$/);
});
