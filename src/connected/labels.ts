/** What users read in place of the service's keys and values. Look-ups are exact; a key without a row gives nothing. */
import texts from '@/core/texts/en.json';

/** It inherits nothing, since the keys come from a server. */
const table = (rows: Record<string, string>): Partial<Record<string, string>> =>
  Object.assign(Object.create(null), rows);

const { configuration, orbis } = texts;
const coBranded = configuration.EcobeeWallConfiguration;
const { DISABLED: disabled, ...modes } = configuration.displayValues;
const statuses = orbis.customerDetails.dependencyResponse;

export const IduConfigurationConstants = table(configuration.IduConfiguration);
export const OduConfigurationConstants = table(configuration.OduConfiguration);
export const WallConfigurationAndZoningConstants = table(configuration.WallConfigurationAndZoning);

export const EcobeeWallConfigurationAndZoningConstants = table({
  programMode: coBranded.programMode,
  userModeSelection: coBranded.mode,
  deadband: coBranded.heatCoolMinDelta,
  compressorOutdoorMinTemp: coBranded.compressorOutdoorMinTemp,
  acOvercoolMax: coBranded.acOvercoolMax,
  fanRuntimeMin: coBranded.fanRuntimeMin,
  coolToSetPoint: coBranded.setPointCool,
  heatToSetPoint: coBranded.setPointHeat,
  auxOutdoorMaxTemp: coBranded.auxOutdoorMaxTemp,
});

/** Values of settings, such as "HVAC_HEAT". */
export const DisplayConstants = table({ ...modes, disabled });

/** By the status in small letters. */
export const DemandResponseConstants = table({
  eligible: statuses.eligible,
  enrolled: statuses.enrolled,
  active: statuses.active,
  inactive: statuses.inActive,
  scheduled: statuses.eventScheduled,
  responding: statuses.responding,
  none: statuses.none,
});
