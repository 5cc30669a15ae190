import { useMemo, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getResetValues } from '../../board/factoryDefaults';
import { resetNfcStagedData, setNfcAllStagedData, setNfcSelectedFavorite } from '../../board/nfcSlice';
import { type AirflowChoice, lowAirflowOf, lowStep, tonnageDataOf } from '../airflow/airflowSuggestions';
import type { Favorite } from '../favoriteFiles';
import { selectBoardSettings } from './boardSettings';
import { setFactoryDefaultSettings } from './setFactoryDefaultSettings';
import { cfmOfSteps, isSameSetting } from './settingLabels';
import { formatData, type SettingValues } from './settingRows';
import { stageChanges, withStaged } from './stagedSettings';

/** The installer settings as the board will hold them after the write, and the ways to change them. */
export function useInstallerSettings() {
  const dispatch = useAppDispatch();
  const board = useAppSelector(selectBoardSettings);
  const staged = useAppSelector(({ nfc }) => nfc.stagedData);
  const model = useAppSelector(({ nfc }) =>
    nfc.isReplaceControlBoardFlow ? nfc.modelSerial.model : nfc.readable?.factory?.furnaceModel,
  );
  const { recipe, tier } = board;
  const values = useMemo(() => withStaged(board.values, staged), [board, staged]);
  const { rows, errors } = useMemo(() => formatData(values, recipe, tier), [values, recipe, tier]);
  const tonnageData = useMemo(() => tonnageDataOf(model ?? ''), [model]);
  /** What each airflow's dialog was left with: tonnage, CFM per ton, auto-select. */
  const [choices, setChoices] = useState<Record<string, AirflowChoice>>({});
  /** It counts until the airflow is changed in another way, such as by a favorite. */
  const choiceOf = (id: string) => (choices[id]?.value === rows[id]?.value ? choices[id] : undefined);

  const change = (changes: SettingValues) => dispatch(setNfcAllStagedData(stageChanges(staged, changes, board)));

  const dropChanges = () => {
    dispatch(setNfcSelectedFavorite(''));
    dispatch(resetNfcStagedData());
  };

  /** Says of a setting whether the board holds something else than these values. */
  const differsFrom = (others: SettingValues) => (id: string) => {
    const value = board.values[id] ?? 0;
    return !isSameSetting(id, value, others[id] ?? value, recipe);
  };
  const isChanged = differsFrom(values);

  return {
    board,
    values,
    rows,
    errors,
    isChanged,
    hasChanges: Object.keys(board.values).some(isChanged),
    /** Whether the board is set otherwise than it left the factory. */
    canReset: Object.keys(board.values)
      .filter((id) => id !== 'componentTestActivation')
      .some(differsFrom(getResetValues(recipe, tier))),
    change,
    /** What the dialog of a setting starts from. */
    airflowSources: (id: string) => ({
      tonnageData,
      cfm: cfmOfSteps(recipe),
      highStep: Object.values(rows).find((row) => lowAirflowOf[row.id] === id)?.value,
      kept: choiceOf(id),
    }),
    /** Takes what a dialog was left with. A low airflow that follows its high one changes with it. */
    confirm: (id: string, choice: AirflowChoice) => {
      const confirmed = { [id]: choice };
      const lowId = lowAirflowOf[id] ?? '';
      const low = choiceOf(lowId);
      const followed = low?.isAutoSelected && lowStep(lowId, choice.value, tonnageData);
      if (followed) confirmed[lowId] = { ...low, value: followed };
      setChoices({ ...choices, ...confirmed });
      change(Object.fromEntries(Object.entries(confirmed).map(([changed, { value }]) => [changed, value])));
    },
    applyFavorite: ({ label, settings }: Favorite) => {
      dispatch(setNfcAllStagedData(stageChanges({}, settings, board)));
      dispatch(setNfcSelectedFavorite(label));
    },
    /** Back to the board's own values. */
    dropChanges,
    resetToDefault: () => {
      dropChanges();
      setFactoryDefaultSettings();
    },
  };
}
