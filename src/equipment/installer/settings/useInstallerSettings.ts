import { useMemo } from 'react';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { resetNfcStagedData, setNfcAllStagedData, setNfcSelectedFavorite } from '../../../app/store/slices/nfcSlice';
import type { Favorite } from '../favoriteFiles';
import { selectBoardSettings } from './boardSettings';
import { shownValue } from './settingLabels';
import { formatData, type SettingValues } from './settingRows';
import { stageChanges, withStaged } from './stagedSettings';

/** The installer settings as the board will hold them after the write, and the ways to change them. */
export function useInstallerSettings() {
  const dispatch = useAppDispatch();
  const board = useAppSelector(selectBoardSettings);
  const staged = useAppSelector(({ nfc }) => nfc.stagedData);
  const values = useMemo(() => withStaged(board.values, staged), [board, staged]);
  const { rows, errors } = useMemo(() => formatData(values, board.recipe, board.tier), [board, values]);

  return {
    board,
    values,
    rows,
    errors,
    /** Waits to be written. */
    isChanged: (id: string) =>
      id in staged &&
      values[id] !== board.values[id] &&
      values[id] !== shownValue(id, board.values[id] ?? 0, board.recipe),
    change: (changes: SettingValues) => dispatch(setNfcAllStagedData(stageChanges(staged, changes, board))),
    applyFavorite: ({ label, settings }: Favorite) => {
      dispatch(setNfcAllStagedData(stageChanges({}, settings, board)));
      dispatch(setNfcSelectedFavorite(label));
    },
    /** Back to the board's own values. */
    dropChanges: () => {
      dispatch(setNfcSelectedFavorite(''));
      dispatch(resetNfcStagedData());
    },
  };
}
