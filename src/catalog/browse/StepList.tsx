/*
 * Lays out a catalog step as one scrolling list, with the step indicator, heading and optional
 * filter as its header. Screens hand in finished rows, and this component keeps no state and
 * fetches nothing.
 */
import type { ComponentProps, ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Background } from '@/ui/layout/Background';
import { ListItem } from '@/ui/layout/ListItem';
import { Page } from '@/ui/layout/Page';
import { PageList } from '@/ui/layout/PageList';
import { StepIndicator } from '@/ui/layout/StepIndicator';
import { Text } from '@/ui/Text';

type Props = {
  step: ComponentProps<typeof StepIndicator>;
  heading: string;
  /**
   * Each row is spread into a ListItem, so its press handler has to come with it.
   */
  rows: ComponentProps<typeof ListItem>[];
  isLoading?: boolean;
  /** Stands between the heading and the rows. */
  filter?: ReactNode;
  /**
   * Takes the place of the rows when there are none. The header stays above it, so a filter that
   * matches nothing can still be changed.
   */
  whenEmpty?: ReactElement;
};

/** One step on the way from a category to a model. */
export const StepList = ({ step, heading, rows, isLoading, filter, whenEmpty }: Props) => (
  <Page layout="bare" ground={<Background yPosition={0.35} />} isLoading={isLoading}>
    <PageList
      data={rows}
      renderItem={({ item }) => <ListItem {...item} />}
      ListHeaderComponent={
        <View style={styles.header}>
          <StepIndicator {...step} />
          <Text size="h2" face="bold">
            {heading}
          </Text>
          {filter}
        </View>
      }
      ListEmptyComponent={whenEmpty}
      contentContainerStyle={styles.list}
    />
  </Page>
);

const styles = StyleSheet.create({ list: { padding: 16, gap: 8 }, header: { gap: 16, marginBottom: 8 } });
