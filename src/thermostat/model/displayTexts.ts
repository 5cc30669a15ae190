/** Words for what thermostat and cloud report about the equipment. */
import { accessory_output, fanType, systemType } from '@/core/constants/enums';
import { t } from '@/core/texts/i18n';

/**
 * Compares with the values of `words`, not its keys, and exactly, so another spelling counts as
 * unknown. Undefined and unknown words both give 'none', which keeps a raw reported word out of
 * the text key.
 */
const known = <Word extends string>(words: Record<string, Word>, reported: string | undefined) =>
  Object.values(words).find((word) => word === reported) ?? 'none';

export const systemTypeToDisplay = (reported: string | undefined) =>
  t(`configuration.ELTConfiguration.systemType.${known(systemType, reported)}`);

export const accessoryToDisplay = (reported: string | undefined) =>
  t(`configuration.ELTConfiguration.accessoryOutput.${known(accessory_output, reported)}`);

/** Who switches the fan. */
export const fanTypeToDisplay = (reported: string | undefined) =>
  t(`configuration.ELTConfiguration.fanType.${reported === fanType.ELECTRIC ? 'thermostat' : 'furnace'}`);
