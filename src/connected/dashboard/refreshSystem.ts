import { logEventData } from '@/core/analytics/events';
import { dispatch, getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { setOrbisModal, setRefresh } from '@/server/connectedSystems/connectedSystemsSlice';
import { overLiveConnection, sendCommand } from '@/server/connectedSystems/liveConnection';
import { Commands } from '@/server/connectedSystems/protocol';
import { ask, questions } from '@/server/connectedSystems/systemData';

const idle = { refreshing: false, success: false };

const alerts = [
  () => ask(questions.systemAlerts),
  () => ask(questions.indoorUnitAlerts),
  () => ask(questions.outdoorUnitAlerts),
];
const readings = [
  () => ask(questions.wallControl),
  () => ask(questions.wallControlZoning),
  () => ask(questions.wallControlStatus),
];

/** A thermostat that refuses the command keeps its alerts; its last report is still worth fetching. */
async function fetchReport(id: string, isWanted: () => boolean) {
  if (!isWanted()) return;
  const hasReported = (await sendCommand(id, Commands.RequestThermostatDataCommand)) === 200;
  for (const fetch of hasReported ? [...alerts, ...readings] : readings) {
    if (isWanted()) await fetch();
  }
}

let attempts = 0;
let reset: ReturnType<typeof setTimeout>;

/**
 * Lets the selected thermostat report anew, and fetches the report. The shared state tells how that goes. Whoever
 * selects another thermostat meanwhile hears nothing more of it. Never rejects.
 */
export async function refreshSystem() {
  const { wallControl, refresh } = getState().orbis;
  if (refresh.refreshing) return;
  const id = wallControl.serialNo;
  const attempt = ++attempts;
  const isWanted = () => {
    const { orbis } = getState();
    return attempt === attempts && orbis.refresh.refreshing && orbis.wallControl.serialNo === id;
  };

  clearTimeout(reset);
  dispatch(setRefresh({ refreshing: true, success: false }));
  const success = await overLiveConnection(id, () => fetchReport(id, isWanted)).then(
    () => true,
    () => false,
  );

  if (!isWanted()) {
    if (attempt === attempts) dispatch(setRefresh(idle));
    return;
  }
  dispatch(setRefresh({ refreshing: false, success }));
  if (success) {
    logEventData(t('orbis.customerDetails.refresh'));
    reset = setTimeout(() => dispatch(setRefresh(idle)), 5000);
  } else {
    dispatch(setOrbisModal({ refreshFailure: true }));
  }
}
