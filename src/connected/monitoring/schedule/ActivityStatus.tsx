/*
 * Lists a zone's activities with their times and marks the one in force, followed by a line for
 * the hold. Either the hold or an activity can be on, not both.
 */
import { constants } from '@/core/constants';
import { t } from '@/core/texts/i18n';
import { testConstants } from '@/ui/testConstants';
import { capitalizeWords, timeOfDay, timeText } from '../reading/wording';
import { activityInForce, holdEnd } from './activityInForce';
import { Block } from './Block';
import { PeriodHeadings, PeriodLine } from './PeriodLine';
import type { ActivityRow } from './zoneSchedule';

type Props = {
  activityData: ActivityRow[];
  statusLocalTime: string | null;
  isHeld: boolean;
  overrideUntilTime: unknown;
};

const hold = constants.HOLD_ACTIVITY;

export function ActivityStatus({ activityData, statusLocalTime, isHeld, overrideUntilTime }: Props) {
  // During a hold no activity is looked up. Lines are compared with this row by identity, so it
  // has to be an object out of activityData, not a copy.
  const inForce = isHeld ? undefined : activityInForce(activityData, statusLocalTime);
  const end = holdEnd(overrideUntilTime, statusLocalTime);
  // The end is told only during a hold and only when it is a valid time. Otherwise the hold's own
  // name stands there in capitals.
  const until = isHeld && end.isValid ? `${t('orbis.controlDetails.until')} ${timeText(end)}` : hold.toUpperCase();

  return (
    <Block title={t('orbis.systemCondition.ActivityStatus')} testID={testConstants.ACTIVITY_STATUS}>
      <PeriodHeadings isWide />
      {activityData.map((row) => (
        <PeriodLine
          key={`${row.activity} ${row.time}`}
          name={capitalizeWords(row.activity)}
          isOn={row === inForce}
          time={timeText(timeOfDay(row.time))}
          isWide
        />
      ))}
      <PeriodLine name={capitalizeWords(hold)} isOn={isHeld} time={until} isWide />
    </Block>
  );
}
