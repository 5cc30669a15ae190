/*
 * Shows the documents found for the search in the route's parameters. The filter drawer does not
 * touch the list: it writes a changed search into the parameters, the screen renders again, and
 * useDocumentSearch works from the new ones. So the parameters are the single source of the
 * current search, and only the first one is kept aside, for the reset. While the drawer is open,
 * leaving the screen is intercepted.
 */
import { usePreventRemove } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { type FlatList, StatusBar, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import type { LiteratureDocsTipsRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import type { LiteratureDocument, LiteratureSearchParams } from '@/server/rest/documentsApi';
import { Button, SizeProps } from '@/ui/buttons/Button';
import { hidden } from '@/ui/dialogs/DialogLayer';
import { ProgressBar } from '@/ui/dialogs/ProgressBar';
import { FailureNote } from '@/ui/layout/FailureNote';
import { IconDisc } from '@/ui/layout/IconDisc';
import { NoResults } from '@/ui/layout/NoResults';
import { Page } from '@/ui/layout/Page';
import { PageList } from '@/ui/layout/PageList';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { isSameSearch, wayBack } from './literature/facets';
import { LiteratureDrawer } from './literature/LiteratureDrawer';
import { LiteratureItem, RowShapes } from './literature/LiteratureItem';
import { asHistoryItem, openDocumentUtil } from './literature/openDocument';
import { useDocumentSearch } from './literature/useDocumentSearch';

/** The documents of one search, which the filter drawer narrows. The route's parameters are the search. */
export function LiteratureScreen({
  navigation,
  route: { params: search },
}: ScreenProps<typeof LiteratureDocsTipsRoutes.Literature>) {
  // State keeps its first value when setParams changes the route, and without a setter nothing can
  // replace it.
  const [firstSearch] = useState(search);
  const [isFiltering, setIsFiltering] = useState(false);
  const { answer, facets, canFilter, isSearching, hasFailed, retry } = useDocumentSearch(search);

  // Back, on the phone or in the header, closes the drawer first. Other ways off the screen stay open.
  usePreventRemove(isFiltering, ({ data: { action } }) => {
    // The drawer closes for any action that would remove the screen.
    setIsFiltering(false);
    // Going back ends with the closed drawer. Other actions, a RESET for example, were stopped as
    // well and have to be dispatched again, or they would be lost.
    if (!['GO_BACK', 'POP'].includes(action.type)) navigation.dispatch(action);
  });

  const list = useRef<FlatList<LiteratureDocument>>(null);
  // setParams merges into the current parameters. A key that is missing from the changed search
  // keeps its old value, so a filter goes away only if its key is passed along, with undefined for
  // instance.
  const change = (changed: LiteratureSearchParams) => {
    navigation.setParams(changed);
    // The new results may be fewer than those scrolled past, so the list starts again at the top.
    list.current?.scrollToOffset({ offset: 0, animated: false });
  };

  // Before the first answer both are undefined. Without the empty object the destructuring would
  // throw.
  const { count, results } = answer?.documents ?? {};
  // Despite its name this is also true for a list with entries. It is read only where the list is
  // empty, and there it picks the text: an empty array with filters at hand gives the one about
  // unfiltered results, an answer without results the plain one.
  const isNarrowedToNothing = results && canFilter;

  // An empty list has three faces: the note once there is an answer, row shapes during the first
  // search, and nothing after a failure, which the note above the list already tells. A document
  // without an id gets its place as the key. The file type falls back with "||", so an empty
  // extension counts as missing too. As long as the search equals the first one, the drawer gets
  // no onReset.
  return (
    <Page layout="bare" contentStyle={styles.page}>
      <StatusBar barStyle="light-content" />
      <View collapsable={false} style={styles.results} {...(isFiltering && hidden)}>
        <View style={styles.header}>
          <Text size="h4" leading="label" style={styles.heading} numberOfLines={2}>
            {answer && <Text face="bold">{countLine(count, Boolean(search.q))}</Text>}
            {search.q}
          </Text>
          <Button
            label={t('literature.filtersButton')}
            size={SizeProps.small}
            disabled={!canFilter}
            onPress={() => setIsFiltering(true)}
            testID="filtersButton"
          />
        </View>
        {isSearching && <ProgressBar />}
        {hasFailed && <FailureNote onRetry={retry} />}
        <PageList
          ref={list}
          data={results}
          keyExtractor={({ id }, place) => id ?? String(place)}
          renderItem={({ item }) => (
            <LiteratureItem
              {...asHistoryItem(item)}
              fileType={item.fileExtension || item.fileType || ''}
              onPress={() => openDocumentUtil(item)}
            />
          )}
          initialNumToRender={12}
          windowSize={3}
          ListEmptyComponent={
            answer ? (
              <View style={styles.empty}>
                <IconDisc name="magnify" />
                <NoResults
                  noResultsMsg={
                    isNarrowedToNothing ? t('literature.noResultsWhenUnfiltered') : t('literature.noResults')
                  }
                />
              </View>
            ) : isSearching ? (
              <RowShapes />
            ) : undefined
          }
        />
      </View>
      <LiteratureDrawer
        isOpen={isFiltering}
        facets={facets}
        onChange={change}
        onReset={isSameSearch(search, firstSearch) ? undefined : () => change(wayBack(search, firstSearch))}
        onClose={() => setIsFiltering(false)}
      />
    </Page>
  );
}

/**
 * Builds the bold start of the heading, which the search text follows. For a count of 1 and a
 * text, the parts are "1", the singular noun and "for " with a blank at its end, which separates
 * it from the text.
 */
function countLine(count: number | undefined, hasText: boolean) {
  const noun = count === 1 ? t('literature.resultsHeadingSingle') : t('literature.resultsHeadingPlural');
  // The filter drops only undefined, so a count of 0 is still shown, with the plural noun. An
  // unknown count leaves the noun alone.
  return [count, noun, hasText ? `${t('literature.for')} ` : undefined].filter((word) => word !== undefined).join(' ');
}

const { colors } = theme;

/**
 * The heading takes the width that the button leaves. The header has a minimum height, not a fixed
 * one, so two lines of heading or larger letters can stretch it.
 */
const styles = StyleSheet.create({
  // The closed filter drawer waits beside the page.
  page: { overflow: 'hidden' },
  results: { flex: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 64,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.grey[200],
  },
  heading: { flex: 1 },
  empty: { alignItems: 'center', paddingTop: 64 },
});
