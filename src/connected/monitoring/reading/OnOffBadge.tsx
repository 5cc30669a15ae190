/*
 * A badge tells on from off by its translated text and by a light green or light red ground.
 */
import { StyleSheet } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Badge } from '@/ui/layout/Badge';
import { theme } from '@/ui/theme/theme';

export const OnOffBadge = ({ isOn }: { isOn: boolean }) => (
  <Badge
    text={t(isOn ? 'orbis.systemCondition.on' : 'orbis.systemCondition.off')}
    backgroundColor={isOn ? theme.colors.primaryLightGreen : theme.colors.lightRed}
    style={styles.badge}
  />
);

/**
 * The fixed width keeps badges equally wide whichever word they hold.
 */
const styles = StyleSheet.create({ badge: { width: 44 } });
