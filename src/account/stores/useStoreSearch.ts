import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { useAppSelector } from '@/core/store/hooks';
import type { DistributorLocation } from '@/server/rest/distributorLocation';
import { useGetStoresByZipcodeQuery } from '@/server/rest/storeLocatorApi';
import { getUserBrandsSelector } from '@/server/user/userSlice';
import { findPostalCode, isPostalCode } from './postalCode';

/** A code is searched from this length on, even one of a wrong form. */
const shortestCode = 5;

/** In miles. Nothing when it can't be read. */
export function distanceOf({ distance }: DistributorLocation) {
  const miles = Number.parseFloat(String(distance));
  return Number.isNaN(miles) ? undefined : miles;
}

/** Stores at the same distance keep their order. Those without one come last. */
export const nearestFirst = (stores: DistributorLocation[]) =>
  [...stores].sort((a, b) => (distanceOf(a) ?? 1e9) - (distanceOf(b) ?? 1e9));

/** The search for stores around a postal code, which begins with the code where the phone is. */
export function useStoreSearch() {
  const brand = useAppSelector(getUserBrandsSelector);
  const [code, setCode] = useState('');
  const [isInvalid, setIsInvalid] = useState(false);
  const [radius, setRadius] = useState(100);
  const isTouched = useRef(false);

  const zipcode = code.replace(/\s/g, '');
  const answer = useGetStoresByZipcodeQuery(
    { zipcode, brand, distance: radius },
    { skip: code.length < shortestCode || !zipcode },
  );
  const { isFetching: isLoading, isError: hasFailed, refetch: retry } = answer;
  // After a failure the last good answer would belong to another search.
  const found = hasFailed ? undefined : answer.data?.distributorLocations;
  const stores = useMemo(() => found && nearestFirst(found), [found]);
  const isDone = answer.isSuccess && !isLoading;

  const search = (text: string) => {
    setCode(text);
    // While a code is being typed, the last verdict stands.
    if (text.length >= shortestCode) setIsInvalid(!isPostalCode(text));
  };

  const fill = useEffectEvent((found?: string) => {
    if (found && !isTouched.current) search(found);
  });
  useEffect(() => {
    let isOpen = true;
    findPostalCode().then((found) => {
      if (isOpen) fill(found);
    });
    return () => {
      isOpen = false;
    };
  }, []);

  return {
    code,
    typeCode: (text: string) => {
      isTouched.current = true;
      search(text);
    },
    isInvalid,
    radius,
    setRadius,
    stores,
    isLoading,
    isDone,
    hasFailed,
    retry,
  };
}
