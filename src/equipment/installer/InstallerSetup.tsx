/*
 * Draws the installer settings and the ways to change them: one by one in a dialog, through a
 * favorite, or by a reset to the defaults. `useInstallerSettings` owns the values and every change
 * goes through it, while this screen only keeps which dialog is open. Nothing is written from
 * here: Continue and the reset lead to the summary, except that a replacement without changes
 * opens its own modal. While the board is working, the content is locked.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { constants } from '@/core/constants';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { NFCRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { ModalType, StatusModal } from '@/ui/dialogs/StatusModal';
import { screenDimensions } from '@/ui/helpers/screenDimensions';
import { NoResults } from '@/ui/layout/NoResults';
import { Page } from '@/ui/layout/Page';
import { useHardwareBack } from '@/ui/useHardwareBack';
import { selectAreSettingsDamaged } from '../board/boardSelectors';
import { DamageWarning } from '../board/DamageWarning';
import { askToLeaveFlow } from '../board/statusModal';
import { useUnitTitle } from '../board/useUnitTitle';
import { WarningBand } from '../board/WarningBand';
import { useBoardRoad, useIsBoardWorking } from '../boardRoad';
import { FavoriteScreen } from './FavoriteScreen';
import { offerNewRecipe } from './recipe/recipeUpdate';
import { getOldBoardSettings, renderCompatibleReplacementBoardModal } from './replacement/boardReplacement';
import { InstallerSetupHeader } from './settings/InstallerSetupHeader';
import { SettingDialog } from './settings/SettingDialog';
import { SettingList } from './settings/SettingList';
import { useInstallerSettings } from './settings/useInstallerSettings';

/**
 * The first three ids double as the last part of their text's key: 'twinning' gives
 * 'nfc.installerSetup.twinning'. The four airflow modes share one text, so 'lowCoolMode' gives
 * 'nfc.installerSetup.airflowSubtext'. Any other id gets an empty message.
 */
function dialogMessage(id: string) {
  if (id === 'twinning' || id === 'cfmDisplay' || id === 'inducerBoost') return t(`nfc.installerSetup.${id}`);
  const isAirflow = ['lowCoolMode', 'lowHeatMode', 'highHeatMode', 'highCoolMode'].includes(id);
  return isAirflow ? t('nfc.installerSetup.airflowSubtext') : '';
}

