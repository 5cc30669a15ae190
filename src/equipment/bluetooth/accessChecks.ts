/** What keeps the phone from equipment over Bluetooth, in words for a dialog. `link` opens the settings for it. */
export type AccessCheck = { status: boolean; title?: string; message?: string; link?: string };

/** The app has no Bluetooth yet, so nothing about it can be checked: the screens behind it are placeholders. */
export const bluetoothLocationAccessCheck = async (): Promise<AccessCheck> => ({ status: true });
