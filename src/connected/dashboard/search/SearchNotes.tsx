import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { FailureNote } from '@/ui/layout/FailureNote';
import { Text } from '@/ui/Text';

const texts = 'orbis.customerSearch';

type Props = { loading: boolean; error: boolean; count: number; onRetry: () => void };

/** How a submitted search stands. */
export function SearchNotes({ loading, error, count, onRetry }: Props) {
  if (error) return <FailureNote onRetry={onRetry} />;
  if (!loading && count === 0) return <NoSearchResults />;
  const results = t(count === 1 ? `${texts}.resultsSingle` : `${texts}.resultsPlural`);
  return (
    <Text size="h5" color="secondaryDark" aria-live="polite">
      {loading ? t(`${texts}.loading`) : `${t(`${texts}.displaying`)} ${count} ${results}`}
    </Text>
  );
}

const NoSearchResults = () => (
  <View style={styles.empty} aria-live="polite">
    <Text size="h3" face="bold" align="center">
      {t(`${texts}.noResultsTitle`)}
    </Text>
    <Text size="h4" color="secondaryDark" align="center" leading="paragraph">
      {t(`${texts}.noResultsDetails`)}
    </Text>
  </View>
);

const styles = StyleSheet.create({ empty: { gap: 12, padding: 24 } });
