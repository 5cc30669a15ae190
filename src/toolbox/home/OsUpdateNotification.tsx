/*
 * Shows a foldable notice on Android phones up to a set major version, and nothing elsewhere. The
 * system's name and version decide whether it is drawn at all; the local flag, flipped by each
 * press, only decides whether the description stands below the title.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { deviceInfo } from '@/platform/deviceInfo';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

/**
 * A major version, and inclusive: 10 still gets the notice, 11 doesn't.
 */
const lastUnsupported = 10;

/** Tells users of old Android phones that updates of the app come to an end. A tap folds it away until the next start. */
export function OsUpdateNotification() {
  const [isOpen, setIsOpen] = useState(true);
  const { systemName, systemVersion } = deviceInfo;
  // `parseInt` stops at the first dot, so '8.1.0' becomes 8 and is compared as a number; as text,
  // '8' would sort after '10'. A version that doesn't begin with a number gives NaN, which fails
  // the comparison, so no notice appears.
  const isConcerned = systemName === 'Android' && Number.parseInt(systemVersion, 10) <= lastUnsupported;
  if (!isConcerned) return null;

  return (
    <Pressable accessibilityRole="button" aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.band}>
      <View style={styles.row}>
        <Icon name="alert-circle" color={ink} />
        <Text size="h4" face="bold" style={styles.title}>
          {t('softwareUpdate.title')}
        </Text>
        {!isOpen && <Icon name="chevron-down" color={ink} />}
      </View>
      {isOpen && (
        <View style={styles.row}>
          <Text size="h5" style={styles.description}>
            {t('softwareUpdate.description')}
          </Text>
          <Icon name="chevron-up" color={ink} />
        </View>
      )}
    </Pressable>
  );
}

const { colors } = theme;
const ink = colors.black;

const styles = StyleSheet.create({
  band: { gap: 4, paddingVertical: 12, paddingHorizontal: 16, backgroundColor: colors.osNotificationColor },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 12 },
  title: { flex: 1, lineHeight: 24, color: ink },
  description: { flex: 1, color: ink },
});
