import type { Suggestion } from '@/ui/search/SearchList';
import type { SearchResult } from '../api/shopTypes';

/** For each variant its number where that holds the text, or else its product's title where that does. */
export function suggestionsOf({ search }: SearchResult, searched: string): Suggestion[] {
  const text = searched.toLowerCase();
  return search.edges.flatMap(({ node: { title, variants } }) =>
    (variants?.edges ?? []).flatMap(({ node: { sku } }) => {
      const label = [sku, title].find((name) => name?.toLowerCase().includes(text));
      return label ? { label } : [];
    }),
  );
}
