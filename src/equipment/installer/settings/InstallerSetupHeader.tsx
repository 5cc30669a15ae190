/*
 * Shows which recipe the installer settings belong to, offers buttons to take settings from
 * elsewhere or keep them, and puts captions over the values. Recipe, board values and staged
 * changes come from the store, while the parent supplies the actions. Whether copyOldBoardSettings
 * is given decides the buttons: copying alone, or opening and saving favorites. Saving opens a
 * dialog whose open state lives here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { Text } from '@/ui/Text';
import { SaveFavoriteDialog } from '../SaveFavoriteDialog';
import { selectBoardSettings } from './boardSettings';
import { withStaged } from './stagedSettings';

type Props = {
  /** Only while a replacement board is prepared: it takes the old board's settings, never a favorite's. */
  copyOldBoardSettings?: () => void;
  openFavoriteSettings: () => void;
};

/** Which recipe the settings belong to, and where else they can come from. */
export function InstallerSetupHeader({ copyOldBoardSettings, openFavoriteSettings }: Props) {
  // The dialog also needs a recipe. If the recipe goes away while this is true, the dialog
  // disappears, and it returns with the recipe unless onClose ran first.
  const [isSaving, setIsSaving] = useState(false);
  // These values leave out staged changes, so withStaged joins the two before they are saved as a
  // favorite.
  const { recipe, values } = useAppSelector(selectBoardSettings);
  // isConnectDisabled blocks only the copy button; the favorite buttons ignore it.
  const { stagedData, selectedFavorite, isConnectDisabled } = useAppSelector(({ nfc }) => nfc);
  // Without a recipe both texts end in "-", and saving is disabled. A number 0 would still be
  // shown, because ?? replaces only null and undefined.
  const recipeText = `${t('nfc.installerSetup.recipe')}: ${recipe?.recipeNumber ?? '-'}`;
  const versionText = `${t('nfc.installerSetup.version')}: ${recipe?.recipeVersion ?? '-'}`;

  return (
    <View>
      <Text size="h2" face="bold" accessibilityRole="header">
        {t('nfc.installerSetup.installationSettings')}
      </Text>
      <Text size="h5" color="secondaryText">{`${recipeText} | ${versionText}`}</Text>
      <View style={styles.actions}>
        {copyOldBoardSettings ? (
          <Button
            type={ButtonType.secondary}
            size={SizeProps.small}
            label={t('nfc.installerSetup.copySettingsOldBoard')}
            disabled={isConnectDisabled}
            onPress={copyOldBoardSettings}
          />
        ) : (
          <>
            <Button
              type={ButtonType.secondary}
              size={SizeProps.small}
              label={t('nfc.installerSetup.openFavoriteSettings')}
              onPress={openFavoriteSettings}
            />
            <Button
              type={ButtonType.text}
              size={SizeProps.small}
              label={t('nfc.installerSetup.saveToFavorites')}
              disabled={!recipe}
              onPress={() => setIsSaving(true)}
              style={styles.save}
            />
          </>
        )}
      </View>
      <View style={styles.captions}>
        <Text size="p" face="medium" color="primary" style={styles.favorite} numberOfLines={1}>
          {selectedFavorite && !copyOldBoardSettings ? t('nfc.installerSetup.favorite') + selectedFavorite : ''}
        </Text>
        <Text size="p" face="medium" color="secondaryText">
          {t('nfc.installerSetup.current')}
        </Text>
      </View>
      {isSaving && recipe && (
        <SaveFavoriteDialog
          settings={withStaged(values, stagedData)}
          recipe={recipe}
          maximumLength={25}
          onClose={() => setIsSaving(false)}
        />
      )}
    </View>
  );
}

/**
 * The favorite caption keeps flex 1 even when its text is empty, which holds the caption for the
 * current values at the right edge.
 */
const styles = StyleSheet.create({
  actions: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', marginTop: 8 },
  save: { flexShrink: 1, marginRight: -8 },
  captions: { flexDirection: 'row', gap: 12, marginTop: 8, paddingLeft: 16, paddingRight: 36 },
  favorite: { flex: 1 },
});
