/** A number is the transfer error that comes with the third chunk. */
export type UpdateTrouble = 'none' | 'busyFlash' | 'repeatedChunk' | 'boardFails' | 'neverBack' | 1 | 2 | 3 | 4 | 5;

/** What a module's blocks can ask of the bench. */
export type Surroundings = {
  isWallControlUnplugged(): boolean;
  /** Such as "read pcm 3/22": the device that it is for says no. */
  refusedCommand(): string;
  updateTrouble(): UpdateTrouble;
  /** Of a deluxe board, like the next. */
  hasOldRecipe(): boolean;
  refusesWrites(): boolean;
  /** Milliseconds by the bench's clock, which may run fast. */
  paced(milliseconds: number): number;
  /** The module drops its link and can't be found for so long; `Infinity` for ever. */
  goAway(milliseconds: number): void;
};
