import { t } from '@/core/texts/i18n';
import { type ControlConfigParams, DiagnosticsParamsInfo } from '@/server/connectedSystems/controlConfigParams';
import { PARAMETER_PRESETS } from '@/server/connectedSystems/protocol';
import type { TestReading } from './readingMessages';

export type NormalRanges = NonNullable<ControlConfigParams['systemDiagnosticsParams']>;

/** One measurement with its normal range. */
export type DiagnosticsParam = {
  key: string;
  paramName: string;
  /** "IDU" or "ODU". */
  type: string;
  min: number;
  max: number;
  /** Missing until a reading brings a number. */
  value?: number;
  /** The value with its unit. */
  text: string;
  isOutside: boolean;
};

const keepsFraction = (key: string) => key === 'superHeat' || key === 'subCooling';

function measured(key: string, reading?: TestReading) {
  const text = String(reading?.[key]);
  const value = keepsFraction(key) ? Number.parseFloat(text) : Number.parseInt(text, 10);
  return Number.isFinite(value) ? value : undefined;
}

/** What matters while this device is tested, in the order in which it is shown. */
export function readoutsOf(device: string, ranges: NormalRanges, reading?: TestReading): DiagnosticsParam[] {
  const keys = [...(PARAMETER_PRESETS[device] ?? [])].sort(
    (one, other) => DiagnosticsParamsInfo[one] - DiagnosticsParamsInfo[other],
  );
  return keys.flatMap((key) => {
    const range = ranges[key];
    const unit = range && t(`orbis.testEquipment.units.${range.unit}`, { defaultValue: '' });
    if (!unit) return [];
    const { min, max, type } = range;
    const value = measured(key, reading);
    return {
      key,
      paramName: t(`orbis.testEquipment.diagnosticsParams.${key}`),
      type,
      min,
      max,
      value,
      text: `${(keepsFraction(key) ? value?.toFixed(2) : value) ?? '--'} ${unit}`,
      isOutside: value !== undefined && (value < min || value > max),
    };
  });
}
