/*
 * Draws the conditions of the selected system from the store: the time of the last report,
 * warnings, single readings, switches and the zones. The system type picks the readings, and one
 * set of ranges serves both the single values and the out-of-range warning. For an entry-level
 * thermostat those ranges come from its own settings, which are asked for in the unit its status
 * reports, so the status has to arrive first. Without conditions nothing is drawn.
 */
import { StyleSheet, View } from 'react-native';
import { findEcobeeModel } from '@/catalog/models/findModel';
import { featureConstants, isFeatureIncluded } from '@/core/configuration/features';
import { constants } from '@/core/constants';
import { useAppSelector } from '@/core/store/hooks';
import { selectIsConnectedToNetwork } from '@/core/store/networkSlice';
import { t } from '@/core/texts/i18n';
import type { WallControlInfoRecord } from '@/server/connectedSystems/equipmentQueries';
import { getOrbisWallControlSelector, selectedConditions, selectedStatus } from '@/server/connectedSystems/selectors';
import { useGetSystemTypes } from '@/server/connectedSystems/systemTypes';
import { getUserDetailsSelector } from '@/server/user/userSlice';
import { useGetEntryTierConfigs } from '@/thermostat/model/useGetEntryTierConfigs';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { Badge } from '@/ui/layout/Badge';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { BlockTitle, Divider, Line, WarningLine } from '../../cardParts';
import { lastUpdateLabel } from '../../lastUpdate';
import { useRefreshSystem } from '../useRefreshSystem';
import { EntryTierLines } from './EntryTierLines';
import { Reading } from './Reading';
import { isOutOfRange, readingsOf, zoneReadingsOf } from './readings';
import { useConditionRanges } from './useConditionRanges';
import { ZoneTable } from './ZoneTable';

const { colors } = theme;
const texts = 'orbis.customerDetails';

/** What the house of the selected system is like. Only for those whom the homeowner lets see its status. */
export function SystemsCard({ isMinor }: { isMinor?: boolean }) {
  const { serialNo, systemType, modelNo } = useAppSelector(getOrbisWallControlSelector);
  const { isEcobee, isELT } = useGetSystemTypes(systemType);
  const info = useAppSelector(selectedConditions);
  const status = useAppSelector(selectedStatus);
  // Only an entry-level thermostat has a choice: until its status is there, nobody knows the unit.
  const unit = String(status?.tempUnitFormat || (isELT ? '' : constants.FAHRENHEIT));
  const dealerId = useAppSelector(getUserDetailsSelector)?.company?.id ?? '';
  // Hooks can't be called conditionally, so this one runs for all kinds, but the serial number is
  // passed on only for an entry-level thermostat. The lines for system and fan wait for
  // `hasAnswered`.
  const entryTier = useGetEntryTierConfigs(dealerId, systemType, isELT ? serialNo : '', unit);
  // As long as the unit is unknown the settings count as none, and the built-in ranges apply
  // instead of limits that may be meant in another unit.
  const entryTierSettings = unit ? entryTier.settingData : [];
  // `undefined` means "not entry-level", and only then does the hook fetch the published ranges.
  // An empty list means an entry-level thermostat without settings so far, and nothing is fetched.
  const ranges = useConditionRanges(isELT ? entryTierSettings : undefined);

  // Has to stay below the hooks: React needs the same hooks in the same order on each render, also
  // while there are no conditions.
  if (!info) return null;
  // Until an entry-level thermostat has reported its unit, this is the degree symbol alone.
  const degrees = t('nfc.unitHistory.degreeSymbol') + unit;
  const lastUpdate = lastUpdateLabel(status?.dateTime);
  // Their number picks the layout: one zone is drawn as plain lines, two or more as a table unless
  // `isEcobee` holds, and none as neither.
  const zones = info.zones ?? [];

  // As a minor block the card has no divider below its head, so the out-of-range warning brings
  // its own there. Otherwise the divider is already drawn, and the warning only adds the one that
  // follows it.
  return (
    <View style={styles.block} testID="systemConditions">
      <BlockTitle title={t(`${texts}.systemConditions`)} isMinor={isMinor}>
        {isEcobee && findEcobeeModel(modelNo) && <RefreshButton isBlocked={Boolean(status?.isDisconnected)} />}
      </BlockTitle>
      {isEcobee && status?.isDisconnected && <WarningLine text={t(`${texts}.errors.controlDisconnected`)} />}
      {lastUpdate ? (
        <Text size="p" color="secondaryDark">
          {lastUpdate}
        </Text>
      ) : null}
      {!isMinor && <Divider />}
      {isEcobee && isOutOfRange(info, ranges) && (
        <>
          {isMinor && <Divider />}
          <WarningLine text={t(`${texts}.errors.outOfRangeError`)} color={colors.red} />
          <Divider />
        </>
      )}
      <View>
        {readingsOf(systemType).map(({ label, range, read }) => (
          <Line key={label} label={t(`${texts}.${label}`)}>
            <Reading value={read(info)} range={ranges[range]} unit={range.endsWith('Humidity') ? '%' : degrees} />
          </Line>
        ))}
        {entryTier.hasAnswered && <EntryTierLines {...entryTier} stageStatus={String(status?.stageStatus ?? '')} />}
        <Switches info={info} />
        {zones.length === 1 &&
          zoneReadingsOf(info).map(({ label, field, range }) => (
            <Line key={label} label={t(`${texts}.${label}`)}>
              <Reading value={zones[0]?.[field]} range={ranges[range]} unit={degrees} />
            </Line>
          ))}
      </View>
      {zones.length > 1 && !isEcobee && <ZoneTable info={info} ranges={ranges} degrees={degrees} />}
    </View>
  );
}

function RefreshButton({ isBlocked }: { isBlocked: boolean }) {
  const { refreshing, handleRefresh } = useRefreshSystem();
  const isOnline = useAppSelector(selectIsConnectedToNetwork);
  // Offline or without the feature the button is left out altogether. A disconnected system or a
  // running refresh only disables it, so it keeps its place in the head.
  if (!isOnline || !isFeatureIncluded(featureConstants.REAL_TIME_REFRESH)) return null;
  return (
    <Button
      label={t(`${texts}.refresh`)}
      type={ButtonType.secondary}
      size={SizeProps.small}
      loading={refreshing}
      disabled={isBlocked || refreshing}
      onPress={handleRefresh}
    />
  );
}

/**
 * Anything but the exact words 'ON' and 'OFF', null included, reads as no data.
 */
function switchText(value: string | null) {
  if (value === 'ON') return t('orbis.systemCondition.on');
  return t(value === 'OFF' ? 'orbis.systemCondition.off' : 'orbis.emptyState.noData');
}

/** Which of heating, cooling and fan run. */
const Switches = ({ info: { heating, cooling, fan } }: { info: WallControlInfoRecord }) =>
  [...(heating ?? []), cooling, fan].map(
    (item, index) =>
      item && (
        <Line key={index} label={(item.label ?? '').replace(/(^|\s)\S/g, (first) => first.toUpperCase())}>
          <Badge
            text={switchText(item.value)}
            backgroundColor={item.value?.toLowerCase() === 'on' ? colors.primaryLightGreen : colors.lightRed}
            style={styles.switch}
          />
        </Line>
      ),
  );

const styles = StyleSheet.create({ block: { gap: 8 }, switch: { minWidth: 48 } });
