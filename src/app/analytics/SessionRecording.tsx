/*
 * Two effects without any output: one starts the recording once, the other names the user again
 * whenever the stored details change.
 */
import { useEffect } from 'react';
import { identify, startRecording } from '../../platform/sessionRecorder';
import { getUserDetailsSelector } from '../../server/user/userSlice';
import { config, getAppName } from '../configuration/config';
import { featureConstants, isFeatureIncluded } from '../configuration/features';
import { useAppSelector } from '../store/hooks';
import { recordableExchange } from './recordable';

/** Starts the session recording in builds that have it, and tells it who uses the app. Draws nothing. */
export function SessionRecording() {
  const user = useAppSelector(getUserDetailsSelector);

  useEffect(() => {
    if (!isFeatureIncluded(featureConstants.LOG_ROCKET)) return;
    startRecording({ appId: config.LOG_ROCKET_APP_ID ?? '', cleanExchange: recordableExchange });
  }, []);

  // Stands after the starting effect, because React runs a component's effects in their order.
  // Without a `userId`, as after a sign-out, the recording goes on as "guest".
  useEffect(() => {
    const brand = getAppName() ?? '';
    if (user?.userId) identify(user.userId, { email: user.email, brand });
    else identify('guest', { brand });
  }, [user]);

  return null;
}
