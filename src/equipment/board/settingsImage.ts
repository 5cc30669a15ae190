import { getState } from '@/core/store/storeAccess';
import { splitToBytes } from '../bytes/codecs';
import { settingTable } from './factoryDefaults';
import { installerSettingsLength } from './maps/installerSettings';

/** Settings by id, each at its byte, behind the one length that settings have. Ids that the tier lacks change nothing. */
export function withSettings(image: number[], tier: number, values: Record<string, unknown>) {
  const copy = [...splitToBytes(installerSettingsLength), ...image.slice(2)];
  for (const [id, value] of Object.entries(values)) {
    const setting = settingTable(tier)[id];
    if (!setting) continue;
    const byte = Number(value || 0);
    if (!Number.isInteger(byte) || byte < 0 || byte > 255) throw new RangeError(`${id} can't be ${value}`);
    copy[setting.index] = byte;
  }
  return copy;
}

/** A settings section with what the user has staged. */
export function withStagedSettings(image: number[], tier: number) {
  const staged = Object.values(getState().nfc.stagedData);
  return withSettings(image, tier, Object.fromEntries(staged.map(({ id, value }) => [id, value])));
}

/** The board runs its self test when it finds this. */
const selfTestRequest = 0xa5;

export const withSelfTestRequest = (image: number[], tier: number) =>
  withSettings(image, tier, { componentTestActivation: selfTestRequest });
