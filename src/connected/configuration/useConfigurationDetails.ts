import { useMemo, useState } from 'react';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { getState } from '@/core/store/storeAccess';
import { useGetSystemTypes } from '@/server/connectedSystems/systemTypes';
import { useTask } from '@/ui/helpers/useTask';
import { checkConnection, lookAgainSoon, useSecondLook } from '../reportAfterSave';
import { useSaveOutcome } from '../useSaveOutcome';
import type { Message } from './ConfigurationDialogs';
import { changesOf } from './compressorRule';
import { type Product, readConfiguration, readRules } from './configurationRequests';
import { type Configuration, nothingStaged, type SettingAddress, stage, withChanges } from './configurationState';
import { mayEdit, useRights } from './mayEdit';
import { saveConfiguration } from './saveConfiguration';
import { useRapidMode } from './useRapidMode';
import { useReading } from './useReading';

/** Reads, stages and saves the configuration of one product. `product` has to stay the same record. */
export function useConfigurationDetails(product: Product, productName: string | undefined) {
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
  const beginSave = useSaveOutcome<Message>(productName, setMessage);
  useSecondLook(reading.reload);

  const record = reading.answer;
  const configuration = record ? { type: product.type, isEcobee, record, staged, ...rules.answer } : undefined;

  async function enableRapidMode() {
    const isConnected = await connecting.run(() => {
      logAnalyticsEvent(eventNames.configurationEdit);
      return rapidMode.connect();
    });
    if (isConnected === undefined) return; // a second tap, or the user waits no longer
    setMessage(isConnected ? 'connected' : 'noConnection');
    if (isConnected) rapidMode.hold();
    else checkConnection();
  }

  async function save(saved: Configuration) {
    const { systemId } = getState().orbis;
    const tell = beginSave(saved.staged);
    const outcome = await saveConfiguration(product, saved);
    tell(outcome);
    if (outcome === 'noConnection') return checkConnection();
    setStaged(nothingStaged);
    lookAgainSoon(
      systemId,
      'wallControl',
      'wallControlStatus',
      'wallControlZoning',
      'systemAlerts',
      'indoorUnitAlerts',
      'outdoorUnitAlerts',
    );
    if (outcome !== 'saved') return;
    reading.accept((before) => before && withChanges(before, changesOf(saved)));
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
    abandonActivation: connecting.abandon,
    /** Lasts until the live connection has been closed, so that the disconnect can't hit the next save. */
    isSaving: saving.isRunning,
    message,
    closeMessage: () => setMessage(undefined),
    stage: (address: SettingAddress, value: string) => setStaged((before) => stage(before, address, value)),
    configurationDetailsScreenEnableRapidMode: enableRapidMode,
    configurationDetailsScreenSubmitDetails: () => configuration && void saving.run(() => save(configuration)),
  };
}
