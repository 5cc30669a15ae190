/** What a failed REST request gives its caller, and the alert that tells the user which request it was. */
import type { FetchBaseQueryError, FetchBaseQueryMeta } from '@reduxjs/toolkit/query';
import { config } from '@/core/configuration/config';
import { t } from '@/core/texts/i18n';
import { showAlert } from '@/ui/dialogs/alert';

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

/** Document searches: a 404 says that nothing was found, which their screens show by themselves. */
const documentSearches = [paths.DOCUMENT_SEARCH, paths.AUTH_DOCUMENT_SEARCH];

function showFailure(url = '') {
  const lines = endpointLines
    .filter(([path]) => url.includes(path))
    .map(([, line]) => `\n\n${t(`global.errorMessage.${line}`)}`);
  showAlert(t('global.errorMessage.title'), t('global.errorMessage.message') + lines.join(''));
}

/** A gateway may answer with a web page, which then counts as an unreadable answer. */
export const statusOf = (error: FetchBaseQueryError) =>
  error.status === 'PARSING_ERROR' ? error.originalStatus : error.status;

/** For quiet requests, whose "not found" comes as a failure. */
export const isNotFound = (error: unknown) => statusOf(error as FetchBaseQueryError) === 404;

/** The failures that raise no alert of their own. */
function isUntold(error: unknown) {
  const { status } = (error ?? {}) as Partial<FetchBaseQueryError>;
  return status === 500 || status === 'PARSING_ERROR';
}

/** For a caller that has no place to show such a failure. */
export function tellUntold(error: unknown) {
  if (isUntold(error)) showFailure();
}

/** What a request gives that wasn't sent, since there is no network. */
export const offline = { status: 500, data: 'NO INTERNET CONNECTION' } as const;

export const isOffline = (error: unknown) => (error as Partial<FetchBaseQueryError> | undefined)?.data === offline.data;

/**
 * "Not found" is an answer without data. All else stays a failure, so that no screen takes it for an empty result.
 * A failure that nobody waits for any more raises no alert.
 */
export async function handleError(
  error: FetchBaseQueryError,
  meta?: FetchBaseQueryMeta,
  isAwaited = true,
): Promise<{ data: unknown; meta?: FetchBaseQueryMeta } | { error: FetchBaseQueryError }> {
  const url = meta?.request.url ?? '';
  if (statusOf(error) === 404 && documentSearches.some((path) => url.includes(path))) {
    return { data: (error.status === 404 && error.data) || {}, meta };
  }
  if (isUntold(error)) return { error };
  if (isAwaited) showFailure(url);
  return error.status === 404 ? { data: null } : { error };
}
