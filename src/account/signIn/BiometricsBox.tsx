/*
 * Draws the biometrics checkbox of the sign-in form and the dialog about a disabled Face ID. The
 * tick itself belongs to the form; useBiometrics gets all props but the style and decides what a
 * press leads to. As a memo component it is skipped while somebody types, as long as its props
 * stay the same.
 */
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { t } from '@/core/texts/i18n';
import { openSettings } from '@/platform/permissions';
import { StatusModal } from '@/ui/dialogs/StatusModal';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { type BiometricsForm, useBiometrics } from './useBiometrics';

/** Lets the phone's sensor open the app next time. A phone without one shows nothing. */
export const BiometricsBox = memo(function BiometricsBox({
  style,
  ...form
}: BiometricsForm & { style?: StyleProp<ViewStyle> }) {
  // The early return has to stay below the hook, because React wants the same hooks in every
  // render.
  const { label, toggle, isFaceIdOff, closeFaceIdNote } = useBiometrics(form);
  if (!label) return null;

  return (
    <>
      <Checkbox
        label={label}
        checked={form.isTicked}
        onPress={(isTicked) => {
          // Logged ahead of the toggle, so a press counts whatever comes of it.
          logAnalyticsEvent(eventNames.biometricsClicked);
          toggle(isTicked);
        }}
        controlStyle={style}
        testID="biometry-checkbox"
      />
      <StatusModal
        isVisible={isFaceIdOff}
        title={t('modals.title.faceIDDisabled')}
        message={t('modals.message.faceIDDisabled')}
        actions={{
          primary: { label: t('modals.buttonLabel.settings'), action: openSettings },
          secondary: { label: t('modals.buttonLabel.cancel'), action: closeFaceIdNote },
        }}
        testID="biometry-faceidmodal"
      />
    </>
  );
});
