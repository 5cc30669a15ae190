/*
 * Lists the thermostat's settings by group and lets the user edit one row at a time. The hook
 * supplies the groups and writes the changes, while this page remembers which row is being edited
 * and whether the closing dialog is open. The same page serves the first setup and later visits
 * from the summary, and the route parameter decides where back, cancel and the final button lead.
 */
import { useState } from 'react';
import type { ThermostatSettingGroup, ThermostatSettingItem } from '@/core/data/thermostatSetup';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { ThermostatRoutes as Routes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { ConfigFooter } from '../ConfigFooter';
import { SuccessDialog } from '../SuccessDialog';
import { useBack } from '../useBack';
import { useCancelQuestion } from '../useCancelQuestion';
import { WizardPage } from '../WizardPage';
import { SettingEditor } from './SettingEditor';
import { SettingGroupCard } from './SettingGroupCard';
import { useCustomSettings } from './useCustomSettings';

/** Each change is written at once. */
export function CustomizeSettings({ navigation, route }: ScreenProps<typeof Routes.CustomizeSettings>) {
  // The page can be opened without parameters. It then counts as part of the first setup, and the
  // hook reads the settings from the thermostat.
  const { isFromThermostatSummary = false, settings } = route.params ?? {};
  const { groups, hasChanged, update, dialogs } = useCustomSettings(settings);
  // Holds the row object itself and not a copy, because update finds the row to redraw by
  // identity.
  const [edited, setEdited] = useState<{ group: ThermostatSettingGroup; row: ThermostatSettingItem }>();
  const [isDone, setIsDone] = useState(false);

  // The flag tells the summary that its own readings may be out of date. Back and the final button
  // pass true in any case, and cancel passes whether something has changed.
  const goBack = (isFromCustomizeSettings: boolean) =>
    isFromThermostatSummary
      ? navigation.navigate(Routes.ThermostatSummary, { isFromCustomizeSettings })
      : navigation.navigate(Routes.AdvancedSettings);
  // Cancelling takes nothing back, since earlier edits have been written already.
  const cancel = useCancelQuestion(() => goBack(hasChanged));
  useBack(() => goBack(true));

  const title = t('thermostat.customizeSettings.customizeSettings');
  // The footer borrows the label alone, as its press opens the success dialog. The action runs
  // from that dialog's button.
  const wayOn = isFromThermostatSummary
    ? { label: t('thermostat.returnSysSummary'), action: () => goBack(true) }
    : {
        label: t('thermostat.continue'),
        action: () => navigation.navigate(Routes.ThermostatTestingSetup, { isFromThermostatSummary }),
      };

  return (
    <WizardPage
      title={title}
      progress={60}
      isFromThermostatSummary={isFromThermostatSummary}
      footer={<ConfigFooter label={wayOn.label} onNext={() => setIsDone(true)} onCancel={cancel.ask} />}
    >
      {groups.map((group) => (
        <SettingGroupCard key={group.title} group={group} onEdit={(row) => setEdited({ group, row })} />
      ))}

      {edited && (
        <SettingEditor
          {...edited}
          onCancel={() => setEdited(undefined)}
          onUpdate={(chosen) => {
            // The editor closes before the write has finished. If the write fails, the row still
            // shows its old value, because the hook replaces it after a successful write.
            setEdited(undefined);
            update(edited.row, chosen);
          }}
        />
      )}
      <SuccessDialog
        isVisible={isDone}
        message={t('thermostat.settingsUpdatedMsg')}
        onClose={() => setIsDone(false)}
        primary={wayOn}
        secondary={isFromThermostatSummary ? { label: title, action: () => {} } : undefined}
      />
      {cancel.dialog}
      {dialogs}
    </WizardPage>
  );
}
