/*
 * Shows one day as an accordion: the title row carries the day's name and its first period, and
 * the opened part gives that period's set points before the later periods. Each later period
 * brings a divider, its own line and its set points. The first period's line isn't repeated
 * inside, as the title already shows it.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Accordion } from '@/ui/layout/Accordion';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { Divider } from '../../cardParts';
import type { TemperatureText } from '../reading/useWeekProfiles';
import { timeOfDay, timeText } from '../reading/wording';
import { PeriodLine } from './PeriodLine';
import type { NamedPeriod } from './weekSchedule';

/** What the accordion's arrow takes of a line. The lines without one keep it free, so that the columns meet. */
export const roomForArrow = { marginRight: 32 };

/**
 * Title and later lines both go through here, so their times are worded alike. The set points are
 * left out, since they are drawn below the line.
 */
const lineOf = ({ name, isOn, startTime }: NamedPeriod) => ({ name, isOn, time: timeText(timeOfDay(startTime)) });

type TextProps = { temperatureText: TemperatureText };
/**
 * A day needs at least one period, as `first` is read without a check. `later` may be empty; the
 * opened card then holds just the first set points.
 */
type Props = TextProps & { title: string; first: NamedPeriod; later: NamedPeriod[] };

/** One day of an entry-level thermostat's week. Closed, it shows the day's first period. */
export const AccordionCardForELT = ({ title, first, later, temperatureText }: Props) => (
  <Accordion
    mainContainerStyle={styles.day}
    title={
      <PeriodLine {...lineOf(first)}>
        <Text size="h4" face="medium" leading="label">
          {title}
        </Text>
      </PeriodLine>
    }
  >
    <View style={styles.periods}>
      <SetPoints {...first} temperatureText={temperatureText} />
      {later.map((period, index) => (
        <Fragment key={index}>
          <Divider />
          <View style={roomForArrow}>
            <PeriodLine {...lineOf(period)} />
          </View>
          <SetPoints {...period} temperatureText={temperatureText} />
        </Fragment>
      ))}
    </View>
  </Accordion>
);

/**
 * Takes a whole period spread into props, but reads just its two set points.
 */
function SetPoints({ htsp, clsp, temperatureText }: NamedPeriod & TextProps) {
  // The label is also the key of its cell, so the two texts must differ. `as const` keeps the
  // colours as literal names instead of plain strings.
  const cells = [
    { label: t('orbis.systemCondition.Heat'), value: htsp, color: 'red' },
    { label: t('orbis.systemCondition.Cool'), value: clsp, color: 'blue' },
  ] as const;
  return (
    <View style={styles.setPoints}>
      {cells.map(({ label, value, color }) => (
        <View key={label} style={styles.setPoint}>
          <Text size="p" color="secondaryDark">
            {label}
          </Text>
          <Text size="h4" face="medium" leading="label" color={color} tabular>
            {temperatureText(value)}
          </Text>
        </View>
      ))}
    </View>
  );
}

/**
 * `day` flattens the accordion into a list row: no rounding, no background and no shadow, which
 * takes shadowOpacity on iOS and elevation on Android. The top border parts the days instead.
 */
const styles = StyleSheet.create({
  day: {
    marginBottom: 0,
    borderRadius: 0,
    borderTopWidth: 1,
    borderTopColor: theme.colors.grey[200],
    backgroundColor: theme.colors.transparent,
    shadowOpacity: 0,
    elevation: 0,
  },
  periods: { gap: 10 },
  setPoints: { flexDirection: 'row' },
  setPoint: { width: 80 },
});
