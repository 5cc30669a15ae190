/*
 * Shows the privacy policy and then the licence agreement as PDFs, each with a button to decline
 * and one to accept. Both screens share one component and give it only the document, a test ID and
 * what to do on either answer. Accepting logs an event and leads on, from the policy to the
 * licence and from there to the welcome screen.
 */
import { useIsFocused } from '@react-navigation/native';
import { StatusBar, StyleSheet } from 'react-native';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { config, getAppName } from '@/core/configuration/config';
import { constants } from '@/core/constants';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { AccountRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { showAlert } from '@/ui/dialogs/alert';
import { Page } from '@/ui/layout/Page';
import { AssetViewer } from '@/ui/viewers/AssetViewer';

type ConsentProps = {
  /**
   * Picks the PDF from config.LEGAL_DOCUMENTS and is also part of the text keys: 'privacyPolicy'
   * gives onboarding.privacyPolicy.footer.accept. A further document needs entries in both places.
   */
  document: 'privacyPolicy' | 'licenseAgreement';
  onAccept: () => void;
  onDecline: () => void;
  acceptTestID: string;
};

/** A document that has to be accepted before the app can be used. Nothing is stored: the next start may ask again. */
function Consent({ document, onAccept, onDecline, acceptTestID }: ConsentProps) {
  // The PDF is mounted only while its screen has the focus. A screen left beneath the next one in
  // the stack drops its viewer and loads it anew when the user comes back.
  const isFocused = useIsFocused();
  const isDaxo = getAppName() === constants.BRANDS.DAXO;

  return (
    <Page
      layout="bare"
      actions={
        <>
          <Button
            label={t(`onboarding.${document}.footer.decline`)}
            type={isDaxo ? ButtonType.secondary : ButtonType.secondaryOnBlack}
            style={styles.button}
            onPress={() => {
              // Declining doesn't navigate. Both callers only log here, so after the alert the
              // user is still on the document and can accept it.
              onDecline();
              showAlert(t(`onboarding.${document}.alert.title`), t(`onboarding.${document}.alert.message`));
            }}
          />
          <Button
            label={t(`onboarding.${document}.footer.accept`)}
            testID={acceptTestID}
            style={styles.button}
            onPress={onAccept}
          />
        </>
      }
    >
      <StatusBar barStyle="dark-content" />
      {isFocused && <AssetViewer assetURL={config.LEGAL_DOCUMENTS[document]} assetType="pdf" />}
    </Page>
  );
}

export const PrivacyPolicy = ({ navigation }: ScreenProps) => (
  <Consent
    document="privacyPolicy"
    acceptTestID="acceptPrivacyPolicy"
    onAccept={() => {
      logAnalyticsEvent(eventNames.privacyPolicyAccept);
      navigation.navigate(AccountRoutes.LicenseAgreement);
    }}
    onDecline={() => logAnalyticsEvent(eventNames.privacyPolicyDecline)}
  />
);

export const LicenseAgreement = ({ navigation }: ScreenProps) => (
  <Consent
    document="licenseAgreement"
    acceptTestID="acceptLicenseAgreement"
    onAccept={() => {
      logAnalyticsEvent(eventNames.userLicenceAgreementAccept);
      navigation.navigate(AccountRoutes.Welcome);
    }}
    onDecline={() => logAnalyticsEvent(eventNames.userLicenceAgreementDecline)}
  />
);

const styles = StyleSheet.create({
  button: { flex: 1 },
});
