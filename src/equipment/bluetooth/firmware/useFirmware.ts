/*
 * Holds the state of the firmware screen: whether the boards' versions are read, whether the files
 * are on the phone, and whether a download runs. Focus triggers `read` only while `needsRead` is
 * set, which is the case at first and after `install`, so coming back from elsewhere keeps the
 * shown values.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { BluetoothRoutes } from '@/core/navigation/routes';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { coverTaps } from '@/ui/dialogs/DialogLayer';
import { useTask } from '@/ui/helpers/useTask';
import { useFlowName } from '../headerControls';
import { FirmwareService } from './FirmwareService';
import { handleFirmwareDownload, refreshFirmwareValues } from './firmwareLists';

/** Reads the boards' versions when the firmware screen first shows, and again when the user is back from an update. */
export function useFirmware() {
  const navigation = useAppNavigation();
  const [versions, setVersions] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [isDownloaded, setIsDownloaded] = useState(false);
  const downloading = useTask();
  // A ref, because changing it must neither render nor give the focus effect a new callback.
  const needsRead = useRef(true);

  const read = useCallback(async () => {
    // Cleared before the read, so a failed one isn't repeated at the next focus; `read` is
    // returned for another try.
    needsRead.current = false;
    setVersions('loading');
    try {
      await refreshFirmwareValues();
      // Asked after the refresh, so that the answer fits the versions just read.
      setIsDownloaded(FirmwareService.areAllFirmwareFilesDownloaded());
      setVersions('loaded');
    } catch {
      setVersions('failed');
    }
  }, []);

  useFlowName(t('bluetooth.faults.tabLabel.firmware'));
  useFocusEffect(
    useCallback(() => {
      if (needsRead.current) void read();
    }, [read]),
  );

  const download = () =>
    downloading
      .run(async () => {
        await handleFirmwareDownload();
        coverTaps(); // "Update Firmware" comes up beneath the finger
        setIsDownloaded(FirmwareService.areAllFirmwareFilesDownloaded());
      })
      .catch(() => {}); // The panel stays as it is, and invites another try.

  const install = () => {
    const { equipmentSerialNumber: serialNumber, modelNumber } = getState().bluetooth;
    // Set before leaving, since the next focus is what checks it.
    needsRead.current = true;
    navigation.navigate(BluetoothRoutes.FirmwareInstall, { serialNumber, modelNumber });
  };

  return { versions, isDownloaded, isDownloading: downloading.isRunning, read, download, install };
}
