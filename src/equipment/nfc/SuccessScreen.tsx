/*
 * Closes a board flow with a success message and three ways on: finish, save the setup as a
 * favorite, or share a note. One dialog state decides which overlay is open. Finishing goes
 * through the installation checklist unless that was put off within the hour, and both roads end
 * in the same leave step. Board data comes from the store and is only read here, apart from the
 * staged data that leaving may reset.
 */
import { DateTime } from 'luxon';
import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../app/navigation/mainStack';
import { BluetoothRoutes, NFCRoutes } from '../../app/navigation/routes';
import { useAppDispatch, useAppSelector } from '../../app/store/hooks';
import { resetNfcStagedData } from '../../app/store/slices/nfcSlice';
import { t } from '../../app/texts/i18n';
import { Button, ButtonType } from '../../ui/buttons/Button';
import { ActionPanel } from '../../ui/layout/ActionPanel';
import { Background } from '../../ui/layout/Background';
import { Text } from '../../ui/Text';
import { theme } from '../../ui/theme/theme';
import { useHardwareBack } from '../../ui/useHardwareBack';
import { ShareConfigurationNoteModal } from '../installer/report/ConfigurationNoteModal';
import { SaveFavoriteDialog } from '../installer/SaveFavoriteDialog';
import { getNfcReadableSelector, getNfcTierSelector } from './boardSelectors';
import { InstallationChecklist } from './InstallationChecklist';
import { isOverIndoorModule } from './indoorModule';
import { hideStatusModal } from './tag/tagDialogs';
import { useUnitTitle } from './useUnitTitle';

/** Whether the checklist was put off less than an hour ago. A clock that was set back doesn't count as that. */
const isDeferred = (moment: string | null) =>
  moment !== null && Math.abs(DateTime.fromISO(moment).diffNow('minutes').minutes) <= 60;

/** The end of every flow that changes how a board is set up. */
export function SuccessScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  // Without a read board both are undefined, which disables the favorite button and keeps its
  // dialog from being drawn.
  const { installerSettings, recipe } = useAppSelector(getNfcReadableSelector) ?? {};
  const tier = useAppSelector(getNfcTierSelector);
  // Put off 40 minutes ago, the checklist is skipped and the done button leaves at once; after 90
  // minutes, or with null, it opens.
  const deferment = useAppSelector((state) => state.nfcSuccessModalDeferment.nfcDeferment);
  const isIndoor = useAppSelector(isOverIndoorModule);
  // A single value, so two dialogs can't be open together; undefined means none.
  const [dialog, setDialog] = useState<'checklist' | 'favorite' | 'note'>();
  const [note, setNote] = useState('');
  const closeDialog = () => setDialog(undefined);

  useUnitTitle();
  // Answering true marks the back press as handled, so the user goes on through the buttons.
  useHardwareBack(() => true);
  useEffect(() => {
    // runTagTask draws its status dialog before it calls onDone, so one may still cover this
    // screen when it opens. Once, on mount, is enough.
    hideStatusModal();
  }, []);

  const leave = () => {
    closeDialog();
    // isIndoor was taken at render, so this reset can't change the destination chosen on the next
    // line.
    if (isIndoor) dispatch(resetNfcStagedData());
    navigation.navigate(isIndoor ? BluetoothRoutes.ConnectMenu : NFCRoutes.NfcConnectMenu);
  };

  return (
    <View style={styles.page}>
      <Background yPosition={0.55} />
      <View style={styles.message}>
        <Image source={require('../../shared/assets/images/common/nfcSuccess.png')} style={styles.picture} />
        <Text style={styles.title}>{t('nfc.successScreen.successMsgTitle')}!</Text>
      </View>
      <ActionPanel isStacked>
        <Button
          label={t('nfc.successScreen.doneBtnText')}
          testID={t('nfc.successScreen.doneBtnText')}
          fullWidth
          onPress={() => (isDeferred(deferment) ? leave() : setDialog('checklist'))}
        />
        <Button
          label={t('nfc.successScreen.favoriteBtnText')}
          testID={t('nfc.successScreen.favoriteBtnText')}
          type={ButtonType.secondary}
          fullWidth
          disabled={!installerSettings || !recipe}
          onPress={() => setDialog('favorite')}
        />
        <Button
          label={t('nfc.successScreen.shareBtnText')}
          testID={t('nfc.successScreen.shareBtnText')}
          type={ButtonType.secondary}
          fullWidth
          onPress={() => {
            // The text lives in this screen and outlasts the modal, so each opening has to empty
            // it first.
            setNote('');
            setDialog('note');
          }}
        />
      </ActionPanel>

      <InstallationChecklist boardTier={tier} isVisible={dialog === 'checklist'} onClose={leave} />
      {dialog === 'favorite' && installerSettings && recipe && (
        <SaveFavoriteDialog settings={installerSettings} recipe={recipe} onClose={closeDialog} />
      )}
      {dialog === 'note' && <ShareConfigurationNoteModal note={note} setNote={setNote} onClose={closeDialog} />}
    </View>
  );
}

const { colors, fonts, typography } = theme;

/**
 * The message takes the height that the action panel leaves, and the picture may shrink without
 * being cropped.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  message: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 16 },
  picture: { width: 264, height: 198, flexShrink: 1, resizeMode: 'contain' },
  title: { ...typography.h2, ...typography.bold, ...fonts.bold, color: colors.primaryText, textAlign: 'center' },
});
