/*
 * The mocked fetch settles only through the request's abort signal, so the test passes only if the
 * request is cut within a minute of fake time.
 */
import { geolocationToAdress } from './reverseGeocoding';

jest.useFakeTimers();

test('an address service that never answers is given up on', async () => {
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(
      (_, request) =>
        new Promise((_, fail) => request?.signal?.addEventListener('abort', () => fail(new Error('cut')))),
    );
  const failed = jest.fn();
  geolocationToAdress('39.9', '-83').catch(failed);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(failed).toHaveBeenCalled();
});
