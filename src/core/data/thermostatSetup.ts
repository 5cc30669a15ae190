/** What the screens of a thermostat's set-up hand to each other. */
import type { FanType, TestMode } from '../constants/enums';

/** The equipment as the technician described it. The stages are their own labels, and absent where nobody asked. */
export type SystemSetupData = Record<'ac' | 'heatPump' | 'furnace' | 'fanCoil', boolean> & {
  selectedCoolStage: string;
  selectedHeatStage?: string;
  selectedElectricStage?: string;
  selectedFanStage?: FanType;
};

export type ThermostatSettingItem = {
  /** The setting's path. */
  configRoute: string;
  name: string;
  /** "ON" or "OFF" for a switch. Absent where the thermostat gave none. */
  value?: string | number | boolean;
  /** A text is the key of the setting whose value is the limit. */
  min: number | string;
  max: number | string;
  unit: string;
  resolution: number;
  isOnOff: boolean;
};

/** `isError`: one of its values is missing. */
export type ThermostatSettingGroup = { title: string; config: ThermostatSettingItem[]; isError: boolean };

/** One kind of test, with its one or two stages. `value` is its place among the others. */
export type TestingOption = {
  label: string;
  value: number;
  key: 'Heat' | 'Cool' | 'ElectricHeat';
  testModes: { name: Exclude<TestMode, 'S0'>; label: string }[];
};
