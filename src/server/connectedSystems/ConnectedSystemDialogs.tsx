import { KeepAliveErrorModal } from '../../app/overlays/KeepAliveErrorModal';

/** Dialogs about connected systems, which stand above every screen. */
export const ConnectedSystemDialogs = () => <KeepAliveErrorModal />;
