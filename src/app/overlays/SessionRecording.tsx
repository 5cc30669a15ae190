/*
 * Connects the session recorder to the app's life and to the user in the store. One effect starts
 * the recorder once per mount if the build has the feature, the other reports the user at the
 * start and after each change.
 */
import { useEffect } from 'react';
import { config, getAppName } from '@/core/configuration/config';
import { featureConstants, isFeatureIncluded } from '@/core/configuration/features';
import { useAppSelector } from '@/core/store/hooks';
import { identifyLogRocketUtil, initLogRocketUtil } from '@/platform/sessionRecorder';
import { getUserDetailsSelector } from '@/server/user/userSlice';
import { recordableExchange } from '../store/recordable';

/** Starts the session recording in builds that have it, and tells it who uses the app. Draws nothing. */
export function SessionRecording() {
  const user = useAppSelector(getUserDetailsSelector);

  // React runs effects in the order they are written, so the recorder is started before the first
  // user is reported.
  useEffect(() => {
    if (!isFeatureIncluded(featureConstants.LOG_ROCKET)) return;
    initLogRocketUtil({ appId: config.LOG_ROCKET_APP_ID ?? '', cleanExchange: recordableExchange });
  }, []);

  // After a sign-out the user has no ID, and the recorder is told "guest" in place of the former
  // user.
  useEffect(() => {
    const brand = getAppName() ?? '';
    if (user?.userId) identifyLogRocketUtil(user.userId, { email: user.email ?? '', brand });
    else identifyLogRocketUtil('guest', { brand });
  }, [user]);

  return null;
}
