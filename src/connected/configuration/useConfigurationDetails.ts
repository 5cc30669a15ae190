import { useMemo, useState } from 'react';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { useGetSystemTypes } from '@/server/connectedSystems/systemTypes';
import { useTask } from '@/ui/helpers/useTask';
import type { Message } from './ConfigurationDialogs';
import { changesOf } from './compressorRule';
import { type Product, readConfiguration, readRules } from './configurationRequests';
import { type Configuration, nothingStaged, type SettingAddress, stage, withChanges } from './configurationState';
import { mayEdit, useRights } from './mayEdit';
import { checkConnection, fetchReportSoon } from './reportAfterSave';
import { saveConfiguration } from './saveConfiguration';
import { useRapidMode } from './useRapidMode';
import { useReading } from './useReading';

/** Reads, stages and saves the configuration of one product. `product` has to stay the same record. */
export function useConfigurationDetails(product: Product) {
  const { isEcobee } = useGetSystemTypes(product.systemType);
  const rights = useRights();
  // Without a wall control there is nothing to ask with.
  const [read, readLimits] = useMemo(
    () => (product.serialNo ? [() => readConfiguration(product), () => readRules(product)] : []),
    [product],
  );
  const reading = useReading(read);
  const rules = useReading(readLimits);
  const [staged, setStaged] = useState(nothingStaged);
  const [message, setMessage] = useState<Message | undefined>(isEcobee && !rights.viewOnly ? 'warning' : undefined);
  const rapidMode = useRapidMode(product.serialNo);
  const connecting = useTask();
  const saving = useTask();

  const record = reading.answer;
  const configuration = record ? { type: product.type, isEcobee, record, staged, ...rules.answer } : undefined;

  async function enableRapidMode() {
    logAnalyticsEvent(eventNames.configurationEdit);
    const isConnected = await rapidMode.start();
    setMessage(isConnected ? 'connected' : 'noConnection');
    if (!isConnected) checkConnection();
  }

  async function save(saved: Configuration) {
    setMessage(undefined);
    const outcome = await saveConfiguration(product, saved);
    setMessage(outcome);
    if (outcome === 'noConnection') return checkConnection();
    setStaged(nothingStaged);
    if (outcome !== 'saved') {
      reading.reload();
      return checkConnection();
    }
    reading.accept((before) => before && withChanges(before, changesOf(saved)));
    fetchReportSoon(
      'wallControl',
      'wallControlStatus',
      'wallControlZoning',
      'systemAlerts',
      'indoorUnitAlerts',
      'outdoorUnitAlerts',
    );
    logAnalyticsEvent(eventNames.configurationEditSuccess);
    await rapidMode.end();
  }

  const hasChanges = configuration !== undefined && staged !== nothingStaged;
  return {
    configuration,
    reading,
    rights,
    isEcobee,
    shouldBeEditable: mayEdit(rights, product.systemType, rapidMode.isActive),
    hasChanges,
    activateEcobeeControlLoading: connecting.isRunning,
    /** Lasts until the live connection has been closed, so that the disconnect can't hit the next save. */
    isSaving: saving.isRunning,
    message,
    closeMessage: () => setMessage(undefined),
    stage: (address: SettingAddress, value: string) => setStaged((before) => stage(before, address, value)),
    configurationDetailsScreenEnableRapidMode: () => void connecting.run(enableRapidMode),
    configurationDetailsScreenSubmitDetails: () => configuration && void saving.run(() => save(configuration)),
  };
}
