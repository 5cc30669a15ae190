import { buildConfiguration } from '@/platform/buildConfiguration';
import type rawFaults from './faults.json';

/** A decision tree for equipment whose model number begins with `title`. "Heat Pump" is no such beginning. */
export type TroubleshootingTreeLink = { title: string; url: string };

export type FaultCodeEntry = {
  diagnosticCode: string;
  expansionCode: string;
  description: string;
  priority: string;
  category: string;
  /** The fault's decision tree, or empty. */
  url: string;
};

/** By diagnostic code, then by expansion code. Codes are texts: "01" and "1" are different. */
export type FaultTable = Readonly<Record<string, Readonly<Record<string, FaultCodeEntry>> | undefined>>;

export type FaultTables = {
  zingtreeVelmora: readonly TroubleshootingTreeLink[];
  zingtreeOstrel: readonly TroubleshootingTreeLink[];
  zingtreeSolvaneByFaultCode: FaultTable;
  zingtreeEntryTierFurnanceByFaultCode: FaultTable;
  deluxeTierByFaultCode: FaultTable;
  norvoByFaultCode: FaultTable;
};

const address = (path: string) =>
  path && buildConfiguration.TROUBLESHOOTING_URL ? buildConfiguration.TROUBLESHOOTING_URL + path : '';

const linked = <Entry extends { url: string }>(entry: Entry): Entry => ({ ...entry, url: address(entry.url) });

const linkedTable = (table: Record<string, Record<string, FaultCodeEntry>>): FaultTable =>
  Object.fromEntries(
    Object.entries(table).map(([diagnostic, entries]) => [
      diagnostic,
      Object.fromEntries(Object.entries(entries).map(([expansion, entry]) => [expansion, linked(entry)])),
    ]),
  );

let tables: FaultTables | undefined;

/** What the app knows about the faults of control boards. Read from its file at the first call. */
export function faultTables(): FaultTables {
  if (!tables) {
    const raw: typeof rawFaults = require('./faults.json');
    tables = {
      zingtreeVelmora: raw.zingtreeVelmora.map(linked),
      zingtreeOstrel: raw.zingtreeOstrel.map(linked),
      zingtreeSolvaneByFaultCode: linkedTable(raw.zingtreeSolvaneByFaultCode),
      zingtreeEntryTierFurnanceByFaultCode: linkedTable(raw.zingtreeEntryTierFurnanceByFaultCode),
      deluxeTierByFaultCode: linkedTable(raw.deluxeTierByFaultCode),
      norvoByFaultCode: linkedTable(raw.norvoByFaultCode),
    };
  }
  return tables;
}
