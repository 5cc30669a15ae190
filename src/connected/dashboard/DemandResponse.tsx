/*
 * Turns the demand response statuses of the selected system into labelled, coloured pills.
 * `useDemandResponse` decides whether there is anything to show and returns the props that
 * `DemandResponse` draws, so a caller runs the hook first and leaves the block out when it gets
 * undefined. Statuses are matched without regard to letter case throughout.
 */
import { StyleSheet, View } from 'react-native';
import { featureConstants, isFeatureIncluded } from '@/core/configuration/features';
import { constants } from '@/core/constants';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { getOrbisDataSharingInfoSelector, selectedVppInfo } from '@/server/connectedSystems/selectors';
import { Icon, type IconName } from '@/ui/Icon';
import { Badge } from '@/ui/layout/Badge';
import { theme } from '@/ui/theme/theme';
import { BlockTitle, Line } from '../cardParts';
import { DemandResponseConstants } from '../labels';

const { colors } = theme;
const { DEMAND_RESPONSE, PRODUCT_TYPE } = constants;

const amber = { backgroundColor: colors.eventScheduleBGColor, color: colors.eventScheduleTextColor };
const green = { backgroundColor: colors.activeBGColor, color: colors.activeTextColor };
const grey = { backgroundColor: colors.grey[200], color: colors.black };

type Look = { backgroundColor: string; color: string; icon?: IconName };

/**
 * Searched from the top, and the first word that matches decides. A lookup by key would miss a
 * status written in another letter case.
 */
const pills: [status: string, Look][] = [
  [DEMAND_RESPONSE.ELIGIBLE, { ...amber, icon: 'VPPEligible' }],
  [
    DEMAND_RESPONSE.ENROLLED,
    { backgroundColor: colors.enrollmentBGColor, color: colors.enrollmentTextColor, icon: 'VPPEnrolled' },
  ],
  [DEMAND_RESPONSE.ACTIVE, { ...green, icon: 'CalenderCheck' }],
  [DEMAND_RESPONSE.RESPONDING, { ...green, icon: 'CalenderCheck' }],
  [DEMAND_RESPONSE.EVENT_SCHEDULED, { ...amber, icon: 'CalenderEnergy' }],
  [DEMAND_RESPONSE.INACTIVE, grey],
  [DEMAND_RESPONSE.NONE, grey],
];

/** The service writes its statuses in any letter case. */
export const isStatus = (status: string | null | undefined, ...words: string[]) =>
  words.some((word) => word.toLowerCase() === status?.toLowerCase());

/**
 * A status that matches no word gets plain green without an icon, so a new word from the service
 * still gives a pill.
 */
const getBadgeStyle = (status: string): Look => pills.find(([word]) => isStatus(status, word))?.[1] ?? green;

type Props = { enrollmentStatus: string; activityStatus: string; viewStatus: boolean };

/** What the block shows for the selected system's wall control; nothing when it takes no part. */
export function useDemandResponse(systemType: string): Props | undefined {
  // Without any such info both become undefined, and the test for missing values below ends the
  // hook.
  const { vppEligibility, vppActivity } = useAppSelector(selectedVppInfo) ?? {};
  const { viewStatus } = useAppSelector(getOrbisDataSharingInfoSelector);
  const canTakePart = systemType === PRODUCT_TYPE.SOLVANE || systemType === PRODUCT_TYPE.VELMORA_ELT;
  // Both statuses are needed: if either is null, missing or empty, there is no block, even with
  // the feature included and a fitting system type.
  if (!isFeatureIncluded(featureConstants.HEMS_VPP) || !canTakePart || !vppEligibility || !vppActivity) return;
  const { NOT_ELIGIBLE, NONE } = DEMAND_RESPONSE;
  // `NONE` hides the block in either status, `NOT_ELIGIBLE` only as eligibility. An activity of
  // `INACTIVE` passes and is shown.
  if (isStatus(vppEligibility, NOT_ELIGIBLE, NONE) || isStatus(vppActivity, NONE)) return;
  // `viewStatus` doesn't decide about the block. It only lets `DemandResponse` add the activity
  // line, and that line is also left out for a system that is merely eligible.
  return { enrollmentStatus: vppEligibility, activityStatus: vppActivity, viewStatus };
}

const texts = 'orbis.customerDetails.dependencyResponse';

/** Whether the utility may turn the system down at times of high demand, and whether it does. */
export const DemandResponse = ({
  enrollmentStatus,
  activityStatus,
  viewStatus,
  isMinor,
}: Props & { isMinor?: boolean }) => (
  <View>
    <BlockTitle title={t(`${texts}.title`)} isMinor={isMinor} />
    <Line label={t(`${texts}.enrollmentTitle`)}>
      <Pill status={enrollmentStatus} />
    </Line>
    {viewStatus && !isStatus(enrollmentStatus, DEMAND_RESPONSE.ELIGIBLE) && (
      <Line label={t(`${texts}.activityTitle`)}>
        <Pill status={activityStatus} />
      </Line>
    )}
  </View>
);

function Pill({ status }: { status: string }) {
  const { backgroundColor, color, icon } = getBadgeStyle(status);
  // The labels are looked up in lower case, so "Enrolled" and "ENROLLED" both read the entry
  // `enrolled`. A status without a label gives a pill with no text, where `minWidth` still keeps
  // it visible.
  const text = DemandResponseConstants[status.toLowerCase()] ?? '';
  return (
    <View style={[styles.pill, { backgroundColor }]}>
      {icon && <Icon name={icon} size={16} color={color} />}
      <Badge text={text} backgroundColor={backgroundColor} textStyle={{ color }} style={styles.badge} />
    </View>
  );
}

/**
 * The pill has its own padding of 8 around icon and text. The badge inside gives up its horizontal
 * padding, which would otherwise add to that and to the gap of 4 after the icon.
 */
const styles = StyleSheet.create({
  pill: { flexDirection: 'row', alignItems: 'center', gap: 4, minWidth: 48, paddingHorizontal: 8, borderRadius: 4 },
  badge: { paddingHorizontal: 0 },
});
