/*
 * Turns table 3 payloads into named values: sensor readings, unit data and diagnostic codes.
 * Blocks whose fields have fixed places are records, which can also encode. The stored codes and
 * the fault history are lists, so they are functions that first cut the payload into equal
 * stretches, and they only decode. Block 10 has one layout for the outdoor unit and another for
 * the furnace, so the caller must pick by the board that answered. A record leaves out fields that
 * its payload doesn't reach, so readers must expect gaps.
 */
import { type Bytes, unsign4Byte } from '../../bytes/codecs';
import { ascii, type Codec, uint8, uint16 } from '../../bytes/section';
import { getKeyByValue } from '../getKeyByValue';
import { fixed8_8, fixed12_4, record, stretches } from './record';

export type SensorStatus = 'SC_NOT_VALID' | 'SC_VALID' | 'SC_OPEN' | 'SC_SHORT';

/**
 * Bytes 2 and 3 and those above 5 have no name here, so they read as undefined.
 */
const statusNames: Record<number, SensorStatus> = { 0: 'SC_NOT_VALID', 1: 'SC_VALID', 4: 'SC_OPEN', 5: 'SC_SHORT' };

const status: Codec<SensorStatus | undefined> = {
  size: 1,
  // For a byte without a name the field is still in the decoded record, with undefined as its
  // value. It is missing altogether only where the payload ended before it.
  read: (bytes) => statusNames[uint8.read(bytes)],
  // Object keys are strings, so the key that is found has to become a number again: SC_SHORT is
  // written as 5.
  write: (name) => [Number(getKeyByValue(statusNames, name))],
};

/**
 * Keeps bits 0 to 2 of the byte, so 29 reads as 5. Only reading is narrowed: `write` is still that
 * of uint8, and encoding a decoded value doesn't bring the upper five bits back.
 */
const lowThreeBits: Codec<number> = { ...uint8, read: (bytes) => uint8.read(bytes) % 8 };

/** Temperatures of the outdoor control, in °F. */
export const table3Block2 = record({
  oatStatus: { at: 0, as: status },
  dtcOat: { at: 1, as: uint8 },
  oatValue: { at: 2, as: fixed12_4 },
  octStatus: { at: 4, as: status },
  dtcOct: { at: 5, as: uint8 },
  octValue: { at: 6, as: fixed12_4 },
  /** The suction line. */
  altStatus: { at: 8, as: status },
  dtcOst: { at: 9, as: uint8 },
  altValue: { at: 10, as: fixed12_4 },
  suctionSuperheatStatus: { at: 12, as: status },
  suctionSuperheatType: { at: 13, as: uint8 },
  suctionSuperheatValue: { at: 14, as: fixed8_8 },
  dischargeSuperheatStatus: { at: 16, as: status },
  dischargeSuperheatType: { at: 17, as: uint8 },
  dischargeSuperheatValue: { at: 18, as: fixed8_8 },
  /** The discharge line. */
  dltStatus: { at: 20, as: status },
  dtcODt: { at: 21, as: uint8 },
  dltValue: { at: 22, as: fixed12_4 },
  therm1Status: { at: 32, as: status },
  dtcTherm1: { at: 33, as: uint8 },
  therm1Value: { at: 34, as: fixed12_4 },
  suctionSaturationStatus: { at: 48, as: status },
  dtcSucSat: { at: 49, as: uint8 },
  suctionSaturationTemperature: { at: 50, as: fixed12_4 },
  dischargeSaturationStatus: { at: 52, as: status },
  dtcDisSat: { at: 53, as: uint8 },
  dischargeSaturationTempterature: { at: 54, as: fixed12_4 },
});

/** Pressures of the outdoor control, in PSI. */
export const pcmTable3Block3 = record({
  suctionPressureStatus: { at: 0, as: status },
  suctionPressureType: { at: 1, as: uint8 },
  suctionPressure: { at: 2, as: fixed12_4 },
  dischargePressureStatus: { at: 4, as: status },
  dischargePressureType: { at: 5, as: uint8 },
  dischargePressure: { at: 6, as: fixed12_4 },
});

/**
 * Bytes 0 to 3 and 8 to 11 belong to no field, and `encode` starts from zeros there. A payload of
 * 8 bytes gives the line voltage alone, since the lockout minutes need 16.
 */
export const pcmTable3Block4 = record({
  lineVoltageStatus: { at: 4, as: status },
  lineVoltageType: { at: 5, as: uint8 },
  lineVoltage: { at: 6, as: uint16 },
  lockoutStatus: { at: 12, as: status },
  lockoutType: { at: 13, as: uint8 },
  lockoutMinutes: { at: 14, as: uint16 },
});

/** What kind of outdoor unit this is. */
export const pcmTable3Block10 = record({
  equipmentType: { at: 0, as: uint8 },
  /** Twelve for each ton. */
  capacity: { at: 7, as: uint8 },
});

/** What kind of furnace the indoor control runs. */
export const table3Block10 = record({
  furnaceStyle: { at: 0, as: uint8 },
  recipeNumber: { at: 1, as: uint16 },
  stagesOfHeat: { at: 3, as: uint8 },
  stagesOfCooling: { at: 4, as: uint8 },
  capacityType: { at: 5, as: uint8 },
  minHeatCapacity: { at: 6, as: uint8 },
  modelNumberHeatCap: { at: 7, as: uint8 },
  twoZoneModuleStatus: { at: 8, as: uint8 },
  refrigerantType: { at: 9, as: uint8 },
  motorType: { at: 10, as: uint8 },
  motorSize: { at: 11, as: uint8 },
  motorOneSWRev: { at: 12, as: uint8 },
  motorTwoContType: { at: 13, as: uint8 },
});

