import { useKeepAwake as useWakeLock } from 'expo-keep-awake';
import type { KeepAwake } from './types';

// Letting go fails when Android has ended the activity first; the lock has then gone with it.
export const useKeepAwake: KeepAwake['useKeepAwake'] = () =>
  useWakeLock(undefined, { suppressDeactivateWarnings: true });
