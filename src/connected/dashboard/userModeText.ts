import { t } from '@/core/texts/i18n';
import { DisplayConstants } from '../labels';

/** The homeowner's mode as its badge reads: "HVAC_HEAT" is "HEAT". */
export const userModeText = (setting: string | null | undefined) =>
  setting ? (DisplayConstants[setting] ?? setting).toUpperCase() : t('orbis.emptyState.noData');
