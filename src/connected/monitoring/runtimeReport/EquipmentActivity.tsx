/*
 * Shows what the equipment runs now as labels with badges, read from the store through selectors,
 * so a new status draws them again. One component gives fan, cooling and heating a badge each; the
 * other turns a single stage status into one badge. Missing data shows as off or idle.
 */
import { StyleSheet, View } from 'react-native';
import { constants } from '@/core/constants';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { selectedConditions, selectedStatus } from '@/server/connectedSystems/selectors';
import { Badge } from '@/ui/layout/Badge';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

const { colors } = theme;

const Activity = ({ label, text, isOn }: { label: string; text: string; isOn: boolean }) => (
  <View style={styles.activity}>
    <Text size="p" face="medium">
      {label}
    </Text>
    <Badge text={text} backgroundColor={isOn ? colors.turquoise : colors.grey[200]} textStyle={styles.text} />
  </View>
);

/** What a co-branded thermostat runs now, whatever the report's window. */
export function EquipmentActivity() {
  const { fan, cooling, heating } = useAppSelector(selectedConditions) ?? {};
  const states = { fan, cooling, heating: heating?.[0] };
  // One missing state turns all three badges off: with the fan ON but no heating entry, even the
  // fan reads as off.
  const isKnown = Object.values(states).every(Boolean);
  return (['fan', 'cooling', 'heating'] as const).map((name) => {
    const isOn = isKnown && states[name]?.value === 'ON';
    const text = t(`orbis.runtimeReport.${isOn ? 'on' : 'off'}`);
    return <Activity key={name} label={t(`orbis.runtimeReport.${name}`)} text={text} isOn={isOn} />;
  });
}

const stages = constants.ENTRY_TIER_STAGE_STATUS;
const stageTexts = new Map([
  [stages.COOL_STAGE_1 as string, 'coolingStage1'],
  [stages.COOL_STAGE_2, 'coolingStage2'],
  [stages.HEAT_STAGE_1, 'heatingStage1'],
  [stages.HEAT_STAGE_2, 'heatingStage2'],
  [stages.AUX_STAGE_1, 'auxHeatStage1'],
  [stages.AUX_STAGE_2, 'auxHeatStage2'],
] as const);

export function EquipmentActivityForELT() {
  const status = useAppSelector(selectedStatus);
  const systemType = String(status?.systemType || 'standard');
  // The status is upper-cased before the lookup, so only upper-case keys can match. Whatever isn't
  // in the map leaves the stage undefined, which gives the idle text and an unlit badge.
  const stage = stageTexts.get(String(status?.stageStatus).toUpperCase());
  return (
    <Activity
      label={t(`orbis.equipmentActivity.${systemType}`, { defaultValue: systemType })}
      text={t(`productStatus.wallStatus.${stage ?? 'idle'}`)}
      isOn={stage !== undefined}
    />
  );
}

const styles = StyleSheet.create({
  activity: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { textTransform: 'uppercase' },
});
