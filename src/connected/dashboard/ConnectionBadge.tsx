/*
 * Draws a small badge whose text and colour follow the same flag: green when connected, grey
 * otherwise.
 */
import { StyleSheet } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Badge } from '@/ui/layout/Badge';
import { theme } from '@/ui/theme/theme';

const { configLightGray, primaryLightGreen } = theme.colors;

export const ConnectionBadge = ({ isConnected }: { isConnected: boolean }) => (
  <Badge
    text={t(isConnected ? 'orbis.controlDetails.connected' : 'orbis.controlDetails.disconnected')}
    backgroundColor={isConnected ? primaryLightGreen : configLightGray}
    style={styles.badge}
  />
);

/**
 * `flex-start` keeps a column from stretching the badge across its whole width.
 */
const styles = StyleSheet.create({ badge: { alignSelf: 'flex-start', maxWidth: 120 } });
