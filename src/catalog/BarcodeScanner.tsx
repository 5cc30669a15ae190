import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useCallback, useEffect, useId, useLayoutEffect, useRef, useState } from 'react';
import { AppState, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CatalogRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { openSettings } from '@/platform/permissions';
import { ScannerView } from '@/platform/scanner';
import { Button } from '@/ui/buttons/Button';
import { showAlert } from '@/ui/dialogs/alert';
import { DialogCard } from '@/ui/dialogs/DialogCard';
import { closeDialog, openDialog } from '@/ui/dialogs/DialogLayer';
import { Icon } from '@/ui/Icon';
import { FailureNote } from '@/ui/layout/FailureNote';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { isValidEntryTierQRCode } from './scannedCode';
import { cameraRefusedMessage, requestCameraPermissionsIfNeeded } from './scanner/cameraPermission';
import { readScannedCode } from './scanner/scanActions';

type Props = {
  /** Hides the scanner. Called once, shortly after a code was handled or the scanner closed. */
  toggle: () => void;
  navigation: Pick<NavigationProp<ParamListBase>, 'navigate'>;
  /** Gets the serial number within the code; while a thermostat code is expected, also whether it is one. */
  scannedStringCallback?: (text: string, isThermostatCode?: boolean) => void;
  /** Above the whole app; else in its place on the screen, with 300 points left for what stands around it. */
  fullScreen?: boolean;
  /** The close button calls this in place of closing. */
  confirmModal?: () => void;
  /** Opens a scanned product. */
  opensProducts?: boolean;
  /** With `opensProducts`: a serial number of the other brand family was scanned. */
  onInvalidSerialNumber?: () => void;
  expectsThermostatCode?: boolean;
  /** Gets the serial number within every code, before anything else happens. */
  setParsedValue?: (text: string) => void;
};

/** The app's camera scanner for barcodes and QR codes. A tap takes the code in the middle of the picture. */
export function BarcodeScanner({ fullScreen = true, ...props }: Props) {
  const { take, pressClose, isTaken } = useScan(props);
  const { height } = useWindowDimensions();
  const key = useId();
  const content = <Viewfinder isTaken={isTaken} onTake={take} onClose={pressClose} />;

  useLayoutEffect(() => {
    if (fullScreen) openDialog({ key, content, onBack: pressClose });
  });
  useLayoutEffect(() => () => closeDialog(key), [key]);

  return fullScreen ? null : <View style={{ height: height - 300 }}>{content}</View>;
}

function useScan({
  toggle,
  navigation,
  scannedStringCallback,
  confirmModal,
  opensProducts = false,
  onInvalidSerialNumber,
  expectsThermostatCode = false,
  setParsedValue,
}: Omit<Props, 'fullScreen'>) {
  const isDone = useRef(false);
  const [isTaken, setIsTaken] = useState(false);
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(closing.current), []);

  const close = () => {
    isDone.current = true;
    closing.current ??= setTimeout(toggle, 200);
  };

  const take = (text: string) => {
    if (isDone.current) return;
    isDone.current = true;
    setIsTaken(true);
    const isHandedOver = scannedStringCallback !== undefined;
    const place = { opensProducts, expectsThermostatCode, isHandedOver };
    const { serialNumber, modelNumber, action } = readScannedCode(text, place);
    setParsedValue?.(serialNumber);

    if (action === 'explainUnknown') {
      showAlert(t('home.barcode.unknownValue'), undefined, [{ text: t('global.ok'), onPress: close }]);
      return;
    }
    close();
    if (action === 'checkThermostatCode') {
      scannedStringCallback?.(serialNumber, isValidEntryTierQRCode(serialNumber));
      return;
    }
    scannedStringCallback?.(serialNumber);
    if (action === 'refuseForeignSerial') onInvalidSerialNumber?.();
    if (action === 'openSerial') navigation.navigate(CatalogRoutes.Product, { serialNumber, barcodeScanner: true });
    if (action === 'openModel') navigation.navigate(CatalogRoutes.Product, { modelNumber, barcodeScanner: true });
  };

  return { take, isTaken, pressClose: confirmModal ?? close };
}

