/*
 * Shows the settings of one entry-level thermostat and lets the user stage and save changes. The
 * outer component picks the thermostat and the temperature unit and keeps the outcome of a save;
 * the inner one reads, stages and saves through a single hook. A press on a row stores its
 * configRoute, which opens the dialog for that row, and the chosen value is staged under the same
 * configRoute. While something is staged or being sent, the page carries the save bar.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { goBack } from '@/core/navigation/navigate';
import type { OrbisRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { getOrbisWallControlSelector } from '@/server/connectedSystems/selectors';
import type { SaveOutcome } from '@/server/connectedSystems/sendChange';
import { ErrorModal, ErrorType } from '@/ui/dialogs/ErrorModal';
import { Background } from '@/ui/layout/Background';
import { Page } from '@/ui/layout/Page';
import { ThermostatSummaryCard } from '@/ui/layout/ThermostatSummaryCard';
import { useGetLastUpdatedTimeStampWallControl } from '../lastUpdate';
import { useTemperatureUnit } from '../useTemperatureUnit';
import { ConfigurationDialogs } from './ConfigurationDialogs';
import { MissingSettings, RightsNotices } from './ConfigurationNotices';
import { pickerValues } from './entryTier/pickerValues';
import { SettingGroup } from './entryTier/SettingGroup';
import { type Props as SettingsProps, useEntryTierSettings } from './entryTier/useEntryTierSettings';
import { ProductName } from './ProductName';
import { SaveBar } from './SaveBar';
import { SettingDialog } from './SettingDialog';
import { useUnsavedChanges } from './useUnsavedChanges';

type Props = ScreenProps<typeof OrbisRoutes.EntryTierConfigurationDetails>;

/** The settings of the selected entry-level thermostat. */
export function EntryTierConfigurationDetailsScreen({ route }: Props) {
  // The thermostat comes from the store; the route supplies only the product name.
  const { serialNo } = useAppSelector(getOrbisWallControlSelector);
  const temperature = useTemperatureUnit();
  // Kept out here because Settings is mounted anew when its key changes, which would drop an
  // outcome stored inside it. A failed one goes to the error modal and any other to
  // ConfigurationDialogs, so the two never show together.
  const [outcome, setOutcome] = useState<SaveOutcome>();
  const closeOutcome = () => setOutcome(undefined);

  return (
    <>
      {/* In another unit the settings start anew: neither the values that were read nor the staged ones hold. */}
      <Settings
        key={`${serialNo} ${temperature.reported}`}
        serialNo={serialNo}
        temperature={temperature}
        name={route.params.productName}
        onOutcome={setOutcome}
      />
      <ErrorModal isVisible={outcome === 'failed'} errorType={ErrorType.write} primaryAction={closeOutcome} />
      {outcome !== 'failed' && <ConfigurationDialogs message={outcome} onClose={closeOutcome} />}
    </>
  );
}

/**
 * Everything in here lasts as long as one pair of serial number and reported unit. The props go to
 * the settings hook whole, including onOutcome.
 */
function Settings(props: SettingsProps) {
  const { serialNo, name } = props;
  const settings = useEntryTierSettings(props);
  const { groups, reading, rights, isEditable, hasChanges, sent } = settings;
  // Tested against undefined and not for truth, so an empty text would still count as a save on
  // its way.
  const isSaving = sent !== undefined;
  const { isDisconnected } = rights;
  const lastUpdate = useGetLastUpdatedTimeStampWallControl(serialNo);
  const question = useUnsavedChanges({ hasChanges, isSaving, isDisconnected });
  // Holds the configRoute of the open row and not the row itself, so the dialog gets the current
  // value on each drawing.
  const [opened, setOpened] = useState<string>();

  // Looked up again on each drawing. If the groups no longer contain the row, both results are
  // undefined and the dialog goes away. The first match wins, so a configRoute has to be unique
  // across the groups.
  const openGroup = groups.find(({ config }) => config.some(({ configRoute }) => configRoute === opened));
  const openRow = openGroup?.config.find(({ configRoute }) => configRoute === opened);

  // The dialog is mounted only while a row is open, because it takes its starting state on
  // mounting.
  return (
    <>
      <Page
        ground={<Background yPosition={0.45} />}
        isLoading={reading.isLoading || isSaving}
        contentStyle={styles.page}
        actions={
          (hasChanges || isSaving) && <SaveBar sent={sent} rights={rights} onSave={settings.save} onCancel={goBack} />
        }
      >
        <ProductName name={name} />
        {groups.length > 0 && (
          <ThermostatSummaryCard configurationHeader={lastUpdate}>
            <RightsNotices rights={rights} />
            {groups.map((group) => (
              <SettingGroup key={group.title} group={group} isEditable={isEditable} onOpen={setOpened} />
            ))}
          </ThermostatSummaryCard>
        )}
        <MissingSettings reading={reading} isEmpty={settings.isEmpty} />
      </Page>
      {openGroup && openRow && (
        <SettingDialog
          title={`${t('thermostat.customizeSettings.edit')} ${openGroup.title}`}
          label={openRow.name}
          value={openRow.value}
          choices={pickerValues(openRow, groups)}
          isEditable={isEditable}
          confirmLabel={t('thermostat.customizeSettings.select')}
          onChoose={(value) => settings.stage(openRow.configRoute, value)}
          onClose={() => setOpened(undefined)}
        />
      )}
      {question}
    </>
  );
}

const styles = StyleSheet.create({ page: { gap: 12 } });
