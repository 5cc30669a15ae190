import { getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { boardTierFromRecipe } from '../../board/factoryDefaults';
import { isBlank } from '../../board/isTagMemoryEmpty';
import { factoryLayout, factoryLength } from '../../board/maps/factory';
import { withStagedSettings } from '../../board/settingsImage';
import { crcBytes } from '../../bytes/crc16';
import { readHeader, readSection } from './readBoard';
import { updateCrc } from './tagFormat';
import { failingAs, NfcFlowError, type TagSession, withTag } from './tagSession';
import { writeSections } from './writeSection';

/** Screens show these hyphens for "none". On a board they would pass for a serial number. */
const withoutPlaceholder = (serial: string) => (/^-+$/.test(serial) ? '' : serial);

/** Sets up a replacement board: recipe and its backup, factory data and installer settings. */
export async function writeReplaceControlBoard() {
  const { boardReplacementDetails: details, modelSerial, oldBoardTagId } = getState().nfc;
  if (!details?.recipeWriteable.length) throw new NfcFlowError('write');
  const tier = boardTierFromRecipe(details.recipeReadable.styleOfFurnace);

  const write = async (tag: TagSession) => {
    if (tag.tagId === oldBoardTagId) throw new NfcFlowError('oldBoard');
    const header = await readHeader(tag);
    if (header.compatibility !== tier) throw new NfcFlowError('incompatibleBoard');
    const { ixtelSerial } = factoryLayout.decode((await readSection(tag, header, 'factory')) ?? []);
    const factory = factoryLayout.patch(Array<number>(factoryLength).fill(0), {
      ixtelSerial: withoutPlaceholder(ixtelSerial),
      furnaceModel: modelSerial.model ?? '',
      furnaceSerial: modelSerial.serial ?? '',
    });
    const images = {
      recipe: details.recipeWriteable,
      recipeBackup: details.recipeWriteable,
      factory: [...factory, ...crcBytes(factory)],
      installerSettings: updateCrc(withStagedSettings(details.installerSettingsWriteable, tier)),
    };
    // A write that breaks off must not leave this furnace's recipe beside another one's settings, each of them whole.
    // So a used board loses its settings first: until the new ones come, last of all, it reads as a new board.
    const settings = (await readSection(tag, header, 'installerSettings')) ?? [];
    const meanwhile = isBlank(settings) ? {} : { installerSettings: settings.map(() => 0) };
    await writeSections(tag, header, images, { message: t('modals.message.updateInProgress'), meanwhile });
  };
  await withTag(t('modals.message.writeToNewBoard'), (tag) => failingAs('write', () => write(tag)));
}
