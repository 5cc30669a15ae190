/*
 * Starts the three flows and resets the store at each focus. Installer setup and diagnostics store
 * their flow and go on to the connect screen, where a board is read. Replacing a board takes
 * another path: a dialog finds the furnace by its serial number, and the installer setup opens
 * directly with that model, without a read in between.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { logEventData } from '@/core/analytics/events';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { NFCRoutes } from '@/core/navigation/routes';
import { useAppDispatch } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { Background } from '@/ui/layout/Background';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { ConnectMenuCard } from '../board/ConnectMenuCard';
import {
  resetNfcStagedData,
  setNfcBoardReplacementDetails,
  setNfcIsReplaceControlBoardFlow,
  setNfcModelSerial,
  setNfcReadable,
  setNfcWriteable,
  startBoardFlow,
} from '../board/nfcSlice';
import { type Replacement, ReplacementSerialDialog } from './ReplacementSerialDialog';

/** The first screen of every road over NFC. Nothing of an earlier furnace outlives a visit here. */
export function NfcConnectMenu({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const [isSerialAsked, setIsSerialAsked] = useState(false);

  useFocusEffect(
    useCallback(() => {
      // While this flag is set, the installer settings take the model from the entered serial data
      // and not from a board that was read, so a leftover flag would mix up two furnaces.
      dispatch(setNfcIsReplaceControlBoardFlow(false));
      dispatch(setNfcReadable(null));
      dispatch(setNfcWriteable(null));
      dispatch(setNfcBoardReplacementDetails(null));
      // An empty object and not null, because the settings hook reads `model` from it directly.
      dispatch(setNfcModelSerial({}));
      dispatch(resetNfcStagedData());
    }, [dispatch]),
  );

  // The flow is stored under the translated title of its card.
  const startFlow = (flow: string) => dispatch(startBoardFlow({ flow, radio: 'nfc' }));

  const connectFor = (flow: string) => {
    // The flow has to be stored before the connect screen uses it to pick the next one.
    startFlow(flow);
    logEventData(flow);
    navigation.navigate(NFCRoutes.ConnectToEquipment);
  };

  // Everything the installer setup needs is in the store before it opens. The flag follows the
  // model, so the settings hook doesn't switch to the serial data while that is still empty.
  const replaceBoard = ({ model, serial, details }: Replacement) => {
    // This screen can stay mounted beneath the next one, so the dialog would still be open on the
    // way back.
    setIsSerialAsked(false);
    startFlow(t('nfc.connectMenu.replaceControlBoard'));
    dispatch(setNfcModelSerial({ model, serial }));
    dispatch(setNfcBoardReplacementDetails(details));
    dispatch(setNfcIsReplaceControlBoardFlow(true));
    navigation.navigate(NFCRoutes.InstallerSetup);
  };

  return (
    <Page ground={<Background />} contentStyle={styles.content}>
      <Text size="h2" face="bold" style={styles.heading}>
        {t('screens.connectToEquipment')}
      </Text>
      <ConnectMenuCard
        title={t('nfc.connectMenu.installerSetup')}
        icon="InstallerSetup"
        onPress={() => connectFor(t('nfc.connectMenu.installerSetup'))}
      />
      <ConnectMenuCard
        title={t('nfc.connectMenu.diagnostics')}
        icon="Diagnostics"
        onPress={() => connectFor(t('nfc.connectMenu.diagnostics'))}
      />
      <ConnectMenuCard
        title={t('nfc.connectMenu.replaceControlBoard')}
        icon="ReplaceControlBoard"
        onPress={() => setIsSerialAsked(true)}
      />
      {isSerialAsked && <ReplacementSerialDialog onClose={() => setIsSerialAsked(false)} onFound={replaceBoard} />}
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 24, gap: 12 },
  heading: { marginBottom: 4 },
});
