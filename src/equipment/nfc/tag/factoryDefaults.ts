import { setNfcAllStagedData } from '../../../app/store/slices/nfcSlice';
import { dispatch, getState } from '../../../app/store/storeAccess';
import { getCFADefaultValue, settingTable } from '../../installer/settings/factoryDefaults';
import { NFCTierLevel } from '../maps/boardTables';

/** Settings that go back to their first choice, whatever the recipe says. */
const firstChoices = [
  'orientation',
  'twinning',
  'ratSatSelection',
  'gToggleSelection',
  'coolThermostatType',
  'heatThermostatType',
];
const deluxeFirstChoices = ['heatAirflowOption', 'cfmDisplay', 'inducerBoost'];

/**
 * Stages the factory value of every setting; what was staged before keeps its value. A replacement board needs none of
 * it: its settings are written from the factory defaults anyway.
 */
export function setFactoryDefaultSettings() {
  const { isReplaceControlBoardFlow, readable, stagedData, tier } = getState().nfc;
  if (isReplaceControlBoardFlow) return;

  const table = settingTable(tier);
  const values: Record<string, number | string> = {};
  for (const [id, entry] of Object.entries(readable?.recipe ?? {})) {
    if (!table[id]) continue;
    if (id === 'gToggleCFN2' || id === 'gToggleCFN3') values[id] = getCFADefaultValue(readable?.recipe, tier, id) ?? 0;
    else if (typeof entry === 'number') values[id] = entry;
    else values[id] = (entry as { default?: number }).default ?? 0;
  }
  for (const id of firstChoices) values[id] = 0;
  if (tier === NFCTierLevel.deluxe) for (const id of deluxeFirstChoices) values[id] = 0;
  for (const [id, { value }] of Object.entries(stagedData)) values[id] = value;

  const staged = Object.entries(values).map(([id, value]) => {
    const { title = '', sortOrder = 0 } = table[id] ?? {};
    return [id, { id, label: title, value, order: sortOrder }];
  });
  dispatch(setNfcAllStagedData(Object.fromEntries(staged)));
}
