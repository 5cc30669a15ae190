import { accessory_output, fanType as fanTypes } from '@/core/constants/enums';
import { entryOf } from '../../model/entryOf';
import { subSystems } from '../../model/subSystems';
import type { Wire } from './wires';

export type Wiring = { subSystemType?: string; fanType?: string; accessory?: string; hasFanCoil?: boolean };

/** Of equipment that isn't known, only the power. */
export function connectedWires({ subSystemType, fanType, accessory, hasFanCoil }: Wiring): Wire[] {
  const power: Wire[] = ['RC', 'RH', 'C'];
  const equipment = entryOf(subSystems, subSystemType);
  if (!equipment) return power;

  const { system, cool, heat, aux } = equipment;
  // A heat pump heats with its compressor: W2/O turns its valve, and the A terminals run the auxiliary heat.
  const isHeatPump = system !== 'standard';
  const hasAccessory = accessory !== undefined && accessory !== accessory_output.NONE;
  const others: [Wire, boolean | undefined][] = [
    ['W1/A1', (isHeatPump ? aux : heat) > 0],
    ['W2/O', isHeatPump || heat === 2],
    ['G', cool > 0 || fanType === fanTypes.ELECTRIC || hasFanCoil],
    ['Y1', cool > 0],
    ['Y2/A2', cool === 2 || aux === 2],
    ['ACC1', hasAccessory],
    ['ACC2', hasAccessory],
  ];
  return [...power, ...others.filter(([, isConnected]) => isConnected).map(([wire]) => wire)];
}
