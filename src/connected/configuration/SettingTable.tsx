/*
 * Lays out setting rows under a line of column titles and decides which of them get a button. The
 * same word and onOpen serve the whole table; a row whose options are empty gets no button.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Text } from '@/ui/Text';
import type { SettingAddress } from './configurationState';
import { columns, SettingLine } from './SettingLine';
import type { SettingRow } from './settingRows';

/** What the rows that offer choices do. Without a word they have no button. */
export type RowButtons = { word: 'edit' | 'view' | undefined; onOpen: (address: SettingAddress) => void };

type Props = {
  /** Over the labels, the values and the buttons; "Setting" and "Status" unless named. */
  titles?: [string, string?, string?];
  /**
   * The names serve as React keys, so they must not repeat within one table.
   */
  rows: SettingRow[];
  buttons: RowButtons;
};

export function SettingTable({ titles, rows, buttons: { word, onOpen } }: Props) {
  // The defaults apply only when titles is left out altogether. With a single title given, the
  // other two columns stay blank.
  const [overLabels, overValues, overButtons] = titles ?? [t('configuration.setting'), t('configuration.status')];
  if (rows.length === 0) return null;
  // The options are taken off each row before it is passed on, since a fresh array would defeat
  // the line's memo.
  return (
    <View>
      <View style={[columns.row, styles.titles]}>
        <Text size="h5" face="bold" style={columns.label}>
          {overLabels}
        </Text>
        <Text size="h5" face="bold">
          {overValues}
        </Text>
        <Text size="h5" face="bold" align="center" style={columns.button}>
          {overButtons}
        </Text>
      </View>
      {rows.map(({ options, ...row }) => (
        <SettingLine key={row.name} {...row} button={options.length > 0 ? word : undefined} onOpen={onOpen} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ titles: { paddingVertical: 8 } });
