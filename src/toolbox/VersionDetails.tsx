/*
 * Shows the app's version and build number, and on test builds the commit as well. Where a beta
 * access code is configured, it adds a switch for the beta features. Pressing the switch changes
 * nothing yet: it opens a password dialog, and the flag in the store flips when that dialog
 * reports acceptance.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { GIT_COMMIT_SHA } from '@/core/configuration/config';
import { selectBetaEnabled, setBetaEnabled } from '@/core/store/featureFlagsSlice';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { deviceInfo } from '@/platform/deviceInfo';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { PasswordModal } from './version/PasswordModal';

const { ENV, BETA_ACCESS_CODE } = buildConfiguration;
/**
 * Decides whether the commit line is shown. Any other environment value counts as a normal build.
 */
const isTestBuild = ENV === 'dev' || ENV === 'staging';
/**
 * A missing or empty code leaves out the switch, and with it the one way on this page to open the
 * password dialog.
 */
const hasBeta = Boolean(BETA_ACCESS_CODE);

/** Which build of the app this is. Testers turn the beta features on and off here. */
export function VersionDetails() {
  const dispatch = useAppDispatch();
  const isBeta = useAppSelector(selectBetaEnabled);
  // True while the password dialog is open. The switch reads its state from the store and not from
  // here, so it keeps its old position until the dialog is accepted.
  const [isAsking, setIsAsking] = useState(false);

  return (
    <Page contentStyle={styles.content}>
      <Text size="h4" face="bold">{`${t('versionDetails.version')} ${deviceInfo.appVersion()}`}</Text>
      <Text size="h4" face="bold">{`${t('versionDetails.buildNumber')} ${deviceInfo.buildNumber()}`}</Text>
      {isTestBuild && <Text size="h4" face="bold">{`Commit ${GIT_COMMIT_SHA}`}</Text>}
      {hasBeta && (
        <Pressable
          accessibilityRole="switch"
          aria-checked={isBeta}
          onPress={() => setIsAsking(true)}
          style={({ pressed }) => [styles.beta, pressed && styles.pressed]}
          testID="betaToggle"
        >
          <Text size="h4">{t('versionDetails.betaToggle')}</Text>
          <Text size="h4" face="bold" color="primary">
            {isBeta ? t('versionDetails.toggleOn') : t('versionDetails.toggleOff')}
          </Text>
        </Pressable>
      )}
      <PasswordModal
        isVisible={isAsking}
        onCancel={() => setIsAsking(false)}
        onAccept={() => {
          // Flips the current value, so turning the beta off takes the same dialog as turning it
          // on. Cancelling closes the dialog without a dispatch.
          dispatch(setBetaEnabled(!isBeta));
          setIsAsking(false);
        }}
      />
    </Page>
  );
}

const { colors } = theme;

const styles = StyleSheet.create({
  content: { gap: 12, padding: 24 },

  beta: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
    marginTop: 12,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.grey[200],
  },
  pressed: { opacity: 0.6 },
});
