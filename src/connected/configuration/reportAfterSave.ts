/** Keeps the shared state, which the dashboard shows, up with a save. Where a request fails, the last report stays. */
import { ask, questions } from '@/server/connectedSystems/systemData';
import { cloudLag } from './useReading';

type Name = Exclude<keyof typeof questions, 'systems'>;

const askAgain = (name: Name) => void ask(questions[name] as typeof questions.wallControlZoning).catch(() => {});

/** It goes out also when the screen has been left meanwhile. */
export function fetchReportSoon(...names: Name[]) {
  setTimeout(() => names.forEach(askAgain), cloudLag);
}

/** After a failure: the thermostat may have gone offline, and then the screen should say so. */
export const checkConnection = () => askAgain('wallControlStatus');
