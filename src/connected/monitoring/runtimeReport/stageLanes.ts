import { type Minute, minute, oncePerMinute } from './series';

/** From top to bottom. */
const stages = [
  { name: 'fan', field: 'fan' },
  { name: 'cool1', field: 'coolingStage1' },
  { name: 'cool2', field: 'coolingStage2' },
  { name: 'heat1', field: 'heatingStage1' },
  { name: 'heat2', field: 'heatingStage2' },
  { name: 'hpHeat1', field: 'hpHeatingStage1' },
  { name: 'hpHeat2', field: 'hpHeatingStage2' },
  { name: 'auxHeat1', field: 'auxHeatingStage1' },
  { name: 'auxHeat2', field: 'auxHeatingStage2' },
] as const;

type Run = { from: number; to: number };
export type Lane = { name: (typeof stages)[number]['name']; runs: Run[] };

/** Neighbouring records that say "on" make one run, however far apart they are. Nothing for a stage that isn't there. */
function runsOf(minutes: Minute[], field: string) {
  const runs: Run[] = [];
  let run: Run | undefined;
  let isThere = false;
  let lastText: unknown;
  for (const { at, record } of minutes) {
    const text = record[field];
    // Most minutes repeat the one before.
    if (text !== lastText) {
      lastText = text;
      const state = typeof text === 'string' && text.toLowerCase();
      isThere ||= state === 'on' || state === 'off';
      if (state !== 'on') run = undefined;
      else if (!run) {
        run = { from: at, to: at };
        runs.push(run);
      }
    }
    if (run && at < run.from) run.from = at;
    if (run && at >= run.to) run.to = at + minute;
  }
  return isThere ? runs : undefined;
}

/** When each stage of the equipment ran. */
export function buildEquipmentLanes(all: Minute[]): Lane[] {
  const minutes = oncePerMinute(all);
  return stages.flatMap(({ name, field }) => {
    const runs = runsOf(minutes, field);
    return runs ? { name, runs } : [];
  });
}
