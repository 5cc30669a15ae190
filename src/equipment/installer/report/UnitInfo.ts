/*
 * Draws three blocks at fixed distances from the top of the page: the time of export, the product
 * and the installer settings. Each block builds its rows and draws them inside its own error
 * guard, so a failure is logged and the next block still follows. The settings come last because
 * their number varies from board to board.
 */
import { DateTime } from 'luxon';
import type { RootState } from '@/core/store/rootState';
import { t } from '@/core/texts/i18n';
import { captureExceptionLogRocketUtil } from '@/platform/sessionRecorder';
import { theme } from '@/ui/theme/theme';
import { settingTable } from '../../board/factoryDefaults';
import { activeFanId, activeFanText, isFanSetting } from '../airflow/continuousFanRules';
import { selectBoardSettings } from '../settings/boardSettings';
import { formatAirflowTitleByStage, settingValueText } from '../settings/settingLabels';
import { isSettingOffered } from '../settings/settingRows';
import { drawBlock, FONT_COLOR, fill, type Sheet } from './layout';

type Row = [label: string, value: string];

const exportRows = (): Row[] => {
  const now = DateTime.now();
  return [
    ['Date', now.toFormat('MM-dd-yyyy')],
    ['Time', now.toFormat('h:mm a')],
  ];
};

const productRows = ({ nfc: { readable } }: RootState): Row[] => [
  ['Model', readable?.factory?.furnaceModel ?? ''],
  ['Serial', readable?.factory?.furnaceSerial ?? ''],
  ['Recipe Version', `${readable?.recipe?.recipeVersion ?? ''}`],
  ['Recipe Number', `${readable?.recipe?.recipeNumber ?? ''}`],
];

/** The settings that this furnace uses, in the board's own order. A setting of 0 without a name for it isn't in use. */
export function generateDeviceSettings(state: RootState): Row[] {
  const { readable, tier } = state.nfc;
  const { recipe, tier: settingsTier } = selectBoardSettings(state);
  const values = readable?.installerSettings ?? {};
  const rows: Row[] = [];
  for (const [id, value] of Object.entries(values)) {
    const { title } = settingTable(tier)[id] ?? {};
    // Where the board has the active fan entry, that single row speaks for the fan settings, and
    // the separate ones are skipped. A board without it keeps them as rows of their own.
    const isOneOfThree = activeFanId in values && id !== activeFanId && isFanSetting(id);
    if (!title || isOneOfThree || !isSettingOffered(id, recipe, settingsTier)) continue;
    // The active fan text is worked out from the whole set of values, not from its own value
    // alone.
    const text = id === activeFanId ? activeFanText(values, recipe) : settingValueText(id, value, recipe);
    if (text !== '0' && text !== '0s') rows.push([formatAirflowTitleByStage(id, title, recipe), text]);
  }
  return rows;
}

/**
 * Resolves even when drawing fails. The await inside the try is needed, since a promise returned
 * without it would reject past the catch.
 */
async function reported(name: string, draw: () => Promise<void>) {
  try {
    await draw();
  } catch (error) {
    captureExceptionLogRocketUtil(Object.assign(new Error(String(error)), { name }));
  }
}

/**
 * One unit for each installer setting, printed or not, and 6 more: 12 settings make 18 units, or
 * 180 points.
 */
export const pageSizeForUnitInfo = ({ nfc }: RootState) =>
  Object.keys(nfc.readable?.installerSettings ?? {}).length + 6;

/** The left column. What fails in it is left out; the rest of the report is still worth having. */
export function generateUnitInformation(sheet: Sheet, state: RootState) {
  const height = sheet.page.getHeight();
  const { EXPORT_INFO_ICON, PRODUCT_INFO_ICON, DEVICE_SETTINGS_ICON } = theme.colors;
  // The rows come as a function so that they are built inside the guard. Passed as a finished
  // list, an error in the settings would end the whole column instead of one block.
  const block = (title: string, icon: string, top: number, rows: () => Row[], dividerWidth?: number) =>
    reported('Error generating unit info section', () =>
      drawBlock(sheet, { title, icon, rows: rows(), left: 20, top, valuesUntil: 280, dividerWidth }),
    );

  return reported('Error generating unit information', async () => {
    // The background has to be drawn first, as later drawing covers it.
    fill(sheet, 20, 75, 280, height - 180, FONT_COLOR.columnBg);
    // Two rows put the divider 25 + 2 * 20 + 10 = 75 below this title, at height - 210, which
    // leaves 35 points before the next title. One more row here means moving the blocks below down
    // by 20.
    await block(t('nfc.shareConfig.exportInformation'), EXPORT_INFO_ICON, height - 135, exportRows, 240);
    const product = () => productRows(state);
    await block(t('nfc.shareConfig.productInformation'), PRODUCT_INFO_ICON, height - 245, product, 240);
    const settings = () => generateDeviceSettings(state);
    await block(t('nfc.shareConfig.installerSettings'), DEVICE_SETTINGS_ICON, height - 395, settings);
  });
}
