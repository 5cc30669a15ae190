/*
 * Shows one product's status as rows of label and value, headed by its stage and, when a reading
 * is out of range, by a red banner. All of it comes from `useProductStatus` for the type in the
 * route. An entry-level thermostat shares the layout but has its own headings, and its last update
 * stands in the page's note instead of inside the card.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import type { OrbisRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { Icon } from '@/ui/Icon';
import { Announcement } from '@/ui/layout/Announcement';
import { Badge } from '@/ui/layout/Badge';
import { FailureNote } from '@/ui/layout/FailureNote';
import { theme } from '@/ui/theme/theme';
import { BlockTitle, Card, Divider, WarningLine } from '../../cardParts';
import { ColumnHeadings, LabelValueRow } from '../reading/LabelValueCard';
import { OnOffBadge } from '../reading/OnOffBadge';
import { NoData, Note, ReadingPage } from '../reading/ReadingPage';
import { useProductStatus } from './useProductStatus';

const { colors } = theme;

export function ProductStatusScreen({ route: { params } }: ScreenProps<typeof OrbisRoutes.ProductStatus>) {
  // There are two ways to recover: `request` goes to `NoData` when there is no status at all,
  // whereas `retryConfig` puts a retry below rows that are already on the screen.
  const { status, lastUpdate, isEntryLevel, request, retryConfig } = useProductStatus(params.type);

  return (
    <ReadingPage
      heading={isEntryLevel ? t('thermostat.systemStatus.sysStatus') : params.productName}
      note={isEntryLevel ? lastUpdate : undefined}
      isLoading={request.isLoading}
    >
      <Card>
        <BlockTitle title={t('productStatus.status')}>{status?.stage && <Stage stage={status.stage} />}</BlockTitle>
        {!isEntryLevel && !request.isLoading && <Note text={lastUpdate || t('orbis.emptyState.noDataForZones')} />}
        {status?.hasBrokenSensor && (
          <Announcement text={t('productStatus.outOfRangeError')} style={styles.banner}>
            <WarningLine text={t('productStatus.outOfRangeError')} color={colors.red} />
          </Announcement>
        )}
        <Divider />
        {status ? (
          <View>
            <ColumnHeadings
              label={t(isEntryLevel ? 'modals.buttonLabel.settings' : 'productStatus.setting')}
              value={t('productStatus.status')}
            />
            {status.lines.map(({ label, text, isImplausible }) => (
              <LabelValueRow
                key={label}
                label={label}
                value={text}
                keepsCase
                icon={isImplausible && <Icon name="Warning" size={16} color={colors.red} />}
              />
            ))}
            {retryConfig && <FailureNote onRetry={retryConfig} />}
          </View>
        ) : (
          <NoData {...request} />
        )}
      </Card>
    </ReadingPage>
  );
}

/**
 * The stage is text, so "0" counts as filled and gets here, where it shows as off without a badge.
 * Any other stage, such as "2", shows as on with a badge that names it. Comparing with the number
 * 0 would make every stage look on.
 */
const Stage = ({ stage }: { stage: string }) => (
  <>
    <OnOffBadge isOn={stage !== '0'} />
    {stage !== '0' && <Badge text={`${t('productStatus.stage').toUpperCase()} ${stage}`} />}
  </>
);

const styles = StyleSheet.create({ banner: { padding: 12, borderRadius: 8, backgroundColor: colors.bannerRed } });
