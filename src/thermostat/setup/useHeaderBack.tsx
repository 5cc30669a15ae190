/*
 * Sets the header's arrow once per navigation object; a ref, renewed after each render, lets that
 * one button call the newest handler without setting the options again.
 */
import { useLayoutEffect, useRef } from 'react';
import { GoBackButton } from '@/core/navigation/screenOptions';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

/** Lets the header's arrow do something else than going back. */
export function useHeaderBack(onBack: () => void) {
  const navigation = useAppNavigation();
  const latest = useRef(onBack);
  useLayoutEffect(() => {
    latest.current = onBack;
  });
  useLayoutEffect(() => {
    navigation.setOptions({ headerLeft: () => <GoBackButton onPress={() => latest.current()} /> });
  }, [navigation]);
}
