import { buildConfiguration } from '@/platform/buildConfiguration';
import { send } from '../rest/sendRequest';
import { flag, listOf, mapOf, number, type Reader, record, text, texts } from '../rest/soundAnswer';

/** Both ends belong to it. */
export type Range = { min: number; max: number };

/** How one setting may be changed. It is editable only with `options`, which are sent back as they stand. */
export type EditConfigParam = Partial<Range> & {
  /** "numberInput" for a number within `min` and `max`. */
  type?: string;
  options?: string[];
  step?: number;
  /** The `readOnly` flag in the configuration's answer can withdraw the setting. */
  useApiEdit?: boolean;
};

/** By the names of the settings. */
export type EditRules = Partial<Record<string, EditConfigParam>>;

type RuleSet = { wallControl?: EditRules & { zones?: EditRules }; indoorUnit?: EditRules; outdoorUnit?: EditRules };

export type ConditionName =
  | 'heatToSetPoint'
  | 'coolToSetPoint'
  | 'indoorTemperature'
  | 'outdoorTemperature'
  | 'indoorHumidity'
  | 'outdoorHumidity';

/** Rules that the connected systems' back-end publishes as one document. Every part of it may be missing. */
export type ControlConfigParams = {
  controlConfigEditParams?: { ecobee?: RuleSet; solvane?: RuleSet };
  /** What readings are plausible, in the unit in which they arrive. */
  systemConditionsParams?: Partial<Record<ConditionName, Range>>;
  /** The live readings of a remote test, by the keys of `DiagnosticsParamsInfo`. `type` is "IDU" or "ODU". */
  systemDiagnosticsParams?: Record<string, Range & { unit: string; type: string }>;
  /** `minRequiredVersion` is the lowest version of the app that may run, such as 5.4.1. */
  forceUpdateVersion?: { minRequiredVersion: string; featureDescription?: string };
};

const rules = mapOf(
  record({ type: text, options: listOf(text), min: number, max: number, step: number, useApiEdit: flag }),
);
const wallControlRules: Reader<RuleSet['wallControl']> = (sent) => {
  const { zones } = record({ zones: rules })(sent) ?? {};
  return { ...rules(sent), zones };
};
const ruleSet = record({ wallControl: wallControlRules, indoorUnit: rules, outdoorUnit: rules });
const range = { min: number, max: number };

const controlConfigParams: Reader<ControlConfigParams> = record({
  controlConfigEditParams: record({ ecobee: ruleSet, solvane: ruleSet }),
  systemConditionsParams: mapOf(record(range, 'min', 'max')),
  systemDiagnosticsParams: mapOf(record({ ...range, ...texts('unit', 'type') }, 'min', 'max', 'unit', 'type')),
  forceUpdateVersion: record(texts('minRequiredVersion', 'featureDescription'), 'minRequiredVersion'),
});

/** Where each live reading of a remote test stands among those of its unit: the lower, the earlier. */
export const DiagnosticsParamsInfo = {
  deltaT: 10,
  blowerRpm: 20,
  furnaceBlowerRpm: 20,
  fanCoilBlowerRpm: 20,
  furnaceDeltaT: 20,
  fanCoilDeltaT: 20,
  returnAirTemperature: 30,
  supplyAirTemperature: 40,
  suctionPressure: 10,
  suctionTemperature: 20,
  superHeat: 30,
  liquidLinePressure: 40,
  liquidLineTemperature: 50,
  outdoorTemperature: 60,
  subCooling: 70,
} as const;

/** Fetches the document anew at each call. Rejects when that fails, or no answer comes. */
export async function getControlConfigParams(): Promise<{ data: ControlConfigParams }> {
  const sent = await send(buildConfiguration.ORBIS_EDIT_CONFIG ?? '', { cache: 'no-store' }, (answer) => answer.json());
  const data = controlConfigParams(sent);
  if (!data) throw new Error('The edit configuration is no document');
  return { data };
}
