import { useCallback, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { useAppSelector } from '@/core/store/hooks';
import { dispatch, getState } from '@/core/store/storeAccess';
import { setDataSharingInfo } from './connectedSystemsSlice';
import type { SystemRecord } from './customerQueries';
import { ask, isRunning, type Question, questions, watchRunning } from './systemData';

type Outcome<Answer> = { askedWith?: string; data?: Answer; error?: unknown };

const none = {};

/**
 * One question about the selected system. Nothing is sent before `load` or `refetch` is called; from then on it is asked
 * again whenever another property, system or wall control is selected. `load` never rejects, so nobody has to wait for
 * it; `refetch` rejects when it fails. `data` and `error` are those of the hook's last request, and missing until it has
 * ended; `loading` tells whether anybody asks.
 */
function useQuestion<Answer, Variables extends { id: string }>(question: Question<Answer, Variables>) {
  const [outcome, setOutcome] = useState<Outcome<Answer>>(none);
  const loading = useSyncExternalStore(watchRunning, () => isRunning(question));
  const variables = useAppSelector(({ orbis }) => JSON.stringify(question.variables(orbis)));
  /** What was sent last. Only its outcome counts. */
  const latest = useRef<{ askedWith: string }>(undefined);

  const refetch = useCallback(async () => {
    const request = { askedWith: JSON.stringify(question.variables(getState().orbis)) };
    latest.current = request;
    const isLatest = () => latest.current === request;
    setOutcome(none);
    try {
      const data = await ask(question);
      if (isLatest()) setOutcome({ ...request, data });
      return data;
    } catch (error) {
      if (isLatest()) setOutcome({ ...request, error });
      throw error;
    }
  }, [question]);
  const load = useCallback(
    () =>
      refetch().then(
        (data) => ({ data }),
        (error: unknown) => ({ error }),
      ),
    [refetch],
  );

  useEffect(() => {
    if (!latest.current || latest.current.askedWith === variables) return;
    // Whoever selects another system selects its wall control a moment later.
    const timer = setTimeout(load);
    return () => clearTimeout(timer);
  }, [variables, load]);

  // What another system answered, even late, says nothing about the selected one.
  const { data, error } = outcome.askedWith === variables ? outcome : {};
  return { load, refetch, loading, data, error };
}

/** Stores what the homeowner allows. What isn't clearly allowed is forbidden. */
function dataSharingStatus(dataSharing: SystemRecord['dataSharing'] | undefined) {
  const isAllowed = (text: string | null | undefined) => text?.toLowerCase() === 'true';
  const { viewStatus, viewConfig, editConfig } = dataSharing ?? {};
  dispatch(
    setDataSharingInfo({
      viewStatus: isAllowed(viewStatus),
      viewConfig: isAllowed(viewConfig),
      editConfig: isAllowed(editConfig),
    }),
  );
}

export function useGetSystems() {
  const { load, ...more } = useQuestion(questions.systems);
  return { getSystemsByPropertyId: load, ...more, dataSharingStatus };
}

export function useGetWallControlInfo() {
  const { load, ...more } = useQuestion(questions.wallControl);
  return { getWallControlBySerialNo: load, ...more };
}

export function useGetWallControlStatus() {
  const { load, ...more } = useQuestion(questions.wallControlStatus);
  return { getWallControlStatusBySerialNo: load, ...more };
}

export function useGetWallControlZoning() {
  const { load, ...more } = useQuestion(questions.wallControlZoning);
  return { getWallControlZoningBySerialNo: load, ...more };
}

export function useGetAlerts() {
  const system = useQuestion(questions.systemAlerts);
  const indoor = useQuestion(questions.indoorUnitAlerts);
  const outdoor = useQuestion(questions.outdoorUnitAlerts);
  return {
    getAlertsBySystemId: system.load,
    getIduAlertsBySerialNo: indoor.load,
    getOduAlertsBySerialNo: outdoor.load,
    refetchSystemAlerts: system.refetch,
    refetchIduAlerts: indoor.refetch,
    refetchOduAlerts: outdoor.refetch,
    alertsLoading: system.loading || indoor.loading || outdoor.loading,
  };
}
