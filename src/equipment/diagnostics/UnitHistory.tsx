/*
 * Shows the counters and the temperatures that the store holds for a board. The tier, the recipe
 * and the road decide what appears: the recipe can take away the low stages, and a deluxe board
 * shows either its past day or its current readings, depending on whether the road can refresh.
 * Each refresh button calls the road's function for its own card. The chosen temperature unit
 * lives here and is handed down to the toggle and to the values.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { Accordion } from '@/ui/layout/Accordion';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { getNfcReadableSelector, getNfcTierSelector } from '../board/boardSelectors';
import { fullDateAndTime } from '../board/fullDateAndTime';
import { BOARD_TYPES, NFCTierLevel } from '../board/maps/boardTables';
import type { RecipeSection } from '../board/maps/recipe';
import { useBoardRoad } from '../boardRoad';
import { CurrentReadings } from './CurrentReadings';
import { PastDayTemperatures } from './PastDayTemperatures';
import { RefreshButton } from './RefreshButton';
import { TemperatureUnitRow } from './TemperatureUnitRow';

/**
 * The order here is the order on the screen. Each name is used three times: as a key of the
 * diagnostics, as the end of a text key, and, by its prefix, to tell whether it belongs to a low
 * stage. A renamed counter must still fit all three.
 */
const counters = [
  'lowHeatCycles',
  'highHeatCycles',
  'highCoolCycles',
  'lowCoolCycles',
  'blowerCycles',
  'lowHeatHours',
  'highHeatHours',
  'highCoolHours',
  'lowCoolHours',
  'blowerHours',
  'daysInService',
] as const;

/** One-stage mid boards have memory for a low stage; only their recipe says that it doesn't exist. */
const hasMode = (recipe: RecipeSection | undefined, mode: 'lowHeatMode' | 'lowCoolMode') =>
  recipe?.styleOfFurnace !== BOARD_TYPES.stage1MidBoard.id || recipe[mode].modeType !== 0;

/** The board's lifetime counters, and what it has measured. */
export function UnitHistory() {
  // With no board in the store both are undefined, and the lifetime card then says that there is
  // no data.
  const { diagnostics, recipe } = useAppSelector(getNfcReadableSelector) ?? {};
  const tier = useAppSelector(getNfcTierSelector);
  const readAt = useAppSelector(({ nfc }) => nfc.lastRead?.at);
  // Undefined on a road that can't ask the board again; the refresh buttons and the choice of
  // temperature card depend on it.
  const { refresh } = useBoardRoad();
  // One state is enough for both toggles, since the two temperature cards are never shown
  // together.
  const [isFahrenheit, setIsFahrenheit] = useState(true);
  // Without a recipe a low stage counts as present, so its rows stay rather than vanish for lack
  // of information.
  const hasLowHeat = hasMode(recipe, 'lowHeatMode');
  const hasLowCool = hasMode(recipe, 'lowCoolMode');

  // Goes by prefix, so cycles and hours of a stage disappear together: without low heat,
  // `lowHeatCycles` and `lowHeatHours` go and nine of the eleven counters remain.
  const isShown = (counter: string) =>
    (hasLowHeat || !counter.startsWith('lowHeat')) && (hasLowCool || !counter.startsWith('lowCool'));
  // A deluxe board has this card only where the road can't refresh; otherwise it gets the current
  // readings below. A mid board has it unless `recipePLCVal` is exactly 0, so a missing recipe
  // still shows it. With values missing too, the card reads 0 throughout. Entry boards don't get
  // it.
  const hasPastDay = tier === NFCTierLevel.deluxe ? !refresh : tier === NFCTierLevel.mid && recipe?.recipePLCVal !== 0;

  // A counter that is missing reads "--", whereas a real 0 is shown as 0; `??` keeps the two apart
  // where `||` would not.
  return (
    <Page ground="grey">
      <Text size="h2" face="bold">
        {t('nfc.unitHistory.title')}
      </Text>
      {readAt && (
        <Text size="p" color="secondaryDark" style={styles.updated}>
          {t('nfc.unitHistory.lastUpdated')}: {fullDateAndTime(readAt)}
        </Text>
      )}

      <Accordion
        title={t('nfc.unitHistory.lifetime')}
        expanded
        headerButton={refresh && <RefreshButton refresh={refresh.counters} />}
      >
        {diagnostics ? (
          <>
            <View style={styles.captions}>
              <Text size="p" face="medium" color="secondaryDark" style={styles.settingCaption}>
                {t('nfc.unitHistory.setting')}
              </Text>
              <Text size="p" face="medium" color="secondaryDark" align="center" style={styles.countCaption}>
                {t('nfc.unitHistory.count')}
              </Text>
            </View>
            {counters.filter(isShown).map((counter) => (
              <View key={counter} style={styles.row}>
                <Text size="h4" style={styles.label}>
                  {t(`nfc.unitHistory.unitInfoLabels.${counter}`)}
                </Text>
                <Text size="h4" face="bold" align="right" tabular style={styles.count}>
                  {diagnostics[counter] ?? '--'}
                </Text>
              </View>
            ))}
          </>
        ) : (
          <Text size="h4" color="secondaryDark">
            {t('nfc.shareConfig.noData', { section: t('nfc.shareConfig.unitHistory') })}
          </Text>
        )}
      </Accordion>

      {hasPastDay && (
        <Accordion title={t('nfc.unitHistory.past24')} expanded>
          <TemperatureUnitRow isFahrenheit={isFahrenheit} onChange={setIsFahrenheit} />
          <PastDayTemperatures
            values={diagnostics?.ratSatTemperatures}
            isFahrenheit={isFahrenheit}
            hasLowHeat={hasLowHeat}
            hasLowCool={hasLowCool}
          />
        </Accordion>
      )}
      {tier === NFCTierLevel.deluxe && refresh && (
        <Accordion
          title={t('nfc.unitHistory.currentSnapShot')}
          expanded
          headerButton={<RefreshButton refresh={refresh.readings} />}
        >
          <TemperatureUnitRow isFahrenheit={isFahrenheit} onChange={setIsFahrenheit} />
          <CurrentReadings diagnostics={diagnostics} isFahrenheit={isFahrenheit} />
        </Accordion>
      )}
    </Page>
  );
}

const { colors } = theme;

/**
 * `countCaption` and `count` share the width of 82, so that the caption stands over its numbers.
 * Change them together.
 */
const styles = StyleSheet.create({
  updated: { marginTop: 2, marginBottom: 12 },
  // White, so that the line under the card's head goes: the captions have one of their own.
  captions: { flexDirection: 'row', marginTop: -17, paddingBottom: 8, backgroundColor: colors.white },
  settingCaption: { flex: 1 },
  countCaption: { width: 82 },
  row: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: 1,
    borderTopColor: colors.grey[200],
  },
  label: { flex: 1 },
  count: { width: 82, paddingRight: 13 },
});
