/*
 * Draws one block for each mode in `pastDayModes`, with a caption line and rows for return air,
 * supply air and, where the mode has one, the rise. The table in `temperatures` says at which
 * place of `values` each number stands; this component only looks it up, converts it if Celsius is
 * chosen, and styles it. Low stages that the furnace lacks are filtered out before drawing.
 */
import { Fragment } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { constants } from '@/core/constants';
import { t } from '@/core/texts/i18n';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { fromStringToCelsius, pastDayModes, type TemperaturePlaces } from './temperatures';

type Props = {
  /** The board's forty values; without them everything reads 0. */
  values?: number[];
  /**
   * Concerns only the display: the values themselves are in Fahrenheit.
   */
  isFahrenheit: boolean;
  hasLowHeat: boolean;
  hasLowCool: boolean;
};

const heating = require('@/shared/assets/images/common/heating_icon.png');
const cooling = require('@/shared/assets/images/common/cooling_icon.png');
/**
 * These titles serve both as the headings shown and as the keys by which a mode is recognised.
 */
const { HIGH_HEAT, LOW_HEAT, LOW_COOL, STANDBY } = constants.DIAGNOSTICS_TEMP;

/** Minimum, average and maximum of the past day for each way in which the furnace ran. */
export function PastDayTemperatures({ values = [], isFahrenheit, hasLowHeat, hasLowCool }: Props) {
  // Only the two low modes depend on the furnace; high heat, high cool and standby pass in either
  // case.
  const isShown = (mode: string) => (mode !== LOW_HEAT || hasLowHeat) && (mode !== LOW_COOL || hasLowCool);

  // `isDifference` matters only in Celsius. A stored 72 becomes (72 - 32) * 0.5556 = 22.2, whereas
  // a rise of 9 becomes 5 * 9 / 9 = 5.0.
  const row = (label: string, places: TemperaturePlaces, isDifference = false) => (
    <View style={styles.row}>
      <Text size="h5" style={styles.label}>
        {label}
      </Text>
      {places.map((place, column) => {
        // Standby has no average. Its cell is left out, but the maximum keeps column 2, so it
        // isn't taken for the average.
        if (place === undefined) return null;
        // A 0 means that nothing was measured, so it is greyed, kept out of bold, and reads 0.0 in
        // Celsius rather than -17.8.
        const value = values[place] ?? 0;
        const isAverage = column === 1;
        return (
          <Text
            key={place}
            size="h4"
            face={isAverage && value !== 0 ? 'bold' : 'regular'}
            color={value === 0 ? 'tertiaryText' : 'primaryText'}
            align="right"
            tabular
            style={styles.value}
          >
            {isFahrenheit ? value : fromStringToCelsius(value, isDifference)}
            <Text color={value === 0 ? 'tertiaryText' : 'secondaryDark'}>{t('nfc.unitHistory.degreeSymbol')}</Text>
          </Text>
        );
      })}
    </View>
  );

  // The average caption depends on `rise`, which standby lacks just as it lacks averages; captions
  // and cells therefore stay in line. A new mode with only one of the two would break that.
  return pastDayModes
    .filter(({ title }) => isShown(title))
    .map(({ title, returnAir, supplyAir, rise }) => (
      <Fragment key={title}>
        <View style={styles.mode}>
          {title !== STANDBY && (
            <Image source={title === HIGH_HEAT || title === LOW_HEAT ? heating : cooling} style={styles.icon} />
          )}
          <Text size="h4" face="bold">
            {title}
          </Text>
        </View>
        <View style={styles.row}>
          <Text
            size="p"
            face="medium"
            color="secondaryDark"
            align="left"
            style={[styles.label, styles.caption, styles.firstCaption]}
          >
            {t('nfc.unitHistory.setting')}
          </Text>
          <Text size="p" face="medium" color="secondaryDark" align="right" style={styles.caption}>
            {t('nfc.unitHistory.min')}
          </Text>
          {rise && (
            <Text size="p" face="medium" color="secondaryDark" align="right" style={styles.caption}>
              {t('nfc.unitHistory.average')}
            </Text>
          )}
          <Text size="p" face="medium" color="secondaryDark" align="right" style={styles.caption}>
            {t('nfc.unitHistory.max')}
          </Text>
        </View>
        {row(t('nfc.unitHistory.RAT'), returnAir)}
        {row(t('nfc.unitHistory.SAT'), supplyAir)}
        {rise && row(t('nfc.unitHistory.TEMP'), rise, true)}
      </Fragment>
    ));
}

const { colors } = theme;

/**
 * `caption` and `value` must keep the same width to line up. `firstCaption` comes last in its
 * style list and takes the fixed width away again, so that `flex` from `label` applies.
 */
const styles = StyleSheet.create({
  mode: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 12,
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: colors.grey[200],
  },
  icon: { width: 20, height: 20 },
  row: { minHeight: 36, flexDirection: 'row', alignItems: 'center' },
  caption: { width: '20.5%' },
  firstCaption: { width: undefined },
  label: { flex: 1 },
  value: { width: '20.5%' },
});
