/*
 * Turns the state of a search into a single note: a failure with a retry, an empty result, or a
 * line that tells of loading or of the count. Apart from the failure, Announcement gets a text
 * that is also shown on the screen.
 */
import { StyleSheet } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Announcement } from '@/ui/layout/Announcement';
import { FailureNote } from '@/ui/layout/FailureNote';
import { Text } from '@/ui/Text';

const texts = 'orbis.customerSearch';

type Props = { loading: boolean; error: boolean; count: number; onRetry: () => void };

/** How a submitted search stands. */
export function SearchNotes({ loading, error, count, onRetry }: Props) {
  // The error goes first, so it shows whatever loading and count say.
  if (error) return <FailureNote onRetry={onRetry} />;
  // A count of 0 means that nothing was found only once loading is over.
  if (!loading && count === 0) return <NoSearchResults />;
  const results = t(count === 1 ? `${texts}.resultsSingle` : `${texts}.resultsPlural`);
  const text = loading ? t(`${texts}.loading`) : `${t(`${texts}.displaying`)} ${count} ${results}`;
  return (
    <Announcement role="status" text={text}>
      <Text size="h5" color="secondaryDark">
        {text}
      </Text>
    </Announcement>
  );
}

const NoSearchResults = () => (
  <Announcement role="status" text={t(`${texts}.noResultsTitle`)} style={styles.empty}>
    <Text size="h3" face="bold" align="center">
      {t(`${texts}.noResultsTitle`)}
    </Text>
    <Text size="h4" color="secondaryDark" align="center" leading="paragraph">
      {t(`${texts}.noResultsDetails`)}
    </Text>
  </Announcement>
);

const styles = StyleSheet.create({ empty: { gap: 12, padding: 24 } });
