import { buildConfiguration } from '@/platform/buildConfiguration';

/** The features that a build may hold. */
export const featureConstants = {
  BETA_ACCESS: 'betaAccess',
  BTE: 'bte',
  CORE: 'core',
  DELETE_ACCOUNT: 'deleteAccount',
  ECOBEE: 'ecobee',
  ELT_BLE: 'eltBLE',
  ELT_CUSTOMER_SEARCH: 'eltCustomerSearch',
  ELT_DEALER_LINK: 'eltDealerLink',
  EQUIPMENT_REPORT: 'equipmentReport',
  HEMS_VPP: 'hemsVPP',
  ORBIS: 'orbis',
  LOG_ROCKET: 'logRocket',
  NFC: 'nfc',
  PRODUCT_CATALOG: 'productCatalog',
  REAL_TIME_REFRESH: 'realTimeRefresh',
  SHOP_MARLO: 'shopMarlo',
  RUNTIME_REPORT: 'runtimeReport',
  TEST_EQUIPMENT: 'testEquipment',
} as const;

// Only blanks beside a comma are dropped: one at the very end of the list belongs to the last name.
const features = buildConfiguration.FEATURES?.split(/\s*,\s*/) ?? [];

export const getAppFeatures = (): readonly string[] => features;

export const isFeatureIncluded = (name: string) => getAppFeatures().includes(name);

/** Whether this is the code that shows the beta switch. A build without a code has no way to it. */
export const isBetaCode = (typed: string) =>
  Boolean(buildConfiguration.BETA_ACCESS_CODE) && typed === buildConfiguration.BETA_ACCESS_CODE;
