/** What the ID token says about its user. Drawer, home and sign-in all read it here. */
import { constants } from '@/core/constants';

type TokenClaims = {
  /** Whose token it is. */
  sub: string;
  /** When it was issued and when it ends, in seconds since 1970 by the provider's clock. */
  iat: number;
  exp: number;
  /** The text that the sign-in sent along. A refreshed token has none. */
  nonce?: string;
  groups: string[];
  idm_user_roles?: unknown;
  idm_user_companies?: { companyType?: { code?: string } }[];
};

/** The second part of the token is JSON in UTF-8, written as base64url, usually without padding. */
export function readTokenClaims(idToken: string): TokenClaims {
  const part = idToken.split('.')[1] ?? '';
  const base64 = part.replaceAll('-', '+').replaceAll('_', '/');
  const bytes = atob(base64.padEnd(Math.ceil(base64.length / 4) * 4, '='));
  const escaped = Array.from(bytes, (byte) => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`);
  return JSON.parse(decodeURIComponent(escaped.join('')));
}

/** For how many seconds the token is good, counted from its issue. */
export function lifeOf(idToken: string) {
  const { iat, exp } = readTokenClaims(idToken);
  return exp - iat;
}

const isFilled = (claim: unknown) => !!claim && (!Array.isArray(claim) || claim.length > 0);

/** Whether the account may use the app: public-plus users, and full users who belong to a company. */
export function validateTokenClaims(idToken: string) {
  if (idToken.split('.').length < 2) return false;
  const { groups, idm_user_roles, idm_user_companies } = readTokenClaims(idToken);
  if (!Array.isArray(groups)) throw new Error('The ID token names no groups');
  return (
    groups.includes(constants.AUTH.OKTA_PUBLIC_PLUS_GROUP) ||
    (isFilled(idm_user_roles) && isFilled(idm_user_companies) && groups.includes(constants.AUTH.OKTA_FULL_USER_GROUP))
  );
}

/**
 * The company type's code, such as "DCR" for a dealer. An empty text when there is no token or it lists no companies;
 * null when the first company has no type.
 */
export function readCompanyType(idToken: string | null): string | null {
  try {
    const companies = readTokenClaims(idToken ?? '').idm_user_companies;
    return companies ? (companies[0]?.companyType?.code ?? null) : '';
  } catch {
    return '';
  }
}
