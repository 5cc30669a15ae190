/*
 * Shows three cards of faults from the board in the store: recent, history and counts. `faultRows`
 * turns the board and its tier into the lists, and a list that is undefined was refused, while an
 * empty one was told and holds nothing. That difference decides whether a card's head offers Clear
 * or Refresh and which words stand in its body. Both actions go through the board road, and the
 * page shows itself as loading while the board works.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { ButtonType, SizeProps } from '@/ui/buttons/Button';
import { Accordion } from '@/ui/layout/Accordion';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { BoardButton } from '../board/BoardButton';
import { type FaultList, isDamaged } from '../board/boardData';
import { getNfcReadableSelector, getNfcTierSelector } from '../board/boardSelectors';
import { FaultItem } from '../board/FaultItem';
import { askYesOrNo } from '../board/statusModal';
import { useBoardRoad, useIsBoardWorking } from '../boardRoad';
import { FaultCounts } from './FaultCounts';
import { FaultLine } from './FaultLine';
import { faultRows, type NfcFaultRow } from './faultRows';
import { RefreshButton } from './RefreshButton';

/** What the board has recorded: recent faults, older ones, and how often each has happened. */
export function Faults() {
  const board = useAppSelector(getNfcReadableSelector);
  const tier = useAppSelector(getNfcTierSelector);
  // Worked out again only when the board or its tier changes, not when `isWorking` does.
  const { recent, history, counts } = useMemo(() => faultRows(board, tier), [board, tier]);
  const road = useBoardRoad();
  const isWorking = useIsBoardWorking();

  // Damage changes two things below: the question asked before clearing, and whether Clear is
  // enabled for an empty list.
  const areRecordsDamaged = isDamaged(board, 'diagnostics');

  // Nothing is sent to the board until the question is answered with yes. The list's name then
  // tells the road which records to clear, so the recent faults and the counts are cleared
  // separately.
  const clear = (list: FaultList) => {
    const faultType = list === 'recent' ? 'recent faults' : 'fault counts';
    const question = areRecordsDamaged ? 'nfc.damage.clearQuestion' : 'modals.message.writeClearFaults';
    askYesOrNo(t('nfc.faultCounts.clearModalTitle'), t(question, { faultType }), () => void road.clearFaults(list));
  };
  // Without `road.refresh` this is no button at all, and a refused list then has an empty head.
  // One `refresh.faults` serves whichever of the three cards needs it.
  const refreshButton = road.refresh && <RefreshButton refresh={road.refresh.faults} />;
  /** Clearing is also what mends damaged records, and those may look empty. */
  const clearButton = (list: FaultList, rows: unknown[]) => (
    <BoardButton
      label={t('nfc.faultCounts.clearButton')}
      type={ButtonType.secondary}
      size={SizeProps.small}
      disabled={rows.length === 0 && !areRecordsDamaged}
      onPress={() => clear(list)}
    />
  );

  // Rows are keyed by their slot because the same fault can be recorded more than once, and its
  // code would then be a duplicate key. The badge counts the recent faults and is undefined for a
  // refused list. The history has no Clear of its own. For a board that told `[331, 0]` as recent
  // faults, the zero is dropped, so the badge reads 1 and the card shows one row.
  return (
    <Page ground="grey" isLoading={isWorking}>
      <Text size="h2" face="bold" style={styles.heading}>
        {t('nfc.faultCounts.faultsTitle')}
      </Text>

      <Accordion
        title={t('nfc.faultCounts.recentFaultsTitle')}
        badge={recent?.length}
        expanded
        headerButton={recent ? clearButton('recent', recent) : refreshButton}
        collapsedItems={<FirstFaults rows={recent} />}
      >
        <View style={styles.rows}>
          {!recent?.length && <NoFaults unread={!recent && t('nfc.faultCounts.recentFaultsTitle')} />}
          {recent?.map(({ timeStamp, ...fault }, slot) => (
            <FaultItem key={slot} {...fault} createDate={timeStamp} />
          ))}
        </View>
      </Accordion>

      <Accordion
        title={t('nfc.faultCounts.faultHistoryAccordionTitle')}
        headerButton={history ? undefined : refreshButton}
        collapsedItems={<FirstFaults rows={history} />}
      >
        <View style={styles.rows}>
          {!history && <NoFaults unread={t('nfc.faultCounts.faultHistoryAccordionTitle')} />}
          {history?.map((fault, slot) => (
            <FaultItem key={slot} {...fault} isPast />
          ))}
        </View>
      </Accordion>

      <Accordion
        title={t('nfc.faultCounts.faultsCountTitle')}
        expanded
        headerButton={counts ? clearButton('counts', counts) : refreshButton}
      >
        <View style={styles.rows}>
          {counts?.length ? (
            <FaultCounts items={counts} />
          ) : (
            <NoFaults unread={!counts && t('nfc.faultCounts.faultsCountTitle')} />
          )}
        </View>
      </Accordion>
    </Page>
  );
}

/** What a closed card still shows. */
const FirstFaults = ({ rows = [] }: { rows?: NfcFaultRow[] }) => (
  <View style={styles.firstRows}>
    {rows.slice(0, 2).map(({ code, description }, slot) => (
      <FaultLine key={slot} code={code} description={description} />
    ))}
  </View>
);

/** `unread` names a list that the board has refused to tell. */
const NoFaults = ({ unread }: { unread?: string | false }) => (
  <Text size="h4" color="secondaryDark" style={styles.none}>
    {unread ? t('nfc.notRead', { section: unread }) : t('nfc.faultCounts.noFaults')}
  </Text>
);

/**
 * An empty card's words start 24 below the top of `rows`, which is itself pulled up by 17, so 7
 * remain.
 */
const styles = StyleSheet.create({
  heading: { marginBottom: 12 },
  // The line above the first row lies on the one that the card draws below its head.
  rows: { marginTop: -17, marginBottom: -12 },
  firstRows: { marginTop: 16, marginBottom: -8 },
  none: { paddingTop: 24, paddingBottom: 12 },
});
