/** The operating parameters of an outdoor unit: where each comes from, and how it reads. */
import { t } from '@/core/texts/i18n';
import { splitToBytes } from '../../bytes/codecs';
import type { Codec } from '../../bytes/section';
import * as records from '../records/blockDecoders';
import { fixed8_8, fixed12_4 } from '../records/record';

/** In the order in which they are read. */
export const parameterSources = {
  unit: { table: 3, block: 10, record: records.pcmTable3Block10 },
  temperatures: { table: 3, block: 2, record: records.table3Block2 },
  pressures: { table: 3, block: 3, record: records.pcmTable3Block3 },
  supply: { table: 3, block: 4, record: records.pcmTable3Block4 },
  speeds: { table: 6, block: 4, record: records.pcmTable6Block4 },
  operation: { table: 6, block: 5, record: records.pcmTable6Block5 },
  valves: { table: 6, block: 8, record: records.pcmTable6Block8 },
  drive: { table: 6, block: 10, record: records.table6Block10 },
  utility: { table: 47, block: 13, record: records.table47Block13 },
  demand: { table: 49, block: 50, record: records.table49Block50 },
};

/**
 * A new entry in `parameterSources` joins this type, and also the load loop that goes through its
 * keys, but it shows nothing until a row below names it.
 */
export type ParameterSource = keyof typeof parameterSources;

/** A field that the board didn't give is missing. */
export type Readings = {
  /**
   * Two kinds of absence meet here. A source that wasn't asked has no key at all, while one that
   * was asked in vain has an object whose fields are missing. `textOf` treats them differently.
   */
  [Source in ParameterSource]?: Partial<ReturnType<(typeof parameterSources)[Source]['record']>>;
};

export type ParameterSection = { title: string; data: { label: string; value: string }[] };

const unknown = '--';
const heatPump = 3;
const airConditioner = 4;
/**
 * `capacity` counts 12 for each ton, so 60 is five tons and 48 is four.
 */
const fiveTons = 60;

/** A status that has no name doesn't speak against the value. */
const number =
  (decimals: number, unit = '') =>
  (value: number | undefined, status: records.SensorStatus = 'SC_VALID') =>
    value === undefined || status !== 'SC_VALID' ? unknown : value.toFixed(decimals).replace(/^-(?=[0.]+$)/, '') + unit;

/**
 * These formatters round with `toFixed` and drop the minus of a result that is all zeros: -0.25
 * with no decimals would be "-0" and reads "0", while -5.5 reads "-6".
 */
const whole = number(0);
const percent = number(0, '%');
const psi = number(0, ' PSI');
const formatTemperature = (decimals: number) => number(decimals, ' °F');

/** A reading that only some units have. */
function onlyIf(kind: number | undefined, wanted: number, text: string) {
  // As long as the kind is unknown, nobody can tell whether the reading applies, so it shows as
  // unknown even if a value came. A kind that is known and different makes it not applicable.
  if (kind === undefined) return unknown;
  return kind === wanted ? text : t('bluetooth.system.notApplicable');
}

/** The drive's words have a scale that its record leaves off. */
const inScale = (scale: Codec<number>, word?: number) => (word === undefined ? word : scale.read(splitToBytes(word)));

type Word = 'on' | 'off' | 'yes' | 'no' | 'heating' | 'cooling';

/**
 * The code is an index into the pair: 0 takes the first word, 1 the second. A missing code becomes
 * -1, which like any code above 1 finds no word, and the row then shows "--".
 */
function named(code: number | undefined, words: [Word, Word]) {
  const word = words[code ?? -1];
  return word && t(`bluetooth.system.${word}`);
}

/**
 * Gives the label of the status row, not its value. An air conditioner is called cooling whatever
 * its operation record says. A heat pump needs a known mode, and without one, or for another kind
 * of unit, the result is undefined and the plain label is used.
 */
function unitStatus({ unit, operation }: Readings) {
  if (unit?.equipmentType === airConditioner) {
    return `${t('bluetooth.system.airConditioner')} ${t('bluetooth.system.cooling')}`;
  }
  const mode = named(operation?.unitStatus, ['heating', 'cooling']);
  return unit?.equipmentType === heatPump && mode ? `${t('bluetooth.system.heatPump')} ${mode}` : undefined;
}

/**
 * Binds a label to the one source that decides whether the row exists. `all` lets the text use
 * other sources too, as the valve rows do with the unit's kind.
 */
