/*
 * Turns a raw status record into lines of label and text, following the rows for its kind of
 * product. The ranges of all rows are checked before any line is built, since one broken sensor
 * also affects rows that depend on it, wherever they stand. After that each row is settled by the
 * first rule that fits its value.
 */
import { t } from '@/core/texts/i18n';
import { capitalizeWords, isFilled } from '../reading/wording';
import { type Presentation, type StatusRow, statusRows } from './statusRows';

export type StatusLine = { label: string; text: string; isImplausible?: boolean };

const isSwitch = (value: string) => value === t('productStatus.on') || value === t('productStatus.off');
const isMissing = (value: unknown) => !isFilled(value) || value === t('productStatus.na');

/**
 * An absent field or a word becomes NaN, for which both comparisons are false, so neither counts
 * as a broken sensor.
 */
const isBeyond = (value: unknown, { plausible }: StatusRow) =>
  plausible !== undefined && (Number(value) < plausible.min || Number(value) > plausible.max);

const isAtLimit = (value: unknown, { plausible }: StatusRow) =>
  Boolean(plausible?.hidesLimits && [plausible.min, plausible.max].includes(Number(value)));

function plainText(value: string, { write, unit = '' }: StatusRow) {
  if (write) return write(value);
  // Cuts instead of rounding: "72.9" gives 72, and "-0.4" gives -0, which is written as "0".
  const whole = Number.parseInt(value, 10);
  return `${Number.isNaN(whole) ? capitalizeWords(value) : whole} ${unit}`.trim();
}

/** A status record as the screen shows it. Only co-branded units have a `stage`; they keep their rows without values. */
export function describeStatus(presentation: Presentation, record: Record<string, unknown>) {
  const rows = statusRows[presentation];
  const isCoBranded = presentation === 'coBrandedIndoor' || presentation === 'coBrandedOutdoor';
  const stage = isCoBranded && isFilled(record.stage) ? String(record.stage) : undefined;
  const hasBrokenSensor = rows.some((row) => isBeyond(record[row.key], row));

  const lines = rows.flatMap((row): StatusLine[] => {
    const label = capitalizeWords(row.label);
    if (isMissing(record[row.key]) || (isCoBranded && !stage)) return isCoBranded ? [{ label, text: '-' }] : [];
    const value = String(record[row.key]);
    if (isSwitch(value)) return [{ label, text: value }];
    if (isBeyond(value, row) || isAtLimit(value, row) || (row.followsSensors && hasBrokenSensor))
      return [{ label, text: `--${row.unit}`, isImplausible: true }];
    return [{ label, text: plainText(value, row) }];
  });
  return { lines, stage, hasBrokenSensor };
}
