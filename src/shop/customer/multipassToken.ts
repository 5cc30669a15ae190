import { config } from '@/core/configuration/config';
import { post } from '@/server/rest/sendRequest';

/** The token that signs the owner of this address in to the shop. A failure carries its message and nothing else. */
export async function getMultipassToken(email: string) {
  try {
    const address = config.SHOP_MARLO.MULTIPASS_ENDPOINT;
    if (!address) throw new Error('This build has no address for the multipass service');
    const headers = { 'Content-Type': 'application/json' };
    return (await post<{ token?: string }>(address, headers, JSON.stringify({ email }))).token;
  } catch (failure) {
    throw new Error(failure instanceof Error ? failure.message : '');
  }
}
