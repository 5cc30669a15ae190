/**
 * The refresh token, in the phone's protected storage. Its user's id lies beside it: on a full phone the stored record may
 * still be that of another user.
 */
import { secureStore } from '@/platform/secureStore';

const key = 'refreshToken';

/** A token that the storage didn't take. It holds for this run. */
let unstored: string | undefined;

export const getRefreshToken = async () => unstored ?? (await secureStore.get(key))?.split('\n')[0];

export async function keepRefreshToken(token: string, userId = '') {
  unstored = token;
  try {
    await secureStore.set(key, `${token}\n${userId}`);
    unstored = undefined;
  } catch {}
}

export async function forgetRefreshToken() {
  unstored = undefined;
  await secureStore.remove(key);
}

/** Whether the session of a stored record can go on. A storage that fails may still hold the token. */
export async function mayHoldRefreshTokenOf(userId = '') {
  try {
    const [token, owner = ''] = (await secureStore.get(key))?.split('\n') ?? [];
    return Boolean(token) && owner === userId;
  } catch {
    return true;
  }
}
