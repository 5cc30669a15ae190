import { Keyboard } from 'react-native';
import { useLazySearchProductsQuery } from '../api/storefrontApi';
import { suggestionsOf } from './suggestions';

/** The last result stays until the next one has arrived, also when a search fails. */
export function useShopSearch() {
  const [searchProducts, { data, originalArgs, isFetching }] = useLazySearchProductsQuery();
  const onSearch = (query: string) => void searchProducts({ query, available: true, first: 200 });

  return {
    isSearching: isFetching,
    suggestions: data ? suggestionsOf(data, originalArgs?.query ?? '') : [],
    onSearch,
    onSelectItem: (label: string) => {
      Keyboard.dismiss();
      onSearch(label);
    },
  };
}
