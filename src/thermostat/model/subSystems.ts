import type { SubSystemType, TestMode } from '@/core/constants/enums';

/** The rules' own word for a system type. Thermostat and cloud say "heatpump". */
export type SystemKey = 'standard' | 'heat_pump' | 'dual_fuel';

/** How many stages there are. A heat pump's compressor is `heat`; its electric heat or its furnace is `aux`. */
export type Equipment = { system: SystemKey; cool: number; heat: number; aux: number };

/** The equipment behind each sub-system type. Its settings and its stage tests follow from this. */
export const subSystems: Readonly<Record<SubSystemType, Equipment>> = {
  '0 Heat 1 Cool': { system: 'standard', cool: 1, heat: 0, aux: 0 },
  '0 Heat 2 Cool': { system: 'standard', cool: 2, heat: 0, aux: 0 },
  '1 Heat 0 Cool': { system: 'standard', cool: 0, heat: 1, aux: 0 },
  '2 Heat 0 Cool': { system: 'standard', cool: 0, heat: 2, aux: 0 },
  '1 Heat 1 Cool': { system: 'standard', cool: 1, heat: 1, aux: 0 },
  '2 Heat 1 Cool': { system: 'standard', cool: 1, heat: 2, aux: 0 },
  '1 Heat 2 Cool': { system: 'standard', cool: 2, heat: 1, aux: 0 },
  '2 Heat 2 Cool': { system: 'standard', cool: 2, heat: 2, aux: 0 },
  '1 Stage': { system: 'heat_pump', cool: 1, heat: 1, aux: 0 },
  '1 Stage w/Aux': { system: 'heat_pump', cool: 1, heat: 1, aux: 1 },
  '1 Stage w/ 2 Stage Aux': { system: 'heat_pump', cool: 1, heat: 1, aux: 2 },
  '2 Stage': { system: 'heat_pump', cool: 2, heat: 2, aux: 0 },
  '2 Stage w/Aux': { system: 'heat_pump', cool: 2, heat: 2, aux: 1 },
  '1 Stage HP 1 Heat': { system: 'dual_fuel', cool: 1, heat: 1, aux: 1 },
  '2 Stage HP 1 Heat': { system: 'dual_fuel', cool: 2, heat: 2, aux: 1 },
  '1 Stage HP 2 Heat': { system: 'dual_fuel', cool: 1, heat: 1, aux: 2 },
};

export const subSystemTypes = Object.keys(subSystems) as SubSystemType[];

export type Stage = Exclude<TestMode, 'S0'>;

export const stagesOf = ({ cool, heat, aux }: Equipment): Stage[] => [
  ...(['C1', 'C2'] as const).slice(0, cool),
  ...(['H1', 'H2'] as const).slice(0, heat),
  ...(['A1', 'A2'] as const).slice(0, aux),
];
