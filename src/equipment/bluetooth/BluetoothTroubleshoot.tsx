/*
 * Shows the instructions as numbered cards, one of which also offers to sync again. That part
 * keeps the outcome of its own attempts, and combines it with the running task, the network state
 * and the sync flag of the store to choose between button, spinner and success text. Closing goes
 * to a fixed screen, not back to the one before.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logEventData } from '@/core/analytics/events';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { NFCRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { selectIsConnectedToNetwork } from '@/core/store/networkSlice';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { StatusModal } from '@/ui/dialogs/StatusModal';
import { useTask } from '@/ui/helpers/useTask';
import { Icon } from '@/ui/Icon';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { NumberedStep } from '../board/NumberedSteps';
import { Loader } from './ButtonWithLoader';
import { getBluetoothIsSyncingSelector } from './bluetoothSelectors';
import { initAndRequestSync } from './moduleSetup';

/**
 * Counted from one, like the numbers shown: 3 is met at index 2. Whoever reorders the
 * instructions, in whichever language, must keep this in step.
 */
const aboutCredentials = 3;

/** Help for a module that can't be found or paired. */
export const BluetoothTroubleshoot = ({ navigation }: ScreenProps) => (
  <Page
    ground="grey"
    contentStyle={styles.content}
    stacksActions
    actions={
      <Button
        label={t('bluetooth.troubleshoot.close')}
        type={ButtonType.secondary}
        fullWidth
        testID="closeButton"
        onPress={() => navigation.navigate(NFCRoutes.ConnectToEquipmentHome)}
      />
    }
  >
    <Text size="h2" face="bold">
      {t('bluetooth.troubleshoot.troubleshoot')}
    </Text>
    {t('bluetooth.troubleshoot.instructions').map((instruction, index) => (
      <View key={instruction} style={styles.card}>
        <NumberedStep number={index + 1} text={instruction} />
        {index + 1 === aboutCredentials && <Resync />}
      </View>
    ))}
  </Page>
);

/**
 * A failed attempt can be repeated, but 'synced' is final while this is mounted: the text of
 * success takes the button's place.
 */
function Resync() {
  const isOnline = useAppSelector(selectIsConnectedToNetwork);
  const isSyncingElsewhere = useAppSelector(getBluetoothIsSyncingSelector);
  const { isRunning, run } = useTask();
  // 'failed' opens the dialog, and its button turns that into 'failureRead'. This closes the
  // dialog, yet is still an outcome, so the label goes on asking to try again.
  const [outcome, setOutcome] = useState<'synced' | 'failed' | 'failureRead'>();
  const label = t(outcome ? 'bluetooth.troubleshoot.tryagain' : 'bluetooth.troubleshoot.resync');

  // A rejection counts as `false`, so both end as 'failed'. What is logged is the translated label
  // as it stood at the press, which tells a first attempt from a repeated one.
  const sync = async () => {
    logEventData(label);
    setOutcome((await initAndRequestSync().catch(() => false)) ? 'synced' : 'failed');
  };

  // During a repeated attempt the old outcome remains, and the spinner shows because 'failureRead'
  // isn't tested here. Being offline disables the button without changing its label; a sync from
  // elsewhere does both.
  return (
    <View style={styles.resync}>
      {outcome === 'synced' ? (
        <>
          <Icon name="CheckInCircle" color={theme.colors.green} />
          <Text size="h4" face="medium">
            {t('bluetooth.troubleshoot.resyncSuccess')}
          </Text>
        </>
      ) : isRunning ? (
        <Loader />
      ) : (
        <Button
          label={isSyncingElsewhere ? t('bluetooth.troubleshoot.resyncInProgress') : label}
          type={ButtonType.secondary}
          size={SizeProps.small}
          disabled={!isOnline || isSyncingElsewhere}
          testID="syncButton"
          onPress={() => run(sync)}
        />
      )}
      <StatusModal
        isVisible={outcome === 'failed'}
        message={t('bluetooth.troubleshoot.resyncNotSuccess')}
        actions={{ primary: { label: t('modals.buttonLabel.ok'), action: () => setOutcome('failureRead') } }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12 },
  card: { ...theme.cardStyle, padding: 16, gap: 12 },
  resync: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 32, marginLeft: 42 },
});
