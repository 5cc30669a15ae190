import { useCallback, useLayoutEffect, useState } from 'react';
import { goBack, openDrawer } from '@/core/navigation/navigate';
import { GoBackButton, headerEdge } from '@/core/navigation/screenOptions';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { t } from '@/core/texts/i18n';
import { IconButton } from '@/ui/buttons/IconButton';
import { StatusModal } from '@/ui/dialogs/StatusModal';
import { theme } from '@/ui/theme/theme';
import { useHardwareBack } from '@/ui/useHardwareBack';

type State = { hasChanges: boolean; isSaving: boolean; isDisconnected: boolean };

/**
 * Lets the header's buttons and the phone's back key ask before staged changes are dropped, and gives the dialog to draw.
 * Changes that are on their way can't be dropped any more: then it says so, and lets the user go.
 */
export function useUnsavedChanges({ hasChanges, isSaving, isDisconnected }: State) {
  const navigation = useAppNavigation();
  const [asksAbout, setAsksAbout] = useState<'staged' | 'sent'>();
  const ask = useCallback(() => setAsksAbout(isSaving ? 'sent' : 'staged'), [isSaving]);
  const stay = () => setAsksAbout(undefined);
  // Nothing is left to ask about, even while a live connection is still being closed. The screen tells how it went.
  if (asksAbout && (!hasChanges || (asksAbout === 'sent' && !isSaving))) stay();
  const onBack = hasChanges && (isSaving || !isDisconnected) ? ask : goBack;
  const onMenu = hasChanges ? ask : openDrawer;

  useHardwareBack(() => {
    onBack();
    return true;
  });
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => <GoBackButton onPress={onBack} />,
      headerRight: () => (
        <IconButton
          icon="menu"
          color={theme.colors.white}
          size={28}
          label="menuIcon"
          hint="menuIcon"
          style={headerEdge}
          onPress={onMenu}
        />
      ),
    });
  }, [navigation, onBack, onMenu]);

  function leave() {
    stay();
    goBack();
  }

  const isSent = asksAbout === 'sent';
  return (
    <StatusModal
      isVisible={asksAbout !== undefined}
      title={t(isSent ? 'configuration.savingChanges' : 'modals.title.unSaved')}
      message={t(isSent ? 'modals.message.stillSaving' : 'modals.message.unSaved')}
      actions={{
        primary: { label: t(`modals.buttonLabel.${isSent ? 'stay' : 'saveChanges'}`), action: stay },
        tertiary: { label: t(`modals.buttonLabel.${isSent ? 'leave' : 'noSave'}`), action: leave },
      }}
    />
  );
}
