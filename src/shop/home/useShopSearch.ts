import { Keyboard } from 'react-native';
import { useLazySearchProductsQuery } from '../api/storefrontApi';
import { suggestionsOf } from './suggestions';

/** The last result stays until the next one has arrived, also when a search fails. */
export function useShopSearch() {
  const [searchProducts, { data, originalArgs, isFetching, isError }] = useLazySearchProductsQuery();
  const onSearch = (query: string) => void searchProducts({ query, available: true, first: 200 });
  const searched = originalArgs?.query ?? '';

  return {
    isSearching: isFetching,
    hasFailed: isError && !isFetching,
    retry: () => onSearch(searched),
    suggestions: data ? suggestionsOf(data, searched) : [],
    onSearch,
    onSelectItem: (label: string) => {
      Keyboard.dismiss();
      onSearch(label);
    },
  };
}
