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
 * While changes are on their way they can't be dropped any more, and the screen stays to tell how it went.
 */
export function useUnsavedChanges({ hasChanges, isSaving, isDisconnected }: State) {
  const navigation = useAppNavigation();
  const [isAsking, setIsAsking] = useState(false);
  const ask = useCallback(() => setIsAsking(!isSaving), [isSaving]);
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
    setIsAsking(false);
    goBack();
  }

  return (
    <StatusModal
      isVisible={isAsking}
      title={t('modals.title.unSaved')}
      message={t('modals.message.unSaved')}
      actions={{
        primary: { label: t('modals.buttonLabel.saveChanges'), action: () => setIsAsking(false) },
        tertiary: { label: t('modals.buttonLabel.noSave'), action: leave },
      }}
    />
  );
}
