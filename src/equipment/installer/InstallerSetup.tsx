import { useCallback, useEffect, useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { constants } from '../../app/constants';
import type { ScreenProps } from '../../app/navigation/mainStack';
import { NFCRoutes } from '../../app/navigation/routes';
import { useAppSelector } from '../../app/store/hooks';
import { t } from '../../app/texts/i18n';
import { Button, ButtonType } from '../../ui/buttons/Button';
import { ModalType, StatusModal } from '../../ui/dialogs/StatusModal';
import { screenDimensions } from '../../ui/helpers/screenDimensions';
import { ActionPanel } from '../../ui/layout/ActionPanel';
import { NoResults } from '../../ui/layout/NoResults';
import { theme } from '../../ui/theme/theme';
import { useHardwareBack } from '../../ui/useHardwareBack';
import { NFCTierLevel } from '../nfc/maps/boardTables';
import { setFactoryDefaultSettings } from '../nfc/tag/factoryDefaults';
import { useUnitTitle } from '../nfc/useUnitTitle';
import { type AirflowChoice, lowAirflowOf, lowStep, tonnageDataOf } from './airflow/airflowSuggestions';
import { activeFanId, activeFanText, fanAirflowIds, isFanSetting } from './airflow/continuousFanRules';
import { FavoriteScreen } from './FavoriteScreen';
import { offerNewRecipe } from './recipe/recipeUpdate';
import { confirmReplacementBoard, getOldBoardSettings } from './replacement/boardReplacement';
import { getFactoryDefaults } from './settings/factoryDefaults';
import { InstallerSetupHeader } from './settings/InstallerSetupHeader';
import { RangeWarning } from './settings/RangeWarning';
import { SettingDialog } from './settings/SettingDialog';
import { SettingRow } from './settings/SettingRow';
import { cfmOfSteps, heatAirflowOf, settingValueText } from './settings/settingLabels';
import { isSettingOffered } from './settings/settingRows';
import { useInstallerSettings } from './settings/useInstallerSettings';

function dialogMessage(id: string) {
  if (id === 'twinning' || id === 'cfmDisplay' || id === 'inducerBoost') return t(`nfc.installerSetup.${id}`);
  const isAirflow = ['lowCoolMode', 'lowHeatMode', 'highHeatMode', 'highCoolMode'].includes(id);
  return isAirflow ? t('nfc.installerSetup.airflowSubtext') : '';
}

/** The installer settings of a furnace's control board, as they will be after the write. */
export function InstallerSetup({ navigation }: ScreenProps) {
  const settings = useInstallerSettings();
  const { board, rows } = settings;
  const { recipe, tier } = board;
  const isReplacement = useAppSelector(({ nfc }) => nfc.isReplaceControlBoardFlow);
  const isBusy = useAppSelector(({ nfc }) => nfc.isConnectDisabled);
  const selectedFavorite = useAppSelector(({ nfc }) => nfc.selectedFavorite);
  const model = useAppSelector(({ nfc }) =>
    nfc.isReplaceControlBoardFlow ? nfc.modelSerial.model : nfc.readable?.factory?.furnaceModel,
  );
  const tonnageData = useMemo(() => tonnageDataOf(model ?? ''), [model]);
  /** Tonnage, CFM per ton and auto-select of each airflow, so that its dialog opens again as it was left. */
  const [sideChoices, setSideChoices] = useState<Record<string, Omit<AirflowChoice, 'value'>>>({});
  const [editedId, setEditedId] = useState('');
  const [isFavoriteListOpen, setIsFavoriteListOpen] = useState(false);
  const [isResetAsked, setIsResetAsked] = useState(false);
  const edited = rows[editedId];

  useUnitTitle();
  useHardwareBack(() => isReplacement);
  useEffect(offerNewRecipe, []);

  const openFanAirflows = useCallback(() => navigation.navigate(NFCRoutes.ContinuousFanAirFlowSettings), [navigation]);

  const confirm = ({ value, ...choices }: AirflowChoice) => {
    const lowId = lowAirflowOf[editedId] ?? '';
    const low = sideChoices[lowId]?.isAutoSelected && lowStep(lowId, value, tonnageData);
    setSideChoices({ ...sideChoices, [editedId]: choices });
    settings.change({ [editedId]: value, ...(low && { [lowId]: low }) });
  };

  const dropChanges = () => {
    setSideChoices({});
    settings.dropChanges();
  };

  const reset = () => {
    setIsResetAsked(false);
    dropChanges();
    setFactoryDefaultSettings();
    navigation.navigate(NFCRoutes.SummaryOfChanges);
  };

  const hasChanges = Object.keys(board.values).some(settings.isChanged);
  const proceed = () => {
    if (isReplacement && !hasChanges) confirmReplacementBoard();
    else navigation.navigate(NFCRoutes.SummaryOfChanges);
  };

  if (Object.keys(rows).length === 0) {
    return (
      <NoResults noResultsMsg={t('nfc.shareConfig.noData', { section: t('nfc.shareConfig.installerSettings') })} />
    );
  }

  const hasFanScreen = tier !== NFCTierLevel.entry;
  const shownRows = Object.values(rows).filter(
    ({ id }) => isSettingOffered(id, recipe, tier) && (id === 'continuousFanMode' || !isFanSetting(id)),
  );
  const factoryDefaults = getFactoryDefaults(recipe, tier);
  const canReset = Object.keys(rows).some((id) => id in factoryDefaults && factoryDefaults[id] !== board.values[id]);
  const isStacked = screenDimensions.screenWidth < constants.SMALL_SCREEN_SIZE;
  const place = isStacked ? { fullWidth: true } : { style: styles.share, contentStyle: styles.narrow };
  const buttons = [
    !isReplacement && (
      <Button
        key="reset"
        {...place}
        type={ButtonType.secondary}
        label={t('nfc.installerSetup.reset')}
        testID={t('nfc.installerSetup.reset')}
        disabled={!canReset}
        onPress={() => setIsResetAsked(true)}
      />
    ),
    <Button
      key="continue"
      {...place}
      label={t('nfc.installerSetup.continue')}
      testID={t('nfc.installerSetup.continue')}
      disabled={isBusy || (!isReplacement && !hasChanges)}
      onPress={proceed}
    />,
  ];

  return (
    <View style={styles.screen}>
      {settings.errors.isInstallerSettingsError && <RangeWarning />}
      <ScrollView contentContainerStyle={styles.content}>
        <InstallerSetupHeader
          copyOldBoardSettings={isReplacement ? getOldBoardSettings : undefined}
          openFavoriteSettings={() => setIsFavoriteListOpen(true)}
        />
        {shownRows.map((row, index) => {
          const { id, title, value } = row;
          const isFan = id === 'continuousFanMode' && hasFanScreen;
          return (
            <SettingRow
              key={id}
              id={id}
              index={index}
              title={title}
              value={isFan ? activeFanText(settings.values, recipe) : settingValueText(id, value, recipe)}
              isChanged={isFan ? [activeFanId, ...fanAirflowIds].some(settings.isChanged) : settings.isChanged(id)}
              isWarning={
                (row.type === 'SLIDER' && row.isWarning) || (isFan && settings.errors.isInstallerRangeErrorForCFA)
              }
              heatAirflow={id === 'heatAirflowOption' ? heatAirflowOf(value, recipe) : undefined}
              onPress={isFan ? openFanAirflows : setEditedId}
            />
          );
        })}
      </ScrollView>
      <ActionPanel isStacked={isStacked}>{isStacked ? buttons.reverse() : buttons}</ActionPanel>

      {edited && (
        <SettingDialog
          key={editedId}
          item={edited}
          title={edited.title}
          message={dialogMessage(editedId)}
          airflow={{
            tonnageData,
            cfm: cfmOfSteps(recipe),
            highStep: Object.values(rows).find(({ id }) => lowAirflowOf[id] === editedId)?.value,
          }}
          sideChoices={sideChoices[editedId]}
          onConfirm={confirm}
          onClose={() => setEditedId('')}
        />
      )}
      {isFavoriteListOpen && recipe && (
        <FavoriteScreen
          recipeNumber={recipe.recipeNumber}
          selectedFavorite={selectedFavorite}
          onSelect={(favorite) => {
            setSideChoices({});
            settings.applyFavorite(favorite);
          }}
          onUnselect={dropChanges}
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
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: theme.colors.grey[100] },
  content: { padding: 16, gap: 8 },
  share: { flex: 1 },
  narrow: { paddingHorizontal: 8 },
});
