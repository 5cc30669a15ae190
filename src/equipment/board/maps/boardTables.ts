import { t } from '@/core/texts/i18n';
import type { TextKey } from '@/core/texts/textKeys';
import { deluxeSettingsLayout, midSettingsLayout } from './installerSettings';

/** How rich a control board is. The tier decides where its memory holds what. */
export const NFCTierLevel = {
  entry: 0,
  mid: 1,
  deluxe: 2,
  /** A board family whose memory the app can't interpret. */
  norvo: 3,
  0: 'entry',
  1: 'mid',
  2: 'deluxe',
  3: 'norvo',
} as const;

const boardType = <const Id extends number>(name: TextKey, id: Id) => ({ name: t(name), id });

/** The `id` stands in each recipe as `styleOfFurnace`. */
export const BOARD_TYPES = {
  stage1EntryBoard: boardType('nfc.boardTypes.stage1EntryBoard', 1),
  stage2MidBoard: boardType('nfc.boardTypes.stage2MidBoard', 2),
  stage1ULNEntryBoard: boardType('nfc.boardTypes.stage1ULNEntryBoard', 3),
  stage1MidBoard: boardType('nfc.boardTypes.stage1MidBoard', 4),
  stage2SpdInducerDeluxeBoard: boardType('nfc.boardTypes.stage2SpdInducerDeluxeBoard', 5),
  stage2VarSpdInducerDeluxeBoard: boardType('nfc.boardTypes.stage2VarSpdInducerDeluxeBoard', 6),
  modulatingDeluxe: boardType('nfc.boardTypes.modulatingDeluxe', 7),
  stage1ULNDeluxe: boardType('nfc.boardTypes.stage1ULNDeluxe', 8),
  stage2ULNDeluxe: boardType('nfc.boardTypes.stage2ULNDeluxe', 9),
};

export type InstallerSetting = {
  /** Byte in the installer-settings section. */
  index: number;
  /** The self test's byte has no title: it is no row of the settings list. */
  title?: string;
  type?: 'SLIDER' | 'RADIO_GROUP';
  sortOrder?: number;
};

type Row = [type: 'SLIDER' | 'RADIO_GROUP', sortOrder: number];

const onEveryTier = {
  highCoolMode: ['SLIDER', 3],
  lowCoolMode: ['SLIDER', 4],
  continuousFanMode: ['SLIDER', 5],
  heatingBlowerOffDelay: ['RADIO_GROUP', 6],
  coolingBlowerOffDelay: ['RADIO_GROUP', 7],
  orientation: ['RADIO_GROUP', 8],
  heatThermostatType: ['RADIO_GROUP', 10],
  coolThermostatType: ['RADIO_GROUP', 11],
  gToggleCFN2: ['SLIDER', 12],
  gToggleCFN3: ['SLIDER', 13],
  gToggleSelection: ['RADIO_GROUP', 14],
  ratSatSelection: ['RADIO_GROUP', 15],
} satisfies Record<string, Row>;

/** Entry and mid boards. An entry board has only those of its own layout. */
export const PARAMETER_MAPPING = table(midSettingsLayout.fields, {
  ...onEveryTier,
  highHeatMode: ['SLIDER', 1],
  lowHeatMode: ['SLIDER', 2],
  twinning: ['RADIO_GROUP', 9],
});

export const PARAMETER_MAPPING_DELUXE = table(deluxeSettingsLayout.fields, {
  ...onEveryTier,
  heatAirflowOption: ['RADIO_GROUP', 2],
  inducerBoost: ['RADIO_GROUP', 16],
  cfmDisplay: ['RADIO_GROUP', 17],
});

type SettingId = Exclude<
  keyof typeof midSettingsLayout.fields | keyof typeof deluxeSettingsLayout.fields,
  'componentTestActivation' | 'altitudeIndex'
>;

/** Takes each setting's byte from the layout of its tier. */
function table<Id extends SettingId>(
  layout: Record<NoInfer<Id> | 'componentTestActivation', { at: number }>,
  rows: Record<Id, Row>,
) {
  const settings: Record<string, InstallerSetting> = {
    componentTestActivation: { index: layout.componentTestActivation.at },
  };
  for (const id of Object.keys(rows) as Id[]) {
    const [type, sortOrder] = rows[id];
    const title: TextKey = `nfc.installerSettings.${id}`;
    settings[id] = { title: t(title), type, sortOrder, index: layout[id].at };
  }
  return settings;
}
