/*
 * Small notices for the configuration screens: a general line with an icon, the reasons why
 * editing is blocked, and a closing note for settings that did not arrive. They hold no state and
 * draw from their props alone.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Icon } from '@/ui/Icon';
import { FailureNote } from '@/ui/layout/FailureNote';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import type { Rights } from './mayEdit';

type Props = { text: string; icon?: 'Warning' | 'Information'; color?: string };

/**
 * The text takes the width the icon leaves and wraps there. Icon and colour are set separately: an
 * information icon keeps the warning colour unless a colour is passed.
 */
export const Notice = ({ text, icon = 'Warning', color = theme.colors.warningColor }: Props) => (
  <View style={styles.notice}>
    <Icon name={icon} size={18} color={color} />
    <Text size="h5" leading="label" style={styles.text}>
      {text}
    </Text>
  </View>
);

/** Why nothing can be saved. */
export const RightsNotices = ({ rights: { isDisconnected, viewOnly } }: { rights: Rights }) => (
  <>
    {isDisconnected && <Notice text={t('configuration.disconnectedMsg')} />}
    {viewOnly && <Notice icon="Information" text={t('configuration.contactToEdit')} />}
  </>
);

type Reading = { hasFailed: boolean; isLoading: boolean; reload: () => unknown };

/** Stands below whatever has arrived, and tells why that isn't all. */
export function MissingSettings({ reading, isEmpty }: { reading: Reading; isEmpty: boolean }) {
  // Failure comes first, so the retry is offered even when some settings are already shown above
  // it.
  if (reading.hasFailed) return <FailureNote onRetry={reading.reload} />;
  // The empty text needs a finished reading; while one is running, having no settings yet proves
  // nothing.
  if (reading.isLoading || !isEmpty) return null;
  return (
    <Text size="h4" face="medium" color="secondaryDark" align="center" style={styles.empty}>
      {t('orbis.emptyState.noDataForZones')}
    </Text>
  );
}

const styles = StyleSheet.create({
  notice: { flexDirection: 'row', gap: 8, paddingVertical: 4 },
  text: { flex: 1 },
  empty: { marginVertical: 24 },
});
