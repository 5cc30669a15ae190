/*
 * Draws the card of one branch: its address, a button that calls the favourite store, and a badge
 * for the stock. The quantity read from the branch decides the wording of the button and the
 * badge, while the favourite store from the Redux state supplies the phone number and the
 * preferred mark.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { BranchStock } from '@/core/data/branchStock';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { dial } from '@/platform/outsideLinks';
import { getFavoriteStore } from '@/server/user/favoriteStore';
import { Icon, type IconName } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { isPreferred, placeOf, quantityOf } from './branches';

const { colors } = theme;

/** A branch with its stock of a part. Orders go through the favourite store, whichever branch has the part. */
export function PartAvailabilityItem({ branch }: { branch: BranchStock }) {
  const favorite = useAppSelector(getFavoriteStore);
  // Without a favourite store, or without its number, the call button is disabled.
  const phone = favorite?.phone;
  // Undefined means that no quantity is known, which is different from 0: the badge is then left
  // out, while 0 shows it as out of stock.
  const quantity = quantityOf(branch);
  // Both an unknown quantity and 0 offer to call the store; any other quantity offers to call to
  // order.
  const callLabel = t(quantity ? 'parts.partsAvailability.callToOrder' : 'parts.partsAvailability.callToStore');

  return (
    <View style={styles.card} testID="branch">
      {isPreferred(branch, favorite) && (
        <View style={styles.row}>
          <Icon name="Star" size={16} />
          <Text size="p" face="bold" color="primary" testID="prefered_location_title">
            {t('parts.partsAvailability.preferedTitle')}
          </Text>
        </View>
      )}
      <Text size="h4" face="medium" color="primaryExtraDark" leading="label" testID="parts_title">
        {branch.branch}
      </Text>
      <View style={styles.row}>
        <View style={styles.fill}>
          <AddressLine text={branch.address?.addressLine1} testID="address1" />
          <AddressLine text={branch.address?.addressLine2} testID="address2" />
          <AddressLine text={placeOf(branch)} testID="addressID" />
        </View>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={quantity ? t('parts.a11y.callToOrderLabel') : callLabel}
          accessibilityHint={t('parts.a11y.callToOrderHint')}
          disabled={!phone}
          onPress={() => phone && dial(phone)}
          style={({ pressed }) => [styles.row, styles.call, pressed && styles.pressed]}
        >
          <Icon name="Phone" size={16} />
          <Text size="h5" face="medium" color="primary">
            {callLabel}
          </Text>
        </Pressable>
      </View>
      {quantity !== undefined && <StockBadge {...badgeFor(quantity)} />}
    </View>
  );
}

/**
 * An absent or empty line renders nothing, so it leaves no gap in the address.
 */
const AddressLine = ({ text, testID }: { text?: string; testID: string }) =>
  text ? (
    <Text size="h5" color="secondaryDark" testID={testID}>
      {text}
    </Text>
  ) : null;

type Badge = { icon: IconName; color: string; text: string };

/**
 * Picks icon, colour and text by quantity. 0 and 1 have texts of their own, and everything else
 * falls through to the last case, where 5 gives "5 " followed by the translated words.
 */
function badgeFor(quantity: number): Badge {
  if (quantity === 0) return { icon: 'Minus', color: colors.red, text: t('parts.partsAvailability.outOfStock') };
  if (quantity === 1) {
    return { icon: 'alert-circle', color: colors.lightBrown, text: t('parts.partsAvailability.oneAvailable') };
  }
  const text = `${quantity} ${t('parts.partsAvailability.manyAvailable')}`;
  return { icon: 'check-circle', color: colors.lightGreen, text };
}

/**
 * Two hex digits for the alpha channel: 1A is 26 of 255, about 10 percent.
 */
const aTenth = '1A';

/**
 * The background is the icon's own colour with the alpha digits appended, so the colour has to be
 * written as # and six hex digits. A colour name or a short form such as #f00 would turn into an
 * invalid value.
 */
const StockBadge = ({ icon, color, text }: Badge) => (
  <View style={[styles.row, styles.badge, { backgroundColor: color + aTenth }]} testID="status-view">
    <Icon name={icon} size={20} color={color} testID="icon-view" />
    <Text size="h5" face="medium" color="darkGrey" style={styles.fill} testID="icon-text">
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: { ...theme.cardStyle, gap: 4, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  fill: { flex: 1 },
  call: { minHeight: 44 },
  pressed: { opacity: 0.6 },
  badge: { marginTop: 4, padding: 8, borderRadius: theme.borderRadius / 2 },
});
