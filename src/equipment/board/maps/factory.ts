import { t } from '@/core/texts/i18n';
import type { Bytes } from '../../bytes/codecs';
import { ascii, type Decoded, section } from '../../bytes/section';

/** What the factory, or the app with a replacement board, wrote about the furnace. It has no length word. */
export const factoryLayout = section({
  /** The control board's own serial number. */
  ixtelSerial: { at: 0, as: ascii(20) },
  furnaceModel: { at: 20, as: ascii(20) },
  furnaceSerial: { at: 40, as: ascii(24) },
});

/** Without the CRC that follows. */
export const factoryLength = 66;

export type FactorySection = Decoded<typeof factoryLayout>;

/** An empty text becomes the hyphens that screens show for it. */
export function factoryMap(image: Bytes): FactorySection {
  const { ixtelSerial, furnaceModel, furnaceSerial } = factoryLayout.decode(image);
  return {
    ixtelSerial: ixtelSerial || t('nfc.coreService.defaultIxtelSerial'),
    furnaceModel: furnaceModel || t('nfc.coreService.defaultFurnaceModel'),
    furnaceSerial: furnaceSerial || t('nfc.coreService.defaultFurnaceSerial'),
  };
}
