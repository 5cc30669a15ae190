/*
 * Turns decoded fault records into the rows of a fault list, looking up each code pair in the
 * fault table and adding the type's name and the time. What can't be resolved is left out or
 * blank, but the row stays.
 */
import { DateTime } from 'luxon';
import type { FaultTable } from '@/core/data/faults';
import { t } from '@/core/texts/i18n';
import { equipmentTime } from '../../bytes/codecs';
import type { FaultDetail } from '../moduleRecords';
import type { activeFault } from '../records/blockDecoders';

type FaultRecord = ReturnType<typeof activeFault.decode>;

export const localFault = 4;

const typeNames = { 1: 'systemEvent', 2: 'systemFault', 3: 'systemMalfunction', [localFault]: 'localFault' } as const;

function timeOf({ year, month, day, hour, minute }: FaultRecord) {
  const time = equipmentTime(year, month, day, hour, minute);
  // A date that doesn't exist, such as 2/29/23, gives null here. The year is printed as the board
  // tells it, so 0 stays "0".
  return time ? `${month}/${day}/${year} ${time.toLocaleString(DateTime.TIME_SIMPLE)}` : null;
}

/** One row for each slot that isn't empty, in the board's order. */
export const faultRows = (records: FaultRecord[], table: FaultTable): FaultDetail[] =>
  records
    .filter(({ diagnosticCodeId }) => diagnosticCodeId !== 0)
    .map((record) => {
      // The table's keys have at least two digits: 6 becomes "06", while 123 stays "123".
      const expansionCode = String(record.expansionCode).padStart(2, '0');
      const entry = table[record.diagnosticCodeId]?.[expansionCode];
      const type = typeNames[record.codeType as keyof typeof typeNames];
      return {
        diagnosticCode: record.diagnosticCodeId,
        expansionCode,
        ...(type && { diagnosticCodeType: t(`bluetooth.faults.types.${type}`) }),
        description: entry?.description ?? '',
        zingtreeUrl: entry?.url ?? '',
        time: timeOf(record),
      };
    });
