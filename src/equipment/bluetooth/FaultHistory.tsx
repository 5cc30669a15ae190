/*
 * Turns fault records into rows, either bare or, for past faults, inside an accordion.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Accordion } from '@/ui/layout/Accordion';
import { FaultItem } from '../board/FaultItem';
import type { FaultDetail } from './moduleRecords';

type Props = { faults: FaultDetail[]; isPast?: boolean; hasLinks?: boolean };

/**
 * The position serves as key because the same fault may occur twice. Codes 12 and 3 are joined as
 * "12-3". A null time becomes undefined, and `hasLinks` set to false withholds the link even where
 * the record has one.
 */
export const FaultRows = ({ faults, isPast, hasLinks = true }: Props) =>
  faults.map((fault, slot) => (
    <FaultItem
      key={slot}
      code={`${fault.diagnosticCode}-${fault.expansionCode}`}
      description={fault.description}
      category={fault.diagnosticCodeType ?? ''}
      createDate={fault.time ?? undefined}
      url={hasLinks ? fault.zingtreeUrl : undefined}
      isPast={isPast}
    />
  ));

export const FaultHistory = ({ faults }: { faults: FaultDetail[] }) => (
  <Accordion title={t('bluetooth.faults.history')}>
    <View style={styles.rows}>
      <FaultRows faults={faults} isPast />
    </View>
  </Accordion>
);

const styles = StyleSheet.create({
  // The line above the first row lies on the one that the card draws below its head.
  rows: { marginTop: -17, marginBottom: -12 },
});
