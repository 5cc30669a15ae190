import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';

/** Gives the question whether the user is still on this step. One that was left tells nothing of its late answers. */
export function useIsShown() {
  const navigation = useContext(NavigationContext);
  return () => navigation?.isFocused() ?? true;
}
