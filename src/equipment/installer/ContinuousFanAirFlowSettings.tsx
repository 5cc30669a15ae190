/*
 * Edits the fan airflows on a local copy and hands over the result in one go. The values from
 * `useInstallerSettings` are overlaid with the local edits, and `formatData` turns the mix into
 * the rows and errors that feed the list, the warning band and the dialog. Tapping a row stores
 * its id, which opens the dialog; a confirmed value goes back into the edits and the rows are
 * worked out again. Continue alone passes the difference on through `change` and then goes back,
 * so edits that aren't continued end with the component's state.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { t } from '@/core/texts/i18n';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/Icon';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { useUnitTitle } from '../board/useUnitTitle';
import { WarningBand } from '../board/WarningBand';
import { activeFanId, changedFanSettings, fanAirflowIds, fanTexts, isTaken } from './airflow/continuousFanRules';
import { SettingDialog } from './settings/SettingDialog';
import { SettingValue } from './settings/SettingValue';
import { settingValueText } from './settings/settingLabels';
import { formatData, type SettingRows, type SettingValues } from './settings/settingRows';
import { useInstallerSettings } from './settings/useInstallerSettings';

/**
 * The dialog wants airflow sources, and fans have none to offer, so all lists are empty. Kept
 * outside the component, the object stays the same one from render to render.
 */
const noSuggestions = {
  tonnageData: { highCoolingTonnage: [], lowCoolingTonnage: [], lowHeatingTonnage: [] },
  cfm: [],
};

/** The three continuous fan airflows and which of them is active. Nothing is staged before Continue. */
export function ContinuousFanAirFlowSettings({ navigation }: ScreenProps) {
  const { board, values, rows: before, change } = useInstallerSettings();
  // Keyed by setting id. It is spread after `values`, so an edit wins over the value from the
  // hook, and ids without an edit keep theirs.
  const [edits, setEdits] = useState<SettingValues>({});
  // Also decides whether the dialog is open: there is no separate flag, the dialog is drawn when
  // both a row and texts are found under this id.
  const [editedId, setEditedId] = useState('');
  // Worked out from the edited values on each render, so warnings and the error band already
  // answer to edits that haven't been handed over yet.
  const { rows, errors } = formatData({ ...values, ...edits }, board.recipe, board.tier);
  const edited = rows[editedId];
  // The message has two uses: it explains the setting in the dialog, and it is the refusal when
  // `isTaken` finds the value in use. The active fan is left out of that check, so a value taken
  // by another row isn't refused there.
  const texts = fanTexts()[editedId];
  useUnitTitle();

  const proceed = () => {
    // `rows` holds the local edits and `before` doesn't, so comparing the two yields what was
    // changed here. It has to be handed over before going back, since the edits live only in this
    // screen.
    change(changedFanSettings(rows, before));
    navigation.goBack();
  };

  return (
    <Page
      ground="grey"
      top={errors.isInstallerSettingsError && <WarningBand text={t('nfc.installerSetup.settingsErrorMessage')} />}
      contentStyle={styles.content}
      stacksActions
      actions={<Button fullWidth label={t('nfc.installerSetup.continue')} onPress={proceed} />}
    >
      <Text size="h2" face="bold" accessibilityRole="header">
        {t('nfc.continuousFanMode.continuousFanAirFlowSetting')}
      </Text>
      <Text size="h5" color="secondaryText">
        {t('nfc.continuousFanMode.settingsSubHeading')}
      </Text>
      <View style={styles.card}>
        <FanRow id={activeFanId} rows={rows} isMain onPress={setEditedId} />
      </View>
      <View style={styles.card}>
        <Text size="h4" face="bold" style={styles.cardTitle}>
          {t('nfc.continuousFanMode.continuousListHeading')}
        </Text>
        <Text size="h5" color="secondaryText" style={styles.cardText}>
          {t('nfc.continuousFanMode.continuousListSubHeading')}
        </Text>
        {fanAirflowIds.map((id) => (
          <FanRow key={id} id={id} rows={rows} onPress={setEditedId} />
        ))}
      </View>
      {edited && texts && (
        <SettingDialog
          key={editedId}
          item={edited}
          title={texts.title}
          message={texts.message}
          airflow={noSuggestions}
          findRefusal={(value) =>
            editedId !== activeFanId && isTaken(editedId, value, rows) ? texts.message : undefined
          }
          onConfirm={({ value }) => setEdits({ ...edits, [editedId]: value })}
          onClose={() => setEditedId('')}
        />
      )}
    </Page>
  );
}

type FanRowProps = { id: string; rows: SettingRows; isMain?: boolean; onPress: (id: string) => void };

function FanRow({ id, rows, isMain = false, onPress }: FanRowProps) {
  // An id without a row draws nothing. The check has to come before `isWarning` is read, which
  // would throw on undefined.
  const row = rows[id];
  if (!row) return null;
  const { isWarning } = row;
  const color = isWarning ? 'red' : 'primaryText';
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => onPress(id)}
      style={({ pressed }) => [styles.row, !isMain && styles.separated, pressed && styles.pressed]}
    >
      <Text size="h4" face={isMain ? 'bold' : 'regular'} color={color} leading="label" style={styles.label}>
        {fanTexts()[id]?.title}
      </Text>
      <SettingValue color={color}>{settingValueText(id, row.value)}</SettingValue>
      <Icon name="chevron-right" color={isWarning ? colors.red : colors.grey[300]} />
    </Pressable>
  );
}

/**
 * The components above read `colors` and `styles` only when they render, after the module has run.
 * `styles` reads `colors` at once, so this line must stay above it.
 */
const { colors } = theme;

const styles = StyleSheet.create({
  content: { gap: 12 },
  card: { ...theme.cardStyle, paddingHorizontal: 16 },
  cardTitle: { marginTop: 16 },
  cardText: { marginTop: 4, marginBottom: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 52, paddingVertical: 10, marginRight: -4 },
  separated: { borderTopWidth: 1, borderTopColor: colors.grey[200] },
  pressed: { opacity: 0.6 },
  label: { flex: 1 },
});
