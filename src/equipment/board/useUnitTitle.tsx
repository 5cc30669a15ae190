import { useLayoutEffect } from 'react';
import { guardedHeader } from '@/core/navigation/guardedHeader';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { CustomScreenTitle } from '@/ui/layout/CustomScreenTitle';

/** Shows in the header which furnace a screen is about. A new board only knows it once it has been written. */
export function useUnitTitle() {
  const navigation = useAppNavigation();
  const model = useAppSelector(({ nfc: { isReplaceControlBoardFlow, modelSerial, readable } }) => {
    const held = readable?.factory?.furnaceModel;
    return (isReplaceControlBoardFlow && modelSerial.model) || held || modelSerial.model;
  });
  const serial = useAppSelector(({ nfc: { isReplaceControlBoardFlow, modelSerial, readable } }) => {
    const held = readable?.factory?.furnaceSerial;
    return (isReplaceControlBoardFlow && modelSerial.serial) || held || modelSerial.serial;
  });

  useLayoutEffect(() => {
    navigation.setOptions(
      guardedHeader({
        headerTitle: () => (
          <CustomScreenTitle
            title={model || t('nfc.coreService.defaultFurnaceModel')}
            subtitle={serial || t('nfc.coreService.defaultFurnaceSerial')}
          />
        ),
      }),
    );
  }, [navigation, model, serial]);
}
