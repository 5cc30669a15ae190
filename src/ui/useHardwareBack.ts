import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { onBackKey } from '@/platform/backKey';
import { isDialogOpen } from './dialogs/DialogLayer';

/**
 * Lets a screen mind the system's back key while it has focus and no dialog is open. The handler answers true when it
 * has dealt with the key; otherwise the app goes back one screen.
 */
export function useHardwareBack(onBack: () => boolean) {
  const navigation = useContext(NavigationContext);
  const isAsked = useEffectEvent(() => !isDialogOpen() && (navigation?.isFocused() ?? true));
  const handle = useEffectEvent(onBack);

  useEffect(() => onBackKey(() => isAsked() && handle()), []);
}
