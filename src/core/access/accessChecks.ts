import { facePermission } from '@/platform/biometrics';

/** What keeps the phone from equipment over Bluetooth, in words for a dialog. `link` opens the settings for it. */
export type AccessCheck = { status: boolean; title?: string; message?: string; link?: string };

/** The app has no Bluetooth yet, so nothing about it can be checked: the screens behind it are placeholders. */
export const bluetoothLocationAccessCheck = async (): Promise<AccessCheck> => ({ status: true });

/** Whether the app may use Face ID, read without asking the user. Always granted where it needs no permission. */
export const checkFaceID = facePermission;
