/*
 * Gathers the decode functions for diagnostics and settings under each tier's number, so that one
 * lookup by tier gives both.
 */
import { deluxeTierDiagnosticsMap, entryTierDiagnosticsMap, midTierDiagnosticsMap } from './diagnostics';
import {
  deluxeTierInstallerSettingsMap,
  entryTierInstallerSettingsMap,
  midTierInstallerSettingsMap,
} from './installerSettings';

/**
 * The entry maps lend their types, since the maps of all three tiers have the same signatures.
 */
type Maps = { diagnostics: typeof entryTierDiagnosticsMap; settings: typeof entryTierInstallerSettingsMap };

/** The sections whose layout differs between all tiers. Norvo boards have no maps. */
export const nfcTierMaps: { 0: Maps; 1: Maps; 2: Maps; [tier: number]: Maps | undefined } = {
  0: { diagnostics: entryTierDiagnosticsMap, settings: entryTierInstallerSettingsMap },
  1: { diagnostics: midTierDiagnosticsMap, settings: midTierInstallerSettingsMap },
  2: { diagnostics: deluxeTierDiagnosticsMap, settings: deluxeTierInstallerSettingsMap },
};
