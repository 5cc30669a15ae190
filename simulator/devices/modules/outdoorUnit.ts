/** The control board of a running outdoor unit, and the wall control that asks it for heat or cold. */
import * as records from '@/equipment/bluetooth/records/blockDecoders';
import { type Blocks, identityBlock } from './blocks';
import type { OutdoorPlan, PlannedFault } from './modulePlans';

const valid = 'SC_VALID';

/**
 * Splits at whatever isn't a digit, so '2026-12-21T06:42' gives 2026, 12, 21, 6 and 42, with no
 * shift of time zone. The record counts years from 2000: 2026 goes out as 26.
 */
function faultFields([diagnosticCodeId, expansionCode, codeType, time]: PlannedFault) {
  const [year = 0, month, day, hour, minute] = time.split(/\D/).map(Number);
  return { diagnosticCodeId, expansionCode, codeType, year: year - 2000, month, day, hour, minute };
}

/**
 * 3/22 has a fixed number of places. Two active faults fill the first two records and leave five
 * blank; an eighth fault would not be sent.
 */
const activeSlots = 7;

/**
 * The lists of faults and the firmware objects are the plan's own and are read anew at each read.
 * A change must be made in place: a new array put on the plan would not be seen here.
 */
export function outdoorControlBlocks({ unit, firmware, kind, tons, activeFaults, faultHistory }: OutdoorPlan): Blocks {
  const isHeating = kind === 'heatPump';
  /** Each round of reads begins with 3/10 and finds the unit at a slightly different load. */
  let round = 0;
  // Stays within `swing` of the middle and depends on nothing but the round, so the blocks of one
  // round agree. In round 1 the sine is about 0.96, and a suction pressure of 74 with a swing of 5
  // reads about 78.8.
  const around = (middle: number, swing: number) => middle + swing * Math.sin(round * 1.3);

  return {
    '1/4': identityBlock('Outdoor Control', firmware.pcm, unit),
    '3/10': {
      read() {
        // No other read moves the load on: a reader that leaves out 3/10 gets the same figures
        // again.
        round += 1;
        return records.pcmTable3Block10.encode({ equipmentType: isHeating ? 3 : 4, capacity: tons * 12 });
      },
    },
    '3/2': {
      read: () =>
        records.table3Block2.encode({
          oatStatus: valid,
          oatValue: around(isHeating ? 28 : 88, 0.6),
          octStatus: valid,
          octValue: around(isHeating ? 19 : 101, 2),
          altStatus: valid,
          altValue: around(isHeating ? 27 : 54, 2),
          suctionSuperheatStatus: valid,
          suctionSuperheatValue: around(9.5, 1.5),
          dischargeSuperheatStatus: valid,
          dischargeSuperheatValue: around(48, 4),
          dltStatus: valid,
          dltValue: around(152, 6),
        }),
    },
    '3/3': {
      read: () =>
        records.pcmTable3Block3.encode({
          suctionPressureStatus: valid,
          suctionPressure: around(isHeating ? 74 : 128, 5),
          dischargePressureStatus: valid,
          dischargePressure: around(338, 12),
        }),
    },
    '3/4': {
      read: () =>
        records.pcmTable3Block4.encode({
          lineVoltageStatus: valid,
          lineVoltage: Math.round(around(238, 2)),
          lockoutStatus: valid,
        }),
    },
    '3/22': {
      read: () =>
        Array.from({ length: activeSlots }, (_, slot) => activeFaults[slot]).flatMap((fault) =>
          records.activeFault.encode(fault ? faultFields(fault) : {}),
        ),
    },
    '3/23': {
      // Unlike 3/22 this has no blank records: the count goes first, then that many records, so an
      // empty history is a single 0.
      read: () => [faultHistory.length, ...faultHistory.map(faultFields).flatMap(records.loggedFault.encode)],
    },
    '6/4': {
      read: () =>
        records.pcmTable6Block4.encode({
          compressorRPM: Math.round(around(3600, 240)),
          outdoorFanRPM: Math.round(around(720, 40)),
        }),
    },
    '6/5': { read: () => records.pcmTable6Block5.encode({ unitStatus: isHeating ? 0 : 1 }) },
    '6/8': {
      read: () =>
        records.pcmTable6Block8.encode({
          heatingExvPosition: Math.round(around(42, 5)),
          vaporInjectionExvPosition: Math.round(around(35, 4)),
        }),
    },
    '6/10': {
      // Whole numbers of a sixteenth, or of 1/256 for the current: 14.2 goes out as 3635. Rounding
      // comes after the scaling, or the fraction would be lost.
      read: () =>
        records.table6Block10.encode({
          vfdStatusLevelsDCLinkVolt: Math.round(around(372, 5) * 16),
          vfdStatusLevelsACAVELineCurrent: Math.round(around(14.2, 1.1) * 256),
          vfdPFCMTemperature: Math.round(around(104, 3) * 16),
          vfdIPMTemperature: Math.round(around(118, 4) * 16),
        }),
    },
    '6/22': { read: () => records.table6Block22.encode({ vfdSoftwareVersion: firmware.vfd.version }) },
    '7/2': {
      read: () =>
        records.pcmTable7Block2.encode({
          pcmKsprNumber: firmware.pcm.partNumber,
          pcmSwUpdateSupportedFlag: 1,
          pcmInstallationTimeout: 120,
          vfdKsprNumber: firmware.vfd.partNumber,
          vfdSwUpdateSupportedFlag: 1,
          vfdInstallationTimeout: 180,
        }),
    },
  };
}

const wallControl = { partNumber: 'KSPR410090', version: '05.00' };

/**
 * Nothing here depends on a plan, so one object serves the modules that have a wall control.
 */
export const wallControlBlocks: Blocks = {
  '1/4': identityBlock('Wall Control', wallControl, { model: 'SOLVXVMWIF01-B', serial: '' }),
  '7/2': { read: () => records.btmTable7Block2.encode({ btmKsprNumber: wallControl.partNumber }) },
  '47/13': { read: () => records.table47Block13.encode({ curtailment: 0 }) },
  '49/50': { read: () => records.table49Block50.encode({ heatPumpDemand: 65 }) },
};
