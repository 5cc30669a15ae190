/**
 * Tells sound sections from damaged ones. A write that breaks off leaves new pages before old ones under the old CRC.
 * Such a section is still read and shown, because nobody knows how faithfully boards keep their CRCs.
 */

import type { SectionName, WriteableBoard } from '../../board/boardData';
import { isBlank } from '../../board/isTagMemoryEmpty';
import { NFCTierLevel } from '../../board/maps/boardTables';
import { deluxeDiagnosticsLayout, diagnosticsLayoutOf } from '../../board/maps/diagnostics';
import { factoryLength } from '../../board/maps/factory';
import { deluxeFaultIdsLayout, faultIdsLayout } from '../../board/maps/faultIds';
import { installerSettingsLength } from '../../board/maps/installerSettings';
import { nfcTierMaps } from '../../board/maps/mapsByTier';
import { deluxeRecipeLayout, recipeLayout } from '../../board/maps/recipe';
import { endsWithItsCrc, isWhole, sectionLength } from './tagFormat';

const crcLength = 2;

function endOfFields(name: SectionName, tier: number) {
  const isDeluxe = tier === NFCTierLevel.deluxe;
  if (name === 'faultIds') return (isDeluxe ? deluxeFaultIdsLayout : faultIdsLayout).size;
  if (name !== 'diagnostics') return (isDeluxe ? deluxeRecipeLayout : recipeLayout).size;
  // The live readings behind the counts aren't on the tag.
  const counts = deluxeDiagnosticsLayout.fields.faultCounts;
  return isDeluxe ? counts.at + counts.as.size : diagnosticsLayoutOf(tier).size;
}

/** A length word that doesn't cover the tier's fields would put the CRC over data. */
export function hasSoundLength(name: SectionName, image: number[], tier: number) {
  const length = sectionLength(image) ?? 0;
  if (name === 'installerSettings') return length === installerSettingsLength;
  return length >= endOfFields(name, tier) + crcLength;
}

export function isSectionWhole(name: SectionName, image: number[], tier: number) {
  if (name === 'factory') return !isBlank(image) && endsWithItsCrc(image.slice(0, factoryLength + crcLength));
  return hasSoundLength(name, image, tier) && isWhole(image);
}

/** A board that has never been in a furnace may have nothing in these. */
const mayBeBlank: SectionName[] = ['factory', 'diagnostics', 'faultIds'];

/** The sections that aren't whole. Of a board without maps nothing can be said. */
export function findDamage(images: WriteableBoard, tier: number) {
  if (!nfcTierMaps[tier]) return undefined;
  return (Object.entries(images) as [SectionName, number[]][])
    .filter(([name, image]) => image.length > 0 && !(mayBeBlank.includes(name) && isBlank(image)))
    .filter(([name, image]) => !isSectionWhole(name, image, tier))
    .map(([name]) => name);
}
