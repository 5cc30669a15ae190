/** The parts of the install screen that move. Each follows its own values: a transfer reports many times a second. */
import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Icon } from '@/ui/Icon';
import { progressRole } from '@/ui/layout/progressRole';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { type UpdateRun, type UpdateStatus, updateSteps } from './updateRun';

/**
 * `useSyncExternalStore` renders again only when the snapshot differs by `Object.is`, so a
 * component that follows `step` stays still while `percent` changes. That holds as long as the
 * fields are plain values: a field that gave a new object on each read would never settle.
 * `run.watch` is passed without its object, so it can't rely on `this`, and it should stay the
 * same function, or React subscribes anew after a render.
 */
export const useUpdateStatus = <Field extends keyof UpdateStatus>(run: UpdateRun, field: Field) =>
  useSyncExternalStore(run.watch, () => run.status()[field]);

export function MinutesLeft({ run }: { run: UpdateRun }) {
  const minutes = useUpdateStatus(run, 'minutesLeft');
  return (
    <View accessible style={styles.disc}>
      <Text face="bold" color="white" tabular style={styles.minutes}>
        {minutes ?? '--'}
      </Text>
      <Text size="h5" face="medium" color="white">
        {t('bluetooth.firmware.minutesRemaining')}
      </Text>
    </View>
  );
}

/**
 * A row is finished, running or pending by its index against `current`. Only the running row
 * mounts `Percent`, so the frequent reports don't render the whole list.
 */
export function StepList({ run }: { run: UpdateRun }) {
  const step = updateSteps.indexOf(useUpdateStatus(run, 'step'));
  // Success moves `current` one past the last row: with three steps it is 3, and rows 0 to 2 are
  // all below it and show as done. A step that isn't in `updateSteps` gives -1, which leaves every
  // row pending.
  const current = useUpdateStatus(run, 'outcome') === 'succeeded' ? updateSteps.length : step;
  return (
    <View style={styles.card}>
      {updateSteps.map((name, index) => (
        <View key={name} testID={name} style={[styles.row, index > 0 && styles.line]}>
          <Text size="h4" face="medium" leading="label" style={[styles.label, index > current && styles.dimmed]}>
            {index + 1}. {t(`bluetooth.firmware.${name}`)}
          </Text>
          {index < current && <Done />}
          {index === current && <Percent run={run} name={t(`bluetooth.firmware.${name}`)} />}
          {index > current && <Pending />}
        </View>
      ))}
    </View>
  );
}

const Done = () => (
  <View accessible accessibilityRole="image" accessibilityLabel={t('bluetooth.firmware.complete')}>
    <Icon name="CheckInCircle" color={colors.green} />
  </View>
);

const Pending = () => (
  <Text size="h5" color="secondaryDark">
    {t('bluetooth.firmware.pending')}
  </Text>
);

/**
 * The text shows the value as it comes, while the bar stops at the full track: 104 reads "104%"
 * over a bar of 100%.
 */
function Percent({ run, name }: { run: UpdateRun; name: string }) {
  const percent = useUpdateStatus(run, 'percent');
  // Only `undefined` counts as not yet known; 0 shows as "0%" with an empty bar.
  if (percent === undefined) return <Pending />;
  return (
    <View {...progressRole(name, percent)} style={styles.progress}>
      <Text size="h4" face="bold" tabular>
        {percent}%
      </Text>
      <View style={styles.track}>
        <View style={[styles.bar, { width: `${Math.min(percent, 100)}%` }]} />
      </View>
    </View>
  );
}

/**
 * The components above use `colors` and `styles` only when they render, by which time the module
 * has run to its end.
 */
const { colors } = theme;

const styles = StyleSheet.create({
  disc: {
    width: 184,
    height: 184,
    borderRadius: 92,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primary,
  },
  minutes: { fontSize: 56, lineHeight: 64 },
  card: { ...theme.cardStyle, paddingHorizontal: 16 },
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 8 },
  line: { borderTopWidth: 1, borderTopColor: colors.grey[200] },
  label: { flex: 1 },
  dimmed: { opacity: 0.5 },
  progress: { alignItems: 'flex-end', gap: 6 },
  track: { width: 113, height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: colors.primaryLight[300] },
  bar: { height: 4, backgroundColor: colors.primary },
});
