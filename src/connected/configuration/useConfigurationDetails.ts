/*
 * Joins two cloud reads, a product's record and its rules, with the edits staged in memory into
 * one configuration for the screen. Submitting hands the current configuration to the shared save,
 * which calls `send`; an accepted save is merged into the record already read. Rapid mode runs
 * beside this and counts, with the user's rights, towards whether editing is open.
 */
import { useMemo, useState } from 'react';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { useGetSystemTypes } from '@/server/connectedSystems/systemTypes';
import { useTask } from '@/ui/helpers/useTask';
import { checkConnection, useSaves } from '../saves';
import type { Message } from './ConfigurationDialogs';
import { changesOf } from './compressorRule';
import { type Product, readConfiguration, readRules } from './configurationRequests';
import { type Configuration, nothingStaged, type SettingAddress, stage, withChanges } from './configurationState';
import { mayEdit, useRights } from './mayEdit';
import { saveConfiguration } from './saveConfiguration';
import { changesInWords } from './settingRows';
import { together, useAnswerOf } from './useAnswerOf';
import { useRapidMode } from './useRapidMode';

/** Reads, stages and saves the configuration of one product. `product` has to stay the same record. */
export function useConfigurationDetails(product: Product, productName: string | undefined) {
  const { isEcobee } = useGetSystemTypes(product.systemType);
  const rights = useRights();
  // Without a wall control there is nothing to ask with.
  const [read, readLimits] = useMemo(
    () => (product.serialNo ? [() => readConfiguration(product), () => readRules(product)] : []),
    [product],
  );
  // `useAnswerOf` asks again whenever it gets another function. The memo keeps both functions the
  // same for as long as `product` is the same object; a copy made on each render would start new
  // requests each time.
  const reading = useAnswerOf(read);
  const rules = useAnswerOf(readLimits);
  const [staged, setStaged] = useState(nothingStaged);
  const [message, setMessage] = useState<Message>();
  /** It stays until it is read. How a save went waits behind it. */
  const [hasWarning, setHasWarning] = useState(isEcobee && !rights.viewOnly);
  const rapidMode = useRapidMode(product.serialNo);
  const connecting = useTask();
  const { sent, save } = useSaves(product.type, productName, { look: reading.reload, show: setMessage });

  const record = reading.answer;
  // Only the record is required. While the rules are still awaited or have failed, `rules.answer`
  // is undefined, spreading it adds nothing, and the configuration exists without them.
  const configuration = record ? { type: product.type, isEcobee, record, staged, ...rules.answer } : undefined;

  async function enableRapidMode() {
    const isConnected = await connecting.run(() => {
      logAnalyticsEvent(eventNames.configurationEdit);
      return rapidMode.connect();
    });
    if (isConnected === undefined) return; // a second tap, or the user waits no longer
    // `connect` only tells whether the connection stands. It is `hold` that makes rapid mode
    // active and keeps the connection beyond its minute.
    setMessage(isConnected ? 'connected' : 'noConnection');
    if (isConnected) rapidMode.hold();
    else checkConnection();
  }

  // Works on `saved`, the configuration as it was submitted, so what is merged into the record is
  // what was sent, whatever has been rendered since.
  async function send(saved: Configuration) {
    const outcome = await saveConfiguration(product, saved);
    // After `noConnection` the edits stay staged and can be submitted again. Each other outcome
    // drops them.
    if (outcome !== 'noConnection') setStaged(nothingStaged);
    if (outcome === 'saved') {
      reading.accept((before) => before && withChanges(before, changesOf(saved)));
      logAnalyticsEvent(eventNames.configurationEditSuccess);
      await rapidMode.end();
    }
    // After a successful save this is reached only when `rapidMode.end` is through, and that may
    // wait up to 5 s for the thermostat's confirmation.
    return outcome;
  }

  const submit = (saved: Configuration) =>
    save(
      changesInWords(saved),
      () => send(saved),
      'wallControl',
      'wallControlStatus',
      'wallControlZoning',
      'systemAlerts',
      'indoorUnitAlerts',
      'outdoorUnitAlerts',
    );

  // Compared by identity, so a reset has to put back `nothingStaged` itself: a fresh empty object
  // would count as a change.
  const hasChanges = configuration !== undefined && staged !== nothingStaged;
  return {
    /** While a save is under way, only what the product holds. */
    configuration: configuration && sent !== undefined ? { ...configuration, staged: nothingStaged } : configuration,
    reading: together([reading, rules]),
    rights,
    isEcobee,
    shouldBeEditable: mayEdit(rights, product.systemType, rapidMode.isActive),
    hasChanges,
    activateEcobeeControlLoading: connecting.isRunning,
    abandonActivation: connecting.abandon,
    sent,
    message: hasWarning ? 'warning' : message,
    // One close takes away one thing: first the warning, then, with a second close, the message
    // that stood behind it.
    closeMessage: () => (hasWarning ? setHasWarning(false) : setMessage(undefined)),
    stage: (address: SettingAddress, value: string) => setStaged((before) => stage(before, address, value)),
    configurationDetailsScreenEnableRapidMode: enableRapidMode,
    // Takes the inner configuration, which still holds the staged edits, not the returned one,
    // which shows none during a save. Before the record is read this does nothing.
    configurationDetailsScreenSubmitDetails: () => configuration && void submit(configuration),
  };
}
