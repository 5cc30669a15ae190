import { useEffect, useRef, useState } from 'react';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useAppDispatch } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { tellUntold } from '@/server/rest/requestFailure';
import { warrantyAPI } from '@/server/rest/warrantyApi';
import { showAlert } from '@/ui/dialogs/alert';
import { SerialNumberModal } from '@/ui/dialogs/SerialNumberModal';
import { BarcodeScanner } from '../BarcodeScanner';
import { isSerial } from '../serialNumbers';
import { isOfModel } from './productDetails';

type Props = {
  modelNumber: string;
  firstText: string;
  /** Called however the dialog ends. */
  onClose: () => void;
  onAccept: (serialNumber: string) => void;
  /** The serial number isn't one of this model, and the user has been told so. */
  onMismatch: () => void;
};

/** Asks for the serial number of a unit of one model. Draw it only while it is wanted. */
export function SerialDialog(props: Props) {
  const navigation = useAppNavigation();
  const { text, change, isUnknown, isSearching, proceed } = useSerialEntry(props);
  const [isScanning, setIsScanning] = useState(false);

  return (
    <>
      <SerialNumberModal
        isVisible
        value={text}
        error={isUnknown}
        loading={isSearching}
        onChange={change}
        onCancel={props.onClose}
        onContinue={() => void proceed()}
        onPressScan={() => {
          change('');
          setIsScanning(true);
        }}
      />
      {isScanning && (
        <BarcodeScanner navigation={navigation} toggle={() => setIsScanning(false)} scannedStringCallback={change} />
      )}
    </>
  );
}

function useSerialEntry({ modelNumber, firstText, onClose, onAccept, onMismatch }: Props) {
  const dispatch = useAppDispatch();
  const [text, setText] = useState(firstText);
  const [state, setState] = useState<'typing' | 'searching' | 'unknown'>('typing');

  // An answer that comes after the text was changed or the dialog closed must not open anything, nor raise an alert.
  const stopWaiting = useRef<() => void>(undefined);
  useEffect(() => () => stopWaiting.current?.(), []);

  const change = (typed: string) => {
    stopWaiting.current?.();
    setText(typed.replace(/\s/g, ''));
    setState('typing');
  };

  const proceed = async () => {
    const serial = text.toUpperCase();
    if (!isSerial(serial)) return setState('unknown');
    stopWaiting.current?.();
    setState('searching');
    const search = dispatch(warrantyAPI.endpoints.serialSearch.initiate(serial));
    stopWaiting.current = search.unsubscribe;
    const { data, error } = await search;
    if (!search.isSubscribed()) return;
    search.unsubscribe();

    // A search that wasn't answered says nothing about the serial number. Most failures have had their alert.
    tellUntold(error);
    if (error) return setState('typing');
    if (!data?.suggestedResults) return setState('unknown');
    onClose();
    if (isOfModel(data, modelNumber)) return onAccept(serial);
    showAlert(t('product.serial.serialMismatch.title'), t('product.serial.serialMismatch.description'));
    onMismatch();
  };

  return { text, change, isUnknown: state === 'unknown', isSearching: state === 'searching', proceed };
}
