import type { BusName } from '../bus/busAddresses';
import { readCommand } from '../bus/frames';
import { hasLost } from '../hasLost';
import { readBlock } from '../transport/TRModule2';
import { Ended } from '../transport/waits';
import {
  formatParametersList,
  type ParameterSection,
  type ParameterSource,
  parameterSources,
  type Readings,
} from './parameterRows';

/** Of the last load that came through. */
let known: { readings: Readings; sections: ParameterSection[]; at: Date } | undefined;

const listeners = new Set<() => void>();

function keep(load: typeof known) {
  known = load;
  for (const listener of listeners) listener();
}

const ofWallControl: ParameterSource[] = ['utility', 'demand'];
const ofOutdoorControlOnly: ParameterSource[] = ['supply', 'speeds'];

/** A unit may have no wall control. So its silence is no failure, and the keep-alive must not ask it afterwards. */
async function readWallControl(serial: string, table: number, block: number) {
  try {
    const command = { ...readCommand('wallControl', table, block), source: 'wallControl' } as const;
    return await readBlock(serial, command, 'bluetoothModule');
  } catch (error) {
    if (error instanceof Ended) throw error;
    return undefined;
  }
}

/** How an outdoor unit runs: speeds, temperatures, pressures, the drive. */
export const SystemParametersService = {
  /** A failure leaves the list and its time as they were. So does a refusal of what was told before. */
  async loadAllParams(serialNumber: string, destination: BusName) {
    const readings: Readings = {};
    for (const source of Object.keys(parameterSources) as ParameterSource[]) {
      if (destination !== 'pcm' && ofOutdoorControlOnly.includes(source)) continue;
      const { table, block, record } = parameterSources[source];
      const payload = ofWallControl.includes(source)
        ? await readWallControl(serialNumber, table, block)
        : await readBlock(serialNumber, readCommand(destination, table, block), destination);
      const told = record(payload ?? []);
      if (payload && hasLost(known?.readings[source], told)) throw new Error(`The unit has refused its ${source}`);
      Object.assign(readings, { [source]: told });
    }
    keep({ readings, sections: formatParametersList(readings), at: new Date() });
  },

  getSystemParametersList: () => known?.sections ?? null,
  getLastUpdatedDate: () => known?.at ?? null,

  /** Before another unit is paired. */
  clearData: () => keep(undefined),

  /** Tells of each load, whoever has asked for it. Returns the way to stop that. */
  watch(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
