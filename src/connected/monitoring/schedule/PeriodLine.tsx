/** The columns that both kinds of schedule share: a name, whether it is in force, and when it starts. */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { screenDimensions } from '@/ui/helpers/screenDimensions';
import { Badge } from '@/ui/layout/Badge';
import { Text } from '@/ui/Text';
import { OnOffBadge } from '../reading/OnOffBadge';

type Props = { name: string; isOn: boolean; time: string; isWide?: boolean; children?: ReactNode };

/** The children stand before the name. `isWide` makes room for the end of a hold. */
export const PeriodLine = ({ name, isOn, time, isWide, children }: Props) => (
  <View style={styles.line} testID={isOn ? 'period on' : 'period off'}>
    <View style={styles.name}>
      {children}
      <Text size="h5">{name}</Text>
    </View>
    <OnOffBadge isOn={isOn} />
    <Badge text={time} style={isWide ? styles.wideTime : styles.time} />
  </View>
);

export const PeriodHeadings = ({ isWide }: { isWide?: boolean }) => (
  <View style={[styles.line, styles.headings]}>
    <Text size="p" face="bold" color="secondaryDark" align="center" style={styles.status}>
      {t('orbis.systemCondition.StatusLabel')}
    </Text>
    <Text size="p" face="bold" color="secondaryDark" align="center" style={isWide ? styles.wideTime : styles.time}>
      {t('orbis.systemCondition.StartTime')}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  // On the narrowest phones "Wednesday" wouldn't fit.
  line: { flexDirection: 'row', alignItems: 'center', gap: screenDimensions.screenWidth < 360 ? 4 : 12 },
  headings: { justifyContent: 'flex-end' },
  name: { flex: 1 },
  status: { width: 44 },
  time: { width: 80 },
  wideTime: { width: 120 },
});
