import { makeStore } from '../../../app/store/makeStore';
import { getState } from '../../../app/store/storeAccess';
import { bench } from '../../../platform/bench.web';
import { writeInstallerSettings } from './changeBoard';
import { fullRead } from './readBoard';

makeStore();
bench.set('nfcFrameTime', 0);

test('reads', async () => {
  await fullRead();
  console.log(JSON.stringify(getState().nfc.readable), (bench.run('nfcFrames') as number[][]).length);
  await writeInstallerSettings();
  console.log((bench.run('nfcFrames') as number[][]).map((f) => f.map((b) => b.toString(16)).join(' ')).join('\n'));
});
