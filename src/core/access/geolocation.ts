import { currentPosition, requestLocation } from '@/platform/location';

const patience = 10_000;

/** Where the phone is now. Asks for permission first. Rejects when that is refused, or the position isn't found in time. */
export async function geolocation() {
  await requestLocation();
  let timer: ReturnType<typeof setTimeout>;
  const tooLate = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('The position was not found in time')), patience);
  });
  return Promise.race([currentPosition(), tooLate]).finally(() => clearTimeout(timer));
}
