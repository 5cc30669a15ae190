/** How many frames the phone exchanges with a board. Each one more is a longer hold. Run by jest. */
import { makeStore } from '@/app/store/makeStore';
import { dispatch } from '@/core/store/storeAccess';
import { setNfcAllStagedData } from '@/equipment/board/nfcSlice';
import { writeInstallerSettings } from '@/equipment/nfc/tag/changeBoard';
import { fullRead } from '@/equipment/nfc/tag/readBoard';
import { bench } from '@/platform/bench.web';

makeStore();
bench.set('nfcFrameTime', 0);
bench.set('board', 'twoStage');

/** A sector select counts as one frame, though it takes two packets. */
function counted() {
  const frames = bench.run('nfcFrames') as number[][];
  const number = (command: number) => frames.filter((frame) => frame[0] === command).length;
  return { frames: frames.length - number(0xc2), writes: number(0xa2) };
}

const stageOneSetting = () =>
  dispatch(setNfcAllStagedData({ highCoolMode: { id: 'highCoolMode', label: '', value: 12, order: 3 } }));

test.each([
  ['Read a mid board', fullRead, { frames: 18, writes: 0 }],
  ['Change one of its settings', writeInstallerSettings, { frames: 29, writes: 8 }],
])('%s', async (name, flow, atMost) => {
  stageOneSetting();
  await flow();
  const { frames, writes } = counted();
  process.stdout.write(`${name}: ${frames} frames (at most ${atMost.frames}), ${writes} of them writes\n`);
  expect(frames).toBeLessThanOrEqual(atMost.frames);
  expect(writes).toBeLessThanOrEqual(atMost.writes);
});
