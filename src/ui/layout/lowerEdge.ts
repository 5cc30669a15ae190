import { createContext, use } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** True above a panel of final buttons, which keeps clear of the phone's lower edge for all that stands over it. */
export const IsAbovePanel = createContext(false);

/** The room that content has to leave below itself for the phone's home bar or buttons. */
export function useLowerEdge() {
  const { bottom } = useSafeAreaInsets();
  return use(IsAbovePanel) ? 0 : bottom;
}
