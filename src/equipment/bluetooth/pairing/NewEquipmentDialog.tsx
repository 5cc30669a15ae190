/*
 * Takes the user from an unread unit to a confirmed one. While `unit` is missing there is a
 * spinner; a unit without a usable serial number brings up an entry field, and one with a number
 * the confirmation. No step counter is kept: which of these is drawn follows from `unit` and
 * `serial`. Typed or scanned text gathers in `input` and moves to `entered` only when "Continue"
 * finds it short enough, which in turn brings up the confirmation.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { BarcodeScanner } from '@/catalog/BarcodeScanner';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { t } from '@/core/texts/i18n';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { Button, SizeProps } from '@/ui/buttons/Button';
import { LoadingSpinner } from '@/ui/dialogs/LoadingSpinner';
import { ModalType, StatusModal } from '@/ui/dialogs/StatusModal';
import { ErrorLine } from '@/ui/inputs/ErrorLine';
import { TextInput } from '@/ui/inputs/TextInput';
import { theme } from '@/ui/theme/theme';
import { ReadingRow } from '../readings/ReadingRow';
import type { Unit } from './initialLoad';

/**
 * Counted without the spaces around the text: ten characters pass, eleven bring up the error.
 */
const longestSerial = 10;

type Props = {
  /** Missing while it is being read. */
  unit?: Unit;
  onConfirm: (unit: Unit) => void;
  onCancel: () => void;
};

/** The serial number becomes the module's name, so neither the factory's placeholder nor an empty one will do. */
const ownSerial = ({ serial }: Unit) =>
  serial.trim() === buildConfiguration.FACTORY_DEFAULT_PCM_SERIAL ? '' : serial.trim();

/** Asks for which unit a new module is activated. Draw it only while it is wanted: each opening starts empty. */
export function NewEquipmentDialog({ unit, onConfirm, onCancel }: Props) {
  const navigation = useAppNavigation();
  const [input, setInput] = useState('');
  const [isTooLong, setIsTooLong] = useState(false);
  // Kept apart from `input`, so that the dialog doesn't jump to the confirmation at the first
  // character typed.
  const [entered, setEntered] = useState('');
  const [isScanning, setIsScanning] = useState(false);
  // Undefined while the unit is missing, and an empty string while a number has still to be
  // entered. A usable number from the unit wins over an entered one.
  const serial = unit && (ownSerial(unit) || entered);
  // `autoCapitalize` only sways the on-screen keyboard, so scanned or pasted text gets its
  // capitals here: " 4526e30218 " becomes "4526E30218".
  const typed = input.trim().toUpperCase();

  // New text takes the error away at once; the length is judged again only at the next "Continue".
  const change = (text: string) => {
    setInput(text);
    setIsTooLong(false);
  };
  // The scanner is drawn instead of the dialog, but this component stays mounted and keeps its
  // state. The text is emptied first, so leaving the scanner without a result leads back to an
  // empty field.
  const scan = () => {
    Keyboard.dismiss();
    change('');
    setIsScanning(true);
  };
  const proceed = () => {
    if (unit && serial) onConfirm({ ...unit, serial });
    else if (typed.length > longestSerial) setIsTooLong(true);
    else setEntered(typed);
  };

  if (isScanning) {
    return (
      <BarcodeScanner
        navigation={navigation}
        toggle={() => setIsScanning(false)}
        scannedStringCallback={(text) => change(text.trim())}
      />
    );
  }
  return (
    <StatusModal
      // Each question is a dialog of its own: a double tap on "Continue" answers only the first.
      key={unit && (serial ? 'confirm' : 'enter')}
      isVisible
      modalType={ModalType.installerSetting}
      title={unit && t(serial ? 'bluetooth.newEquipment.title' : 'bluetooth.newEquipment.serialTitle')}
      primaryDisable={!serial && !typed}
      actions={{
        primary: { label: t('bluetooth.newEquipment.continue'), action: proceed },
        secondary: { label: t('bluetooth.newEquipment.cancel'), action: onCancel },
      }}
    >
      {!unit && <LoadingSpinner noModal color={theme.colors.primary} size={64} customStyle={styles.spinner} />}
      {unit && serial ? (
        <View>
          <ReadingRow label={`${t('bluetooth.newEquipment.modelNo')}:`} value={unit.model} />
          <ReadingRow label={`${t('bluetooth.newEquipment.serialNo')}:`} value={serial} />
        </View>
      ) : null}
      {unit && !serial && (
        <View style={styles.entry}>
          <TextInput
            value={input}
            onChangeText={change}
            error={isTooLong}
            placeholder={t('bluetooth.newEquipment.serial')}
            accessibilityLabel={t('bluetooth.newEquipment.serial')}
            autoCorrect={false}
            autoCapitalize="characters"
            testID="serialNumber"
            right={<Button label={t('serialNumberInput.scanButton')} size={SizeProps.small} onPress={scan} />}
          />
          {isTooLong && <ErrorLine text={t('serialNumberInput.error')} />}
        </View>
      )}
    </StatusModal>
  );
}

const styles = StyleSheet.create({ spinner: { marginBottom: 24 }, entry: { gap: 8 } });
