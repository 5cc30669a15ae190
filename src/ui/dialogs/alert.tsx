import { StyleSheet, View } from 'react-native';
import { Button, ButtonType } from '../buttons/Button';
import { kitText } from '../kitTexts';
import { closeDialog, DialogFrame, openDialog } from './DialogLayer';
import { StatusCard } from './StatusModal';

export type AlertButton = {
  text: string;
  onPress?: () => void;
  /** Stands below the others, and the back key presses it. */
  style?: 'cancel';
};

type Alert = { key: string; title: string; message?: string; buttons: AlertButton[]; isDismissable: boolean };

const isCancel = ({ style }: AlertButton) => style === 'cancel';

/** The first one shows, the others wait in line. */
let alerts: readonly Alert[] = [];
let alertCount = 0;

/**
 * Shows a short message with buttons (one "OK" when none are given), above everything else and from anywhere.
 * A tap beside it and the back key close it when it is `dismissable`. A notice without choices always is, unless told
 * otherwise. Gives what takes the alert away again, for news that has become out of date.
 */
export function showAlert(
  title: string,
  message?: string,
  buttons: AlertButton[] = [],
  { dismissable }: { dismissable?: boolean } = {},
) {
  const isNotice = buttons.every(({ onPress }) => !onPress);
  const isKnown = alerts.some((alert) => alert.title === title && alert.message === message);
  if (isNotice && isKnown) return undefined;

  const key = `alert ${++alertCount}`;
  alerts = [...alerts, { key, title, message, buttons, isDismissable: dismissable ?? isNotice }];
  if (alerts.length === 1) showFirst();
  return () => close(key);
}

function showFirst() {
  const [alert] = alerts;
  if (!alert) return;
  const dismiss = alert.isDismissable ? () => close(alert.key) : undefined;
  const cancel = alert.buttons.find(isCancel);
  openDialog({
    key: alert.key,
    onBack: cancel ? () => press(alert, cancel) : dismiss,
    content: (
      <DialogFrame onBackdropPress={dismiss}>
        <AlertCard alert={alert} />
      </DialogFrame>
    ),
  });
}

function close(key: string) {
  alerts = alerts.filter((alert) => alert.key !== key);
  closeDialog(key);
  showFirst();
}

function press({ key }: Alert, { onPress }: AlertButton) {
  close(key);
  onPress?.();
}

function AlertCard({ alert }: { alert: Alert }) {
  const { title, message, buttons } = alert;
  const given = buttons.length > 0 ? buttons : [{ text: kitText('modals.buttonLabel.ok') }];
  const inOrder = [...given.filter((button) => !isCancel(button)), ...given.filter(isCancel)];
  return (
    <StatusCard
      title={title.trim()}
      message={message}
      testID="alert"
      buttons={
        <View style={styles.buttons}>
          {inOrder.map((button, index) => (
            <Button
              key={button.text}
              label={button.text}
              type={index === 0 ? ButtonType.primary : ButtonType.secondary}
              fullWidth
              onPress={() => press(alert, button)}
            />
          ))}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({ buttons: { width: '100%', maxWidth: 270, gap: 12 } });
