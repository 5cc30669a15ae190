import { config } from '@/core/configuration/config';
import { constants } from '@/core/constants';

/** Whether a document can be read from its own address. All others come by the back-end's stream, for users alone. */
export const isPublic = (type: string | undefined, address: string) =>
  type !== constants.ASSET_TYPE.LITERATURE || address.includes(constants.LITERATURE.PUBLIC_ASSET);

/** The address of a document in the stream. It holds the user's token: show it, and give it to nobody. */
export function streamAddress(address: string, idToken: string) {
  const { pathname, search } = new URL(address, config.API_HOST);
  const token = `id=${encodeURIComponent(`Bearer ${idToken}`)}`;
  return `${config.API_HOST}${config.API_ENDPOINTS.LITERATURE_DOC_STREAM}${pathname}${search ? `${search}&` : '?'}${token}`;
}
