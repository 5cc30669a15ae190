/*
 * Takes a name, checks it against the favorites already there and saves the settings under it. The
 * step moves from typing to saving and then to saved or failed; it decides the texts, the error
 * and whether the button can be pressed. Once saved, the dialog closes by itself.
 */
import { useEffect, useState } from 'react';
import { t } from '@/core/texts/i18n';
import { InputModal } from '@/ui/dialogs/InputModal';
import type { RecipeSection } from '../board/maps/recipe';
import { type Favorite, getFavoritesList, saveFavorite, validateFavoriteName } from './favoriteFiles';
import type { SettingValues } from './settings/settingRows';

type Props = {
  settings: SettingValues;
  recipe: RecipeSection;
  maximumLength?: number;
  onClose: () => void;
};

/** Asks for a name and saves the settings as a favorite. Draw it only while it is wanted: each opening starts empty. */
export function SaveFavoriteDialog({ settings, recipe, maximumLength, onClose }: Props) {
  const { recipeNumber } = recipe;
  // Empty until the files are read; from then on the name is checked against them.
  const [otherFavorites, setOtherFavorites] = useState<Favorite[]>([]);
  const [name, setName] = useState('');
  const [step, setStep] = useState<'typing' | 'saving' | 'failed' | 'saved'>('typing');
  const isSaved = step === 'saved';
  // Worked out anew on each render, so it follows both the typing and the arrival of the other
  // favorites. It takes precedence over the message of a failed save.
  const nameError = validateFavoriteName(name, otherFavorites, maximumLength);

  useEffect(() => {
    getFavoritesList(recipeNumber).then(setOtherFavorites);
  }, [recipeNumber]);

  // Leaves the success message up for 3000 ms. The cleanup stops the timer if the dialog is closed
  // sooner. The wait starts again when `onClose` is a new function.
  useEffect(() => {
    if (!isSaved) return;
    const timer = setTimeout(onClose, 3000);
    return () => clearTimeout(timer);
  }, [isSaved, onClose]);

  const type = (typed: string) => {
    setName(typed);
    // Typing takes the failure message away. During 'saving' the step is left alone, or the button
    // would be enabled again with a save still under way.
    if (step === 'failed') setStep('typing');
  };

  const save = () => {
    setStep('saving');
    saveFavorite(name, settings, recipe).then(
      () => setStep('saved'),
      () => setStep('failed'),
    );
  };

  return (
    <InputModal
      isVisible
      title={isSaved ? t('modals.title.saved') : ''}
      message={t(isSaved ? 'modals.message.successToast' : 'modals.message.saveFavorite')}
      placeholder={t('nfc.favorites.placeholder')}
      error={nameError || (step === 'failed' ? t('global.errorMessage.message') : '')}
      successToast={isSaved}
      onChange={type}
      actions={{
        primary: {
          label: t('modals.buttonLabel.updateSetting'),
          disabled: !name.trim() || !!nameError || step === 'saving',
          action: save,
        },
        secondary: { label: t('modals.buttonLabel.cancel'), action: onClose },
      }}
    />
  );
}
