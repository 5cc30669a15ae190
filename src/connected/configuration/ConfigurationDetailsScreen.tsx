/*
 * Shows the settings of one product and lets the user stage changes, save them or drop them. The
 * details hook holds the configuration, the rights, the staged changes and the running save, and
 * the screen derives its rows, buttons and dialogs from these at each render. Pressing a row's
 * button opens a dialog, whose choice is staged through the hook; the save bar then sends what was
 * staged. While a save runs, everything is view only. An ecobee control must first be put into
 * rapid mode before its settings can be edited.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { constants } from '@/core/constants';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { goBack } from '@/core/navigation/navigate';
import type { OrbisRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { getOrbisWallControlSelector } from '@/server/connectedSystems/selectors';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { Background } from '@/ui/layout/Background';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { ConnectingModal } from '../ConnectingModal';
import { lastUpdateLabel, useGetLastUpdatedTimeStampWallControl } from '../lastUpdate';
import { ConfigurationDetailsScreenCard } from './ConfigurationDetailsScreenCard';
import { ConfigurationDialogs } from './ConfigurationDialogs';
import { MissingSettings, Notice, RightsNotices } from './ConfigurationNotices';
import { hasCompressorRule } from './compressorRule';
import type { Product } from './configurationRequests';
import type { Configuration, SettingAddress } from './configurationState';
import { ProductName } from './ProductName';
import { SaveBar } from './SaveBar';
import { SettingDialog } from './SettingDialog';
import type { RowButtons } from './SettingTable';
import { choicesOf, findRow, settingRows } from './settingRows';
import { implausibleSetPoints } from './shownValues';
import { useConfigurationDetails } from './useConfigurationDetails';
import { useUnsavedChanges } from './useUnsavedChanges';
import { ZoningConfigCard } from './ZoningConfigCard';

const { EDIT_CONFIG, PRODUCT_TYPE, WALL_CONTROL_TYPE } = constants;

/** The texts of the rapid mode's loader. They follow the clock, not the connection's progress. */
const saveButtonLabels = [
  t('configuration.establishingConnection'),
  t('configuration.connectionEstablished'),
  t('configuration.loadingConfigurations'),
];

/** The settings of a wall control, an indoor or an outdoor unit of the selected system. */
export function ConfigurationDetailsScreen({ route }: ScreenProps<typeof OrbisRoutes.ConfigurationDetails>) {
  // The kind and name of the product come from the route, but the serial number and the system
  // type come from the wall control selected in the store. A different selection therefore changes
  // the product under an open screen.
  const { type, productName } = route.params;
  const { serialNo, systemType } = useAppSelector(getOrbisWallControlSelector);
  // Keeps the same object as long as its three parts are unchanged, so a mere new render doesn't
  // look like a new product to the hook that receives it.
  const product = useMemo(() => ({ type, serialNo, systemType }), [type, serialNo, systemType]);
  // What was staged for one product never reaches another.
  return <ProductSettings key={`${type} ${serialNo}`} product={product} productName={productName} />;
}

/**
 * Mounted anew for each pair of type and serial number, which also closes an open dialog. A new
 * system type alone doesn't remount it.
 */
