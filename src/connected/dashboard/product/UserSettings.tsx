/*
 * Lays out one card with a firmware column and a second column that depends on the product's type.
 * It keeps no state and works out its texts while rendering.
 */
import { StyleSheet, View } from 'react-native';
import { constants } from '@/core/constants';
import { t } from '@/core/texts/i18n';
import { Badge } from '@/ui/layout/Badge';
import { Text } from '@/ui/Text';
import { Card } from '../../cardParts';
import { userModeText } from '../userModeText';

/**
 * An empty firmware shows the text for unknown. The settings go to userModeText as they are, so
 * that function has to cope with null and undefined.
 */
type Props = { firmware: string; type: string; settings: string | null | undefined };

/** A product's firmware and, for a wall control, the homeowner's mode. */
export const UserSettings = ({ firmware, type, settings }: Props) => (
  <Card>
    <View style={styles.columns}>
      <View style={styles.column}>
        <Text size="h5" face="bold">
          {t('orbis.controlDetails.firmware')}
        </Text>
        <Text size="h4" leading="paragraph">
          {firmware || t('orbis.emptyState.unknown')}
        </Text>
      </View>
      {type === constants.WALL_CONTROL_TYPE && (
        <View style={styles.column}>
          <Text size="h5" face="bold">
            {t('orbis.controlDetails.userSetting')}
          </Text>
          <Badge text={userModeText(settings)} />
        </View>
      )}
    </View>
  </Card>
);

/**
 * Two columns share the width equally; a single one takes the whole.
 */
const styles = StyleSheet.create({
  columns: { flexDirection: 'row', gap: 16 },
  column: { flex: 1, alignItems: 'flex-start', gap: 4 },
});