type ViewfinderProps = { isTaken: boolean; onTake: (text: string) => void; onClose: () => void };

function Viewfinder({ isTaken, onTake, onClose }: ViewfinderProps) {
  const { top } = useSafeAreaInsets();
  const camera = useCamera();

  return (
    <View style={styles.scanner}>
      {camera.state === 'on' && !isTaken && <CameraPicture onTake={onTake} onFail={camera.fail} />}
      {camera.state === 'refused' && (
        <DialogCard
          label={cameraRefusedMessage()}
          style={styles.note}
          footer={<Button label={t('global.goToSettings')} onPress={openSettings} />}
        >
          <Text size="h4" align="center" leading="paragraph">
            {cameraRefusedMessage()}
          </Text>
        </DialogCard>
      )}
      {camera.state === 'missing' && (
        <DialogCard label={t('global.errorMessage.title')} style={styles.note}>
          <FailureNote onRetry={camera.start} />
        </DialogCard>
      )}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('screens.a11y.closeLabel')}
        onPress={onClose}
        style={[styles.close, { top: Math.max(4 * theme.spacing, top) }]}
      >
        <Icon name="close" size={30} color={theme.colors.white} />
      </Pressable>
    </View>
  );
}

/** The code in view is forgotten with the picture: when the camera comes back, it may point at another unit. */
function CameraPicture({ onTake, onFail }: { onTake: (text: string) => void; onFail: () => void }) {
  const [code, setCode] = useState<string>();
  // The tap moves the phone, and so perhaps the aim, before the finger is up.
  const touched = useRef<string>(undefined);

  return (
    <>
      <ScannerView onCode={setCode} onFail={onFail} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={code}
        disabled={!code}
        onPressIn={() => {
          touched.current = code;
        }}
        onPress={() => code && onTake(touched.current ?? code)}
        testID="takeCode"
        style={styles.aim}
      >
        <View style={[styles.frame, code ? styles.full : undefined]} />
        {code && (
          <View style={styles.code}>
            <Text size="h4" face="medium" style={styles.codeText} numberOfLines={1}>
              {code}
            </Text>
            <Icon name="arrow-right" size={20} />
          </View>
        )}
      </Pressable>
    </>
  );
}

/** The camera is on while the app is in the foreground and may use it, which the user can change in the settings. */
function useCamera() {
  const [state, setState] = useState<'off' | 'on' | 'refused' | 'missing'>('off');

  const start = async () => setState((await requestCameraPermissionsIfNeeded()) ? 'on' : 'refused');
  // biome-ignore lint/correctness/useExhaustiveDependencies: `start` does the same in each drawing
  useEffect(() => {
    start();
    const watch = AppState.addEventListener('change', (now) => (now === 'active' ? start() : setState('off')));
    return () => watch.remove();
  }, []);

  const fail = useCallback(() => setState('missing'), []);
  return { state, start, fail };
}

const { borderRadius, colors } = theme;

const styles = StyleSheet.create({
  scanner: { flex: 1, justifyContent: 'center', backgroundColor: colors.black },
  aim: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  frame: { width: 280, height: 190, borderWidth: 3, borderColor: colors.white, borderRadius: 2 * borderRadius },
  full: { borderColor: colors.accent },
  /** Below the frame, whose middle is the picture's. */
  code: {
    position: 'absolute',
    top: '50%',
    marginTop: 111,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    maxWidth: 300,
    height: 48,
    paddingHorizontal: 20,
    borderRadius: 24,
    backgroundColor: colors.white,
  },
  codeText: { flexShrink: 1 },
  note: { width: '88%' },
  close: { position: 'absolute', right: 8, width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
