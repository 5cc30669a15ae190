import { useMemo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { NFCRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { ProgressBar } from '@/ui/dialogs/ProgressBar';
import { Icon } from '@/ui/Icon';
import { ActionPanel } from '@/ui/layout/ActionPanel';
import { Background } from '@/ui/layout/Background';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { BoardButton } from '../board/BoardButton';
import { getNfcIsReplaceControlBoardFlowSelector, getNfcStagedDataSelector } from '../board/boardSelectors';
import { useUnitTitle } from '../board/useUnitTitle';
import { useBoardRoad, useIsBoardWorking } from '../boardRoad';
import { changeRows } from './changeRows';
import { confirmReplacementBoard } from './replacement/boardReplacement';
import { selectBoardSettings } from './settings/boardSettings';
import { SettingValue } from './settings/SettingValue';

const isWord = (value: string) => !/^\d/.test(value);

/** The last stop before a board is written: every staged change, old value and new. */
export function SummaryOfChanges({ navigation }: ScreenProps) {
  const isReplacement = useAppSelector(getNfcIsReplaceControlBoardFlowSelector);
  const { values, recipe } = useAppSelector(selectBoardSettings);
  const staged = useAppSelector(getNfcStagedDataSelector);
  const rows = useMemo(() => changeRows(staged, values, recipe), [staged, values, recipe]);
  const road = useBoardRoad();
  const isWorking = useIsBoardWorking();

  useUnitTitle();

  const showSuccess = () => navigation.navigate(NFCRoutes.NfcSuccessScreen);

  const write = () => {
    if (isReplacement) confirmReplacementBoard();
    else road.writeSettings(showSuccess);
  };

  return (
    <View style={styles.page}>
      <Background />
      {isWorking && <ProgressBar />}
      <View style={styles.content}>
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
            {rows.map(({ id, name, current, next }) => (
              <View key={id} style={styles.row}>
                <Text size="h4" leading="label" style={styles.name}>
                  {name}
                </Text>
                <Text style={[styles.value, isWord(current) && styles.word]}>{current}</Text>
                <Icon name="RightArrow" size={16} />
                <SettingValue style={[styles.value, styles.next, isWord(next) && styles.word]}>{next}</SettingValue>
              </View>
            ))}
          </ScrollView>
        </View>
      </View>
      <ActionPanel>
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
      </ActionPanel>
    </View>
  );
}

const ListItemsHeader = () => (
  <View style={styles.row}>
    <Text style={[styles.caption, styles.nameCaption]}>{t('nfc.summaryOfChanges.setting')}</Text>
    <Text style={[styles.value, styles.caption]}>{t('nfc.summaryOfChanges.current')}</Text>
    <Icon name="RightArrow" size={14} color={colors.secondaryDark} />
    <Text style={[styles.value, styles.caption]}>{t('nfc.summaryOfChanges.new')}</Text>
  </View>
);

const { colors, fonts, typography } = theme;

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flex: 1, padding: 16, paddingTop: 24 },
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
  value: {
    ...typography.h4,
    flex: 1.25,
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
    color: colors.secondaryDark,
  },
  word: { ...typography.h5, lineHeight: 18 },
  next: { color: colors.primary },
  caption: { ...typography.h5, ...typography.medium, ...fonts.medium, lineHeight: 20, color: colors.secondaryDark },
  nameCaption: { flex: 2 },
  none: { paddingVertical: 16, borderTopWidth: 1, borderTopColor: colors.grey[200] },
  button: { flex: 1 },
});
