/*
 * Lists the modules that `useNearbyModules` has found and takes the chosen one through the stages
 * that `usePairing` reports. The screen itself holds just the serial number of the choice; the
 * module is looked up in the list again at each render. A waiting page stands in for the list
 * while a search has found nothing yet or a pairing runs. Otherwise the list stays in place, and
 * the dialog that fits the current stage lies over it.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { BluetoothRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import type { DiscoveredModule } from '@/platform/equipmentModule/types';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { LoadingSpinner } from '@/ui/dialogs/LoadingSpinner';
import { ModalType, StatusModal } from '@/ui/dialogs/StatusModal';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { ActivationErrorDialog } from './pairing/ActivationErrorDialog';
import { NewEquipmentDialog } from './pairing/NewEquipmentDialog';
import { RadioButtonGroup } from './pairing/RadioButtonGroup';
import { useNearbyModules } from './pairing/useNearbyModules';
import { usePairing } from './pairing/usePairing';

/**
 * The serial number serves as the id, so it is what `onChange` hands back and what `selected`
 * holds. An empty name or model gets the general text too, because `||` tests for more than a
 * missing value.
 */
const optionOf = ({ serialNumber, deviceName, model }: DiscoveredModule) => ({
  id: serialNumber,
  label: deviceName || t('bluetooth.newEquipment.label'),
  description: model || t('bluetooth.newEquipment.desc'),
});

/** Lists the Bluetooth modules in reach, and connects to the one that the technician picks. */
export function BluetoothPairToEquipment({ navigation }: ScreenProps) {
  const { modules, hasGivenUp, searchAgain } = useNearbyModules();
  const { stage, handlePair, activate, giveUp } = usePairing();
  const [selected, setSelected] = useState<string>();
  // Undefined before a choice, and also when the chosen module is no longer in the list; the pair
  // button is disabled in both cases.
  const chosen = modules.find(({ serialNumber }) => serialNumber === selected);
  // The stage counts here so that an empty list can't cover a later dialog: with no modules and
  // the stage 'cannotPair' this is false, and the page with its dialog shows.
  const isSearching = modules.length === 0 && !hasGivenUp && stage.name === 'choosing';

  // The pairing isn't awaited: its progress comes back as a new `stage`, which renders the screen
  // again.
  const pairChosen = () => {
    if (chosen) void handlePair(chosen);
    logAnalyticsEvent(eventNames.pairClicked);
  };
  // The dialog for a failed pairing calls this directly. The footer and the dialog for a fruitless
  // search go through `troubleshoot`, which logs the click first.
  const openTroubleshoot = () => {
    giveUp();
    navigation.navigate(BluetoothRoutes.Troubleshoot);
  };
  const troubleshoot = () => {
    logAnalyticsEvent(eventNames.troubleshootClicked);
    openTroubleshoot();
  };
  const cancelNewEquipment = () => {
    giveUp();
    searchAgain();
  };

  // These returns must stay below the hooks, since React needs the same hooks in the same order at
  // each render. They can't compete: `isSearching` asks for the stage 'choosing'.
  if (stage.name === 'pairing') return <Waiting text={t('bluetooth.pairingToEquipment')} />;
  if (isSearching) return <Waiting text={t('bluetooth.searchingForEquipment')} />;

  // Each dialog with data tests the stage by name, which also narrows its type: `stage.unit` can
  // be read under 'newEquipment' alone.
  return (
    <Page
      ground="grey"
      stacksActions
      actions={
        <>
          <Button
            label={t('bluetooth.pairToEquipmentViewFooterActions.primary')}
            fullWidth
            disabled={!chosen}
            onPress={pairChosen}
          />
          <Button
            label={t('bluetooth.pairToEquipmentViewFooterActions.secondary')}
            type={ButtonType.text}
            fontSize={16}
            onPress={troubleshoot}
          />
        </>
      }
    >
      <RadioButtonGroup value={selected} options={modules.map(optionOf)} onChange={({ id }) => setSelected(id)} />

      {hasGivenUp && stage.name === 'choosing' && (
        <FailureDialog kind="Find" onRetry={searchAgain} onCancel={navigation.goBack} onTroubleshoot={troubleshoot} />
      )}
      {stage.name === 'cannotPair' && (
        <FailureDialog
          kind="Pair"
          onRetry={() => handlePair(stage.module)}
          onCancel={navigation.goBack}
          onTroubleshoot={openTroubleshoot}
        />
      )}
      {stage.name === 'newEquipment' && (
        <NewEquipmentDialog
          unit={stage.unit}
          onConfirm={(unit) => activate(stage.module, unit)}
          onCancel={cancelNewEquipment}
        />
      )}
      <ActivationErrorDialog isVisible={stage.name === 'activationError'} />
    </Page>
  );
}

const Waiting = ({ text }: { text: string }) => (
  <Page ground="grey" layout="fixed" contentStyle={styles.waiting}>
    <LoadingSpinner noModal color={theme.colors.primary} size={96} />
    <Text size="h4" face="medium" align="center">
      {text}
    </Text>
  </Page>
);

type FailureProps = { kind: 'Find' | 'Pair'; onRetry: () => void; onCancel: () => void; onTroubleshoot: () => void };

/**
 * `kind` picks the icon and is a part of the text keys: 'Find' leads to
 * `bluetooth.cannotFindEquipmentModal.title`. Both sets of texts therefore need the same inner
 * keys.
 */
function FailureDialog({ kind, onRetry, onCancel, onTroubleshoot }: FailureProps) {
  // `as const` keeps the type to the two possible prefixes; without it this would be any string,
  // and the keys built from it couldn't be checked.
  const texts = `bluetooth.cannot${kind}EquipmentModal` as const;
  return (
    <StatusModal
      isVisible
      modalType={kind === 'Find' ? ModalType.help : ModalType.error}
      title={t(`${texts}.title`)}
      message={t(`${texts}.message`)}
      actions={{
        primary: { label: t(`${texts}.actions.primary`), action: onRetry },
        secondary: { label: t(`${texts}.actions.secondary`), action: onCancel },
        tertiary: { label: t(`${texts}.actions.tertiary`), action: onTroubleshoot },
      }}
    />
  );
}

const styles = StyleSheet.create({ waiting: { justifyContent: 'center', gap: 24, paddingBottom: 96 } });
