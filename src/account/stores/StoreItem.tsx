/*
 * Draws one store as a card with its name, address, distance and brands, and with buttons that act
 * on it. The props decide on the form: onboarding leaves just the star, and a favourite gets
 * inverted colours and, outside onboarding, no star. A tap on the star hands the store to the
 * caller, which keeps the favourite; calling and directions are started from here.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { deviceInfo } from '@/platform/deviceInfo';
import { dial, openDirections } from '@/platform/outsideLinks';
import type { DistributorLocation } from '@/server/rest/distributorLocation';
import { showAlert } from '@/ui/dialogs/alert';
import { Icon, type IconName } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { distanceOf } from './useStoreSearch';

/** An iPhone has two apps that show the way. */
function showTheWay({ address1, address2, city, state, postalCode }: DistributorLocation) {
  const destination = [address1, address2, city, state, postalCode].map((part) => part ?? '').join(', ');
  // Android is sent to the directions at once. Any other system gets the dialog, where each map
  // button passes the name of its app along with the same destination.
  if (deviceInfo.systemName === 'Android') return void openDirections(destination);
  showAlert(
    t('onboarding.favoriteStore.selectMap'),
    '',
    [
      { text: t('onboarding.favoriteStore.googleMap'), onPress: () => openDirections(destination, 'google') },
      { text: t('onboarding.favoriteStore.appleMap'), onPress: () => openDirections(destination, 'apple') },
      { text: t('onboarding.favoriteStore.cancel'), style: 'cancel' },
    ],
    { dismissable: true },
  );
}

/** Keeps a text on one line. */
const unbroken = (text: string) => text.replaceAll(' ', '\u00a0');

type Props = {
  store: DistributorLocation;
  isFavorite: boolean;
  /**
   * Gets the whole store, not just its id, so that the caller can keep it and draw it again
   * without a search.
   */
  onSetFavorite: (store: DistributorLocation) => void;
  /** While a favourite is being chosen for the first time, a store offers nothing else. */
  isOnboarding?: boolean;
};

export function StoreItem({ store, isFavorite, onSetFavorite, isOnboarding = false }: Props) {
  const { companyName, address1, address2, city, state, postalCode, phone } = store;
  const brands = store.brands ?? [];
  // `distanceOf` gives undefined for a text without a number, and the distance is then left out:
  // "far" shows nothing, while "10.5" is shown as 10.50.
  const miles = store.distance ? distanceOf(store) : undefined;
  const street = [address1, address2].filter(Boolean).join(' ');
  // A missing part leaves no stray blank or comma. " 43215 ", "Columbus" and "OH" give "43215
  // Columbus, OH"; without the postal code the outer trim removes the leading blank, which gives
  // "Columbus, OH"; without all three the text is empty and is filtered out below.
  const town = [`${postalCode?.trim() ?? ''} ${city ?? ''}`.trim(), state].filter(Boolean).join(', ');
  // The favourite's card has the primary colour as its background, so its texts and icons turn
  // white to stay readable.
  const color = isFavorite ? colors.white : colors.primary;
  const onColor = isFavorite && styles.onColor;

  return (
    <View style={[styles.card, isOnboarding && styles.row, isFavorite && styles.favorite]} testID="storeCard">
      <View style={styles.texts}>
        <Text size="h4" face="bold" leading="label" style={onColor} testID="storeID">
          {companyName}
        </Text>
        <Text size="h5" color="secondaryDark" style={onColor} testID="addressID">
          {[street, unbroken(town)].filter(Boolean).join(', ')}
        </Text>
        <View style={styles.line}>
          {miles !== undefined && (
            <Text size="h5" face="medium" style={onColor} testID="distanceID">
              {`${miles.toFixed(2)} ${t('onboarding.favoriteStore.milesAway')}`}
            </Text>
          )}
          {brands.length > 0 && (
            <Text size="h5" color="secondaryDark" style={[styles.brands, onColor]} testID="brandId">
              {brands.join(', ')}
            </Text>
          )}
        </View>
      </View>
      <View style={isOnboarding ? styles.onlyAction : styles.actions}>
        {(isOnboarding || !isFavorite) && (
          <ActionIcon
            icon="Star"
            label={isFavorite ? t('store_locator_buttons.favoriteStore') : t('store_locator_buttons.setfavoriteStore')}
            color={color}
            onPress={() => onSetFavorite(store)}
            testID="favoriteId"
          />
        )}
        {!isOnboarding && (
          <>
            <ActionIcon
              icon="Phone"
              label={t('store_locator_buttons.callStore')}
              color={color}
              onPress={() => dial(phone ?? '')}
              testID="phoneId"
            />
            <ActionIcon
              icon="RightArrow"
              label={t('store_locator_buttons.drivingDirections')}
              color={color}
              onPress={() => showTheWay(store)}
              testID="companyId"
            />
          </>
        )}
      </View>
    </View>
  );
}

/**
 * `color` paints the icon and the label, and it also decides which background the disc gets.
 */
type ActionIconProps = { icon: IconName; label: string; color: string; onPress: () => void; testID: string };

/**
 * The lighter disc for a coloured card is chosen by comparing `color` with `colors.white`. A
 * caller has to pass that very theme value; another spelling of white would get the ordinary disc.
 */
const ActionIcon = ({ icon, label, color, onPress, testID }: ActionIconProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.action, pressed && styles.pressed]}
    testID={testID}
  >
    <View style={[styles.disc, color === colors.white && styles.discOnColor]}>
      <Icon name={icon} color={color} />
    </View>
    <Text size="p" face="medium" align="center" style={{ color }}>
      {label}
    </Text>
  </Pressable>
);

/**
 * The components above read `colors` only when they are drawn, after the module has run. The
 * styles below read it at once, so it has to stand before them.
 */
const { colors } = theme;

/**
 * Later entries of a style array win: in onboarding `row` brings the card's gap from 12 down to 8
 * and its right padding from 16 to 8. The disc's radius of 22 is half its width of 44, which makes
 * it a circle.
 */
const styles = StyleSheet.create({
  card: { ...theme.cardStyle, gap: 12, padding: 16, paddingBottom: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingRight: 8 },
  texts: { flexGrow: 1, flexShrink: 1, gap: 4 },
  favorite: { backgroundColor: colors.primary },
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  brands: { flexShrink: 1 },
  onColor: { color: colors.white },
  actions: { flexDirection: 'row', justifyContent: 'space-around' },
  onlyAction: { width: 64 },
  action: { flexShrink: 1, alignItems: 'center', gap: 4 },
  pressed: { opacity: 0.6 },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: colors.primaryLight[400],
  },
  discOnColor: { backgroundColor: 'rgba(255, 255, 255, 0.2)' },
});
