import { type BarcodeScanningResult, type BarcodeType, CameraView } from 'expo-camera';
import { useEffect, useRef } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { type Aimed, aim, memory } from './aim';
import type { ScannerViewProps } from './types';

const barcodeTypes: BarcodeType[] = ['code128', 'code39', 'datamatrix', 'ean8', 'upc_e', 'ean13', 'upc_a', 'qr'];

/** Android reports only one code of each picture, whichever it finds first: that may be the wanted one wherever it lies. */
const reach = Platform.OS === 'android' ? Number.POSITIVE_INFINITY : 60;

/** The camera's picture. It is on while this is shown. */
export function ScannerView({ onCode, onFail }: ScannerViewProps) {
  const size = useRef({ width: 0, height: 0 });
  const aimed = useRef<Aimed>(undefined);
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(leaving.current), []);

  // Android's `data` is shortened for people to read, `raw` is what the code holds. An iPhone has only `data`.
  const see = ({ data, raw = data, bounds }: BarcodeScanningResult) => {
    const next = aim(aimed.current, raw, bounds, size.current, reach, Date.now());
    if (next === aimed.current) return;
    if (next?.text !== aimed.current?.text) onCode(next?.text);
    aimed.current = next;
    clearTimeout(leaving.current);
    leaving.current = setTimeout(() => {
      aimed.current = undefined;
      onCode(undefined);
    }, memory);
  };

  return (
    <CameraView
      style={styles.picture}
      barcodeScannerSettings={{ barcodeTypes }}
      onBarcodeScanned={see}
      onMountError={onFail}
      onLayout={({ nativeEvent }) => {
        size.current = nativeEvent.layout;
      }}
    />
  );
}

const styles = StyleSheet.create({ picture: { flex: 1 } });
