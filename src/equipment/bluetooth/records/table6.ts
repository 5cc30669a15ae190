import { ascii, type Codec, uint8, uint16 } from '../../bytes/section';
import { record } from './record';

/** Which bit carries which of the drive's flags isn't known, so all six read alike. Nothing may rely on them. */
const driveFlag: Codec<boolean> = {
  size: 1,
  read: ([byte = 0]) => byte !== 0 && /^\d+$/.test(byte.toString(16)),
  write: (isOn) => [Number(isOn)],
};

export const pcmTable6Block4 = record({
  compressorRPM: { at: 2, as: uint16 },
  outdoorFanRPM: { at: 4, as: uint16 },
});

export const pcmTable6Block5 = record({
  unitStatus: { at: 4, as: uint8 },
  lowAmbientCooling: { at: 6, as: uint8 },
});

/** How far the expansion valves are open, in per cent. */
export const pcmTable6Block8 = record({
  heatingExvPosition: { at: 1, as: uint16 },
  vaporInjectionExvPosition: { at: 7, as: uint16 },
});

/** The drive's status. Its numbers are plain words here: who shows one puts the scale on it. */
export const table6Block10 = record({
  vfdModel: { at: 0, as: ascii(16) },
  vfdSoftwareVersion: { at: 16, as: ascii(16) },
  tripLevelsLimitDCOverVolt: { at: 36, as: uint16 },
  tripLevelsLimitDCUnderVolt: { at: 38, as: uint16 },
  tripLevelsLimitACOverVolt: { at: 40, as: uint16 },
  tripLevelsLimitACUnderVolt: { at: 42, as: uint16 },
  tripLevelsLimitHeatSinkOverTemp: { at: 44, as: uint16 },
  tripLevelsLimitIsCurrent: { at: 46, as: uint16 },
  tripLevelsLimitIdCurrent: { at: 48, as: uint16 },
  compressorSpeedRPMStatus: { at: 80, as: uint16 },
  outdoorFanSpeedRPMStatus: { at: 82, as: uint16 },
  pfcOn: { at: 84, as: driveFlag },
  compressOrEnabled: { at: 84, as: driveFlag },
  statorHeatOn: { at: 84, as: driveFlag },
  powerSaveOn: { at: 84, as: driveFlag },
  dischargeOn: { at: 84, as: driveFlag },
  majorFaultActive: { at: 84, as: driveFlag },
  vfdfaultStatusErrorCode: { at: 86, as: uint16 },
  vfdFaultStatusTripCode: { at: 88, as: uint16 },
  vfdStatusLevelsIdCurrent: { at: 92, as: uint16 },
  vfdStatusLevelsIqCurrent: { at: 94, as: uint16 },
  statorHeatWattsStatusQLN: { at: 97, as: uint8 },
  vfdStatusLevelsDCLinkVolt: { at: 98, as: uint16 },
  vfdStatusLevelsACRMSLineVolt: { at: 100, as: uint16 },
  vfdStatusLevelsACAVELineCurrent: { at: 102, as: uint16 },
  vfdStatusLevelsACLinePower: { at: 104, as: uint16 },
  vfdStatusLevelsIsCurrent: { at: 106, as: uint16 },
  vfdPFCMTemperature: { at: 110, as: uint16 },
  vfdIPMTemperature: { at: 112, as: uint16 },
});

/** Who compressor and drive are. */
export const table6Block22 = record({
  compressorModelNumber: { at: 0, as: ascii(16) },
  compressorSerialNumber: { at: 16, as: ascii(16) },
  vfdModel: { at: 32, as: ascii(16) },
  vfdSoftwareVersion: { at: 48, as: ascii(16) },
  vfdSerialNumber: { at: 64, as: ascii(16) },
});
