import { t } from '@/core/texts/i18n';

const texts = 'orbis.customerDetails.errors';

/** What is wrong with a typed model or serial number. An empty one is allowed. */
export function productNumberError(field: 'modelNo' | 'serialNumber', text: string) {
  if (/\s/.test(text)) return t(`${texts}.noSpace`);
  if (/[^A-Za-z0-9-]/.test(text)) return t(`${texts}.${field}InvalidError`);
  return text.length > 25 ? t(`${texts}.${field}MaxLength`) : undefined;
}
