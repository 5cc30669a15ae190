import type { CaseReducer, PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from './rootState';

type Key<State> = keyof State & string;

const capitalized = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

type Setters<State, Keys extends Key<State>, Prefix extends string> = {
  [K in Keys as `set${Prefix}${Capitalize<K>}`]: CaseReducer<State, PayloadAction<State[K]>>;
};

/** One setter for each key, such as `setNfcTier` for the prefix "Nfc" and the key `tier`. It replaces the field whole. */
export function createSimpleReduxSetters<State, const Keys extends Key<State>, const Prefix extends string = ''>(
  _initialState: State,
  keys: readonly Keys[],
  prefix = '' as Prefix,
) {
  const setters = keys.map((key) => [
    `set${prefix}${capitalized(key)}`,
    (state: State, action: PayloadAction<State[typeof key]>) => {
      state[key] = action.payload;
    },
  ]);
  return Object.fromEntries(setters) as Setters<State, Keys, Prefix>;
}

type RootKey = keyof RootState & string;

type Selectors<Slice extends RootKey, Keys extends Key<RootState[Slice]>> = {
  [K in Keys as `get${Capitalize<Slice>}${Capitalize<K>}Selector`]: (state: RootState) => RootState[Slice][K];
};

/** One selector for each key, such as `getNfcTierSelector` for the slice "nfc" and the key `tier`. */
export function createSimpleReduxSelectors<const Slice extends RootKey, const Keys extends Key<RootState[Slice]>>(
  slice: Slice,
  keys: readonly Keys[],
) {
  const selectors = keys.map((key) => [
    `get${capitalized(slice)}${capitalized(key)}Selector`,
    (state: RootState) => state[slice][key],
  ]);
  return Object.fromEntries(selectors) as Selectors<Slice, Keys>;
}
