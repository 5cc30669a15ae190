/*
 * Draws the counters of the board and, where it has temperatures, tables below them: either a live
 * snapshot or the past day. Both kinds of table are turned into rows of finished text and go
 * through the same drawing function, which places them by fixed columns. The size function serves
 * twice, to enlarge the page and to find where the tables begin, so a change to it moves both.
 */
import { constants } from '@/core/constants';
import type { RootState } from '@/core/store/rootState';
import { t } from '@/core/texts/i18n';
import { theme } from '@/ui/theme/theme';
import { NFCTierLevel } from '../../board/maps/boardTables';
import { selectBoardRoad } from '../../boardRoad';
import { pastDayModes, type TemperaturePlaces } from '../../diagnostics/temperatures';
import { drawBlock, FONT, FONT_COLOR, fill, fitting, type Sheet, write } from './layout';

const left = 370;
/** A live reading isn't rounded, and would run into the next column. */
const valueRoom = 45;

/**
 * A mid board without a recipe passes too, since undefined isn't 0.
 */
const hasTemperatures = ({ nfc: { readable, tier } }: RootState) =>
  tier === NFCTierLevel.deluxe || (tier === NFCTierLevel.mid && readable?.recipe?.recipePLCVal !== 0);

/**
 * Counts the entries of the diagnostics, also those without a label that get no row. With 20
 * entries and temperatures the result is 55 units.
 */
export const pageSizeForUnitHistory = (state: RootState) =>
  Object.keys(state.nfc.readable?.diagnostics ?? {}).length + (hasTemperatures(state) ? 35 : 40);

/**
 * Headings and values have separate x positions, as a short value can start further right than its
 * heading: 524 and 535 for the middle column.
 */
type Column = readonly [heading: string, headingX: number, valueX: number];
type Row = [label: string, ...values: string[]];
type Table = { title: string; columns: readonly Column[]; rows: Row[] };

function drawTable(sheet: Sheet, { title, columns, rows }: Table, top: number) {
  write(sheet, title, left, top + 14, FONT.subsectionHeader);
  write(sheet, t('nfc.unitHistory.setting'), left + 4, top - 10, FONT.body);
  for (const [heading, x] of columns) write(sheet, heading, x, top - 10, FONT.body);
  rows.forEach(([label, ...values], index) => {
    const y = top - 30 - 18 * index;
    if (index % 2 === 0) fill(sheet, left, y - 4, 240, 14, FONT_COLOR.columnBg);
    write(sheet, label, left + 4, y, FONT.body);
    values.forEach((value, column) => {
      // In the snapshot the value columns are 50 points apart, so a room of 45 leaves a gap of 5.
      // A text 60 points wide at size 10 is drawn at 10 * 45 / 60 = 7.5.
      write(sheet, value, columns[column]?.[2] ?? left, y, fitting(sheet, value, valueRoom));
    });
  });
}

/** The past day by operating mode, each mode a table of its own. */
function drawPastDay(sheet: Sheet, temperatures: readonly number[], top: number) {
  const max = t('nfc.unitHistory.max');
  const min: Column = [t('nfc.unitHistory.min'), 484, 485];
  const threeColumns: Column[] = [min, [t('nfc.unitHistory.average'), 524, 535], [max, 584, 585]];
  const twoColumns: Column[] = [min, [max, 524, 525]];
  // Values fill the columns by position. An undefined place is dropped, so later values move one
  // column to the left; place 0 is kept because the filter compares with undefined. A place
  // without a reading prints as 0.
  const row = (label: string, places: TemperaturePlaces): Row => [
    label,
    ...places
      .filter((place) => place !== undefined)
      .map((place) => `${temperatures[place] ?? 0}${constants.STATUS_UNIT.TEMP}`),
  ];
  write(sheet, t('nfc.unitHistory.past24'), left, top + 32, FONT.subsectionHeader);
  pastDayModes.forEach(({ title, returnAir, supplyAir, rise }, index) => {
    const rows = [row(t('nfc.unitHistory.RAT'), returnAir), row(t('nfc.unitHistory.SAT'), supplyAir)];
    if (rise) rows.push(row(t('nfc.unitHistory.TEMP'), rise));
    // A third row has its baseline 66 below the top of its table, and the next title stands 96
    // below it, so 110 leaves room for three rows but not for many more.
    drawTable(sheet, { title, columns: rise ? threeColumns : twoColumns, rows }, top - 110 * index);
  });
}

/** What the indoor module measures now, between the bounds of normal operation. */
function drawSnapshot(sheet: Sheet, { nfc: { readable } }: RootState, top: number) {
  const { RAT, SAT, BlowerRPM } = constants.BT_OBJ_UNIT_INFO;
  const { currentRATValue, currentSATValue, currentBlowerValue } = readable?.diagnostics ?? {};
  const unit = constants.STATUS_UNIT.TEMP;
  // A reading of 0 is printed as a number; "--" stands for a missing one.
  const row = (label: string, { MIN, MAX }: { MIN: number; MAX: number }, current?: number, suffix = ''): Row => [
    label,
    ...[MIN, current, MAX].map((value) => (value === undefined ? '--' : `${value}${suffix}`)),
  ];
  drawTable(
    sheet,
    {
      title: constants.CURRENT_SNAP_SHOT.SNAP_SHOT,
      columns: [
        [t('nfc.unitHistory.min'), 484, 485],
        [t('nfc.unitHistory.currentValue'), 524, 535],
        [t('nfc.unitHistory.max'), 584, 585],
      ],
      rows: [
        row(t('nfc.unitHistory.RATShort'), RAT, currentRATValue, unit),
        row(t('nfc.unitHistory.SATShort'), SAT, currentSATValue, unit),
        row(t('nfc.unitHistory.BlowerRPM'), BlowerRPM, currentBlowerValue),
      ],
    },
    top,
  );
}

/** The middle column. */
export async function generateUnitHistoryInformation(sheet: Sheet, state: RootState) {
  const { diagnostics = {} } = state.nfc.readable ?? {};
  const top = sheet.page.getHeight() - 135;
  // Only counters have a label.
  const rows = Object.entries(diagnostics)
    .map(([id, value]) => [t(`nfc.unitHistory.unitInfoLabels.${id}`, { defaultValue: '' }), `${value}`] as const)
    .filter(([label]) => label);
  await drawBlock(sheet, {
    title: t('nfc.shareConfig.unitHistory'),
    icon: theme.colors.UNIT_HISTORY_ICON,
    rows,
    left: 320,
    top,
    valuesFrom: 500,
    dividerWidth: 300,
  });
  if (!hasTemperatures(state)) return;

  // Goes down 10 points for each diagnostics entry and 150 more: 55 units give (55 - 25) * 10 + 50
  // = 350 below the top of the column.
  const tablesTop = top - (pageSizeForUnitHistory(state) - 25) * 10 - 50;
  // Live values need both a deluxe board and a connection that can refresh. Otherwise the tables
  // show the past day, with 0 in each place if no temperatures were stored.
  const hasReadings = state.nfc.tier === NFCTierLevel.deluxe && selectBoardRoad(state).refresh;
  if (hasReadings) drawSnapshot(sheet, state, tablesTop);
  else drawPastDay(sheet, state.nfc.readable?.diagnostics?.ratSatTemperatures ?? [], tablesTop);
}