/**
 * Seven codes come first, then their types in the same order, so a type stands seven bytes after
 * its code: the third code is at 2 and its type at 9. A payload of 10 bytes therefore holds all
 * the codes but only the first three types.
 */
export const table3Block13 = record({
  highestPriorityActiveDiagnosticCode: { at: 0, as: uint8 },
  secondHighestPriorityActiveDiagnosticCode: { at: 1, as: uint8 },
  thirdHighestPriorityActiveDiagnosticCode: { at: 2, as: uint8 },
  fourthHightestPriorityActiveDiagnosticCode: { at: 3, as: uint8 },
  fifthHightestPriorityActiveDiagnosticCode: { at: 4, as: uint8 },
  sixthHightestPriorityActiveDiagnosticCode: { at: 5, as: uint8 },
  seventhHightestPriorityActiveDiagnosticCode: { at: 6, as: uint8 },
  highestPriorityActiveDiagCodeType: { at: 7, as: uint8 },
  secondHighestPriorityActiveDiagCodeType: { at: 8, as: uint8 },
  thirdHighestPriorityActiveDiagCodeType: { at: 9, as: uint8 },
  fourthHightestPriorityActiveDiagCodeType: { at: 10, as: uint8 },
  fifthHightestPriorityActiveDiagCodeType: { at: 11, as: uint8 },
  sixthHightestPriorityActiveDiagCodeType: { at: 12, as: uint8 },
  seventhHightestPriorityActiveDiagCodeType: { at: 13, as: uint8 },
});

/** Stored codes, each one byte, with what follows it in its stretch as the count. */
const storedCodes = (bytes: Bytes, size: number, countName: string): Record<string, number> =>
  Object.fromEntries(
    stretches(bytes, size).flatMap(([id, ...count], index) => [
      [`nvCodes${index}CodeId`, id],
      ...(count.length ? [[`nvCodes${index}${countName}`, unsign4Byte(count)]] : []),
    ]),
  );

/**
 * Pairs of code and count. 159 is odd, so a full payload gives 80 codes but only 79 counts: the
 * last stretch is a lone code and gets no count. The bytes 16, 3, 24 give `nvCodes0CodeId` 16 with
 * its count, then `nvCodes1CodeId` 24 without one.
 */
export const table3Block14 = (payload: Bytes) => storedCodes(payload.slice(0, 159), 2, 'Count');

/**
 * Here two bytes of count follow each code. The payload isn't capped, and where it ends after a
 * code, that code has no count.
 */
export const table3Block15 = (payload: Bytes) => storedCodes(payload, 3, 'LifetimeCount');

/** Table 3 block 22 is a list of these. */
export const activeFault = record({
  diagnosticCodeId: { at: 0, as: uint8 },
  expansionCode: { at: 1, as: uint8 },
  codeType: { at: 2, as: uint8 },
  hour: { at: 3, as: uint8 },
  minute: { at: 4, as: uint8 },
  day: { at: 5, as: uint8 },
  month: { at: 6, as: uint8 },
  year: { at: 7, as: uint8 },
});

/** A fault of the history, with how the unit ran at that moment. */
export const loggedFault = record({
  diagnosticCodeId: { at: 0, as: uint8 },
  hour: { at: 1, as: uint8 },
  minute: { at: 2, as: uint8 },
  day: { at: 3, as: uint8 },
  month: { at: 4, as: uint8 },
  year: { at: 5, as: uint8 },
  oat: { at: 6, as: uint16 },
  oct: { at: 8, as: uint16 },
  validity: { at: 10, as: uint8 },
  superheat: { at: 11, as: uint8 },
  dischargeTemp: { at: 12, as: uint8 },
  exvhPosition: { at: 13, as: uint8 },
  lineVoltage: { at: 14, as: uint8 },
  power: { at: 15, as: uint16 },
  phaseAmp: { at: 17, as: uint8 },
  compressorRPM: { at: 18, as: uint16 },
  fanRPM: { at: 20, as: uint16 },
  vfdTripCode: { at: 22, as: uint8 },
  vfdErrorCode: { at: 23, as: uint16 },
  vfdIPMTemperature: { at: 25, as: uint8 },
  codeType: { at: 27, as: lowThreeBits },
  expansionCode: { at: 28, as: uint8 },
  dischargePressure: { at: 29, as: uint16 },
  indoorAirFlow: { at: 31, as: uint16 },
  suctionPressure: { at: 33, as: uint8 },
});

/** The history begins with a count, but its length tells how many faults there are. */
export const loggedFaultBytes = (payload: Bytes) => stretches(payload.slice(1), loggedFault.size);

/**
 * Faults stand under their index from 0, beside the count that the board gave. The two can differ,
 * because the faults come from the length: 69 bytes are one count and two faults of 34 bytes. A
 * shorter last stretch becomes a fault without its later fields, and an empty payload gives a
 * count of 0 and no faults.
 */
export const table3Block23 = (
  payload: Bytes,
): Record<number, ReturnType<typeof loggedFault>> & { numberOfCodesLogged: number } => ({
  ...Object.fromEntries(loggedFaultBytes(payload).map(loggedFault).entries()),
  numberOfCodesLogged: payload[0] ?? 0,
});

/**
 * The text counts as reached only when all 40 bytes are there. A payload of 30 bytes gives number
 * and type but no description, not a shortened one.
 */
export const table3Block28 = record({
  diagnosticCodeNumber: { at: 0, as: uint8 },
  diagnosticType: { at: 1, as: uint8 },
  diagnosticDescription: { at: 2, as: ascii(38) },
});