const row = <const Label extends string, Source extends ParameterSource>(
  label: Label,
  source: Source,
  text: (fields: NonNullable<Readings[Source]>, all: Readings) => string | undefined,
) => ({
  label,
  /** Nothing when the source wasn't asked. */
  textOf(all: Readings) {
    const fields = all[source];
    // An object without fields is still truthy, so a refused source keeps its rows and they read
    // "--". Only a source that wasn't asked makes its rows vanish.
    return fields && (text(fields, all) ?? unknown);
  },
});

/**
 * The order here is the order on the screen. The status row hangs on `operation` but takes its
 * percentage from `demand`, so it stays, with "--", when no wall control answers. The drive's
 * words get their scale here: 5960 as 12.4 is 5960 / 16 = 372.5 V, and 3712 as 8.8 is 3712 / 256 =
 * 14.5 A.
 */
const rowsBySection = {
  refrigeration: [
    row('compressorRPM', 'speeds', (it) => whole(it.compressorRPM)),
    row('outdoorFanRPM', 'speeds', (it) => whole(it.outdoorFanRPM)),
    row('coilTemperature', 'temperatures', (it) => formatTemperature(0)(it.octValue, it.octStatus)),
    row('outsideTemperature', 'temperatures', (it) => formatTemperature(0)(it.oatValue, it.oatStatus)),
    row('suctionPressure', 'pressures', (it) => psi(it.suctionPressure, it.suctionPressureStatus)),
    row('suctionTemperature', 'temperatures', (it) => formatTemperature(0)(it.altValue, it.altStatus)),
    row('suctionSuperheat', 'temperatures', (it) =>
      formatTemperature(1)(it.suctionSuperheatValue, it.suctionSuperheatStatus),
    ),
    row('dischargePressure', 'pressures', (it) => psi(it.dischargePressure, it.dischargePressureStatus)),
    row('dischargeTemperature', 'temperatures', (it) => formatTemperature(0)(it.dltValue, it.dltStatus)),
    row('dischargeSuperheat', 'temperatures', (it) =>
      formatTemperature(2)(it.dischargeSuperheatValue, it.dischargeSuperheatStatus),
    ),
    row('heatingExv', 'valves', (it, { unit }) =>
      onlyIf(unit?.equipmentType, heatPump, percent(it.heatingExvPosition)),
    ),
    row('vaporInjectionExv', 'valves', (it, { unit }) =>
      onlyIf(unit?.capacity, fiveTons, percent(it.vaporInjectionExvPosition)),
    ),
  ],
  inverter: [
    row('lineVoltage', 'supply', (it) => number(0, ' V')(it.lineVoltage, it.lineVoltageStatus)),
    row('lineCurrent', 'drive', (it) => number(1, ' A')(inScale(fixed8_8, it.vfdStatusLevelsACAVELineCurrent))),
    row('busVoltage', 'drive', (it) => number(1, ' V')(inScale(fixed12_4, it.vfdStatusLevelsDCLinkVolt))),
    row('pfcmTemperature', 'drive', (it) => formatTemperature(1)(inScale(fixed12_4, it.vfdPFCMTemperature))),
    row('ipmTemperature', 'drive', (it) => formatTemperature(1)(inScale(fixed12_4, it.vfdIPMTemperature))),
  ],
  operational: [
    row('unitStatus', 'operation', (_, { demand }) => percent(demand?.heatPumpDemand)),
    row('lockoutTimer', 'supply', (it) =>
      number(0, ` ${t('bluetooth.system.minutes')}`)(it.lockoutMinutes, it.lockoutStatus),
    ),
    row('lowAmbientCooling', 'operation', (it) => named(it.lowAmbientCooling, ['off', 'on'])),
    row('curtailment', 'utility', (it) => named(it.curtailment, ['no', 'yes'])),
  ],
};

/**
 * The three sections are returned even when all rows of one have dropped out, so their positions
 * are fixed.
 */
export const formatParametersList = (readings: Readings): ParameterSection[] =>
  (['refrigeration', 'inverter', 'operational'] as const).map((section) => ({
    title: t(`bluetooth.system.${section}`),
    data: rowsBySection[section].flatMap(({ label, textOf }) => {
      const value = textOf(readings);
      const ownLabel = label === 'unitStatus' ? unitStatus(readings) : undefined;
      // "--" is a text like any other and keeps its row. Only an undefined or empty value removes
      // it.
      return value ? [{ label: ownLabel ?? t(`bluetooth.system.labels.${label}`), value }] : [];
    }),
  }));
