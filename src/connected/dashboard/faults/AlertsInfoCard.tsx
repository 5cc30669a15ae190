import { View } from 'react-native';
import { constants } from '@/core/constants';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { selectedAlerts } from '@/server/connectedSystems/selectors';
import { Badge } from '@/ui/layout/Badge';
import { theme } from '@/ui/theme/theme';
import { BlockTitle, Line } from '../../cardParts';
import { FaultCard } from './FaultCard';
import { type FaultsCategory, faultRows } from './faultRows';

type Props = {
  /** "Wall Control", "Indoor Unit" or "Outdoor Unit". */
  type: string;
  /** The two newest faults alone, without severity, count and refresh. */
  compact?: boolean;
  isMinor?: boolean;
  /** Keeps only the faults of this severity. */
  severityType?: string;
  faultsCategory?: FaultsCategory;
};

/** The faults of one product of the selected system. */
export function AlertsInfoCard({ type, compact = false, isMinor, severityType, faultsCategory }: Props) {
  const rows = faultRows(useAppSelector(selectedAlerts(type)), type, faultsCategory);

  if (rows.length === 0) {
    return (
      <View>
        <BlockTitle title={t('orbis.emptyState.equipmentActivity')} isMinor={isMinor} />
        <Line label={t('orbis.controlDetails.faults')}>
          <Badge text={t('orbis.emptyState.noData')} backgroundColor={theme.colors.primaryLight[600]} />
        </Line>
      </View>
    );
  }
  const faults = rows.filter(({ severity }) => !severityType || severity === severityType);
  return <FaultCard faults={faults} compact={compact} showSource={type === constants.WALL_CONTROL_TYPE} />;
}
