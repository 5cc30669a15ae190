/*
 * Chooses the legal PDFs of this build by app name. The addresses are translated texts, read once
 * when the module loads, so importers get plain strings and call nothing.
 */
import { getAppName } from '@/core/configuration/config';
import { t } from '@/core/texts/i18n';

const privacy = {
  general: t('onboarding.privacyPolicy.pdf.url'),
  velmora: t('onboarding.privacyPolicy.pdf.velmoraURL'),
  ostrel: t('onboarding.privacyPolicy.pdf.ostrelURL'),
};
const license = {
  general: t('onboarding.licenseAgreement.pdf.url'),
  velmora: t('onboarding.licenseAgreement.pdf.velmoraURL'),
  ostrel: t('onboarding.licenseAgreement.pdf.ostrelURL'),
  daxo: t('onboarding.licenseAgreement.pdf.daxoURL'),
};

type LegalDocuments = { privacyPolicy: string; licenseAgreement: string };

/**
 * Brands may mix the two tables: daxo has a licence of its own but shares the general privacy
 * policy with zul, which takes the general text for both.
 */
const documents = new Map<string | undefined, LegalDocuments>([
  ['velmora', { privacyPolicy: privacy.velmora, licenseAgreement: license.velmora }],
  ['ostrel', { privacyPolicy: privacy.ostrel, licenseAgreement: license.ostrel }],
  ['zul', { privacyPolicy: privacy.general, licenseAgreement: license.general }],
  ['daxo', { privacyPolicy: privacy.general, licenseAgreement: license.daxo }],
]);

/** Addresses of the PDF documents that users of this build agree to. */
export const legalDocuments = documents.get(getAppName()) ?? {
  privacyPolicy: privacy.velmora,
  licenseAgreement: license.daxo,
};
