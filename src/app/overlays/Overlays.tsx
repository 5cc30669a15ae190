import { ConnectedSystemDialogs } from '@/connected/ConnectedSystemDialogs';
import { LinkAlerts } from '@/equipment/bluetooth/LinkAlerts';
import { MyJobsModals } from '@/toolbox/jobs/MyJobsModals';
import { Boundary } from '@/ui/Boundary';
import { ForceAppUpdateModal } from './ForceAppUpdateModal';
import { NfcModal } from './NfcModal';
import { OfflineModal } from './OfflineModal';
import { OfflineToast } from './OfflineToast';
import { SessionEnd } from './SessionEnd';
import { SessionRecording } from './SessionRecording';
import { TimeZone } from './TimeZone';

/** Dialogs and watchers above the screens. One that fails is left out, and the app goes on. */
export const Overlays = () =>
  Object.entries({
    OfflineToast,
    ForceAppUpdateModal,
    MyJobsModals,
    ConnectedSystemDialogs,
    SessionRecording,
    SessionEnd,
    TimeZone,
    OfflineModal,
    NfcModal,
    LinkAlerts,
  }).map(([name, Overlay]) => (
    <Boundary key={name}>
      <Overlay />
    </Boundary>
  ));
