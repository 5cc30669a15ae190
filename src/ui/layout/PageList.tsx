import type { Ref } from 'react';
import { FlatList, type FlatListProps, StyleSheet } from 'react-native';
import { theme } from '../theme/theme';
import { useLowerEdge } from './lowerEdge';

/**
 * A `FlatList` that fills a page: its rows stand in the tablet's column, and the last one ends above the phone's lower
 * edge. It has no padding unless `contentContainerStyle` gives one. Lists of other kinds ask `useLowerEdge()`.
 *
 *     <Page layout="bare" top={<Filters />} isLoading={isSearching}>
 *       <PageList data={documents} renderItem={…} />
 *     </Page>
 */
export function PageList<Item>({
  contentContainerStyle,
  ...props
}: FlatListProps<Item> & { ref?: Ref<FlatList<Item>> }) {
  const {
    padding = 0,
    paddingVertical = padding,
    paddingBottom = paddingVertical,
  } = StyleSheet.flatten(contentContainerStyle) ?? {};
  const edge = { paddingBottom: Number(paddingBottom) + useLowerEdge() };
  return (
    <FlatList
      keyboardShouldPersistTaps="handled"
      {...props}
      contentContainerStyle={[theme.columnStyle, contentContainerStyle, edge]}
    />
  );
}
