import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';
import type { Suggestion } from './SearchList';

export type SearchBoxProps = {
  /** Called with the text as it is typed (`typeahead`), and with the upper-cased text on submit. */
  onSearch: (text: string) => void;
  /** Called with the label of the chosen suggestion. */
  onSelectItem: (label: string) => void;
  /** The owner searches and supplies the suggestions; else the box filters the given ones by itself. */
  typeahead?: boolean;
  suggestions?: Suggestion[];
  /** With `typeahead`: passes the text on once the user pauses. */
  useDebounce?: boolean;
  /** A text that the owner puts into the box, such as one that was searched in vain. */
  value?: string;
  /** The owner may empty the box, too. */
  stateless?: boolean;
};

const pause = 500;
const none: Suggestion[] = [];

/** What a search box does, whatever it looks like. */
export function useSearchBox({
  onSearch,
  onSelectItem,
  typeahead = false,
  suggestions = none,
  useDebounce = false,
  value,
  stateless = false,
}: SearchBoxProps) {
  const [text, setText] = useState('');
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  const newestOnSearch = useRef(onSearch);
  useEffect(() => {
    newestOnSearch.current = onSearch;
  });
  useEffect(() => () => clearTimeout(waiting.current), []);

  const takeValue = useEffectEvent(() => {
    if (value === undefined || value === text || (value === '' && !stateless)) return;
    clearTimeout(waiting.current);
    setText(value);
    if (value) field.current?.focus();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new value is taken, so what is typed after it stays
  useEffect(() => takeValue(), [value]);

  const type = (typed: string) => {
    setText(typed);
    const words = typed.trim();
    // Phones' keyboards add a blank to a word.
    if (!typeahead || words === text.trim()) return;
    clearTimeout(waiting.current);
    if (useDebounce) waiting.current = setTimeout(() => newestOnSearch.current(words), pause);
    else onSearch(words);
  };

  const choose = (label: string) => {
    clearTimeout(waiting.current);
    setText('');
    onSelectItem(label);
  };

  const submit = () => {
    Keyboard.dismiss();
    clearTimeout(waiting.current);
    const searched = text.trim().toUpperCase();
    const [only, ...others] = suggestions;
    if (only?.label.toUpperCase() === searched && others.length === 0) choose(searched);
    else onSearch(searched);
  };

  const matching = () => suggestions.filter(({ label }) => label.toLowerCase().includes(text.toLowerCase()));

  return { field, text, type, choose, submit, rows: typeahead ? suggestions : text ? matching() : none };
}
