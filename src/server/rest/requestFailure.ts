/** What a failed REST request gives its caller, and the alert that tells the user which request it was. */
import type { FetchBaseQueryError, FetchBaseQueryMeta } from '@reduxjs/toolkit/query';
import { config } from '../../app/configuration/config';
import { t } from '../../app/texts/i18n';
import { showAlert } from '../../ui/dialogs/alert';

const paths = config.API_ENDPOINTS;

/** Each path with the line that names its request. An address may hold several of them. */
const endpointLines = [
  [paths.CATALOG, 'productCatalog'],
  [paths.AUTH_PRODUCT_CATALOG, 'productFamily'],
  [paths.DOCUMENT_SEARCH, 'docSearch'],
  [paths.AUTH_DOCUMENT_SEARCH, 'docSearch'],
  [paths.CATALOG_MODEL_DETAILS, 'productCatalog'],
  [paths.MODEL_FAMILY, 'productFamily'],
  [paths.MODEL_MASK, 'productModelList'],
  [paths.PART_HISTORY, 'productPart'],
  [paths.MODEL_DETAILS, 'productModelDetails'],
  ['/apps/hvac/distributor/locator/zip?arg_zip=', 'storeLocation'],
  [paths.STORE_LOCATOR, 'storeLocation'],
  [paths.WARRANTY_LOOKUP, 'warrantyLookup'],
  [paths.SERIAL_SEARCH, 'serialSearch'],
] as const;

/** Document searches: their screens show an empty result by themselves. */
const silentPaths = [
  'public/zul/search',
  'public/ostrel/search',
  'public/velmora/search',
  '/apps/trade/hub/secure/search',
];

function showFailure(url: string) {
  const lines = endpointLines
    .filter(([path]) => url.includes(path))
    .map(([, line]) => `\n\n${t(`global.errorMessage.${line}`)}`);
  showAlert(t('global.errorMessage.title'), t('global.errorMessage.message') + lines.join(''));
}

/** An answer, an empty success after an alert, or a failure without one. */
export async function handleError(
  error: FetchBaseQueryError,
  request?: { url: string },
  result?: { data?: unknown; meta?: FetchBaseQueryMeta },
): Promise<{ data: unknown; meta?: FetchBaseQueryMeta } | { error: FetchBaseQueryError }> {
  const url = request?.url ?? '';
  const isSilent = silentPaths.some((path) => url.includes(path));
  if (error.status === 500) return { error };
  if (error.status === 'PARSING_ERROR') return isSilent ? { data: error.data, meta: result?.meta } : { error };
  if (error.status === 404 && isSilent) return { data: error.data, meta: result?.meta };
  showFailure(url);
  return error.status === 404 ? { data: error.data } : { data: result?.data ?? null, meta: result?.meta };
}
