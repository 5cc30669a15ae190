/** The frame and the notes that the screens which only read have in common. */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Icon } from '@/ui/Icon';
import { Background } from '@/ui/layout/Background';
import { FailureNote } from '@/ui/layout/FailureNote';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import type { Request } from './useReading';

/**
 * `isLoading` only goes on to `Page`. The children are passed along either way, so a screen that
 * wants none of them during a request has to leave them out itself.
 */
type Props = { heading: string; note?: string; isLoading?: boolean; hasPattern?: boolean; children?: ReactNode };

/**
 * An empty heading is replaced by the text for a missing business unit, so callers can pass a
 * product name unchecked.
 */
export const ReadingPage = ({ heading, note, isLoading, hasPattern, children }: Props) => (
  <Page ground={<Background image={hasPattern} />} isLoading={isLoading} contentStyle={styles.page}>
    <View style={styles.heading}>
      <Text role="heading" size="h2" face="bold">
        {heading || t('orbis.emptyState.emptyBusinessUnit')}
      </Text>
      <Note text={note} />
    </View>
    {children}
  </Page>
);

/**
 * An empty text counts as none and draws nothing, not even an empty line that would take up the
 * gap.
 */
export const Note = ({ text }: { text?: string }) =>
  text ? (
    <Text size="h5" color="secondaryDark">
      {text}
    </Text>
  ) : null;

/** Stands for what is missing. While its request runs it says nothing; after a failure it offers another try. */
export function NoData({ isLoading, retry }: Partial<Request>) {
  // The same words serve for an empty answer and for a failed one; only the offer to try again
  // tells them apart.
  const text = t('orbis.emptyState.noDataForZones');
  // A failure comes first, though `useReading` gives no `retry` while a request runs, so the two
  // don't meet there. Without any props neither condition holds, and the plain note appears at
  // once.
  if (retry) return <FailureNote message={text} onRetry={retry} />;
  return isLoading ? null : <Note text={text} />;
}

/**
 * Unlike `NoData` it knows nothing of a request, so the caller decides when it applies.
 */
export const NotConfigured = ({ text }: { text: string }) => (
  <View style={styles.notConfigured}>
    <Icon name="alert-circle" size={16} color={theme.colors.red} />
    <Text size="h5" style={styles.fill}>
      {text}
    </Text>
  </View>
);

/**
 * `fill` makes a long text wrap beside the icon instead of running past the edge.
 */
const styles = StyleSheet.create({
  page: { gap: 12 },
  heading: { gap: 4, marginBottom: 4 },
  notConfigured: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 4 },
  fill: { flex: 1 },
});
