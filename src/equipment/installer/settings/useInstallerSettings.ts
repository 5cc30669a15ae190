import { useMemo, useState } from 'react';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { resetNfcStagedData, setNfcAllStagedData, setNfcSelectedFavorite } from '../../../app/store/slices/nfcSlice';
import { setFactoryDefaultSettings } from '../../nfc/tag/factoryDefaults';
import { type AirflowChoice, lowAirflowOf, lowStep, tonnageDataOf } from '../airflow/airflowSuggestions';
import type { Favorite } from '../favoriteFiles';
import { selectBoardSettings } from './boardSettings';
import { getFactoryDefaults, settingTable } from './factoryDefaults';
import { cfmOfSteps, shownValue } from './settingLabels';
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
  /** Tonnage, CFM per ton and auto-select of each airflow, so that its dialog opens again as it was left. */
  const [sideChoices, setSideChoices] = useState<Record<string, Omit<AirflowChoice, 'value'>>>({});

  const change = (changes: SettingValues) => dispatch(setNfcAllStagedData(stageChanges(staged, changes, board)));

  const dropChanges = () => {
    setSideChoices({});
    dispatch(setNfcSelectedFavorite(''));
    dispatch(resetNfcStagedData());
  };

  const isChanged = (id: string) => {
    const value = board.values[id];
    return value !== undefined && values[id] !== value && values[id] !== shownValue(id, value, recipe);
  };

  return {
    board,
    values,
    rows,
    errors,
    isChanged,
    hasChanges: Object.keys(board.values).some(isChanged),
    /** Whether the board is set otherwise than it left the factory. */
    canReset: Object.entries(getFactoryDefaults(recipe, tier)).some(
      ([id, value]) => settingTable(tier)[id]?.title && id in board.values && board.values[id] !== value,
    ),
    change,
    /** What the dialog of a setting starts from. */
    airflowSources: (id: string) => ({
      tonnageData,
      cfm: cfmOfSteps(recipe),
      highStep: Object.values(rows).find((row) => lowAirflowOf[row.id] === id)?.value,
      kept: sideChoices[id],
    }),
    /** Takes what a dialog was left with. A low airflow that follows its high one changes with it. */
    confirm: (id: string, { value, ...choices }: AirflowChoice) => {
      const lowId = lowAirflowOf[id] ?? '';
      const low = sideChoices[lowId]?.isAutoSelected && lowStep(lowId, value, tonnageData);
      setSideChoices({ ...sideChoices, [id]: choices });
      change({ [id]: value, ...(low && { [lowId]: low }) });
    },
    applyFavorite: ({ label, settings }: Favorite) => {
      setSideChoices({});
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
