import type { DiagnosticsSection } from './maps/diagnostics';
import type { FactorySection } from './maps/factory';
import type { FaultIdsSection } from './maps/faultIds';
import type { HeaderInfo } from './maps/header';
import type { InstallerSettingsSection } from './maps/installerSettings';
import type { RecipeSection } from './maps/recipe';

/** What one full read of a control board gives: its tier, each section decoded, and each section's raw image. */
export type TagData = { tier: number; readable: ReadableBoard; writeable: WriteableBoard };

/** A section is missing when the board has none, or when it couldn't be decoded. */
export type ReadableBoard = {
  /** Missing, too, when the board was read over an indoor module. */
  headerInfo?: HeaderInfo;
  recipe?: RecipeSection;
  /** Over an indoor module the control board's own serial is unknown. */
  factory?: Partial<FactorySection>;
  installerSettings?: InstallerSettingsSection;
  diagnostics?: DiagnosticsSection;
  faultIds?: FaultIdsSection;
  /** The sections of a tag that aren't whole. They are decoded all the same. */
  damaged?: SectionName[];
};

export const isDamaged = (board: ReadableBoard | null, name: SectionName) => board?.damaged?.includes(name) ?? false;

/** The recipe, unless no copy of it is whole: its number might then be another furnace's. */
export function wholeRecipe(board: ReadableBoard | null) {
  const hasWholeBackup = Boolean(board?.headerInfo?.startBlock.recipeBackup) && !isDamaged(board, 'recipeBackup');
  return !isDamaged(board, 'recipe') || hasWholeBackup ? board?.recipe : undefined;
}

export type SectionName = keyof HeaderInfo['startBlock'];
export type WriteableBoard = Partial<Record<SectionName, number[]>>;

/** The lists of faults that can be cleared. */
export type FaultList = 'recent' | 'counts';

/** What replacing a control board writes to the new one. */
export type BoardReplacementDetails = {
  recipeWriteable: number[];
  recipeReadable: RecipeSection;
  installerSettingsWriteable: number[];
  installerSettingsReadable: InstallerSettingsSection;
};
