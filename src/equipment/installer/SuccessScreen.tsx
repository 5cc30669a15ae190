/*
 * Ends a flow with three offers: finish, save the settings as a favorite, or share the
 * configuration with a note. One state says which dialog is open, so there is at most one at a
 * time. Done looks at the stored deferment and either leaves at once or shows the checklist first,
 * whose every exit then leaves too. Leaving clears the staged data and goes to the menu, while
 * closing the favorite or note dialog returns to this screen.
 */
import { DateTime } from 'luxon';
import { useEffect, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { Background } from '@/ui/layout/Background';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { useHardwareBack } from '@/ui/useHardwareBack';
import { getNfcReadableSelector, getNfcTierSelector } from '../board/boardSelectors';
import { resetNfcStagedData } from '../board/nfcSlice';
import { hideStatusModal } from '../board/statusModal';
import { useUnitTitle } from '../board/useUnitTitle';
import { useBoardRoad } from '../boardRoad';
import { InstallationChecklist } from './InstallationChecklist';
import { ShareConfigurationNoteModal } from './report/ConfigurationNoteModal';
import { SaveFavoriteDialog } from './SaveFavoriteDialog';

/** Whether the checklist was put off less than an hour ago. A clock that was set back doesn't count as that. */
const isDeferred = (moment: string | null) =>
  moment !== null && Math.abs(DateTime.fromISO(moment).diffNow('minutes').minutes) <= 60;

/** The end of every flow that changes how a board is set up. */
export function SuccessScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  // Before anything has been read the selector may give nothing; the empty object then leaves both
  // undefined, which disables the favorite button and keeps its dialog from being drawn.
  const { installerSettings, recipe } = useAppSelector(getNfcReadableSelector) ?? {};
  const tier = useAppSelector(getNfcTierSelector);
  // Null, or the ISO moment set by the checklist. At 30 minutes ago the difference is -30, its
  // absolute value is within 60, and Done leaves at once. At 61 minutes ago, or 61 ahead after the
  // clock was set back, the checklist shows. Text that can't be parsed gives NaN, which fails the
  // comparison, so it shows as well.
  const deferment = useAppSelector((state) => state.nfcSuccessModalDeferment.nfcDeferment);
  const { menu } = useBoardRoad();
  const [dialog, setDialog] = useState<'checklist' | 'favorite' | 'note'>();
  // Kept here and not in the note dialog, so it outlives that dialog; the share button therefore
  // empties it on each opening.
  const [note, setNote] = useState('');
  const closeDialog = () => setDialog(undefined);

  useUnitTitle();
  // Swallows the back button: the flow is finished, and going back would lead into steps that are
  // done.
  useHardwareBack(() => true);
  // Takes down a status modal that the step before may have left open, which would cover this
  // screen.
  useEffect(() => {
    hideStatusModal();
  }, []);

  // Passed to the checklist as its `onClose`. When the checklist was put off, that moment is
  // already stored by the time this runs.
  const leave = () => {
    closeDialog();
    // Clears what was staged in the finished flow, so that the menu and the next flow don't start
    // with it.
    dispatch(resetNfcStagedData());
    navigation.navigate(menu);
  };

  return (
    <Page
      layout="fixed"
      ground={<Background yPosition={0.55} />}
      contentStyle={styles.message}
      stacksActions
      actions={
        <>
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
              // Emptied before the dialog opens, so that an earlier note isn't offered again.
              setNote('');
              setDialog('note');
            }}
          />
        </>
      }
    >
      <Image source={require('@/shared/assets/images/common/nfcSuccess.png')} style={styles.picture} />
      <Text size="h2" face="bold" align="center">
        {t('nfc.successScreen.successMsgTitle')}!
      </Text>
      <InstallationChecklist boardTier={tier} isVisible={dialog === 'checklist'} onClose={leave} />
      {dialog === 'favorite' && installerSettings && recipe && (
        <SaveFavoriteDialog settings={installerSettings} recipe={recipe} onClose={closeDialog} />
      )}
      {dialog === 'note' && <ShareConfigurationNoteModal note={note} setNote={setNote} onClose={closeDialog} />}
    </Page>
  );
}

/**
 * The picture may shrink on low screens, and 'contain' keeps its proportions when it does.
 */
const styles = StyleSheet.create({
  message: { alignItems: 'center', justifyContent: 'center', gap: 24 },
  picture: { width: 264, height: 198, flexShrink: 1, resizeMode: 'contain' },
});
