/*
 * Compares the staged data with the board's settings and lists the result as rows of old and new
 * value, with bands for damage and warnings above them. From here the user goes back to edit or
 * confirms. Confirming starts the write and moves to the success screen through a callback, except
 * in a replacement, where it opens the replacement's modal. While the board is working, the page
 * shows that it is loading.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { NFCRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { Icon } from '@/ui/Icon';
import { Background } from '@/ui/layout/Background';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { BoardButton } from '../board/BoardButton';
import {
  getNfcIsReplaceControlBoardFlowSelector,
  getNfcStagedDataSelector,
  selectAreSettingsDamaged,
} from '../board/boardSelectors';
import { useUnitTitle } from '../board/useUnitTitle';
import { WarningBand } from '../board/WarningBand';
import { useBoardRoad, useIsBoardWorking } from '../boardRoad';
import { changeRows } from './changeRows';
import { renderCompatibleReplacementBoardModal } from './replacement/boardReplacement';
import { selectBoardSettings } from './settings/boardSettings';
import { SettingValue } from './settings/SettingValue';

/** Words are set smaller than numbers, so that they fit their column. */
const sizeOf = (value: string) => (/^\d/.test(value) ? 'h4' : 'h5');

/** The last stop before a board is written: every staged change, old value and new. Of damaged settings, every value. */
export function SummaryOfChanges({ navigation }: ScreenProps) {
  // A replacement changes two things here: what confirming does, and that an empty list gets a
  // line saying there are no changes instead of just staying blank.
  const isReplacement = useAppSelector(getNfcIsReplaceControlBoardFlowSelector);
  const isDamaged = useAppSelector(selectAreSettingsDamaged);
  const board = useAppSelector(selectBoardSettings);
  const staged = useAppSelector(getNfcStagedDataSelector);
  // `changeRows` also returns rows that didn't change. They are normally dropped, but damaged
  // settings keep them all, so the number in the damage band is then the count of all rows. With
  // five rows of which two changed, the list shows two, or five when damaged.
  const rows = changeRows(staged, board).filter(({ isChanged }) => isChanged || isDamaged);
  const road = useBoardRoad();
  // Feeds the page's loading state only; the confirm button is a `BoardButton` and gets no flag
  // from here.
  const isWorking = useIsBoardWorking();

  useUnitTitle();

  // Given to `writeSettings` to be called by it, not called here, so the move to the success
  // screen waits for the write.
  const showSuccess = () => navigation.navigate(NFCRoutes.NfcSuccessScreen);

  // A replacement doesn't write directly: the same modal opens as from the setup screen when there
  // is nothing to change. Any other flow writes the settings at once.
  const write = () => {
    if (isReplacement) renderCompatibleReplacementBoardModal();
    else road.writeSettings(showSuccess);
  };

  return (
    <Page
      layout="fixed"
      ground={<Background />}
      top={
        <>
          {isDamaged && <WarningBand text={t('nfc.damage.summary', { number: rows.length })} />}
          {rows.some(({ isWarning }) => isWarning) && (
            <WarningBand text={t('nfc.installerSetup.settingsErrorMessage')} />
          )}
        </>
      }
      isLoading={isWorking}
      contentStyle={styles.content}
      actions={
        <>
          <Button
            label={t('nfc.summaryOfChanges.backButtonLabel')}
            testID={t('nfc.summaryOfChanges.backButtonLabel')}
            type={ButtonType.secondary}
            style={styles.button}
            onPress={() => navigation.goBack()}
          />
          <BoardButton
            label={t('nfc.summaryOfChanges.continueButtonLabel')}
            testID={t('nfc.summaryOfChanges.continueButtonLabel')}
            style={styles.button}
            onPress={write}
          />
        </>
      }
    >
      <Text size="h2" face="bold" style={styles.heading}>
        {t('nfc.summaryOfChanges.confirmation')}
      </Text>
      <View style={styles.card}>
        <Text size="h3" face="bold" style={styles.title}>
          {t('nfc.summaryOfChanges.summaryOfChanges')}
        </Text>
        {rows.length > 0 && <ListItemsHeader />}
        {rows.length === 0 && isReplacement && (
          <Text size="h4" color="secondaryDark" leading="paragraph" style={styles.none}>
            {t('nfc.summaryOfChanges.noChanges')}
          </Text>
        )}
        <ScrollView style={styles.list}>
          {rows.map(({ id, name, current, next, isChanged, isWarning }) => (
            <View key={id} style={styles.row}>
              <Text size="h4" leading="label" style={styles.name}>
                {name}
              </Text>
              <Text
                size={sizeOf(current)}
                leading="label"
                color="secondaryDark"
                align="center"
                tabular
                style={styles.value}
              >
                {current}
              </Text>
              <Icon name="RightArrow" size={16} color={colors.changed} />
              <SettingValue
                size={sizeOf(next)}
                color={isWarning ? 'red' : isChanged ? 'changed' : 'primaryText'}
                align="center"
                style={styles.value}
              >
                {next}
              </SettingValue>
            </View>
          ))}
        </ScrollView>
      </View>
    </Page>
  );
}

/**
 * `as const` keeps the literal types, such as 'h5' instead of string, so that spreading it matches
 * the props `Text` accepts. The three captions share it to look alike.
 */
const caption = { size: 'h5', face: 'medium', color: 'secondaryDark' } as const;

/**
 * Uses the same row, name and value styles as the rows below, in the same order, so that the
 * captions stand over their columns. It lies outside the `ScrollView` and stays in view while the
 * rows scroll.
 */
const ListItemsHeader = () => (
  <View style={styles.row}>
    <Text {...caption} style={styles.name}>
      {t('nfc.summaryOfChanges.setting')}
    </Text>
    <Text {...caption} align="center" style={styles.value}>
      {t('nfc.summaryOfChanges.current')}
    </Text>
    <Icon name="RightArrow" size={14} color={colors.secondaryDark} />
    <Text {...caption} align="center" style={styles.value}>
      {t('nfc.summaryOfChanges.new')}
    </Text>
  </View>
);

/**
 * Has to be set before `styles`, which reads it while the module loads. The components above read
 * it only on rendering.
 */
const { colors } = theme;

/**
 * The card is as tall as its rows need, since the list doesn't grow; when there are too many, the
 * card shrinks to the room there is and the rows scroll inside it. Name and values share the width
 * beside the arrow as 2 : 1.25 : 1.25, so the name gets 2 of 4.5 parts, about 44 percent.
 */
const styles = StyleSheet.create({
  content: { paddingTop: 24 },
  heading: { marginBottom: 12 },
  card: { ...theme.cardStyle, flexShrink: 1, padding: 16, paddingBottom: 0 },
  title: { marginBottom: 16 },
  list: { flexGrow: 0 },
  row: {
    minHeight: 41,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 10,
    borderTopWidth: 1,
    borderTopColor: colors.grey[200],
  },
  name: { flex: 2 },
  value: { flex: 1.25 },
  none: { paddingVertical: 16, borderTopWidth: 1, borderTopColor: colors.grey[200] },
  button: { flex: 1 },
});
