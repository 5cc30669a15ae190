/** The warranty service's answers, as the rows that are shown. Values stay as they were sent, dates too. */
import { t } from '@/core/texts/i18n';
import type { EntitlementAnswer, EntitlementDetail, ServiceHistoryAnswer } from '@/server/rest/warrantyApi';
import { updateValueWithAsterisk } from './updateValueWithAsterisk';

type Entitlement = EntitlementAnswer | undefined;

/**
 * Finds a section by its exact header. A missing answer or section gives an empty list, so the row
 * builders need no check of their own.
 */
const section = (answer: Entitlement, name: string) =>
  answer?.EntitlementResponse?.entitlementData?.find(({ header }) => header === name)?.detail ?? [];

/**
 * The first record with the key wins; later ones with the same key are ignored.
 */
const detail = (details: EntitlementDetail[] | undefined, key: string) =>
  details?.find(({ dataKey }) => dataKey === key);

/**
 * Values of this kind lie one level deeper, in the extensions of a record. A missing record, list
 * or key gives undefined.
 */
const extension = (of: EntitlementDetail | undefined, key: string) =>
  of?.detailExt?.find(({ extDataKey }) => extDataKey === key)?.extDataDescription;

/**
 * The order here is the order of the rows. Each key serves twice, to find the value and to find
 * the label's text, so a new key needs a text as well.
 */
const overviewKeys = [
  'owner',
  'dateInstalled',
  'dateTransferred',
  'warrantyPolicyDescription',
  'markedAs',
  'shippedDate',
  'replacementOfModel',
  'replacementOfSerialNumber',
] as const;

/**
 * Gives one row for each key, also when the answer lacks it; the value is then undefined.
 */
export function overviewRows(answer: Entitlement) {
  const details = section(answer, 'Entitlement Overview');
  return overviewKeys.map((key) => {
    // Only the owner's name is masked, and only if there is one, since the masking works on a
    // text: "SMITH, JOHN" becomes "S****,***N".
    const value = detail(details, key)?.dataDescription;
    return {
      label: t(`warranty_overview.dataKeys.${key}`),
      value: key === 'owner' && value ? updateValueWithAsterisk(value) : value,
    };
  });
}

/**
 * These are read from the extensions of each component. `componentCode` isn't among them because
 * it becomes the title.
 */
const componentKeys = [
  'applicationType',
  'originalEquipmentOwner',
  'warrantyLength',
  'installedAfter',
  'warrantyStart',
  'warrantyStop',
] as const;

/** What is covered, and for how long. */
export const coveredComponents = (answer: Entitlement) =>
  section(answer, 'Entitlement Warranty Info')
    .filter(({ detailExt }) => detailExt?.length)
    .map((component) => ({
      title: extension(component, 'componentCode') || t('warranty_overview.notAvailable'),
      rows: componentKeys.map((key) => ({
        label: t(`warranty_details.dataKeys.${key}`),
        value: extension(component, key),
      })),
    }));

/**
 * These two are records of the section itself, while the plan's keys below are extensions of its
 * `planInfo` record.
 */
const contractKeys = ['contractNumber', 'serviceProviderName'] as const;
const planKeys = ['thirdPartyContractNumber', 'PlanNumber', 'PlanType', 'CoverageStart', 'CoverageEnd'] as const;

/**
 * Both groups become pairs of key and value first, so that one last step can label them all. The
 * contract's own rows come before those of the plan.
 */
export function contractRows(answer: Entitlement) {
  const details = section(answer, 'Service Contract Info');
  const plan = detail(details, 'planInfo');
  return [
    ...contractKeys.map((key) => [key, detail(details, key)?.dataDescription] as const),
    ...planKeys.map((key) => [key, extension(plan, key)] as const),
  ].map(([key, value]) => ({ label: t(`warranty_serviceContract.dataKeys.${key}`), value }));
}

/**
 * No answer or no claims gives an empty list, which the screen takes as its sign of emptiness. A
 * claim without a number still gets a card, with the not-available text in its title. The defect
 * code is searched among the service details in the same way as an entitlement record.
 */
export const claims = (answer: ServiceHistoryAnswer | undefined) =>
  (answer?.ServiceHistoryResponse?.serviceData?.claim ?? []).map((claim) => ({
    title: `${t('warranty_serviceHistory.claim')}: ${claim.claimNumber || t('warranty_overview.notAvailable')}`,
    rows: [
      { label: t('warranty_serviceHistory.explanation'), value: claim.serviceExplanation },
      { label: t('warranty_serviceHistory.serviceDate'), value: claim.serviceDate },
      {
        label: t('warranty_serviceHistory.dataKeys.DefectCode'),
        value: detail(claim.service?.serviceDetail, 'Defect Code')?.dataDescription,
      },
    ],
  }));
