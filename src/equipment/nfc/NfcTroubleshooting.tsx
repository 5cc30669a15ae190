/*
 * Builds a fixed list of questions with one or two answers each from the translations and shows
 * every entry as an accordion. Both helpers return the same shape, so the rendering depends on the
 * number of answers alone. Two buttons lead away from the page: one opens a web address, the other
 * goes back.
 */
import { StyleSheet, View } from 'react-native';
import { endpoints } from '@/core/configuration/endpoints';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { t } from '@/core/texts/i18n';
import { openAddress } from '@/platform/outsideLinks';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { Accordion } from '@/ui/layout/Accordion';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';

/**
 * The topic becomes part of the translation key: `howLongToHoldPhone` yields
 * `nfc.troubleshootUI.details.howLongToHoldPhone.question` and the matching `.answer`. The listed
 * names let the type check reject a misspelt topic.
 */
const withOneAnswer = (
  item: 'shouldFurnaceBeOnOrOff' | 'howLongToHoldPhone' | 'whereIsNfcAntennaOnControlBoard' | 'doTabletsSupportNfc',
) => ({
  question: t(`nfc.troubleshootUI.details.${item}.question`),
  answers: [t(`nfc.troubleshootUI.details.${item}.answer`)],
});

/** One answer for iPhones and one for Android phones. */
const withTwoAnswers = (item: 'whereIsNfcAntennaOnPhone' | 'supportedDevices' | 'requiredOperatingSystems') => ({
  question: t(`nfc.troubleshootUI.details.${item}.question`),
  answers: [t(`nfc.troubleshootUI.details.${item}.answer`), t(`nfc.troubleshootUI.details.${item}.answerOne`)],
});

/**
 * The order here is the order on the screen. The texts are looked up once, when the module loads,
 * so the translations must be ready by then.
 */
const helpItems = [
  withOneAnswer('shouldFurnaceBeOnOrOff'),
  withOneAnswer('howLongToHoldPhone'),
  withTwoAnswers('whereIsNfcAntennaOnPhone'),
  withOneAnswer('whereIsNfcAntennaOnControlBoard'),
  withOneAnswer('doTabletsSupportNfc'),
  withTwoAnswers('supportedDevices'),
  withTwoAnswers('requiredOperatingSystems'),
];

/** Help for a phone that doesn't connect to a control board. */
export function NfcTroubleshooting({ navigation }: ScreenProps) {
  // Questions and answers serve as React keys, so no two questions may read the same, nor two
  // answers to one question. Bullets appear from two answers on; a single answer stands as plain
  // text.
  return (
    <Page
      ground="grey"
      actions={
        <>
          <Button
            label={t('nfc.troubleshootUI.btnContinue')}
            type={ButtonType.secondary}
            style={styles.button}
            testID="visit"
            // Without a browser on the phone there is nothing to show.
            onPress={() => openAddress(endpoints.NFC_TROUBLESHOOT_URL).catch(() => {})}
          />
          <Button
            label={t('nfc.troubleshootUI.btnClose')}
            style={styles.button}
            testID="close"
            onPress={navigation.goBack}
          />
        </>
      }
    >
      {helpItems.map(({ question, answers }) => (
        <Accordion key={question} title={question}>
          <View style={styles.answers}>
            {answers.map((answer) => (
              <View key={answer} style={styles.answer}>
                {answers.length > 1 && (
                  <Text size="h4" leading="paragraph">
                    •
                  </Text>
                )}
                <Text size="h4" leading="paragraph" style={styles.words}>
                  {answer}
                </Text>
              </View>
            ))}
          </View>
        </Accordion>
      ))}
    </Page>
  );
}

/**
 * In the row of bullet and text, `words` takes the remaining width, so a long answer wraps beside
 * its bullet and not beneath it.
 */
const styles = StyleSheet.create({
  answers: { gap: 8 },
  answer: { flexDirection: 'row', gap: 8 },
  words: { flex: 1 },
  button: { flex: 1 },
});
