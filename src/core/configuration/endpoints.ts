import { buildConfiguration } from '@/platform/buildConfiguration';
import { brandConfigOf } from './brandData';

const environment = buildConfiguration.ACCOUNT_CREATE_API_ENV ?? '';

/** How the back-end tells the Zul family from the other brands. */
export const brandFamily = buildConfiguration.APP_NAME === 'zul' ? 'ZUL' : 'KYV';

const googleMaps = buildConfiguration.GOOGLE_MAPS_URL ?? 'https://maps.googleapis.com';
const youtube = buildConfiguration.YOUTUBE_URL ?? 'https://www.googleapis.com';
const youtubePlayer = buildConfiguration.YOUTUBE_URL ?? 'https://www.youtube.com';

/**
 * Paths on `API_HOST`, but for full addresses and the two of the identity provider. The ones without a slash at their
 * start are joined to the host with one.
 */
export const endpoints = {
  AUTHORIZATION: '/auth/realms/hvac/tokens/grants/access',
  SEND_MAIL: '/apps/package-assessment/sendmail/send.svc/SendMail',
  CREATE_ACCOUNT: '/public/hvac/account/user',
  COMPANY_CODE: '/public/hvac/account/company',
  ACCOUNT: `/public/hvac/account/user${environment}/auth/status`,
  /** On `OKTA_DOMAIN`, like the next one. */
  FORGOT_PASSWORD: '/api/v1/authn/recovery/password',
  UNLOCK_ACCOUNT: '/api/v1/authn/recovery/unlock',
  EMAIL_VERIFICATION_CODE: '/mail/verification',
  EMAIL_VERIFY: '/mail/verification/code',
  LITERATURE_DOC_STREAM: '/apps/hvac/docs/stream',
  INVENTORY: '/inventory/lookup/v2',
  WARRANTY_LOOKUP: '/apps/warranty/lookup',
  MODEL_FAMILY: '/apps/hvac/lorelink/global-search?searchvalue=',
  CATALOG_MODEL_DETAILS: '/apps/catalog/product/',
  STORE_LOCATOR: '/public/hvac/account/company/search',
  MODEL_MASK: `apps/hvac/pim/service/sbom/model-mask?zul_kyv=${brandFamily}&q=`,
  PART_HISTORY: 'apps/hvac/pim/service/sbom/part-history?partNumber=',
  MODEL_DETAILS: 'apps/hvac/pim/service/sbom/model-detail/',
  SERIAL_SEARCH: 'apps/serial/',
  AUTH_DOCUMENT_SEARCH: `/apps/trade/hub/secure/search${environment}`,
  AUTH_PRODUCT_CATALOG: `/apps/trade/hub/secure/catalog/${environment}`,
  GOOGLE_MAPS: `${googleMaps}/maps/api/geocode/json`,
  TECH_TIPS: `${youtube}/youtube/v3/playlistItems`,
  TECH_TIPS_VIDEOS: `${youtube}/youtube/v3/videos`,
  /** Followed by a video's id. */
  TECH_TIPS_PLAYER: `${youtubePlayer}/embed/`,
  ...brandConfigOf(buildConfiguration.APP_NAME).endpoints,
};
