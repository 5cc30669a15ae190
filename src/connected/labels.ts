/** What users read in place of the service's keys and values. Look-ups are exact; a key without a row gives nothing. */
import { constants } from '@/core/constants';
import texts from '@/core/texts/en.json';

/** It inherits nothing, since the keys come from a server. */
const table = (rows: Record<string, string>): Partial<Record<string, string>> =>
  Object.assign(Object.create(null), rows);

const { configuration, orbis } = texts;
const coBranded = configuration.EcobeeWallConfiguration;
const { DISABLED: disabled, ...modes } = configuration.displayValues;
const statuses = orbis.customerDetails.dependencyResponse;

const IduConfigurationConstants = table(configuration.IduConfiguration);
const OduConfigurationConstants = table(configuration.OduConfiguration);
const WallConfigurationAndZoningConstants = table(configuration.WallConfigurationAndZoning);

const EcobeeWallConfigurationAndZoningConstants = table({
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

function labelsOf(productType: string, isEcobee: boolean) {
  if (productType === constants.INDOOR_CONTROL_TYPE) return IduConfigurationConstants;
  if (productType === constants.OUTDOOR_CONTROL_TYPE) return OduConfigurationConstants;
  return isEcobee ? EcobeeWallConfigurationAndZoningConstants : WallConfigurationAndZoningConstants;
}

/** A setting without a label is called by its key in words: "Heat To Set Point". */
export const settingLabel = (key: string, productType: string, isEcobee: boolean) =>
  labelsOf(productType, isEcobee)[key] ??
  key.replace(/([a-z\d])([A-Z])/g, '$1 $2').replace(/^./, (first) => first.toUpperCase());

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
