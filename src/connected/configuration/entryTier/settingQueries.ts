/** The small documents that read an entry-level thermostat: each asks for the settings that one kind of equipment has. */
import { gql, type TypedDocumentNode } from '@apollo/client';
import type { SubSystemType } from '@/core/constants/enums';
import { entryOf } from '@/thermostat/model/entryOf';

/** By the cloud's field names. */
export type CloudValues = Partial<Record<string, string | number | boolean | null>>;

/**
 * Both the answer and its data may be null, which useValues turns into an empty object. The
 * variables have to keep the names that documentOf declares.
 */
export type SettingQuery = TypedDocumentNode<
  { queryWallControlConfigBySerialNo: { data: CloudValues | null } | null },
  { id: string; systemType: string; dealerId: string }
>;

/**
 * Pieces of a selection, parted by spaces. The second of each pair includes the first stage, so a
 * type takes one of them and not both.
 */
const [heat1, heat2] = ['heatDeltaStage1', 'heatDeltaStage1 heatDeltaStage2'];
const [cool1, cool2] = ['coolDeltaStage1', 'coolDeltaStage1 coolDeltaStage2'];
const [aux1, aux2] = ['heatDeltaAuxStage1', 'heatDeltaAuxStage1 heatDeltaAuxStage2'];

const heating = 'heatingCycles maxHeatSetpoint fanPurgeHeat heatToSetPoint userModeSelection';
/**
 * Without lockouts this is 13 fields, and the gap left in the middle is only white space, which
 * GraphQL ignores.
 */
const both = (lockouts = '') => `
  heatingCycles coolingCycles ${lockouts} maxHeatSetpoint minCoolSetpoint deadband fanPurgeHeat fanPurgeCool
  dryMode overcoolSetpoint drymodeSetpoint heatToSetPoint coolToSetPoint userModeSelection`;
/**
 * Four more fields make 17. The types that use this are the same ones that ask for an auxiliary
 * heat delta.
 */
const withLockouts = both(
  'compressorOutdoorMinTemp auxHeatLockoutTemp compressorLockoutEnableDisable auxHeatLockoutEnableDisable',
);

/**
 * The Record type makes the compiler demand an entry for each SubSystemType. The order of the
 * fields is part of a document's text: "2 Stage w/Aux" and "2 Stage HP 1 Heat" give the same
 * document, but "1 Stage" and "1 Heat 1 Cool" give two, as their deltas are swapped.
 */
const subSystemFields: Record<SubSystemType, string> = {
  '0 Heat 1 Cool': `fanPurgeCool ${cool1} minCoolSetpoint coolToSetPoint coolingCycles
    dryMode drymodeSetpoint overcoolSetpoint userModeSelection`,
  '0 Heat 2 Cool': `${cool2} coolingCycles minCoolSetpoint fanPurgeCool
    dryMode overcoolSetpoint drymodeSetpoint coolToSetPoint userModeSelection`,
  '1 Heat 0 Cool': `${heat1} ${heating}`,
  '2 Heat 0 Cool': `${heat2} ${heating}`,
  '1 Heat 1 Cool': `${cool1} ${heat1} ${both()}`,
  '2 Heat 1 Cool': `${heat2} ${cool1} ${both()}`,
  '1 Heat 2 Cool': `${heat1} ${cool2} ${both()}`,
  '2 Heat 2 Cool': `${heat2} ${cool2} ${both()}`,
  '1 Stage': `${heat1} ${cool1} ${both()}`,
  '1 Stage w/Aux': `${heat1} ${cool1} ${aux1} ${withLockouts}`,
  '1 Stage w/ 2 Stage Aux': `${heat1} ${cool1} ${aux2} ${withLockouts}`,
  '2 Stage': `${heat2} ${cool2} ${both()}`,
  '2 Stage w/Aux': `${heat2} ${aux1} ${cool2} ${withLockouts}`,
  '1 Stage HP 1 Heat': `${heat1} ${aux1} ${cool1} ${withLockouts}`,
  '2 Stage HP 1 Heat': `${heat2} ${aux1} ${cool2} ${withLockouts}`,
  '1 Stage HP 2 Heat': `${heat1} ${aux2} ${cool1} ${withLockouts}`,
};

/**
 * None of these names occurs in subSystemFields, so the two answers can be merged without one
 * hiding a value of the other.
 */
const accessoryFields = {
  ventilation: 'ventilationPercentOnTime ventilationMaxIOTempDelta',
  humidifier: 'rhHumidificationSetpoint rhHumidifierControlOption',
  dehumidifier: 'rhDehumidificationSetpoint rhDehumidifierControlOption',
};

/** The same fields give the very same document. */
const documentOf = (fields: string): SettingQuery =>
  gql(`
    query queryWallControlConfigBySerialNo($id: String!, $systemType: String!, $dealerId: String!) {
      queryWallControlConfigBySerialNo(id: $id, systemType: $systemType, dealerId: $dealerId) {
        data { ${fields} }
      }
    }
  `);

/** None for an unknown type. */
export function determineSubSystemQuery(subSystemType: string) {
  const fields = entryOf(subSystemFields, subSystemType);
  // With undefined, useValues builds no request. The same document on each call matters as well,
  // since its useMemo depends on the query and would otherwise make a new reading function at each
  // render.
  return fields ? documentOf(fields) : undefined;
}

/** None without an accessory. One that the cloud doesn't name is asked for as a dehumidifier. */
export const determineAccessoryQuery = (accessory: string) =>
  accessory === 'none' ? undefined : documentOf(entryOf(accessoryFields, accessory) ?? accessoryFields.dehumidifier);
