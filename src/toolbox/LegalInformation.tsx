/*
 * Lists the privacy policy and the licence agreement with their addresses as links. Pressing one
 * opens it in the app, on the PolicyDocument screen, which hands the address and the type on to
 * its viewer.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { config } from '@/core/configuration/config';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { StandaloneScreensRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';

/**
 * The testID is also the React key of the entry, so it has to be unique in this list.
 */
const links = [
  {
    text: t('legalInfo.viewPrivacyPolicy'),
    url: config.LEGAL_DOCUMENTS.privacyPolicy,
    testID: 'privacyPolicyLink',
  },
  {
    text: t('legalInfo.viewLicense'),
    url: config.LEGAL_DOCUMENTS.licenseAgreement,
    testID: 'licenseAgreementLink',
  },
];

export function LegalInformation({ navigation }: ScreenProps) {
  // The type is the same for every entry, so an address added to the list has to lead to a PDF.
  const open = (url: string) => {
    navigation.navigate(StandaloneScreensRoutes.PolicyDocument, { url, type: 'pdf' });
  };

  return (
    <Page contentStyle={styles.content}>
      <Text size="h4" leading="paragraph">
        {t('legalInfo.description')}
      </Text>
      {links.map(({ text, url, testID }) => (
        <View key={testID}>
          <Text size="h4" leading="paragraph">
            {text}
          </Text>
          <Pressable accessibilityRole="link" onPress={() => open(url)} style={styles.link} testID={testID}>
            <Text size="h4" color="primary" leading="paragraph" style={styles.address}>
              {url}
            </Text>
          </Pressable>
        </View>
      ))}
    </Page>
  );
}

/**
 * The minimum height keeps an address of one line tall enough to tap, and a longer one can still
 * grow.
 */
const styles = StyleSheet.create({
  content: { gap: 16, padding: 24 },
  link: { justifyContent: 'center', minHeight: 44 },
  address: { textDecorationLine: 'underline' },
});
