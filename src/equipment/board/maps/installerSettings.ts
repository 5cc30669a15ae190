import { section, uint8 } from '../../bytes/section';

/**
 * Each setting is one byte. Offsets differ between the tiers. Fields stand in the order in which screens, favorites and
 * the report list the settings.
 */
const airflows = {
  highHeatMode: { at: 2, as: uint8 },
  lowHeatMode: { at: 3, as: uint8 },
  highCoolMode: { at: 4, as: uint8 },
  lowCoolMode: { at: 5, as: uint8 },
  continuousFanMode: { at: 6, as: uint8 },
  heatingBlowerOffDelay: { at: 7, as: uint8 },
  coolingBlowerOffDelay: { at: 8, as: uint8 },
} as const;

const installation = {
  orientation: { at: 9, as: uint8 },
  twinning: { at: 10, as: uint8 },
  componentTestActivation: { at: 11, as: uint8 },
} as const;

export const entrySettingsLayout = section({ ...airflows, ...installation });

export const midSettingsLayout = section({
  ratSatSelection: { at: 17, as: uint8 },
  ...airflows,
  heatThermostatType: { at: 12, as: uint8 },
  coolThermostatType: { at: 13, as: uint8 },
  ...installation,
  gToggleCFN2: { at: 14, as: uint8 },
  gToggleCFN3: { at: 15, as: uint8 },
  gToggleSelection: { at: 16, as: uint8 },
});

export const deluxeSettingsLayout = section({
  ratSatSelection: { at: 16, as: uint8 },
  heatAirflowOption: { at: 2, as: uint8 },
  highCoolMode: { at: 3, as: uint8 },
  lowCoolMode: { at: 4, as: uint8 },
  continuousFanMode: { at: 5, as: uint8 },
  heatingBlowerOffDelay: { at: 6, as: uint8 },
  coolingBlowerOffDelay: { at: 7, as: uint8 },
  componentTestActivation: { at: 10, as: uint8 },
  heatThermostatType: { at: 11, as: uint8 },
  coolThermostatType: { at: 12, as: uint8 },
  orientation: { at: 8, as: uint8 },
  gToggleCFN2: { at: 13, as: uint8 },
  gToggleCFN3: { at: 14, as: uint8 },
  gToggleSelection: { at: 15, as: uint8 },
  altitudeIndex: { at: 17, as: uint8 },
  inducerBoost: { at: 18, as: uint8 },
  cfmDisplay: { at: 19, as: uint8 },
});

/** Length word and CRC included, on every tier. */
export const installerSettingsLength = 32;

/** Value by setting id; which ids there are depends on the tier. */
export type InstallerSettingsSection = Record<string, number>;

type SettingsMap = (image: readonly number[]) => InstallerSettingsSection;
export const entryTierInstallerSettingsMap: SettingsMap = entrySettingsLayout.decode;
export const midTierInstallerSettingsMap: SettingsMap = midSettingsLayout.decode;
export const deluxeTierInstallerSettingsMap: SettingsMap = deluxeSettingsLayout.decode;
