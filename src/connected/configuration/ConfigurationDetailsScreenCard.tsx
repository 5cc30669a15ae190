/*
 * Draws one card with the product's own settings: a heading with the given action beside it, then
 * the notices passed as children, then the main and the advanced rows in two tables. It holds no
 * state; a press on a row's button goes out through the one buttons object that both tables share.
 * The zones that rows also carries are not drawn here.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { type RowButtons, SettingTable } from './SettingTable';
import type { ConfigDataWithParams } from './settingRows';

type Props = {
  rows: ConfigDataWithParams;
  buttons: RowButtons;
  /**
   * Changes only the column titles of the first table; when false, that table falls back to its
   * own. The advanced table disappears together with its title when it has no rows.
   */
  isEcobee: boolean;
  /** Stands beside the heading. */
  action: ReactNode;
  /** Notices, above the rows. */
  children: ReactNode;
};

/** The settings that hold for the whole product. A co-branded thermostat has basic and advanced ones. */
export const ConfigurationDetailsScreenCard = ({ rows, buttons, isEcobee, action, children }: Props) => (
  <View style={styles.card}>
    <View style={styles.heading}>
      <View style={styles.title}>
        <Text role="heading" size="h4" face="bold">
          {t('configuration.title')}
        </Text>
        <Text size="h5" color="secondaryDark">
          {t('configuration.allZones')}
        </Text>
      </View>
      {action}
    </View>
    {children}
    <SettingTable
      titles={
        isEcobee
          ? [t('configuration.basicSetting'), t('configuration.ecobeeSetting'), t('configuration.options')]
          : undefined
      }
      rows={rows.main}
      buttons={buttons}
    />
    <SettingTable titles={[t('configuration.advancedSetting')]} rows={rows.advanced} buttons={buttons} />
  </View>
);

/**
 * Read while the module loads, so it has to stand above the styles that spread it.
 */
const { cardStyle, colors } = theme;

const styles = StyleSheet.create({
  card: { ...cardStyle, padding: 16, paddingBottom: 8, gap: 4 },
  heading: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 4,
    paddingBottom: 12,
    marginBottom: 4,
    borderBottomWidth: 1,
    borderBottomColor: colors.grey[200],
  },
  title: { gap: 2 },
});
