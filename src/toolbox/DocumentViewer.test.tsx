/*
 * Renders DocumentViewer over a real store, with both platform viewers replaced by mocks that draw
 * nothing. The tests read the address from the props of a mock's last render, so they check which
 * viewer was chosen and which token its address carries. What the document claims to be comes from
 * the faked answer that open sets up.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { PageView } from '@/platform/pageView';
import { PdfView } from '@/platform/pdfView';
import { checkTokenExpiryAndRefreshTokens } from '@/server/tokens/idToken';
import { DocumentViewer } from './DocumentViewer';

jest.mock('@/platform/pageView', () => ({
  ...jest.requireActual('@/platform/pageView'),
  PageView: jest.fn(() => null),
}));
jest.mock('@/platform/pdfView', () => ({ PdfView: jest.fn(() => null) }));
jest.mock('@/server/tokens/idToken');

const token = jest.mocked(checkTokenExpiryAndRefreshTokens);
const [page, pdf] = [jest.mocked(PageView), jest.mocked(PdfView)];

/** Opens a document for dealers, whose stream answers with this type and disposition. */
async function open(name: string, type: string, disposition = 'inline') {
  // A Response built by hand does not know where it came from, so the requested address is put on
  // it.
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url) => {
    const answer = new Response('', { headers: { 'content-type': type, 'content-disposition': disposition } });
    return Object.defineProperty(answer, 'url', { value: url });
  });
  // The extension is 'pdf' in every case, so the differences between cases come from the name and
  // the answer. The cast covers navigation and the title, which these tests do without.
  const props = { route: { params: { assetUrl: `/tech/${name}`, fileExtension: 'pdf', type: 'literature' } } };
  await render(
    <Provider store={makeStore()}>
      <DocumentViewer {...(props as ComponentProps<typeof DocumentViewer>)} />
    </Provider>,
  );
}

// This forgets the calls but keeps the implementations. Without it, the check that PageView was
// not called would see the first test's calls.
afterEach(() => jest.clearAllMocks());

test('another try at a document for dealers takes the token of that moment', async () => {
  // Two different tokens are queued, so a viewer that kept the first one would still show
  // 'morning' after the retry.
  token.mockResolvedValueOnce('morning').mockResolvedValueOnce('noon');
  await open('manual.pdf', 'text/html');
  expect(page.mock.lastCall?.[0].address).toMatch(/Bearer%20morning$/);

  await act(async () => page.mock.lastCall?.[0].onFail());
  await fireEvent.press(screen.getByText('Retry'));
  expect(page.mock.lastCall?.[0].address).toMatch(/Bearer%20noon$/);
});

// One row for each sign of a PDF: the content type, the ending of the name in capitals, and the
// file name in the disposition header, here with a blank, an inner dot and a parameter behind it.
test.each([
  ['manual', 'application/pdf', 'inline'],
  ['manual.PDF', 'application/octet-stream', 'inline'],
  ['4711', 'application/octet-stream', 'attachment; filename="Manual 2.1.pdf"; size=9'],
])('"%s" of the type %s opens as a PDF', async (name, type, disposition) => {
  token.mockResolvedValue('token');
  await open(name, type, disposition);
  expect(pdf.mock.lastCall?.[0].address).toMatch(/Bearer%20token$/);
  expect(page).not.toHaveBeenCalled();
});
