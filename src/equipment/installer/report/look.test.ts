/*
 * Reads each of five named bench boards, draws its configuration report and writes the PDF to /tmp
 * for viewing. Nothing is asserted: a case fails only when a step throws or times out.
 */
import { writeFileSync } from 'node:fs';
import { makeStore } from '../../../app/store/makeStore';
import { setNfcConfigurationNote } from '../../../app/store/slices/nfcSlice';
import { dispatch, getState } from '../../../app/store/storeAccess';
import { bench } from '../../../platform/bench.web';
import { fullRead } from '../../nfc/tag/readBoard';
import { drawReport } from './configurationReport';

makeStore();
bench.set('nfcFrameTime', 0);
test.each(['manyFaults', 'twoStage', 'lowNox', 'modulating', 'lowNoxDeluxe'])('%s', async (name) => {
  bench.set('board', name);
  await fullRead();
  // The sentence, repeated ten times, makes a long note with emoji in it.
  dispatch(setNfcConfigurationNote('Filter replaced 🙂 and blower cleaned. '.repeat(10)));
  const time = performance.now();
  const pdf = await drawReport(getState());
  console.log(name, pdf.length, performance.now() - time);
  writeFileSync(`/tmp/report-${name}.pdf`, pdf);
});
