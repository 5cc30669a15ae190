/*
 * Shows the heating and cooling set points of one profile at a time, with a segmented control to
 * change between the four. `selected` is an index into both the segments and `lists`, which agree
 * because both are built from `profiles`.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/core/texts/i18n';
import { SegmentedControl } from '@/ui/inputs/SegmentedControl';
import { Accordion } from '@/ui/layout/Accordion';
import type { WeekProfiles } from '../queries/comfortProfile';
import { ColumnHeadings, LabelValueRow } from '../reading/LabelValueCard';
import { NoData, NotConfigured } from '../reading/ReadingPage';
import type { TemperatureText } from '../reading/useWeekProfiles';

const texts = 'orbis.comfortProfile';
/**
 * Each name is a key of the record and the start of a text key as well: "home" reads `homeTitle`.
 */
const profiles = ['home', 'away', 'wake', 'sleep'] as const;

/**
 * The labels are looked up once, when the module loads, so the texts must be ready by then.
 */
const rows = [
  { field: 'htsp', label: t(`${texts}.displayList.heatToSetPoint`) },
  { field: 'clsp', label: t(`${texts}.displayList.coolToSetPoint`) },
] as const;

type Props = { profileData: WeekProfiles; temperatureText: TemperatureText };

/** The set points of an entry-level thermostat's profiles. Each profile's first period speaks for it. */
export function ComfortProfileCardForELT({ profileData, temperatureText }: Props) {
  const [selected, setSelected] = useState(0);
  const lists = profiles.map((name) => profileData[name]);
  const hasData = lists.some(Boolean);
  // Undefined for a profile with a missing or empty list. Its rows then drop out, because the
  // filter counts a missing value as 0. A set point of 0 drops out the same way, while 68 stays.
  const period = lists[selected]?.[0];

  return (
    <Accordion
      title={t(`${texts}.title`)}
      description={!hasData && <NotConfigured text={t(`${texts}.emptyStateText`)} />}
      expanded
    >
      <SegmentedControl
        values={profiles.map((name) => t(`${texts}.${name}Title`))}
        selectedIndex={selected}
        onChange={({ nativeEvent }) => setSelected(nativeEvent.selectedSegmentIndex)}
        style={styles.segmentView}
      />
      <ColumnHeadings label={t(`${texts}.setting`)} value={t(`${texts}.status`)} />
      {rows
        .filter(({ field }) => Number(period?.[field] ?? 0) !== 0)
        .map(({ field, label }) => (
          <LabelValueRow key={field} label={label} value={temperatureText(period?.[field])} keepsCase />
        ))}
      {!hasData && <NoData />}
    </Accordion>
  );
}

const styles = StyleSheet.create({ segmentView: { marginBottom: 16 } });
