import { constants } from '@/core/constants';
import { t } from '@/core/texts/i18n';

const textKeys: Record<string, string> = constants.TEST_EQUIPMENT.DEVICES;

/** An unknown device goes by its code. */
export const deviceName = (code: string) =>
  t(`orbis.testEquipment.equipment.${textKeys[code]}`, { defaultValue: code });
