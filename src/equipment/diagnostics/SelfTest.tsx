/*
 * Shows the instructions for a self-test and a button that starts it through the current board
 * road. The page has two numbered lists, one for NFC and one for Bluetooth, and both are shown
 * whichever road is in use. Nothing is kept here: the road does the sending, and its working state
 * drives the page's loading display.
 */
import { StyleSheet } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Background } from '@/ui/layout/Background';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { BoardButton } from '../board/BoardButton';
import { NumberedSteps } from '../board/NumberedSteps';
import { useBoardRoad, useIsBoardWorking } from '../boardRoad';

/** Asks a board to test its components. The furnace runs the test by itself; no result comes back. */
export function SelfTest() {
  // The road supplies `selfTest`, so this screen needs no knowledge of how the board is reached.
  const road = useBoardRoad();
  const isWorking = useIsBoardWorking();

  // The order of the texts in each list is the order in which the steps are numbered.
  return (
    <Page
      ground={<Background yPosition={0.35} />}
      isLoading={isWorking}
      contentStyle={styles.content}
      stacksActions
      actions={
        <BoardButton label={t('nfc.selfTest.buttonLabel')} contentStyle={styles.button} onPress={road.selfTest} />
      }
    >
      <Text size="h2" face="bold">
        {t('nfc.selfTest.title')}
      </Text>
      <Text size="h4" face="bold" style={styles.subtitle}>
        {t('nfc.selfTest.nfcTitle')}
      </Text>
      <NumberedSteps
        steps={[
          t('nfc.selfTest.instructions.removeFurnance'),
          t('nfc.selfTest.instructions.removeWire'),
          t('nfc.selfTest.instructions.runSelfTest'),
          t('nfc.selfTest.instructions.connectChip'),
          t('nfc.selfTest.instructions.closeBlower'),
          t('nfc.selfTest.instructions.finalStep'),
        ]}
      />
      <Text size="h4" face="bold" style={styles.subtitle}>
        {t('nfc.selfTest.bleTitle')}
      </Text>
      <NumberedSteps
        steps={[
          t('nfc.selfTest.bleInstructions.connectFurnace'),
          t('nfc.selfTest.bleInstructions.runSelfTest'),
          t('nfc.selfTest.bleInstructions.finalStep'),
        ]}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { padding: 24 },
  subtitle: { marginTop: 24, marginBottom: 12 },
  button: { width: 200 },
});
