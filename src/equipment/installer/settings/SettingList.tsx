/*
 * Turns the rows of useInstallerSettings into the visible list, leaving out what the recipe and
 * tier don't offer. The continuous fan settings shrink to the single continuousFanMode row, which
 * above the entry tier sums up all of them and opens their own screen. The other rows show their
 * own value and report their id to onEdit.
 */
import { NFCTierLevel } from '../../board/maps/boardTables';
import { activeFanId, activeFanText, fanAirflowIds, isFanSetting } from '../airflow/continuousFanRules';
import { SettingRow } from './SettingRow';
import { heatAirflowOf, settingValueText } from './settingLabels';
import { isSettingOffered } from './settingRows';
import type { useInstallerSettings } from './useInstallerSettings';

type Props = {
  settings: ReturnType<typeof useInstallerSettings>;
  onEdit: (id: string) => void;
  /** On boards with three continuous fan airflows one row stands for all of them, and a screen of its own edits them. */
  onEditFan: () => void;
};

/** The settings that this furnace has. */
export function SettingList({ settings, onEdit, onEditFan }: Props) {
  const { board, errors, isChanged, rows, values } = settings;
  const { recipe, tier } = board;
  // Filtering comes before numbering, so the index counts visible rows without gaps.
  const shown = Object.values(rows).filter(
    ({ id }) => isSettingOffered(id, recipe, tier) && (id === 'continuousFanMode' || !isFanSetting(id)),
  );
  return shown.map((row, index) => {
    const { id, title, value, isWarning } = row;
    const common = { id, index, title };
    // On the entry tier this row is an ordinary setting and goes through onEdit. Elsewhere a
    // change or warning on a hidden fan setting must surface here, as it has no row of its own.
    if (id === 'continuousFanMode' && tier !== NFCTierLevel.entry) {
      return (
        <SettingRow
          key={id}
          {...common}
          value={activeFanText(values, recipe)}
          isChanged={[activeFanId, ...fanAirflowIds].some(isChanged)}
          isWarning={isWarning || errors.isInstallerRangeErrorForCFA || !!rows[activeFanId]?.isWarning}
          onPress={onEditFan}
        />
      );
    }
    return (
      <SettingRow
        key={id}
        {...common}
        value={settingValueText(id, value, recipe)}
        isChanged={isChanged(id)}
        isWarning={isWarning}
        heatAirflow={id === 'heatAirflowOption' ? heatAirflowOf(value, recipe) : undefined}
        onPress={onEdit}
      />
    );
  });
}
