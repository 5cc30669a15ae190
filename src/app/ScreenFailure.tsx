/*
 * Catches what a screen throws while it is drawn and puts a page with a retry button in its place,
 * plus a way home unless the screen is the home screen. The children go through `Screen`, so that
 * its own check fails inside the boundary as well.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { goHome } from '@/core/navigation/navigate';
import { t } from '@/core/texts/i18n';
import { failIfAsked } from '@/platform/controls';
import { Boundary } from '@/ui/Boundary';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { coverTaps } from '@/ui/dialogs/DialogLayer';
import { IconDisc } from '@/ui/layout/IconDisc';
import { Text } from '@/ui/Text';

function Screen({ children }: { children: ReactNode }) {
  // As the initial value of a state, the function runs during the first render of each mounting,
  // and what it throws reaches the boundary above.
  useState(failIfAsked);
  return children;
}

/** Stands around each screen. When the screen fails, the user can try it again or go home. */
export const ScreenFailure = ({ children, isHome }: { children: ReactNode; isHome: boolean }) => (
  <Boundary
    instead={(retry) => (
      <View style={styles.page}>
        <IconDisc name="alert-outline" />
        <Text size="h2" face="bold">
          {t('global.errorMessage.title').trim()}
        </Text>
        <View style={styles.buttons}>
          <Button
            label={t('modals.buttonLabel.retry')}
            onPress={() => {
              // Comes before `retry`, since the screen then takes the place of this button under
              // the finger.
              coverTaps();
              retry();
            }}
            fullWidth
          />
          {!isHome && <Button label={t('drawer.home')} onPress={goHome} type={ButtonType.secondary} fullWidth />}
        </View>
      </View>
    )}
  >
    <Screen>{children}</Screen>
  </Boundary>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
  buttons: { width: '100%', maxWidth: 270, gap: 12 },
});
