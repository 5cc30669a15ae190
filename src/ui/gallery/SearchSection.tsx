/*
 * Shows the search field in four setups: filtering a list by itself, leaving the search to its
 * owner, failing every time, and without its button. In the second, the query comes up through
 * `onSearch`, this section filters the models, and the result goes back down as suggestions.
 */
import { useState } from 'react';
import { Search } from '../search/Search';
import type { Suggestion } from '../search/SearchList';
import { Text } from '../Text';
import { Example } from './Example';

/**
 * Index 23 gives `QZ84M100D23`: 80 + 4, then 40 + 20 * 3, then the fourth letter. The index at the
 * end keeps all labels distinct.
 */
const models = Array.from({ length: 300 }, (_, index) => ({
  label: `QZ${80 + (index % 19)}M${String(40 + 20 * (index % 5)).padStart(3, '0')}${'ABCD'[index % 4]}${index}`,
  category: 'model',
}));

const history: Suggestion[] = [
  { label: '4023A71862', category: 'serial', history: true },
  { label: 'QZ96M060B12', category: 'model', history: true },
];

export function SearchSection() {
  // Shared by the first, second and last examples, but displayed only under the first.
  const [chosen, setChosen] = useState('nothing');
  const [query, setQuery] = useState('');
  // Undefined until the first search, so the error starts off; any text that isn't empty turns it
  // on and is handed back as the field's value.
  const [searched, setSearched] = useState<string>();
  // Labels are in capitals, so the query is raised to match: `qz84` finds `QZ84M100D23`. An empty
  // query offers the earlier searches instead of all 300 models.
  const found = query ? models.filter(({ label }) => label.includes(query.toUpperCase())) : history;

  return (
    <>
      <Example title="Filters 300 models by itself">
        <Search label="By Model Number" suggestions={models} onSearch={setChosen} onSelectItem={setChosen} />
        <Text size="h5">Chosen or searched: {chosen}</Text>
      </Example>
      <Example title="The owner searches, once the user pauses; earlier searches first">
        <Search
          label="By Serial or Model Number"
          typeahead
          useDebounce
          suggestions={found}
          onSearch={setQuery}
          onSelectItem={setChosen}
        />
        <Text size="h5">Searched for: {query || 'nothing'}</Text>
      </Example>
      <Example title="Every search fails: the text stays and can be corrected">
        <Search
          label="By Serial or Model Number"
          typeahead
          useDebounce
          stateless
          suggestions={[]}
          error={!!searched}
          value={searched}
          onSearch={setSearched}
          onSelectItem={setSearched}
        />
      </Example>
      <Example title="Without the search button">
        <Search label="By Model Number" showSearchIcon={false} onSearch={setChosen} onSelectItem={setChosen} />
      </Example>
    </>
  );
}
