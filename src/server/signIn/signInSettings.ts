import { buildConfiguration } from '@/platform/buildConfiguration';

const { OKTA_DOMAIN = '', OKTA_CLIENT_ID = '', OKTA_URI_SCHEME = '' } = buildConfiguration;

/** Where and as what the app signs its users in. */
export const signInSettings = {
  issuer: `${OKTA_DOMAIN}/oauth2/default`,
  clientId: OKTA_CLIENT_ID,
  redirectUri: `${OKTA_URI_SCHEME}:/login`,
  scopes: ['openid', 'profile', 'email', 'groups', 'phone', 'offline_access'],
};
