/*
 * Loads the favorites of the current recipe and lets the user choose, deselect or delete one. The
 * list is held in local state, while the selection comes from the store and is changed only
 * through the callbacks. Choosing or deselecting reports to the parent and then closes the sheet.
 * Deleting goes through a second dialog: the cross marks a favorite, and after a yes `remove`
 * deletes the file before it touches the list or the selection.
 */
import { useEffect, useState } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { Dialog } from '@/ui/dialogs/DialogLayer';
import { dialogRole, noFocusRing } from '@/ui/dialogs/dialogRole';
import { markCurrent } from '@/ui/helpers/markCurrent';
import { Icon } from '@/ui/Icon';
import { Select } from '@/ui/inputs/Select';
import { ActionPanel } from '@/ui/layout/ActionPanel';
import { NoResults } from '@/ui/layout/NoResults';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { DeleteFavoriteDialog } from './DeleteFavoriteDialog';
import { deleteFavorite, type Favorite, getFavoritesList } from './favoriteFiles';
import { selectRecipe } from './settings/boardSettings';

/**
 * `onUnselect` is called from two places: the button at the bottom, which also closes the sheet,
 * and the deletion of the selected favorite, which leaves it open.
 */
type Props = {
  onSelect: (favorite: Favorite) => void;
  onUnselect: () => void;
  onClose: () => void;
};

/**
 * Compares by the rules of the locale instead of by character codes, so "beta" comes before
 * "Gamma" although capitals have the lower codes.
 */
const alphabetically = (a: Favorite, b: Favorite) => a.label.localeCompare(b.label);

