/*
 * Supplies a full set of configuration values for development, with the simulated servers on the
 * page's own origin. That origin is read once, as the module loads, and the API, GraphQL, socket
 * and firmware addresses are built from it; where there is no location, localhost takes its place.
 * The links to legal documents come from a function, so the same rule can serve another brand.
 */
import type { BuildConfiguration } from './types';

/**
 * Made-up values for the browser, where all servers are simulated on the address that serves the page. Nothing in here
 * opens a real door; the values of a real build come from its environment.
 */
const here = globalThis.location?.origin ?? 'http://localhost';

/**
 * A brand gets its own document only if it is on that document's list. "daxo" therefore gets
 * daxo-license-agreement.pdf but the common privacy-policy.pdf, and a brand on neither list gets
 * both common ones.
 */
export function legalDocumentsOf(brand = '') {
  // The name must match exactly, capitals included, or the common document is chosen.
  const document = (name: string, brandsWithTheirOwn: string[]) =>
    `https://www.example.com/documents/${brandsWithTheirOwn.includes(brand) ? `${brand}-` : ''}${name}.pdf`;
  return {
    PRIVACY_POLICY_URL: document('privacy-policy', ['velmora', 'ostrel']),
    LICENSE_AGREEMENT_URL: document('license-agreement', ['velmora', 'ostrel', 'daxo']),
  };
}

export const developmentValues: BuildConfiguration = {
  APP_NAME: 'velmora',
  FEATURES:
    'betaAccess,bte,core,deleteAccount,ecobee,eltBLE,eltCustomerSearch,eltDealerLink,equipmentReport,hemsVPP,logRocket,' +
    'nfc,orbis,productCatalog,realTimeRefresh,runtimeReport,testEquipment',
  ENV: 'dev',
  BETA: 'false',
  BETA_ACCESS_CODE: 'Probe2468',
  GIT_COMMIT_SHA: '000000000',
  APP_ID_ANDROID: 'com.example.velmora',
  APP_ID_IOS: 'id0000000001',

  SUPPORT_PHONE: '1-800-555-0100',
  SUPPORT_PHONE_IN_LETTERS: '1-800-JKL-0100',
  SUPPORT_EMAIL: 'support@example.com',
  TERMS_OF_USE_URL: 'https://www.example.com/tradehub/terms-of-use',
  ...legalDocumentsOf('velmora'),

  API_HOST: here,
  BASIC_AUTH_TOKEN: 'ZmllbGQtYXBwOmRldmVsb3BtZW50',
  AUTH_USER: 'field-app',
  AUTH_PASSWORD: 'development',
  API_APPID: 'development-public',
  PRIVATE_APPID: 'development-private',
  ACCOUNT_CREATE_API_ENV: '',
  WARRANTY_SERVICE_URL: 'https://warranty.example.com',
  DELETE_ACCOUNT_EMAIL: 'accounts@example.com',
  SURVEY_MONKEY_LINK: 'https://www.example.com/enrol-business',
  XREF_PARTS_URL: 'https://www.example.com/parts-cross-reference',

  OKTA_DOMAIN: here,
  OKTA_CLIENT_ID: 'development-client',
  OKTA_URI_SCHEME: 'com.example.velmora',

  ORBIS: `${here}/graphql`,
  X_API_KEY: 'development-key',
  AUDIENCE: 'development',
  ORBIS_EDIT_CONFIG: `${here}/edit-config.json`,
  WS_HOST: here.replace(/^https?:\/\//, ''),
  WS_URL: `${here.replace(/^http/, 'ws')}/graphql/realtime`,
  WS_API_KEY: 'development-socket-key',

  SALT: '5a17c0de',
  FACTORY_DEFAULT_PCM_SERIAL: '0000X00000',
  SERIAL_NUMBER_CHARACTERISTIC_UUID: '0000aa01-0000-1000-8000-00805f9b34fb',
  ACCOUNT_BINDING_TOKEN_CHARACTERISTIC_UUID: '0000aa02-0000-1000-8000-00805f9b34fb',
  VANTREL_AUTH_KEY_API_URL: `${here}/equipment-credentials`,
  BLUETOOTH_AUTH_API_ENV: 'dev',
  VFD_MANIFEST_FILE_URL: `${here}/firmware/vfd.xml`,
  BTM_MANIFEST_FILE_URL: `${here}/firmware/btm.xml`,
  DELUXE_BTM_MANIFEST_FILE_URL: `${here}/firmware/indoor`,
  BYPASS_MISSING_WALL_CONTROL: 'true',
  MINIMUM_PCM_VERSION_FOR_FAULTS: '1.0',

  TROUBLESHOOTING_URL: 'https://trees.example.com',
  LOG_ROCKET_APP_ID: 'development/field-app',
  GOOGLE_MAPS_URL: here,
  GOOGLE_MAPS_API_KEY: 'development-maps-key',
  YOUTUBE_URL: here,
  TECH_TIP_PLAYLIST_ID: 'development-tech-tips',
  TECH_TIP_KEY: 'development-playlist-key',
  TECH_TIP_VIDEOS_KEY: 'development-video-key',
  DEALER_SITE_URL: 'https://dealers.example.com',
  PRODUCT_REGISTRATION_URL: 'https://registration.example.com',

  SHOP_MARLO_ADMIN_ENDPOINT: `${here}/shop/admin/graphql`,
  SHOP_MARLO_ADMIN_ACCESS_TOKEN: 'development-admin-token',
  SHOP_MARLO_ADMIN_MULTIPASS_ENDPOINT: `${here}/shop/multipass`,
  SHOP_MARLO_STOREFRONT_ENDPOINT: `${here}/shop/storefront/graphql`,
  SHOP_MARLO_STOREFRONT_ACCESS_TOKEN: 'development-storefront-token',
};
