/** App token, profiles, sign-up and companies. */
import { developmentValues } from '@/platform/buildConfiguration/developmentValues.ts';
import { addSwitches } from '../control.ts';
import { companiesNear, findCompany } from '../data/companies.ts';
import { emailOf, everyBrand, findPerson, people, profileOf } from '../data/people.ts';
import { type Route, type SimRequest, status } from '../http.ts';
import { mails, sendMail } from '../mailbox.ts';
import { forUser, issueToken, lives, needsAppId } from '../tokens.ts';

const { ACCOUNT_CREATE_API_ENV: environment, AUTH_USER, AUTH_PASSWORD, BASIC_AUTH_TOKEN } = developmentValues;
/**
 * The environment is a suffix of the last path segment, not a segment of its own. The routes for
 * names, mail and codes build on this path.
 */
const users = `/public/hvac/account/user${environment}`;
const switches = addSwitches({ refuseGrant: false });

function grantAppToken({ headers, form }: SimRequest) {
  // The header and all three form fields must be right; one wrong value refuses the grant.
  const isRight =
    headers.authorization === `Basic ${BASIC_AUTH_TOKEN}` &&
    form.grant_type === 'password' &&
    form.username === AUTH_USER &&
    form.password === AUTH_PASSWORD;
  // The switch refuses even right credentials, with the same answer as wrong ones.
  if (!isRight || switches.refuseGrant) return status(401, { error: 'invalid_grant' });
  // The token's life and `expires_in` come from one value, so the app is told the life that the
  // token was issued with.
  return { json: { access_token: issueToken('app', 'field-app', lives.appTokenLife), expires_in: lives.appTokenLife } };
}

const isKnownEmail = (email: string) => people.some((person) => emailOf(person).toLowerCase() === email.toLowerCase());

/** The last code that each address was sent. It can be used for an hour. */
const mailedCodes = new Map<string, { code: string; until: number }>();

function mailCode({ json }: SimRequest) {
  const { userId, email } = (json ?? {}) as { userId?: string; email?: string };
  if (!userId || !email) return status(400, { message: 'userId and email are required' });
  // The lowest draw gives 100000 and the highest 999999, so a code has six digits and no leading
  // zero.
  const code = String(Math.floor(100_000 + Math.random() * 900_000));
  // A new code replaces the earlier one for that address. The key is the address as it was
  // written, so `checkCode` must be sent the same capitals.
  mailedCodes.set(email, { code, until: Date.now() + 3_600_000 });
  sendMail(email, 'Your verification code', code);
  return { json: { status: 'sent' } };
}

function checkCode({ json }: SimRequest) {
  const { email, code } = (json ?? {}) as { email?: string; code?: string };
  const mailed = mailedCodes.get(email ?? '');
  // No code mailed, a wrong code and one that is too old all get the same answer. Checking doesn't
  // remove the code, so it can be checked again until its time is over.
  return mailed && mailed.code === code && Date.now() < mailed.until
    ? { json: { status: 'verified' } }
    : status(400, { message: 'Wrong code' });
}

const accountFields = ['hvacCompanyId', 'username', 'password', 'firstName', 'lastName', 'phoneNumber', 'emailAddress'];

function createAccount({ json }: SimRequest) {
  const account = (json ?? {}) as Record<string, string>;
  // An empty string counts as missing, so the fallbacks to empty text further down serve only the
  // types.
  const missing = accountFields.filter((field) => !account[field]);
  if (missing.length) return status(400, { message: `Missing: ${missing.join(', ')}` });
  if (findPerson(account.username)) return status(409, { message: 'The name is taken' });
  if (!findCompany(account.hvacCompanyId)) return status(400, { message: 'Unknown company' });
  // The new person joins the list that `isKnownEmail` searches. A sign-up as JSmith is stored with
  // the username jsmith and the user ID JSMITH, and starts out as Pending.
  people.push({
    username: account.username?.toLowerCase() ?? '',
    userId: account.username?.toUpperCase() ?? '',
    firstName: account.firstName ?? '',
    lastName: account.lastName ?? '',
    phone: account.phoneNumber ?? '',
    status: 'Pending',
    groups: 'publicPlus',
    brands: everyBrand,
    password: account.password,
    email: account.emailAddress,
  });
  return { status: 201, json: { status: 'created' } };
}

function findCompanies({ query }: SimRequest) {
  // A zip code takes precedence over a company ID and gives a list under `CompanyDetails`. A
  // lookup by ID gives the company itself, or 404.
  if (query.zipcode) return { json: { CompanyDetails: companiesNear(query.zipcode) } };
  const company = findCompany(query.companyId);
  return company ? { json: company } : status(404, { message: 'Unknown company' });
}

/**
 * Shared by the checks for a mail address and a username: 409 means taken.
 */
const found = (isTaken: boolean) => (isTaken ? status(409, { message: 'Taken' }) : { json: { status: 'available' } });

/**
 * The grant and the list of mails are the only routes without a wrapper: an app has no token yet
 * when it asks for the grant.
 */
export const routes: Route[] = [
  { method: 'POST', path: '/auth/realms/hvac/tokens/grants/access', answer: grantAppToken },
  {
    method: 'GET',
    path: `${users}/auth/status`,
    answer: forUser((_, username) => {
      // The username comes from `forUser`, not from the path, so the request can't name another
      // person.
      const person = findPerson(username);
      return person ? { json: profileOf(person) } : status(404);
    }),
  },
  {
    method: 'GET',
    path: `${users}/mail/:email`,
    answer: needsAppId('private', ({ params }) => found(isKnownEmail(params.email ?? ''))),
  },
  {
    method: 'GET',
    path: `${users}/:username`,
    answer: needsAppId('private', ({ params }) => found(Boolean(findPerson(params.username)))),
  },
  // The app really sends two slashes before "mail".
  { method: 'POST', path: `${users}{/}?/mail/verification`, answer: needsAppId('private', mailCode) },
  { method: 'POST', path: `${users}{/}?/mail/verification/code`, answer: needsAppId('private', checkCode) },
  { method: 'POST', path: users, answer: needsAppId('private', createAccount) },
  { method: 'GET', path: `/public/hvac/account/company${environment}`, answer: needsAppId('private', findCompanies) },
  { method: 'GET', path: '/sim/mails', answer: () => ({ json: mails }) },
];
