import { useEffect } from 'react';
import { t } from '@/core/texts/i18n';
import { deviceInfo } from '@/platform/deviceInfo';
import { getControlConfigParams } from '@/server/connectedSystems/controlConfigParams';
import { showAlert } from '@/ui/dialogs/alert';
import { openAppStoreLink } from './appStore';
import { findVersionsDifference } from './appVersion';

/** An app that is too old stays behind this alert: it comes back after each visit to the store. */
function demandUpdate() {
  const openStore = () => {
    void openAppStoreLink();
    setTimeout(demandUpdate, 500);
  };
  showAlert(
    t('forceAppUpdate.title'),
    t('forceAppUpdate.versionAlert'),
    [{ text: t('forceAppUpdate.openStore'), onPress: openStore }],
    { dismissable: false },
  );
}

async function checkVersion() {
  const { data } = await getControlConfigParams();
  const required = data.forceUpdateVersion?.minRequiredVersion;
  if (required && findVersionsDifference(deviceInfo.appVersion(), required) > 0) demandUpdate();
}

/** Asks once at each start whether this version may still run. Draws nothing itself. */
export function ForceAppUpdateModal() {
  useEffect(() => {
    // Without an answer, or with one that makes no sense, the app just runs.
    checkVersion().catch(() => {});
  }, []);
  return null;
}
