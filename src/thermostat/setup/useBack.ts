import { useHardwareBack } from '@/ui/useHardwareBack';
import { useHeaderBack } from './useHeaderBack';

/** Lets the header's arrow and the phone's back key do the same, and something else than going back. */
export function useBack(onBack: () => void) {
  useHeaderBack(onBack);
  useHardwareBack(() => {
    onBack();
    return true;
  });
}
