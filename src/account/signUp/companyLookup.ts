/** Companies that a new account can belong to: those that deal in brands of this build. */
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { config, getAppName } from '@/core/configuration/config';
import { dispatch } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { type Company, createAccountApi } from '@/server/rest/accountApi';
import { hasNoVerdict } from './noAnswer';

/**
 * No field is ever missing: what the server leaves out becomes an empty string or list, so the
 * rows can use them unchecked.
 */
export type CompanyListItem = {
  companyName: string;
  address: string;
  city: string;
  state: string;
  postalCode: string;
  brands: string[];
  companyId: string;
};

/** What a look-up found, or what is wrong with the text that was looked up. */
type Found<Result> = { error?: string; result?: Result };

const { getCompanyDetails, getCompanyListByZipCode } = createAccountApi.endpoints;
/**
 * Each look-up asks the server even if the cache holds an answer, and leaves no subscription that
 * would keep the entry alive.
 */
const afresh = { subscribe: false, forceRefetch: true };

/**
 * A brand's code may be a list, so flatMap makes one flat list of them.
 */
const buildCodes = config.BRANDS.flatMap(({ code }) => code);
/**
 * In small letters, as are the names compared with them below.
 */
const buildLabels = config.BRANDS.map(({ label }) => label.toLowerCase());

const brandWords = new Map([
  ['ostrel', 'OSTREL'],
  ['velmora', 'VELMORA'],
  ['daxo', 'VELMORA and OSTREL'],
]);
/**
 * Made once, when the module loads. For "daxo" it names "VELMORA and OSTREL"; an app name that
 * isn't in the map gets "ZUL".
 */
const foreignCompany = t('auth.companyInfo.errorCodes.noMatchingCompanyFound', {
  brand: brandWords.get(getAppName() ?? '') ?? 'ZUL',
});

/** Checks a company code. Gives nothing when no server answers. */
export async function checkCompanyCode(code: string): Promise<Found<Company> | undefined> {
  if (!code.trim()) return { error: t('auth.companyInfo.errorCodes.companyCodeRequired') };
  logAnalyticsEvent(eventNames.validateCompanyCode, { companyCode: code.trim() });
  const { data: company, error } = await dispatch(getCompanyDetails.initiate(code, afresh));
  // Undefined keeps a failed request apart from a refused code, so a 503 or a 401 doesn't blame
  // the user's text.
  if (hasNoVerdict(error) || company === null) return undefined;
  const isOurs = company?.brands?.some(({ catalogValue }) => buildCodes.includes(catalogValue));
  // One shared brand is enough. A 404 passes the check above without a company, and so gets the
  // same message as a company of other brands.
  return company && isOurs ? { result: company } : { error: foreignCompany };
}

/** The companies around a ZIP code. Gives nothing when no server answers. */
export async function getCompanyDetatilsByZipCode(zip: string): Promise<Found<CompanyListItem[]> | undefined> {
  if (!zip.trim()) return { error: t('auth.companyInfo.errorCodes.zipCodeRequired') };
  // "43" is turned down here without a request, while "432" goes to the server.
  if (zip.trim().length < 3) return { error: t('auth.companyInfo.errorCodes.invalidZipCode') };
  logAnalyticsEvent(eventNames.validateZipCode, { zipCode: zip.trim() });
  const { data: found, error } = await dispatch(getCompanyListByZipCode.initiate(zip, afresh));
  if (hasNoVerdict(error) || found === null) return undefined;
  // A failure that does count as a verdict, such as a 404, leaves no list and ends as an empty
  // result, not as an error.
  const companies = (found ?? []).map((company) => ({
    companyName: company.companyName ?? '',
    address: company.companyAddress ?? '',
    city: company.city ?? '',
    state: company.state ?? '',
    postalCode: company.postalCode ?? '',
    brands: company.brands?.map(({ brandName }) => brandName) ?? [],
    companyId: company.HVACCompanyID ?? '',
  }));
  // Compares brand names, where the company code check compares catalogue values. A company
  // without brands drops out.
  return {
    result: companies.filter(({ brands }) => brands.some((brand) => buildLabels.includes(brand.toLowerCase()))),
  };
}