function ProductSettings({ product, productName }: { product: Product; productName: string | undefined }) {
  const details = useConfigurationDetails(product, productName);
  const { configuration, reading, rights, isEcobee, shouldBeEditable, hasChanges, sent } = details;
  // `sent` is present exactly as long as a save counts as running; there is no separate flag to
  // keep in step.
  const isSaving = sent !== undefined;
  const { viewConfig, editConfig, viewOnly, isDisconnected } = rights;
  // Gives the question to be shown when leaving needs an answer. It is rendered below with the
  // other dialogs, outside the page.
  const question = useUnsavedChanges({ hasChanges, isSaving, isDisconnected });
  // Holds the address of the row, not the row itself. The row is looked up again at each render,
  // so an open dialog follows new values, and it disappears if its row is no longer there.
  const [opened, setOpened] = useState<SettingAddress>();

  const rows = configuration && settingRows(configuration);
  const openRow = rows && opened && findRow(rows, opened);
  // A running save takes away editing even where it is otherwise allowed. The buttons then say
  // view instead of edit, and an open dialog loses its way to stage anything.
  const isEditable = shouldBeEditable && !isSaving;
  const word = isEditable ? 'edit' : 'view';
  // With neither the right to view nor to edit, there is no word for the buttons. Having either
  // right is enough for one; which word it is depends on `isEditable` alone.
  const buttons: RowButtons = { word: viewConfig || editConfig ? word : undefined, onOpen: setOpened };

  // Discards nothing itself: it asks the navigation to go back, as any other way of leaving does,
  // and logs the cancel.
  function cancel() {
    goBack();
    logAnalyticsEvent(eventNames.configurationEditCancel);
  }

  // Stays up during a save even if no change is staged any more, because it also has to show what
  // was sent.
  const saveBar = (hasChanges || isSaving) && (
    <SaveBar
      sent={sent}
      rights={rights}
      hasReminder={isEcobee}
      onSave={details.configurationDetailsScreenSubmitDetails}
      onCancel={cancel}
    />
  );
  // Offered for an ecobee control only, and only to users who may view and aren't limited to
  // viewing. It is disabled while the control is offline, the right to edit is missing, editing is
  // already on or a save runs.
  const rapidModeButton = isEcobee && !viewOnly && viewConfig && (
    <Button
      label={t('configuration.editConfigLabel')}
      type={ButtonType.secondary}
      size={SizeProps.small}
      contentStyle={styles.rapidMode}
      labelStyle={theme.typography.p}
      disabled={isDisconnected || !editConfig || shouldBeEditable || isSaving}
      onPress={details.configurationDetailsScreenEnableRapidMode}
    />
  );

  // The cards need at least one main row; the zones are handed over as soon as there are rows at
  // all. `MissingSettings` is told that the page is empty both before a configuration has arrived
  // and when one has no main rows. The dialogs stand beside the page, not in it, so its loading
  // state doesn't cover them as content.
  return (
    <>
      <Page
        ground={<Background yPosition={0.45} />}
        isLoading={reading.isLoading || isSaving}
        contentStyle={styles.page}
        actions={saveBar}
      >
        <View style={styles.header}>
          <ProductName name={productName} />
          {configuration && <LastUpdate serialNo={product.serialNo} configuration={configuration} />}
        </View>
        {configuration && rows && rows.main.length > 0 && (
          <>
            {isEcobee && !shouldBeEditable && !viewOnly && (
              <Text size="h5">{t('configuration.ecobeeControlsRapidModeWarning')}</Text>
            )}
            {shouldBeEditable && hasCompressorRule(configuration) && (
              <Notice
                icon="Information"
                text={t('configuration.compressorWarning', { min: EDIT_CONFIG.MIN_COMPRESSOR_TEMP_INCREMENT })}
              />
            )}
            <ConfigurationDetailsScreenCard rows={rows} buttons={buttons} isEcobee={isEcobee} action={rapidModeButton}>
              <RightsNotices rights={rights} />
              {implausibleSetPoints(configuration).length > 0 && product.systemType !== PRODUCT_TYPE.ECOBEE_NI && (
                <Notice text={t('configuration.outOfRangeWarning')} color={theme.colors.red} />
              )}
            </ConfigurationDetailsScreenCard>
          </>
        )}
        {rows && <ZoningConfigCard zones={rows.zones} buttons={buttons} />}
        <MissingSettings reading={reading} isEmpty={!rows?.main.length} />
      </Page>
      {openRow && (
        <SettingDialog
          label={openRow.label}
          value={openRow.value}
          choices={choicesOf(openRow)}
          isEditable={isEditable}
          confirmLabel={t('modals.buttonLabel.updateSetting')}
          needsChoice
          onChoose={(value) => details.stage(openRow, value)}
          onClose={() => setOpened(undefined)}
        />
      )}
      {question}
      <ConnectingModal
        isVisible={details.activateEcobeeControlLoading}
        messages={saveButtonLabels}
        onClose={details.abandonActivation}
      />
      <ConfigurationDialogs message={details.message} onClose={details.closeMessage} />
    </>
  );
}

/** A wall control tells it in its status, a unit in its configuration. */
function LastUpdate({ serialNo, configuration: { type, record } }: { serialNo: string; configuration: Configuration }) {
  // Hooks must run at every render, so this one is called for units too, although its result is
  // used for wall controls only. A unit whose date gives no label falls back to the no-data text.
  const ofWallControl = useGetLastUpdatedTimeStampWallControl(serialNo);
  const unknown = `${t('configuration.lastUpdate')}: ${t('orbis.emptyState.noData')}`;
  return (
    <Text size="p" color="secondaryDark">
      {type === WALL_CONTROL_TYPE ? ofWallControl : lastUpdateLabel(record.dateTime) || unknown}
    </Text>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12 },
  header: { gap: 4 },
  rapidMode: { paddingHorizontal: 12 },
});
