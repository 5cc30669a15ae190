import type { FaultCodeEntry, FaultTable, FaultTables } from './faults';
import { faultTables } from './faults';

const deluxe = 2;
const norvo = 3;

const tableNames: Record<number, keyof FaultTables & `${string}ByFaultCode`> = {
  [deluxe]: 'deluxeTierByFaultCode',
  [norvo]: 'norvoByFaultCode',
};

export type FoundFault = {
  /** Empty when the number has no digits before the expansion code. */
  diagnosticCode: string;
  expansionCode: string;
  /** Missing when the app knows nothing about this fault. */
  entry?: FaultCodeEntry;
};

/**
 * Splits a fault number, as a control board reports it, and looks it up in the table of the board's tier. The last digit
 * is the expansion code; on norvo boards the last two are: 5101 is 51 and "01".
 */
export function findFault(tier: number, number: number): FoundFault {
  const table: FaultTable = faultTables()[tableNames[tier] ?? 'zingtreeEntryTierFurnanceByFaultCode'];
  const digits = tier === norvo ? 2 : 1;
  const text = String(number).padStart(digits, '0');
  const diagnosticCode = text.slice(0, -digits);
  const expansionCode = text.slice(-digits);
  return { diagnosticCode, expansionCode, entry: table[diagnosticCode]?.[expansionCode] };
}
