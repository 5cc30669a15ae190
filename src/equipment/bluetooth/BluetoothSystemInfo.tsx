/*
 * Shows the unit's readings with the time they date from and a button to read them again. Sections
 * and their time are kept by `SystemParametersService`, outside React, and reach the screen
 * through `watch`; the recipe of an indoor module is local state in `useRecipe`. A refresh of
 * either kind runs through `useModuleRead`, whose results drive the button and the error dialog.
 * Opening the screen reads the recipe of an indoor module, but starts no load of an outdoor unit's
 * parameters.
 */
import { useCallback, useEffect, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { SizeProps } from '@/ui/buttons/Button';
import { Accordion } from '@/ui/layout/Accordion';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { fullDateAndTime } from '../board/fullDateAndTime';
import { ButtonWithLoader } from './ButtonWithLoader';
import { getBluetoothSerialNumberSelector, selectIsIndoorModule } from './bluetoothSelectors';
import { useFlowName } from './headerControls';
import { obtainRecipe } from './readings/obtainRecipe';
import { ReadingRow } from './readings/ReadingRow';
import { RefreshErrorDialog } from './readings/RefreshErrorDialog';
import { SystemParametersService } from './readings/SystemParametersService';
import { useModuleRead } from './readings/useModuleRead';

/** How the unit ran when it was last read. */
export function BluetoothSystemInfo() {
  const isIndoor = useAppSelector(selectIsIndoorModule);
  // Taken off their object, these run without it, so they mustn't rely on `this`.
  const { watch, getSystemParametersList, getLastUpdatedDate } = SystemParametersService;
  // React compares snapshots by identity. The getters must return the same array or date until the
  // data changes, or the screen would render without end.
  const sections = useSyncExternalStore(watch, getSystemParametersList);
  const readAt = useSyncExternalStore(watch, getLastUpdatedDate);
  const { recipe, readRecipe } = useRecipe(isIndoor);
  // The initializer runs once, so the time of opening stays the same through later renders.
  const [openedAt] = useState(() => new Date());
  const { isRunning, outcome, failure, read } = useModuleRead();
  useFlowName(t('bluetooth.faults.tabLabel.system'));

  // `readRecipe` takes no serial, as `useRecipe` has it from the store. Its promise is returned so
  // that `read` learns of the end and of a failure.
  const handleRefresh = () =>
    read((serial) => {
      logAnalyticsEvent(eventNames.handleRefresh);
      return isIndoor ? readRecipe() : SystemParametersService.loadAllParams(serial, 'pcm');
    });

  // The time falls back in steps: that of the recipe, that of the last parameters, that of
  // opening. A recipe of '--' has no `at`, so it passes on to the next step.
  return (
    <Page
      ground="grey"
      top={
        <View style={styles.top}>
          <Text size="h2" face="bold">
            {t('screens.system')}
          </Text>
          <View style={styles.bar}>
            <Text size="p" color="secondaryDark" leading="label" style={styles.time}>
              {t('bluetooth.faults.infoAsOf')} {fullDateAndTime(recipe?.at ?? readAt ?? openedAt)}
            </Text>
            <ButtonWithLoader
              size={SizeProps.small}
              isLoading={isRunning}
              isLoaded={outcome !== undefined}
              onPress={handleRefresh}
            />
          </View>
        </View>
      }
      contentStyle={styles.content}
    >
      {sections?.map(({ title, data }) => (
        <Accordion key={title} title={title} expanded>
          <View style={styles.rows}>
            {data.map((row) => (
              <ReadingRow key={row.label} {...row} />
            ))}
          </View>
        </Accordion>
      ))}
      {isIndoor && (
        <View style={styles.recipe}>
          <Text size="h4" leading="paragraph">
            {t('bluetooth.system.recipe', { recipe: breakingAfterCommas(recipe?.text ?? '') })}
          </Text>
        </View>
      )}
      <RefreshErrorDialog {...failure} />
    </Page>
  );
}

/** A line may end at a space without width; a text without any is broken in the middle of a word. */
const breakingAfterCommas = (text: string) => text.replaceAll(',', ',\u200b');

/** A furnace has no outdoor control to ask: its recipe record is all that this screen reads of it. */
function useRecipe(isIndoor: boolean) {
  const serial = useAppSelector(getBluetoothSerialNumberSelector);
  const [recipe, setRecipe] = useState<{ text: string; at?: Date }>();
  // Stays the same function until the serial changes. A new one at each render would run the
  // effect below again, and each `setRecipe` would lead to another read.
  const readRecipe = useCallback(async () => {
    // When this rejects, the state isn't touched: a failed refresh leaves the earlier recipe and
    // its time on the screen.
    const text = JSON.stringify(await obtainRecipe(serial));
    setRecipe({ text, at: new Date() });
  }, [serial]);

  // The first read has no dialog for its failure and shows '--' instead; the rejection of a
  // refresh goes to `read`.
  useEffect(() => {
    if (isIndoor) readRecipe().catch(() => setRecipe({ text: '--' }));
  }, [isIndoor, readRecipe]);

  return { recipe, readRecipe };
}

const styles = StyleSheet.create({
  top: { ...theme.columnStyle, padding: 16, paddingBottom: 8, gap: 12 },
  bar: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: theme.borderRadius,
    backgroundColor: theme.colors.grey[150],
  },
  time: { flex: 1 },
  recipe: { ...theme.cardStyle, padding: 16 },
  content: { paddingTop: 4 },
  // The line above the first row lies on the one that the card draws below its head.
  rows: { marginTop: -17, marginBottom: -12 },
});
