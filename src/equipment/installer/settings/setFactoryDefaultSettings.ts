import { dispatch, getState } from '@/core/store/storeAccess';
import { getResetValues, settingTable } from '../../board/factoryDefaults';
import { setNfcAllStagedData } from '../../board/nfcSlice';

/**
 * Stages the factory value of every setting; what was staged before keeps its value. A replacement board needs none of
 * it: its settings are written from the factory defaults anyway.
 */
export function setFactoryDefaultSettings() {
  const { isReplaceControlBoardFlow, readable, stagedData, tier } = getState().nfc;
  if (isReplaceControlBoardFlow) return;

  const defaults = getResetValues(readable?.recipe, tier);
  const staged = Object.entries(settingTable(tier)).flatMap(([id, { title, sortOrder = 0 }]) => {
    const value = stagedData[id]?.value ?? defaults[id];
    return title && value !== undefined ? [{ id, label: title, value, order: sortOrder }] : [];
  });
  dispatch(setNfcAllStagedData(Object.fromEntries(staged.map((setting) => [setting.id, setting]))));
}
