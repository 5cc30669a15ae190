import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { legalDocuments } from '@/account/onboarding/legalDocuments';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { StandaloneScreensRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

const links = [
  {
    text: t('legalInfo.viewPrivacyPolicy'),
    url: legalDocuments.privacyPolicy,
    testID: 'privacyPolicyLink',
  },
  {
    text: t('legalInfo.viewLicense'),
    url: legalDocuments.licenseAgreement,
    testID: 'licenseAgreementLink',
  },
];

export function LegalInformation({ navigation }: ScreenProps) {
  const { bottom } = useSafeAreaInsets();
  const open = (url: string) => {
    navigation.navigate(StandaloneScreensRoutes.PolicyDocument, { url, type: 'pdf' });
  };

  return (
    <ScrollView style={styles.page} contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}>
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
    </ScrollView>
  );
}

const { colors } = theme;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { ...theme.columnStyle, gap: 16, padding: 24 },
  link: { justifyContent: 'center', minHeight: 44 },
  address: { textDecorationLine: 'underline' },
});
