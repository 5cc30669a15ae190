import { View } from 'react-native';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { selectedAlerts } from '@/server/connectedSystems/selectors';
import { Badge } from '@/ui/layout/Badge';
import { theme } from '@/ui/theme/theme';
import { BlockTitle, Line } from '../../cardParts';
import { FaultCard } from './FaultCard';
import { type FaultsCategory, sortedFaults } from './faultRows';

type Props = {
  /** "Wall Control", "Indoor Unit" or "Outdoor Unit". */
  type: string;
  /** Without severity, number of occurrences and refresh. */
  compact?: boolean;
  /** Draws the newest faults alone: two, unless named. All count. */
  limit?: number;
  isMinor?: boolean;
  /** Keeps only the faults of this severity. */
  severityType?: string;
  faultsCategory?: FaultsCategory;
};

/** The faults of one product of the selected system. */
export function AlertsInfoCard({ type, compact = false, limit = 2, isMinor, severityType, faultsCategory }: Props) {
  const all = sortedFaults(useAppSelector(selectedAlerts(type)), faultsCategory);

  if (all.length === 0) {
    return (
      <View>
        <BlockTitle title={t('orbis.emptyState.equipmentActivity')} isMinor={isMinor} />
        <Line label={t('orbis.controlDetails.faults')}>
          <Badge text={t('orbis.emptyState.noData')} backgroundColor={theme.colors.primaryLight[600]} />
        </Line>
      </View>
    );
  }
  const faults = all.filter(({ error }) => !severityType || error?.severity === severityType);
  return <FaultCard faults={faults} type={type} compact={compact} limit={limit} />;
}
