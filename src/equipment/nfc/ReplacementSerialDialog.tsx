import { useEffect, useRef, useState } from 'react';
import { BarcodeScanner } from '@/catalog/BarcodeScanner';
import { isSerial } from '@/catalog/serialNumbers';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { tellUntold } from '@/server/rest/requestFailure';
import { useSerialSearchQuery } from '@/server/rest/warrantyApi';
import { SerialNumberModal } from '@/ui/dialogs/SerialNumberModal';
import { lookupAndMapRecipe } from '../board/replacementRecipe';

export type Replacement = { serial: string } & NonNullable<ReturnType<typeof lookupAndMapRecipe>>;

type Props = { onClose: () => void; onFound: (replacement: Replacement) => void };

/**
 * Asks for the furnace whose board is replaced, by its serial number, and finds the recipe for its model.
 * Draw it only while it is wanted: each opening starts empty.
 */
export function ReplacementSerialDialog({ onClose, onFound }: Props) {
  const navigation = useAppNavigation();
  const [typed, setTyped] = useState('');
  // Phones write small letters, and the new board keeps what it gets.
  const serial = typed.toUpperCase();
  const [isUnknown, setIsUnknown] = useState(false);
  const [isScanning, setIsScanning] = useState(false);
  const lookUp = useSerialSearchQuery(serial, { skip: !isSerial(serial) });

  // An answer that comes after the text was changed or the dialog closed must not open anything.
  const wanted = useRef<string>(undefined);
  useEffect(() => {
    wanted.current = serial;
    return () => {
      wanted.current = undefined;
    };
  }, [serial]);

  const change = (text: string) => {
    setTyped(text);
    setIsUnknown(false);
  };

  const proceed = async () => {
    if (!isSerial(serial)) return setIsUnknown(true);
    setIsUnknown(false);
    const answer = lookUp.currentData ? lookUp : await lookUp.refetch();
    if (wanted.current !== serial) return;
    tellUntold(answer.error);
    if (answer.isError) return;

    const found = answer.data?.suggestedResults?.[0];
    const replacement = found?.model ? lookupAndMapRecipe(found) : undefined;
    if (replacement) onFound({ serial, ...replacement });
    else setIsUnknown(true);
  };

  return (
    <>
      <SerialNumberModal
        isVisible
        value={typed}
        error={isUnknown}
        loading={lookUp.isFetching}
        onChange={change}
        onCancel={onClose}
        onContinue={() => void proceed()}
        onPressScan={() => {
          change('');
          setIsScanning(true);
          logAnalyticsEvent(eventNames.openScanner);
        }}
      />
      {isScanning && (
        <BarcodeScanner
          navigation={navigation}
          toggle={() => setIsScanning(false)}
          scannedStringCallback={(serialNo) => {
            change(serialNo);
            logAnalyticsEvent(eventNames.barcodeScanned, { serialNo });
          }}
        />
      )}
    </>
  );
}
