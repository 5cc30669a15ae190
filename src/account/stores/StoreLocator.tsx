/*
 * Joins the store search to the list that shows its results and to the favourite kept in the Redux
 * store. `useStoreSearch` supplies the form's values and the sorted stores; the form's changes go
 * back into it and lead to a new search. The same `card` draws the results and the favourite in
 * the header, and its star dispatches the new favourite, which comes back through the selector and
 * marks the matching card.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import type { DistributorLocation } from '@/server/rest/distributorLocation';
import { getFavoriteKey, getFavoriteStore } from '@/server/user/favoriteStore';
import { setFavoriteStore } from '@/server/user/userSlice';
import { coverTaps } from '@/ui/dialogs/DialogLayer';
import { ProgressBar } from '@/ui/dialogs/ProgressBar';
import { FailureNote } from '@/ui/layout/FailureNote';
import { NoResults } from '@/ui/layout/NoResults';
import { PageList } from '@/ui/layout/PageList';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { FindAStoreForm } from './FindAStoreForm';
import { StoreItem } from './StoreItem';
import { useStoreSearch } from './useStoreSearch';

type Props = {
  /** Stands above the search and moves with it. */
  heading: ReactElement;
  /** The favourite is being chosen for the first time. */
  isOnboarding?: boolean;
};

/** Finds stores around a postal code and keeps one of them as the favourite. */
export function StoreLocator({ heading, isOnboarding = false }: Props) {
  const dispatch = useAppDispatch();
  const favoriteKey = useAppSelector(getFavoriteKey);
  const favorite = useAppSelector(getFavoriteStore);
  // What isn't named here stays together in `search`: the values and setters of the form.
  const { stores, isLoading, isDone, hasFailed, retry, ...search } = useStoreSearch();
  // True only after a successful answer. Before the first search, while loading and after a
  // failure the list may be empty too, but that says nothing about the stores around.
  const hasNoResults = isDone && !stores?.length;

  // The dispatch changes what lies under the finger: outside onboarding the chosen card loses its
  // star and the header gets another favourite. That is why `coverTaps` comes first.
  const keep = (store: DistributorLocation) => {
    coverTaps();
    dispatch(setFavoriteStore({ username: favoriteKey, favStoreData: store }));
  };
  // Stores are matched by `companyId`, because the favourite and a search result are separate
  // objects even when they mean the same store.
  const card = (store: DistributorLocation) => (
    <StoreItem
      store={store}
      isFavorite={favorite !== undefined && store.companyId === favorite.companyId}
      onSetFavorite={keep}
      isOnboarding={isOnboarding}
    />
  );

  // An element rather than a component made here: a function created on each render would be a new
  // component type to React, which would mount the code field anew and lose its focus during
  // typing.
  const head = (
    <View style={styles.head}>
      {heading}
      <FindAStoreForm
        code={search.code}
        onChangeCode={search.typeCode}
        isInvalid={search.isInvalid}
        radius={search.radius}
        onChangeRadius={search.setRadius}
      />
      {!isOnboarding && !hasNoResults && (
        <>
          <Text size="h4" face="medium" style={styles.subheading} testID="favStore">
            {t('storeLocator.favoriteText')}
          </Text>
          {favorite ? (
            card(favorite)
          ) : (
            <Text size="h5" color="secondaryDark" testID="noFavStore">
              {isDone ? t('storeLocator.noFavoriteText') : t('storeLocator.noFavoriteTextWithoutResults')}
            </Text>
          )}
        </>
      )}
      <View style={styles.count}>
        {isLoading ? (
          <ProgressBar />
        ) : (
          stores && (
            <Text size="h5" color="secondaryDark">
              {countOf(stores)}
            </Text>
          )
        )}
      </View>
    </View>
  );

  // The index makes the keys unique even if a `companyId` occurs twice in an answer. Before the
  // first search none of the three cases for an empty list holds, so nothing stands below the
  // header.
  return (
    <PageList
      data={stores}
      keyExtractor={({ companyId }, index) => `${companyId} ${index}`}
      renderItem={({ item }) => card(item)}
      ListHeaderComponent={head}
      ListEmptyComponent={
        <View>
          {isLoading && [1, 2, 3].map((row) => <View key={row} style={styles.shape} />)}
          {hasFailed && <FailureNote onRetry={retry} />}
          {hasNoResults && <NoResults noResultsMsg={t('onboarding.favoriteStore.noStores')} />}
        </View>
      }
      initialNumToRender={6}
      maxToRenderPerBatch={6}
      windowSize={3}
      contentContainerStyle={styles.content}
    />
  );
}

/**
 * Only a length of 1 takes the singular; 0 takes the plural, as an empty answer is counted too.
 */
const countOf = ({ length }: DistributorLocation[]) =>
  `${t('onboarding.favoriteStore.displaying')} ${length} ${
    length === 1 ? t('onboarding.favoriteStore.resultsSingle') : t('onboarding.favoriteStore.resultsPlural')
  }`;

const { colors } = theme;

/**
 * `count` keeps a height of at least 20 when it holds neither the bar nor a text, so the cards
 * below move less.
 */
const styles = StyleSheet.create({
  content: { gap: 12, padding: 16, paddingBottom: 24 },
  head: { gap: 12 },
  subheading: { marginTop: 8 },
  /** Where a store will be. */
  shape: { height: 128, marginBottom: 12, borderRadius: theme.borderRadius, backgroundColor: colors.grey[110] },
  count: { minHeight: 20, marginTop: 8 },
});
