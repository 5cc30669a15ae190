/*
 * Draws the card of one stage under test: its name with a sign of its state, ON or OFF beside the
 * button that starts or stops it, and a part that asks for confirmation. The card keeps no state
 * of its own. What it shows comes from the `stage` object built by `useStageTests`, and taps go
 * back through that object's `toggle` and `confirm`, so the card changes only when the hook hands
 * it a new stage.
 */
import { StyleSheet, View } from 'react-native';
import type { TestingOption } from '@/core/data/thermostatSetup';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { LoadingSpinner } from '@/ui/dialogs/LoadingSpinner';
import { Icon } from '@/ui/Icon';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { ListItem } from '@/ui/layout/ListItem';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { testKinds } from './testKinds';
import type { StageTest } from './useStageTests';

const texts = 'thermostat.thermostatTesting.testing';
const { cardStyle, colors, typography } = theme;

type Props = { kind: TestingOption['key']; stage: StageTest; isWaiting: boolean; navigateToTroubleshoot: () => void };

export function TestingCards({ kind, stage, isWaiting, navigateToTroubleshoot }: Props) {
  const { label, number, isRunning, isConfirmed } = stage;
  // A confirmed stage offers a retest under its own number, so stage 2 gives `retestStage2`; any
  // other gives `startTest`. `as const` keeps the literal type, or the key given to `t` would
  // widen to a plain string.
  const toStart = isConfirmed ? (`retestStage${number}` as const) : 'startTest';

  // The box is drawn with `checked` false throughout: a tick calls `confirm`, and once that has
  // succeeded the stage no longer asks and this whole part goes. The second stage can ask before
  // it was started; the box is then visible but disabled, because `isRunning` is false.
  return (
    <View role="group" aria-label={label} style={styles.card}>
      <View style={styles.row}>
        <Text size="h4" face="bold">
          {label}
        </Text>
        <Sign kind={kind} stage={stage} />
      </View>
      <View style={[styles.row, styles.divided]}>
        <Text size="h4" face={isRunning ? 'bold' : 'regular'} aria-live="polite">
          {`${t(`${texts}.stage${number}`)} ${t(`${texts}.${isRunning ? 'ON' : 'OFF'}`)}`}
        </Text>
        <Button
          label={t(`${texts}.${isRunning ? 'stopTest' : toStart}`)}
          type={isRunning ? ButtonType.primary : ButtonType.secondary}
          size={SizeProps.small}
          contentStyle={styles.button}
          disabled={stage.isLocked || isWaiting}
          onPress={stage.toggle}
        />
      </View>
      {stage.asksForConfirmation && (
        <View testID="inprogress-view" style={styles.divided}>
          <Checkbox
            label={t(`${texts}.checkBoxText`)}
            checked={false}
            disabled={!isRunning || isWaiting}
            onPress={stage.confirm}
            controlStyle={styles.check}
            labelStyle={styles.checkLabel}
          />
          <ListItem
            title={t(`${texts}.troubleShoot`)}
            titleColor={colors.primary}
            disabled={isWaiting}
            onPress={navigateToTroubleshoot}
            style={styles.help}
          />
        </View>
      )}
    </View>
  );
}

/**
 * The order of the tests decides: a spinner while the stage runs, then the tick if it is
 * confirmed. What remains, new or tried without being confirmed, gets the faded icon of its kind.
 */
function Sign({ kind, stage }: Pick<Props, 'kind' | 'stage'>) {
  const { icon, color } = testKinds[kind];
  if (stage.isRunning) return <LoadingSpinner noModal size={30} color={color} customStyle={styles.circle} />;
  if (stage.isConfirmed) return <Icon name="Success" size={30} color={colors.green} />;
  return (
    <View style={styles.untested}>
      <Icon name={icon} size={30} color={color} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...cardStyle, paddingHorizontal: 16 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, minHeight: 60 },
  divided: { borderTopWidth: 1, borderTopColor: colors.grey[200] },
  button: { height: 44 },
  circle: { marginTop: 0 },
  untested: { opacity: 0.5 },
  check: { gap: 12, minHeight: 56 },
  checkLabel: { fontSize: typography.h4.fontSize, color: colors.primaryText },
  help: { minHeight: 48, padding: 0, marginBottom: 4, shadowOpacity: 0, elevation: 0 },
});
