/*
 * Shows a checkbox for each configured brand and hands the ticked ones to `onSendForm`. `toggle`
 * changes the raw choice in `chosen`; everything shown or sent comes from `ticked`, which is
 * derived from it on each render. With nothing ticked the button is disabled and an error line
 * appears.
 */
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { config } from '@/core/configuration/config';
import { t } from '@/core/texts/i18n';
import { Button } from '@/ui/buttons/Button';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { ErrorLine } from '@/ui/inputs/ErrorLine';
import { Page } from '@/ui/layout/Page';
import { theme } from '@/ui/theme/theme';
import { OnboardingGround } from './OnboardingGround';

type Props = {
  heading: ReactElement;
  /** The ticked ones at first. */
  chosen: readonly string[];
  submitButtonLabel: string;
  isHeaderless?: boolean;
  /** Gets the values of the ticked brands, in the order of the list. */
  onSendForm: (chosen: string[]) => void;
};

/** The brands that somebody works with; at least one. */
export function BrandPreferencesForm({ heading, chosen: first, submitButtonLabel, onSendForm, isHeaderless }: Props) {
  // The prop only gives the starting value; a later change of it doesn't reach a form that is
  // already open.
  const [chosen, setChosen] = useState(first);
  // Filtering the configured list, not the choice, gives a fixed order and drops brands that
  // aren't offered. With A, B and C configured, a choice of C, X, A becomes A, C.
  const ticked = config.BRANDS.map(({ value }) => value).filter((value) => chosen.includes(value));
  // Counts `ticked`, so a choice that holds only unoffered brands is empty too.
  const isEmpty = ticked.length === 0;

  // Builds a new array each time, because React skips the render if it gets the same one back.
  const toggle = (brand: string) =>
    setChosen(chosen.includes(brand) ? chosen.filter((each) => each !== brand) : [...chosen, brand]);

  return (
    <Page
      ground={<OnboardingGround />}
      isHeaderless={isHeaderless}
      contentStyle={styles.content}
      actions={
        <Button
          label={submitButtonLabel}
          testID="submitButton"
          disabled={isEmpty}
          fullWidth
          onPress={() => onSendForm(ticked)}
        />
      }
    >
      {heading}
      {config.BRANDS.map(({ value, label }) => (
        <Checkbox
          key={value}
          label={label}
          checked={ticked.includes(value)}
          onPress={() => toggle(value)}
          controlStyle={styles.brand}
          labelStyle={styles.label}
        />
      ))}
      {isEmpty && (
        <View testID="errorContent">
          <ErrorLine text={t('brandPreferencesForm.error')} />
        </View>
      )}
    </Page>
  );
}

const { colors, typography } = theme;

/**
 * The theme's styles are spread first, so that the sizes and colors after them win.
 */
const styles = StyleSheet.create({
  content: { gap: 8, paddingBottom: 24 },
  brand: { ...theme.cardStyle, minHeight: 52, paddingHorizontal: 16 },
  label: { ...typography.h4, lineHeight: 20, color: colors.primaryText },
});
