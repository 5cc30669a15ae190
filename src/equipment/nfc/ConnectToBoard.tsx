/*
 * Empties the store of board data whenever the screen gains focus, then fills it again through a
 * read that the connect button starts. The read runs as a tag task, and its completion callback
 * decides between a dialog and the next screen. The chosen flow is not cleared here, because it
 * was stored before this screen opened and determines where the read leads.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { logEventData } from '@/core/analytics/events';
import { getAppName } from '@/core/configuration/config';
import { constants } from '@/core/constants';
import { brandAnimation } from '@/core/constants/brandAnimations';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { NFCRoutes } from '@/core/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { Animation } from '@/platform/animation';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { BoardButton } from '../board/BoardButton';
import { getNfcSelectedFlowSelector } from '../board/boardSelectors';
import { isTagMemoryEmpty } from '../board/isTagMemoryEmpty';
import { NumberedSteps } from '../board/NumberedSteps';
import { resetNfcStagedData, setNfcReadable, setNfcSelectedFavorite, setNfcWriteable } from '../board/nfcSlice';
import { fullRead } from './tag/readBoard';
import { runTagTask } from './tag/runTagTask';
import { renderStatusModal } from './tag/tagDialogs';

/** Shows how to reach a board's NFC chip, reads the board and opens the chosen flow. */
export function ConnectToBoard({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const flow = useAppSelector(getNfcSelectedFlowSelector);

  // Focus, unlike mounting, also covers coming back from a later screen. The callback has to keep
  // its identity: with a new one at each render the effect would run again and could wipe a board
  // that was just read.
  useFocusEffect(
    useCallback(() => {
      dispatch(setNfcReadable(null));
      dispatch(setNfcWriteable(null));
      // Staged changes are laid over the values of the board at hand, so they must go with it;
      // otherwise they would show up on the next board that is read.
      dispatch(resetNfcStagedData());
      // An empty label stands for no favorite. It is reset together with the staged values, since
      // applying a favorite sets both.
      dispatch(setNfcSelectedFavorite(''));
    }, [dispatch]),
  );

  // Must run after the read, as the memory check takes no argument and relies on what was read. An
  // empty memory opens a dialog and keeps the user here. A flow other than the installer setup,
  // even an unset one, leads to the diagnostics.
  const openFlow = () => {
    if (isTagMemoryEmpty()) renderStatusModal('newBoard');
    else navigation.navigate(flow === constants.INSTALLER_SETUP ? NFCRoutes.InstallerSetup : NFCRoutes.Diagnostics);
  };

  const connect = async () => {
    // The event below is logged when this promise resolves, not when the button is pressed.
    await runTagTask(() => fullRead(), { notice: 'none', onDone: openFlow });
    logEventData(t('nfc.connectToEquipment.connect'));
  };

  return (
    <Page contentStyle={styles.content}>
      <Animation source={brandAnimation(getAppName())} style={styles.animation} testID="nfcConnectAnimation" />
      <Text size="h4" face="bold" leading="paragraph" style={styles.note}>
        {t('nfc.connectToEquipment.poweredOff')}
      </Text>
      <NumberedSteps
        steps={[
          t('nfc.connectToEquipment.instructions.removeBlowerDoor'),
          t('nfc.connectToEquipment.instructions.tapConnect'),
          t('nfc.connectToEquipment.instructions.finalStep'),
        ]}
      />
      <View style={styles.buttons}>
        <BoardButton
          label={t('nfc.connectToEquipment.connect')}
          testID={t('nfc.connectToEquipment.connect')}
          fullWidth
          onPress={connect}
        />
        <Button
          label={t('nfc.connectToEquipment.cancel')}
          testID={t('nfc.connectToEquipment.cancel')}
          type={ButtonType.secondary}
          fullWidth
          onPress={() => {
            logEventData(t('nfc.connectToEquipment.cancel'));
            navigation.goBack();
          }}
        />
        <Button
          label={t('nfc.connectToEquipment.troubleshoot')}
          testID={t('nfc.connectToEquipment.troubleshoot')}
          type={ButtonType.text}
          fontSize={16}
          fullWidth
          onPress={() => {
            logEventData(t('nfc.connectToEquipment.troubleshoot'));
            navigation.navigate(NFCRoutes.TroubleshootUI);
          }}
        />
      </View>
    </Page>
  );
}

/**
 * The button area takes the height that is left and aligns its content to the end, which keeps the
 * buttons at the bottom.
 */
const styles = StyleSheet.create({
  content: { padding: 24, paddingTop: 12 },
  animation: { height: 220 },
  note: { marginTop: 12, marginBottom: 16 },
  buttons: { flex: 1, justifyContent: 'flex-end', gap: 12, paddingTop: 24 },
});
