import { buildConfiguration as build } from '@/platform/buildConfiguration';
import { faultTables } from '../data/faults';
import { recipeTable } from '../data/recipes';
import { brandConfigOf } from './brandData';
import { endpoints } from './endpoints';

/** What this build of the app talks to and offers. Fixed from the start to the end of a run. */
export const config = {
  APP_NAME: build.APP_NAME,
  API_HOST: build.API_HOST,
  BASIC_AUTH_TOKEN: build.BASIC_AUTH_TOKEN,
  AUTH_USER: build.AUTH_USER,
  AUTH_PASSWORD: build.AUTH_PASSWORD,
  API_APPID: build.API_APPID,
  ACCOUNT_CREATE_API_ENV: build.ACCOUNT_CREATE_API_ENV,
  OKTA_DOMAIN: build.OKTA_DOMAIN,
  OKTA_PRIVATE_APPID: build.PRIVATE_APPID,
  SURVEY_MONKEY_LINK: build.SURVEY_MONKEY_LINK,
  FEATURES: build.FEATURES,
  LOG_ROCKET_APP_ID: build.LOG_ROCKET_APP_ID,
  GOOGLE_MAPS_API_KEY: build.GOOGLE_MAPS_API_KEY,
  TECH_TIP_PLAYLIST_ID: build.TECH_TIP_PLAYLIST_ID,
  TECH_TIP_KEY: build.TECH_TIP_KEY,
  TECH_TIP_VIDEOS_KEY: build.TECH_TIP_VIDEOS_KEY,
  XREF_PARTS_URL: build.XREF_PARTS_URL,
  FACTORY_DEFAULT_PCM_SERIAL: build.FACTORY_DEFAULT_PCM_SERIAL,
  DELETE_ACCOUNT_EMAIL: build.DELETE_ACCOUNT_EMAIL,
  STORE_APP_ID: { ANDROID: build.APP_ID_ANDROID, IOS: build.APP_ID_IOS },
  SHOP_MARLO: {
    ADMIN_ENDPOINT: build.SHOP_MARLO_ADMIN_ENDPOINT,
    ADMIN_ACCESS_TOKEN: build.SHOP_MARLO_ADMIN_ACCESS_TOKEN,
    STOREFRONT_ENDPOINT: build.SHOP_MARLO_STOREFRONT_ENDPOINT,
    STOREFRONT_ACCESS_TOKEN: build.SHOP_MARLO_STOREFRONT_ACCESS_TOKEN,
    MULTIPASS_ENDPOINT: build.SHOP_MARLO_ADMIN_MULTIPASS_ENDPOINT,
  },
  CONTACT_INFO: { telLabel: build.SUPPORT_PHONE ?? '', email: build.SUPPORT_EMAIL ?? '' },
  LEGAL_DOCUMENTS: {
    privacyPolicy: build.PRIVACY_POLICY_URL ?? '',
    licenseAgreement: build.LICENSE_AGREEMENT_URL ?? '',
    termsOfUse: build.TERMS_OF_USE_URL ?? '',
  },
  API_ENDPOINTS: endpoints,
  BRANDS: brandConfigOf(build.APP_NAME).brands,
  // These two are large: they are read when an equipment screen first asks for them.
  get RECIPES() {
    return recipeTable();
  },
  get FAULTS() {
    return faultTables();
  },
};

/** The brand key exactly as the build gives it. Compare it with `constants.BRANDS`. */
export const getAppName = () => config.APP_NAME;

export const GIT_COMMIT_SHA = build.GIT_COMMIT_SHA ?? '';
