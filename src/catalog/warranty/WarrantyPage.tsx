/*
 * Gives the warranty screens a common heading, loading state and empty state around their content.
 * A screen hands over its lookup, and the frame chooses between the children and the nothing-found
 * notice; the card is the box in which screens put their rows.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Background } from '@/ui/layout/Background';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { type LookUp, NothingFound } from '../NothingFound';

type Props = { heading: string; lookUp: LookUp; isEmpty?: boolean; children: ReactNode };

/** The frame of the four warranty screens. What it holds shows once the service has answered. */
export function WarrantyPage({ heading, lookUp, isEmpty = false, children }: Props) {
  // `currentData` belongs to the present serial number only, so another unit's answer never shows
  // here. While the same unit is fetched again it stays filled, and the content remains in place
  // without the loading state.
  const isAnswered = Boolean(lookUp.currentData);
  return (
    <Page ground={<Background yPosition={0.52} />} isLoading={lookUp.isFetching && !isAnswered}>
      <Text size="h2" face="bold" style={styles.heading} testID="title">
        {heading}
      </Text>
      {isAnswered && !isEmpty ? children : <NothingFound lookUp={lookUp} text={t('warranty_overview.noData')} />}
    </Page>
  );
}

/**
 * The title is optional: claims have one, while the overview and the contract leave it out.
 */
export const WarrantyCard = ({ title, children }: { title?: string; children: ReactNode }) => (
  <View style={styles.card}>
    {title && (
      <Text size="h4" face="medium" color="primaryExtraDark" style={styles.title}>
        {title}
      </Text>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  heading: { marginBottom: 16 },
  card: { ...theme.cardStyle, marginBottom: 12, padding: 16 },
  title: { marginBottom: 12 },
});
