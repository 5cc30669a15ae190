import { useEffect, useRef, useState } from 'react';
import { geolocationToAdress } from '@/account/stores/reverseGeocoding';
import { geolocation } from '@/core/access/geolocation';
import { useAppSelector } from '@/core/store/hooks';
import { isSignedIn } from '@/server/signIn/useAuth';

async function findStreet() {
  const { latitude, longitude } = await geolocation();
  const { results } = await geolocationToAdress(String(latitude), String(longitude));
  const [street = '', ...town] = results?.[0]?.formatted_address?.split(',') ?? [];
  return town.length > 0 ? street : '';
}

/**
 * The street where the app was started: the name of a new job, when nobody types another. Empty until it is known, and
 * when it can't be found.
 */
export function useStreetAsJobName() {
  const [street, setStreet] = useState('');
  const isAsked = useRef(false);
  // The position is a matter of the privacy policy.
  const isAllowed = useAppSelector(({ user }) => user.onboarded || isSignedIn(user));

  useEffect(() => {
    if (!isAllowed || isAsked.current) return;
    isAsked.current = true;
    findStreet().then(setStreet, () => {});
  }, [isAllowed]);

  return street;
}
