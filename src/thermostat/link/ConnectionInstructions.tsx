/*
 * Tells the user how to get the thermostat ready and then goes on in one of two ways. With a
 * scanned code, "Continue" searches for that thermostat, connects to it and finishes on this
 * screen. Without one it opens the list of thermostats. `isNotBlinking` switches the text, the
 * picture and the second button together, and `dialog` holds whichever question or error is open.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { ThermostatRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { Animation } from '@/platform/animation';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { coverTaps } from '@/ui/dialogs/DialogLayer';
import { LoadingSpinner } from '@/ui/dialogs/LoadingSpinner';
import { useTask } from '@/ui/helpers/useTask';
import { Icon } from '@/ui/Icon';
import { Page } from '@/ui/layout/Page';
import { theme } from '@/ui/theme/theme';
import { CancelConnectionDialog, ConnectionErrorDialog } from './ConnectionDialogs';
import { InstructionCard } from './InstructionCard';
import { ThermostatPicture } from './ThermostatPicture';
import { useConnect } from './useConnect';
import { useFinishConnection } from './useFinishConnection';
import { useThermostatSearch } from './useThermostatSearch';

/** With a QR code it connects to that thermostat; without one it leads to the list. */
export function ConnectionInstructions({
  navigation,
  route,
}: ScreenProps<typeof ThermostatRoutes.ConnectionInstructions>) {
  // The screen may be opened without params. A missing code and an empty one both lead to the
  // list.
  const code = route.params?.scannedDevice;
  const search = useThermostatSearch();
  const connect = useConnect();
  const { finish, successDialog } = useFinishConnection();
  // One task spans the search and the connection, so the spinner stays up through both.
  const { isRunning, run } = useTask();
  const [isNotBlinking, setIsNotBlinking] = useState(false);
  // One value for both dialogs, so they can't be open together.
  const [dialog, setDialog] = useState<'cancel' | 'error'>();
  // On a small phone the picture gives way to the words.
  const scale = useWindowDimensions().height < 760 ? 0.6 : 1;

  // A search without a result and a failed connection end in the same error dialog.
  async function connectByCode(wanted: string) {
    const found = await search(wanted);
    // `connect` runs only for a thermostat that was found, and gets `finish` so that the work
    // after the connection is part of it.
    const isConnected = found && (await connect(found.id, finish));
    if (!isConnected) setDialog('error');
  }

  const goOn = () =>
    code ? run(() => connectByCode(code)) : navigation.navigate(ThermostatRoutes.ThermostatSelection);

  function showWhatBlinks() {
    // The button keeps its place while its meaning changes. Without this, the second tap of a
    // double tap could land on "Cancel" and open that dialog.
    coverTaps(); // the button becomes "Cancel"
    setIsNotBlinking(true);
  }

  // Goes back to the first instructions and closes the dialog. It doesn't search again: that takes
  // another press on "Continue".
  function startOver() {
    setIsNotBlinking(false);
    setDialog(undefined);
  }

  return (
    <Page
      ground="grey"
      stacksActions
      actions={
        <>
          <Button fullWidth label={t('thermostat.connectionInstructions.continue')} onPress={goOn} />
          <Button
            type={ButtonType.text}
            fontSize={16}
            label={t(isNotBlinking ? 'thermostat.cancel' : 'thermostat.connectionInstructions.thermostatNotBlinking')}
            onPress={() => (isNotBlinking ? setDialog('cancel') : showWhatBlinks())}
          />
        </>
      }
    >
      <InstructionCard
        title={t('thermostat.connectionInstructions.title')}
        text={t(
          isNotBlinking
            ? 'thermostat.connectionInstructions.connectionInstructionsOnBlinking'
            : 'thermostat.connectionInstructions.connectionInstrDescr',
        )}
      >
        {isNotBlinking ? (
          <ThermostatPicture isInstructions scale={scale} />
        ) : (
          <Animation
            source={require('@/shared/assets/images/common/animations/thermostatConnecting.json')}
            style={{ width: 270 * scale, height: 270 * scale }}
          />
        )}
        <View style={styles.bluetooth}>
          <Icon name="Bluetooth" size={28} color={theme.colors.white} />
        </View>
      </InstructionCard>

      <LoadingSpinner isVisible={isRunning} />
      {successDialog}
      <ConnectionErrorDialog isVisible={dialog === 'error'} onTryAgain={startOver} />
      <CancelConnectionDialog
        isVisible={dialog === 'cancel'}
        onYes={navigation.goBack}
        onNo={() => setDialog(undefined)}
      />
    </Page>
  );
}

/**
 * The badge is a circle: a 28 point icon with 10 of padding on each side makes 48, twice the
 * radius of 24. The negative offsets let it hang over the picture's lower left corner.
 */
const styles = StyleSheet.create({
  bluetooth: {
    position: 'absolute',
    left: -24,
    bottom: -8,
    padding: 10,
    borderRadius: 24,
    backgroundColor: theme.colors.primary,
  },
});