/** The installer settings of a furnace's control board, as they will be after the write. */
export function InstallerSetup({ navigation }: ScreenProps) {
  const settings = useInstallerSettings();
  const isReplacement = useAppSelector(({ nfc }) => nfc.isReplaceControlBoardFlow);
  const isDamaged = useAppSelector(selectAreSettingsDamaged);
  const isBusy = useAppSelector(({ nfc }) => nfc.isConnectDisabled);
  const { menu } = useBoardRoad();
  const isWorking = useIsBoardWorking();
  // The id of the setting in the dialog. The dialog is drawn when a row is found under it, and it
  // is keyed by it, so another setting starts with a fresh dialog.
  const [editedId, setEditedId] = useState('');
  const [isFavoriteListOpen, setIsFavoriteListOpen] = useState(false);
  const [isResetAsked, setIsResetAsked] = useState(false);
  const edited = settings.rows[editedId];

  useUnitTitle();
  // As the header's arrow does: what was changed isn't lost without a question.
  useHardwareBack(() => {
    // Only asks; whether to leave is decided in that question. Returning true tells the system
    // that the press is dealt with, or it would go back at once.
    askToLeaveFlow(menu);
    return true;
  });
  useEffect(() => {
    // Runs once per mount. The signal lets `offerNewRecipe` know that the screen is gone, so that
    // an answer coming late can be dropped.
    const visit = new AbortController();
    void offerNewRecipe(visit.signal);
    return () => visit.abort();
  }, []);

  // Keeps its identity between renders, so `SettingList` isn't handed a new function each time.
  const editFan = useCallback(() => navigation.navigate(NFCRoutes.ContinuousFanAirFlowSettings), [navigation]);
  const showSummary = () => navigation.navigate(NFCRoutes.SummaryOfChanges);
  // Runs after a yes. The defaults are put in place before the summary opens, so that it has them
  // to show, and the question is closed first so that it isn't still open on return.
  const reset = () => {
    setIsResetAsked(false);
    settings.resetToDefault();
    showSummary();
  };

  // Without rows there is nothing to edit. This return must stay below all hooks, since React
  // needs the same hooks in the same order on each render, and rows may appear later.
  if (Object.keys(settings.rows).length === 0) {
    const section = t('nfc.shareConfig.installerSettings');
    return <NoResults noResultsMsg={t('nfc.shareConfig.noData', { section })} />;
  }

  // On narrow screens the buttons lie on top of each other at full width, otherwise they share one
  // row in equal parts.
  const isStacked = screenDimensions.screenWidth < constants.SMALL_SCREEN_SIZE;
  const place = isStacked ? { fullWidth: true } : { style: styles.share, contentStyle: styles.narrow };
  // Listed in reading order for the row, with Continue last; stacked, the order is turned round so
  // that Continue is on top. `reverse` works in place, but the array is new on each render. In a
  // replacement the first entry is false, which React skips. Continue needs a reason to go on:
  // with no replacement, no damage and no changes it is disabled, and a busy connection disables
  // it in any case.
  const buttons = [
    !isReplacement && (
      <Button
        key="reset"
        {...place}
        type={ButtonType.secondary}
        label={t('nfc.installerSetup.reset')}
        testID={t('nfc.installerSetup.reset')}
        disabled={isWorking || !settings.canReset}
        onPress={() => setIsResetAsked(true)}
      />
    ),
    <Button
      key="continue"
      {...place}
      label={t('nfc.installerSetup.continue')}
      testID={t('nfc.installerSetup.continue')}
      disabled={isBusy || !(isReplacement || isDamaged || settings.hasChanges)}
      onPress={isReplacement && !settings.hasChanges ? renderCompatibleReplacementBoardModal : showSummary}
    />,
  ];

  return (
    <Page
      ground="grey"
      isLoading={isWorking}
      top={
        <>
          <DamageWarning />
          {settings.errors.isInstallerSettingsError && (
            <WarningBand text={t('nfc.installerSetup.settingsErrorMessage')} />
          )}
        </>
      }
      contentStyle={[styles.content, isWorking && styles.locked]}
      stacksActions={isStacked}
      actions={isStacked ? buttons.reverse() : buttons}
    >
      <InstallerSetupHeader
        copyOldBoardSettings={isReplacement ? getOldBoardSettings : undefined}
        openFavoriteSettings={() => setIsFavoriteListOpen(true)}
      />
      <SettingList settings={settings} onEdit={setEditedId} onEditFan={editFan} />
      {edited && (
        <SettingDialog
          key={editedId}
          item={edited}
          title={edited.title}
          message={dialogMessage(editedId)}
          airflow={settings.airflowSources(editedId)}
          onConfirm={(choice) => settings.confirm(editedId, choice)}
          onClose={() => setEditedId('')}
        />
      )}
      {isFavoriteListOpen && (
        <FavoriteScreen
          onSelect={settings.applyFavorite}
          onUnselect={settings.dropChanges}
          onClose={() => setIsFavoriteListOpen(false)}
        />
      )}
      <StatusModal
        isVisible={isResetAsked}
        modalType={ModalType.installerSetting}
        title={t('nfc.installerSetup.reset')}
        message={t('nfc.installerSetup.resetToDefaultConfirm')}
        actions={{
          primary: { label: t('modals.buttonLabel.yes'), action: reset },
          secondary: { label: t('modals.buttonLabel.no'), action: () => setIsResetAsked(false) },
        }}
      />
    </Page>
  );
}

/**
 * `share` gives both buttons the same width in a row, and `narrow` trims their side padding to
 * leave more room for the label.
 */
const styles = StyleSheet.create({
  content: { gap: 8 },
  // A change made while the board is being written would pass for written.
  locked: { pointerEvents: 'none', opacity: 0.6 },
  share: { flex: 1 },
  narrow: { paddingHorizontal: 8 },
});
