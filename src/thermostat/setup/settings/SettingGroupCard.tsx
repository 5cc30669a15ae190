/*
 * Draws one group of settings as a folding card with two captions and a row for each setting. It
 * keeps no values of its own: they come in with the group, and a press on a row's edit button goes
 * up to the page.
 */
import { StyleSheet, View } from 'react-native';
import type { ThermostatSettingGroup, ThermostatSettingItem } from '@/core/data/thermostatSetup';
import { t } from '@/core/texts/i18n';
import { Icon } from '@/ui/Icon';
import { Accordion } from '@/ui/layout/Accordion';
import { Text } from '@/ui/Text';
import { SettingRow } from './SettingRow';
import { withUnit } from './settingValue';

type Props = { group: ThermostatSettingGroup; onEdit: (row: ThermostatSettingItem) => void };

/**
 * The warning appears when the group's title equals the translated text exactly, so the title and
 * the translation have to change together. The edit callback passes on the row object it was
 * given, which the page needs in order to find that row again after the write.
 */
export const SettingGroupCard = ({ group, onEdit }: Props) => (
  <Accordion title={group.title} mainContainerStyle={styles.card}>
    {group.title === t('thermostat.thermostatSummary.systemSetting.stageSettings') && (
      <View style={styles.warning}>
        <Icon name="Warning" size={20} />
        <Text size="h5" color="secondaryDark" style={styles.words}>
          {t('thermostat.thermostatSummary.systemSetting.stageSettingsText')}
        </Text>
      </View>
    )}
    <View style={styles.captions}>
      {(['settingsTitle', 'config'] as const).map((caption) => (
        <Text key={caption} size="h5" face="medium" color="secondaryDark">
          {t(`thermostat.customizeSettings.${caption}`)}
        </Text>
      ))}
    </View>
    {group.config.map((row) => (
      <SettingRow key={row.configRoute} label={row.name} value={withUnit(row)} onEdit={() => onEdit(row)} />
    ))}
  </Accordion>
);

/**
 * Declared below the component that uses it, which works because the styles are read when the card
 * is drawn, after the module has loaded.
 */
const styles = StyleSheet.create({
  card: { marginBottom: 0 },
  warning: { flexDirection: 'row', gap: 8, marginBottom: 12 },
  words: { flex: 1 },
  // The second caption stands above the values, not above their buttons.
  captions: { flexDirection: 'row', justifyContent: 'space-between', marginRight: 72 },
});
