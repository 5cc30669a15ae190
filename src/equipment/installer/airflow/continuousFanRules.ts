import { t } from '@/core/texts/i18n';
import type { RecipeSection } from '../../board/maps/recipe';
import { settingValueText, shownValue } from '../settings/settingLabels';
import type { SettingRows, SettingValues } from '../settings/settingRows';

/** The three continuous fan airflows, and which of them is active. */
export const fanAirflowIds = ['continuousFanMode', 'gToggleCFN2', 'gToggleCFN3'];
export const activeFanId = 'gToggleSelection';

/** Title of each fan setting, and what its dialog says. The airflows' dialogs say which value is refused. */
export const fanTexts = (): Record<string, { title: string; message: string }> => ({
  [activeFanId]: {
    title: t('nfc.continuousFanMode.activeContinuousAirflow'),
    message: t('nfc.continuousFanMode.modalSubHeading'),
  },
  continuousFanMode: {
    title: t('nfc.continuousFanMode.continuousFanAirflowCFn'),
    message: t('nfc.continuousFanMode.cfnAlert'),
  },
  gToggleCFN2: {
    title: t('nfc.continuousFanMode.continuousFanAirflowCF2'),
    message: t('nfc.continuousFanMode.cf2Alert'),
  },
  gToggleCFN3: {
    title: t('nfc.continuousFanMode.continuousFanAirflowCF3'),
    message: t('nfc.continuousFanMode.cf3Alert'),
  },
});

export const isFanSetting = (id: string) => id === activeFanId || fanAirflowIds.includes(id);

/** The active continuous fan airflow and its step, such as "CF2|7". */
export function activeFanText(values: SettingValues, recipe: RecipeSection | undefined) {
  const active = values[activeFanId];
  if (active === undefined) return '';
  const name = settingValueText(activeFanId, active, recipe);
  const id = fanAirflowIds[active];
  return id ? `${name}|${shownValue(id, values[id] ?? 0, recipe)}` : name;
}

/** Each fan airflow needs a speed of its own. */
export const isTaken = (id: string, value: number, rows: SettingRows) =>
  fanAirflowIds.some((other) => other !== id && rows[other]?.value === value);

/** The fan settings whose values differ from those before. */
export const changedFanSettings = (rows: SettingRows, before: SettingRows): SettingValues =>
  Object.fromEntries(
    [activeFanId, ...fanAirflowIds]
      .map((id) => rows[id])
      .filter((row) => row !== undefined)
      .filter(({ id, value }) => value !== before[id]?.value)
      .map(({ id, value }) => [id, value]),
  );
