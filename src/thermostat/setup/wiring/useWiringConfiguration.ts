/*
 * Decides which equipment the wiring screen shows and writes it to the thermostat on request. A
 * finished description in the store comes first; otherwise the thermostat is read on arrival, and
 * a failed read can be retried. Applying a description writes the equipment before the fan and
 * change-over types, with a saved record of the unfinished work around both writes. Once all is
 * written, the pending choices are cleared and the screen is told.
 */
import { useState } from 'react';
import { useAppSelector } from '@/core/store/hooks';
import { dispatch, getState, saveState } from '@/core/store/storeAccess';
import { type Applied, setHalfApplied } from '../../halfAppliedSlice';
import type { LinkFailure } from '../../link/commandResult';
import { ignore } from '../../link/waiting';
import { reportedRules } from '../../model/ruleLookup';
import {
  getThermostatAccessoriesSelector,
  getThermostatChangeOverTypeSelector,
  getThermostatFanTypeSelector,
  getThermostatIsSystemDataAppliedSelector,
  getThermostatSelectedSystemTypeSelector,
  getThermostatSubSystemConfigSelector,
  getThermostatSystemDataSelector,
  noteEquipment,
  setChangeOverType,
  setFanType,
  setIsSystemDataApplied,
} from '../../thermostatSlice';
import { paths, readEach, writeSettings } from '../commands';
import { useArrival } from '../useArrival';
import { useThermostatTask } from '../useThermostatTask';
import { connectedWires } from './connectedWires';
import { chosenEquipmentRows, storedEquipmentRows } from './equipmentRows';

/**
 * Yields a complete configuration or throws, so that a partial answer ends in the retry dialog
 * instead of a wrong drawing.
 */
async function readConfiguration() {
  const read = await readEach('systemType', 'subSystemType', 'accessory', 'fanType');
  const { systemType, subSystemType, accessory, fanType } = read;
  // Heat pumps and equipment that only cools have no fan type.
  const lacksFanType = !fanType && reportedRules(systemType, subSystemType)?.fan_type;
  if (!systemType || !subSystemType || !accessory || lacksFanType) throw new Error('The configuration is incomplete');
  return { systemType, subSystemType, accessory, fanType };
}

/** Should it break off, even by the app's end, the next connection knows. */
async function writeInHalves(subSystemType: string, applied: Applied) {
  // Taken before the dispatch below, so `halfApplied` still holds any earlier record for this
  // thermostat.
  const { thermostat, halfApplied } = getState();
  const serialNumber = thermostat.thermostatSerialNumber;
  dispatch(setHalfApplied({ serialNumber, applied }));
  // Must finish before the first write; otherwise the app could end between the writes with
  // nothing saved about them.
  await saveState();
  // The failure becomes a value, because the record has to be settled before it is thrown on.
  const failure = await writeSettings(applied.equipment).then(ignore, (error: LinkFailure) => error);
  // A refusal changed nothing, so the earlier record returns. After success or any other failure
  // the equipment may be new, and test results of a different sub-system are dropped.
  if (failure?.kind === 'refused') dispatch(setHalfApplied({ serialNumber, applied: halfApplied[serialNumber] }));
  else dispatch(noteEquipment(subSystemType));
  if (failure) throw failure;
  if (Object.keys(applied.others).length > 0) await writeSettings(applied.others);
  // Reached only when both writes went through. A failure of the second one leaves the record
  // standing, just as a lost link during the first does.
  dispatch(setHalfApplied({ serialNumber }));
}

/** The equipment that was just described or, without a finished description, what the thermostat holds. */
export function useWiringConfiguration(isFromTesting: boolean, onApplied: () => void) {
  const systemData = useAppSelector(getThermostatSystemDataSelector);
  const fanType = useAppSelector(getThermostatFanTypeSelector);
  const changeOverType = useAppSelector(getThermostatChangeOverTypeSelector);
  const chosen = {
    systemType: useAppSelector(getThermostatSelectedSystemTypeSelector),
    subSystemType: useAppSelector(getThermostatSubSystemConfigSelector),
    accessory: useAppSelector(getThermostatAccessoriesSelector),
    fanType: systemData.selectedFanStage,
    hasFanCoil: systemData.fanCoil,
  };
  const [stored, setStored] = useState<Awaited<ReturnType<typeof readConfiguration>>>();
  const isApplied = useAppSelector(getThermostatIsSystemDataAppliedSelector);
  // Whoever looks for a fault must not be shown a description that was given up before it was written.
  const hasSelections = Object.keys(systemData).length > 0 && (isApplied || !isFromTesting);
  // Undefined as long as there is neither a usable description nor a finished read.
  const shown = hasSelections ? chosen : stored;
  const task = useThermostatTask();

  const read = () => task.readWithRetry(async () => setStored(await readConfiguration()));
  // Reads only when there is nothing to show, so returning to the screen keeps what was read
  // before.
  useArrival(() => shown || read());

  function apply() {
    // After a read that brought nothing, the button starts a new read instead of a write.
    if (!shown) return read();
    return task.write(async () => {
      // The order of the keys matters: a write command sends its values in the order in which they
      // stand.
      const equipment = { [paths.systemType]: shown.systemType, [paths.subSystemType]: shown.subSystemType };
      const others = {
        ...(fanType && { [paths.fanType]: fanType }),
        ...(changeOverType && { [paths.changeOverType]: changeOverType }),
      };
      if (hasSelections) await writeInHalves(shown.subSystemType, { equipment, others });
      else await writeSettings(equipment);
      // A failed write never gets here, so the choices survive for another try. Once cleared,
      // applying again finds `others` empty and skips the second write.
      dispatch(setFanType(null));
      dispatch(setChangeOverType(null));
      dispatch(setIsSystemDataApplied(hasSelections));
      onApplied();
    });
  }

  // With nothing known yet, `connectedWires` gets an empty object and returns just RC, RH and C.
  return {
    wires: connectedWires(shown ?? {}),
    rows: hasSelections
      ? chosenEquipmentRows(systemData, chosen.accessory)
      : storedEquipmentRows(stored?.subSystemType, stored?.accessory),
    apply,
    dialogs: task.dialogs,
  };
}
