/*
 * Draws one device under remote test: its stage buttons, the elapsed time, the running test, the
 * status and the measured values. Nothing is kept here: the state comes in as props, and a press
 * goes out through onPressStage with the stage's number. The readouts are worked out once and
 * serve both testStatus and ReadoutLists, so the status and the listed values rest on the same
 * reading. Whether the system's running test belongs to this device decides what the buttons offer
 * and whether the phone is kept awake.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { useKeepAwake } from '@/platform/keepAwake';
import type { RunningTest } from '@/server/connectedSystems/runningTests';
import { Icon } from '@/ui/Icon';
import { Announcement } from '@/ui/layout/Announcement';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { deviceName } from './deviceName';
import { ElapsedTime } from './ElapsedTime';
import { ReadoutLists } from './ReadoutLists';
import { type NormalRanges, readoutsOf } from './readouts';
import { StageRow, stageLabel } from './StageRow';
import type { Device, TestState } from './testStates';
import { testStatus } from './testStatus';

/** A phone that locks would put the inactivity limit to sleep, and not the equipment. */
function KeepAwake() {
  // A hook can't be called under a condition, so it sits in a component that the card mounts only
  // while its own device is tested.
  useKeepAwake();
  return null;
}

type Props = {
  device: Device;
  state: TestState;
  /** The system's test, which may be that of another device. */
  running?: RunningTest;
  ranges: NormalRanges;
  onPressStage: (stage: number) => void;
};

export function TestCard({ device, state, running, ranges, onPressStage }: Props) {
  // Also false when nothing runs, as undefined equals no device code.
  const isTested = running?.device.device === device.device;
  const readouts = readoutsOf(device.device, ranges, state.reading);
  const status = testStatus(state, isTested, readouts);
  const stages = Array.from({ length: device.numStages }, (_, index) => index + 1);
  const actionOf = (stage: number) => {
    // Comes before the look at the running stage: once the device has ended the test, each stage
    // offers the retry.
    if (state.isEndedByDevice) return 'retryConnection';
    // While stage 2 of this device runs, stage 2 offers the cancelling and stage 1 still a start.
    return isTested && stage === running.stage ? 'cancelTest' : 'startTest';
  };

  return (
    <View style={styles.card}>
      {isTested && <KeepAwake />}
      <Text size="h3" face="bold">
        {deviceName(device.device)}
      </Text>
      {stages.map((stage) => (
        <StageRow key={stage} stage={stage} action={actionOf(stage)} onPress={() => onPressStage(stage)} />
      ))}
      <View style={styles.row}>
        <ElapsedTime
          startedAt={state.startedAt}
          isCounting={state.startedAt !== undefined && !state.waitsFor && (isTested || state.isCompleted === true)}
        />
      </View>
      <View style={styles.row}>
        <Text size="h5" face="medium">
          {t('orbis.testEquipment.runningTest')}
        </Text>
        <Text size="h4" face="bold" testID="runningTest">
          {running && !isTested && `${deviceName(running.device.device)} `}
          {running ? stageLabel(running.stage) : t('orbis.testEquipment.none')}
        </Text>
      </View>
      <Announcement role="status" text={status.text} style={styles.row}>
        <Icon name={status.icon} color={status.color} size={18} />
        <Text size="h5" face="medium" leading="label" style={styles.status}>
          {status.text}
        </Text>
      </Announcement>
      <ReadoutLists readouts={readouts} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...theme.cardStyle, gap: 12, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  status: { flex: 1 },
});
