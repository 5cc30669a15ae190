import { dispatch } from '@/core/store/storeAccess';
import { graphqlClient } from './connectedSystems/client';
import { setCancelConnectionTimer } from './connectedSystems/connectedSystemsSlice';
import { forgetServerData, openQuestions, type Question, runningLookUps } from './serverData';

let unanswered: Question[] = [];

/** Called at every sign-in, so that nobody sees the customers of the user before. Jobs and histories stay. */
export async function clearServerData() {
  // One that goes on would be joined by whoever asks next, and find no place for its answer. When one ends, its screen
  // may ask something else at once.
  for (let running = runningLookUps(); running.length > 0; running = runningLookUps()) {
    for (const lookUp of running) lookUp.abort();
    await Promise.all(running);
  }
  unanswered.push(...openQuestions());
  dispatch(setCancelConnectionTimer(undefined));
  dispatch(forgetServerData());
  await graphqlClient.clearStore();
}

/** Once it is clear who is signed in: open screens would wait for ever for the answers that were cleared. */
export function askAgain() {
  for (const question of unanswered) dispatch(question);
  unanswered = [];
}
