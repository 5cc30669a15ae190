import { StyleSheet, View } from 'react-native';
import { Button, ButtonType } from '../buttons/Button';
import { kitText } from '../kitTexts';
import { closeDialog, DialogFrame, openDialog } from './DialogLayer';
import { StatusCard } from './StatusModal';

export type AlertButton = {
  text: string;
  onPress?: () => void;
  /** Stands below the others. */
  style?: 'cancel';
};

type Alert = { key: string; title: string; message?: string; buttons: AlertButton[]; isDismissable: boolean };

/** The first one shows, the others wait in line. */
let alerts: readonly Alert[] = [];
let alertCount = 0;

/**
 * Shows a short message with buttons (one "OK" when none are given), above everything else and from anywhere.
 * A tap beside it and the back key close it when it is `dismissable`. A notice without choices always is, unless told
 * otherwise.
 */
export function showAlert(
  title: string,
  message?: string,
  buttons: AlertButton[] = [],
  { dismissable }: { dismissable?: boolean } = {},
) {
  const isNotice = buttons.every(({ onPress }) => !onPress);
  const isKnown = alerts.some((alert) => alert.title === title && alert.message === message);
  if (isNotice && isKnown) return;

  alertCount += 1;
  alerts = [...alerts, { key: `alert ${alertCount}`, title, message, buttons, isDismissable: dismissable ?? isNotice }];
  if (alerts.length === 1) showFirst();
}

function showFirst() {
  const [alert] = alerts;
  if (!alert) return;
  const dismiss = alert.isDismissable ? showNext : undefined;
  openDialog({
    key: alert.key,
    onBack: dismiss,
    content: (
      <DialogFrame onBackdropPress={dismiss}>
        <AlertCard alert={alert} />
      </DialogFrame>
    ),
  });
}

function showNext() {
  const [shown, ...waiting] = alerts;
  if (shown) closeDialog(shown.key);
  alerts = waiting;
  showFirst();
}

function AlertCard({ alert: { title, message, buttons } }: { alert: Alert }) {
  const given = buttons.length > 0 ? buttons : [{ text: kitText('modals.buttonLabel.ok') }];
  const isCancel = ({ style }: AlertButton) => style === 'cancel';
  const inOrder = [...given.filter((button) => !isCancel(button)), ...given.filter(isCancel)];
  return (
    <StatusCard
      title={title.trim()}
      message={message}
      testID="alert"
      buttons={
        <View style={styles.buttons}>
          {inOrder.map(({ text, onPress }, index) => (
            <Button
              key={text}
              label={text}
              type={index === 0 ? ButtonType.primary : ButtonType.secondary}
              fullWidth
              onPress={() => {
                showNext();
                onPress?.();
              }}
            />
          ))}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({ buttons: { width: '100%', maxWidth: 270, gap: 12 } });