/** The favorite settings of a recipe, on a sheet over the whole screen. Draw it only while it is wanted. */
export function FavoriteScreen({ onSelect, onUnselect, onClose }: Props) {
  // Without a recipe the number is -1, so the effect below still has a number to ask with.
  const recipeNumber = useAppSelector(selectRecipe)?.recipeNumber ?? -1;
  // Holds a label, not a filename. The highlight in the list and the check after a deletion
  // therefore both compare labels, while list keys and removal go by filename.
  const selectedFavorite = useAppSelector(({ nfc }) => nfc.selectedFavorite);
  const { top } = useSafeAreaInsets();
  // Undefined until the files are read, which is not the same as an empty list: "no results" is
  // drawn only once there is an array, so it doesn't flash up during loading.
  const [favorites, setFavorites] = useState<Favorite[]>();
  // 'recent' shows the list in the order in which `getFavoritesList` delivered it. 'alphabetical'
  // sorts a copy, because `sort` works in place and would otherwise change the state and lose the
  // first order.
  const [order, setOrder] = useState('recent');
  // The favorite the user is being asked about. The question is open for as long as this is set.
  const [doomed, setDoomed] = useState<Favorite>();

  useEffect(() => {
    getFavoritesList(recipeNumber).then(setFavorites);
  }, [recipeNumber]);

  // The file goes first and the screen follows. If the deletion fails, nothing else has happened
  // yet: the row, the selection and the question are all as they were.
  const remove = async ({ filename, label }: Favorite) => {
    try {
      await deleteFavorite(filename);
    } catch {
      return; // the question stays, so the user can try again
    }
    // Has to be reported, or the store would go on naming a favorite that no longer exists and the
    // deselect button would stay enabled.
    if (label === selectedFavorite) onUnselect();
    // Starts from the list as it is now, not as it was before the wait, so two deletions that
    // overlap don't bring each other's row back. Filtering spares reading the files again.
    setFavorites((listed) => listed?.filter((favorite) => favorite.filename !== filename));
    setDoomed(undefined);
  };

  return (
    <>
      <Dialog isVisible onBack={onClose}>
        <View
          {...dialogRole}
          aria-label={t('nfc.favoriteScreen.favoriteHeading')}
          style={[styles.sheet, { marginTop: top + 8 }]}
        >
          <View style={styles.header}>
            <Text size="h2" face="bold" style={styles.heading} accessibilityRole="header">
              {t('nfc.favoriteScreen.favoriteHeading')}
            </Text>
            <Pressable
              style={styles.iconButton}
              accessibilityRole="button"
              accessibilityLabel={t('nfc.a11y.closeLabel')}
              accessibilityHint={t('nfc.a11y.closeHint')}
              onPress={onClose}
            >
              <Icon name="Close" color={colors.primaryText} />
            </Pressable>
          </View>
          <View style={styles.order}>
            <Select
              accessibilityLabel={t('nfc.favoriteScreen.sortBy')}
              selected={order}
              onChange={(value) => setOrder(String(value))}
              selectList={[
                { label: t('nfc.favoriteScreen.recent'), value: 'recent' },
                { label: t('nfc.favoriteScreen.alphabetical'), value: 'alphabetical' },
              ]}
            />
          </View>
          <FlatList
            style={styles.list}
            contentContainerStyle={styles.rows}
            data={order === 'alphabetical' && favorites ? [...favorites].sort(alphabetically) : favorites}
            keyExtractor={({ filename }) => filename}
            ListEmptyComponent={favorites && <NoResults noResultsMsg={t('nfc.favoriteScreen.noResults')} />}
            renderItem={({ item }) => {
              // Drives the row's background, the colors of text and cross, and what `markCurrent`
              // is told, so they can't disagree.
              const isSelected = item.label === selectedFavorite;
              return (
                <View style={[styles.row, isSelected && styles.selected]}>
                  <Pressable
                    style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
                    accessibilityRole="button"
                    {...markCurrent(isSelected)}
                    onPress={() => {
                      // The choice is reported before closing, as the parent is expected to stop
                      // drawing this screen on `onClose`.
                      onSelect(item);
                      onClose();
                    }}
                  >
                    <Text size="h4" color={isSelected ? 'white' : 'primaryText'} leading="label" numberOfLines={3}>
                      {item.label}
                    </Text>
                  </Pressable>
                  <Pressable
                    style={styles.iconButton}
                    accessibilityRole="button"
                    accessibilityLabel={`${t('nfc.a11y.closeLabel')} ${item.label}`}
                    onPress={() => setDoomed(item)}
                  >
                    <Icon name="Close" size={20} color={isSelected ? colors.white : colors.grey[350]} />
                  </Pressable>
                </View>
              );
            }}
          />
          <ActionPanel isStacked>
            <Button
              fullWidth
              type={ButtonType.secondary}
              label={t('nfc.favoriteScreen.bottomBtn')}
              disabled={!selectedFavorite}
              onPress={() => {
                // Only drops the selection; the favorite's file and its row are left alone.
                onUnselect();
                onClose();
              }}
            />
          </ActionPanel>
        </View>
      </Dialog>
      {doomed && (
        <DeleteFavoriteDialog
          favorite={doomed.label}
          onClickYes={() => remove(doomed)}
          onClickNo={() => setDoomed(undefined)}
        />
      )}
    </>
  );
}

const { colors } = theme;

/**
 * `order` has a `zIndex` to lie above the list that follows it. `list` takes the height that is
 * left, so the rows scroll while the header and the button stay in place.
 */
const styles = StyleSheet.create({
  // The frame of dialogs keeps a distance from the screen's sides.
  sheet: {
    ...noFocusRing,
    flex: 1,
    marginHorizontal: -24,
    overflow: 'hidden',
    backgroundColor: colors.grey[100],
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
  header: {
    ...theme.columnStyle,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 16,
    paddingRight: 4,
    paddingTop: 8,
  },
  heading: { flex: 1 },
  iconButton: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  order: { ...theme.columnStyle, paddingHorizontal: 16, paddingVertical: 8, zIndex: 1 },
  list: { flex: 1 },
  rows: { ...theme.columnStyle, padding: 16, gap: 8 },
  row: { ...theme.cardStyle, flexDirection: 'row', alignItems: 'center', minHeight: 52 },
  choice: { flex: 1, alignSelf: 'stretch', justifyContent: 'center', paddingLeft: 16, paddingVertical: 10 },
  selected: { backgroundColor: colors.primary },
  pressed: { opacity: 0.75 },
});
