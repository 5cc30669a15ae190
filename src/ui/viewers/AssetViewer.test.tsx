/*
 * Checks which addresses may be loaded, handed to the phone or refused, then renders the viewer to
 * see that its spinner, its failure note and the addresses handed on follow from that. The bench's
 * record of those addresses is shared by the tests, so it is emptied before each. The last two
 * tests drive the viewer's time limits with a fake clock and put the real one back at their end.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { bench } from '@/platform/bench.web';
import { AssetViewer } from './AssetViewer';
import { wayTo } from './addresses';

beforeEach(() => bench.clearLeft());

// The scheme decides, after leading blanks are skipped and capitals lowered: `HTTP:` counts as
// `http`, and a space doesn't hide `javascript:`. Without a scheme the answer is `nowhere`.
test.each([
  ['https://example.com/a', 'load'],
  ['HTTP://example.com', 'load'],
  ['about:blank', 'load'],
  ['tel:+15550102000', 'outside'],
  ['mailto:help@example.com', 'outside'],
  ['javascript:alert(1)', 'nowhere'],
  [' javascript:alert(1)', 'nowhere'],
  ['file:///data/secrets', 'nowhere'],
  ['intent://scan/#Intent;end', 'nowhere'],
  ['', 'nowhere'],
])('a page may lead to %s: %s', (address, way) => {
  expect(wayTo(address)).toBe(way);
});

test('software is handed to the phone once, however often its screen is drawn', async () => {
  const address = 'https://example.com/tool.zip';
  const view = await render(<AssetViewer assetURL={address} assetType="zip" />);
  // The same address and type give the same key, so nothing is mounted anew and the effect that
  // hands over doesn't run again.
  await view.rerender(<AssetViewer assetURL={address} assetType="zip" />);
  expect(bench.left().map(({ title }) => title)).toEqual([address]);
  expect(screen.queryByTestId('spinner')).toBeNull();
});

test('an address that could read files is neither shown nor handed on', async () => {
  await render(<AssetViewer assetURL="file:///data/secrets" assetType="website" />);
  // A website with such an address takes the `outside` branch, which reports loaded and then
  // failed; the failure stands.
  expect(screen.getByText('Something went wrong')).toBeVisible();
  expect(bench.left()).toEqual([]);
});

test('a picture that fails offers another try; so does one that never comes', async () => {
  jest.useFakeTimers();
  await render(<AssetViewer assetURL="https://example.com/a.jpg" assetType="jpg" />, {
    wrapper: GestureHandlerRootView,
  });
  expect(screen.getByTestId('spinner')).toBeVisible();
  await fireEvent(screen.getByTestId('imageView'), 'error');
  expect(screen.queryByTestId('spinner')).toBeNull();

  await fireEvent.press(screen.getByText('Retry'));
  expect(screen.getByTestId('spinner')).toBeVisible();
  // As long as the viewer's patience: the second try has reported nothing, so it fails by silence
  // and not by an error event.
  await act(async () => jest.advanceTimersByTime(30_000));
  await fireEvent.press(screen.getByText('Retry'));
  await fireEvent(screen.getByTestId('imageView'), 'load');
  expect(screen.queryByTestId('spinner')).toBeNull();
  expect(screen.queryByText('Retry')).toBeNull();
  jest.useRealTimers();
});

test("a PDF shows, though the browser's viewer never says that it has loaded", async () => {
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('%PDF-1.7 … %%EOF'));
  jest.spyOn(URL, 'createObjectURL').mockReturnValue('blob:a');
  jest.spyOn(URL, 'revokeObjectURL').mockReturnValue();
  await render(<AssetViewer assetURL="https://example.com/a.pdf" assetType="pdf" />);
  expect(screen.getByTestId('spinner')).toBeVisible();
  // Far below the 30 seconds of patience, so the spinner can't have gone because time ran out.
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(screen.queryByTestId('spinner')).toBeNull();
  expect(screen.queryByText('Retry')).toBeNull();
  jest.useRealTimers();
});
