/** Keeps what the screens show up with a save. Where a request fails, the last report stays. */
import { useEffect, useEffectEvent } from 'react';
import { getState } from '@/core/store/storeAccess';
import { ask, questions } from '@/server/connectedSystems/systemData';

type Name = keyof typeof questions;

/** Milliseconds until the cloud shows a change that it has accepted. Asked sooner, it still tells the old values. */
const cloudLag = 1500;

const askAgain = (name: Name) => void ask(questions[name] as typeof questions.systems).catch(() => {});

const readers = new Set<() => void>();

/** Reads a screen's settings again after a save, even after one that began on a screen before it. */
export function useSecondLook(read: () => void) {
  const look = useEffectEvent(read);
  useEffect(() => {
    const reader = () => look();
    readers.add(reader);
    return () => void readers.delete(reader);
  }, []);
}

/**
 * For a save that was sent, whatever came of it: the house may have followed although the answer was lost. By then
 * another system may be open, whose report is none of this.
 */
export function lookAgainSoon(systemId: string, ...names: Name[]) {
  setTimeout(() => {
    if (getState().orbis.systemId !== systemId) return;
    for (const read of readers) read();
    names.forEach(askAgain);
  }, cloudLag);
}

/** After a failure: the thermostat may have gone offline, and then the screen should say so. */
export const checkConnection = () => askAgain('wallControlStatus');
