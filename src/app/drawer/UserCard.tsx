/*
 * Draws the card of the signed-in user: the name on top, then a block of text lines below it. Each
 * line is put together from the user state and is empty or missing where its value is, so a filter
 * before the join keeps gaps out of the card.
 */
import { StyleSheet, View } from 'react-native';
import { config } from '@/core/configuration/config';
import { t } from '@/core/texts/i18n';
import type { UserState } from '@/server/user/userSlice';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

/** Who is signed in, and for whom. */
export function UserCard({ user }: { user: UserState }) {
  // Until details are loaded, the empty object stands in and the name becomes an empty string.
  const { firstName = '', lastname = '', company, email, phone } = user.userDetails ?? {};
  const brands = config.BRANDS.filter(({ value }) => user.brands.includes(value)).map(({ label }) => label);
  // Without a phone, the second line is the email alone, with no trailing bar.
  const lines = [
    company?.name,
    [email, phone].filter(Boolean).join(' | '),
    brands.join(', '),
    user.tdhId && `${t('drawer.tdhId')}: ${user.tdhId}`,
    user.ecobeeId && `${t('drawer.lumiveraPin')}: ${user.ecobeeId}`,
  ];

  return (
    <View style={styles.card}>
      <Text size="h3" face="bold" color="white" style={styles.name}>
        {`${firstName} ${lastname}`.trim()}
      </Text>
      <Text size="p" style={styles.lines}>
        {lines.filter(Boolean).join('\n')}
      </Text>
    </View>
  );
}

const { colors } = theme;

const styles = StyleSheet.create({
  card: { paddingHorizontal: 20, paddingBottom: 16 },
  name: { textTransform: 'capitalize' },
  lines: { color: colors.grey[250] },
});
