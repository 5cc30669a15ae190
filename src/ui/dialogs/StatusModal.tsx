import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Button, ButtonType } from '../buttons/Button';
import { Icon } from '../Icon';
import { Text } from '../Text';
import { testConstants } from '../testConstants';
import { theme } from '../theme/theme';
import { DialogCard } from './DialogCard';
import { Dialog } from './DialogLayer';

export const ModalType = {
  default: 'default',
  error: 'error',
  success: 'success',
  help: 'help',
  /** Holds a control; its buttons stand side by side. */
  installerSetting: 'installerSetting',
} as const;
export type ModalType = (typeof ModalType)[keyof typeof ModalType];

type Action = { label: string; action: () => void };
export type StatusModalActions = { primary?: Action; secondary?: Action; tertiary?: Action };

type StatusCardProps = {
  title?: string | null;
  message?: string | null;
  modalType?: ModalType;
  /** Free content below the message. */
  children?: ReactNode;
  modalTitleStyle?: StyleProp<TextStyle>;
  modalDescriptionStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** Draws a line below the title and another above the buttons. */
  separatorBorder?: boolean;
  testID?: string;
};

export type StatusModalProps = StatusCardProps & {
  isVisible: boolean;
  actions?: StatusModalActions | null;
  /** Type of the primary button. */
  buttonType?: ButtonType;
  primaryDisable?: boolean;
  isSmallLabelStyle?: boolean;
  /** With `isSmallLabelStyle`: the smallest labels, for screens at most 320 wide. */
  isVerySmallDevice?: boolean;
  onBackDropPress?: () => void;
  /** Without it the back key does nothing. Never for a dialog that guards a running write or update. */
  onBack?: () => void;
  /** Stands low under a thin veil, so that the screen behind it can still be followed. */
  isLow?: boolean;
  /** For news and questions that may meet others: it gives way to them, and shows once they have closed. */
  waits?: boolean;
};

const { colors, typography } = theme;

const signs = {
  error: { name: 'Error', color: colors.red, testID: testConstants.ERROR_ICON_STATUSMODAL },
  success: { name: 'Success', color: colors.green, testID: testConstants.SUCCESS_ICON },
  help: { name: 'Help', color: colors.primary, testID: testConstants.HELP_ICON },
  default: undefined,
  installerSetting: undefined,
} as const;

/** What a status dialog shows, without its place in the dialog layer. */
export function StatusCard({
  title,
  message,
  modalType = ModalType.default,
  children,
  modalTitleStyle,
  modalDescriptionStyle,
  style,
  separatorBorder,
  testID,
  buttons,
}: StatusCardProps & { buttons?: ReactNode }) {
  const isInstallerSetting = modalType === ModalType.installerSetting;
  const sign = signs[modalType];
  const separator = separatorBorder && <View style={styles.separator} testID={testConstants.SEPARATE_BORDER} />;
  return (
    <DialogCard
      label={title || message || undefined}
      testID={testID || undefined}
      style={[isInstallerSetting && styles.wideCard, style]}
      contentStyle={isInstallerSetting && styles.wideContent}
      footer={buttons}
    >
      {sign && (
        <View testID={testConstants.RENDER_ICON}>
          <Icon {...sign} size={56} />
        </View>
      )}
      {title ? (
        <Text size="h3" face="bold" align="center" style={modalTitleStyle}>
          {title}
        </Text>
      ) : null}
      {separator}
      {message ? (
        <Text size="h4" face={title ? 'medium' : 'bold'} align="center" style={modalDescriptionStyle}>
          {message}
        </Text>
      ) : null}
      {children ? <View style={styles.children}>{children}</View> : null}
      {separator}
    </DialogCard>
  );
}

/** The app's message dialog. It never hides itself: the caller clears `isVisible`, as a rule in a button's action. */
export function StatusModal({
  isVisible,
  actions,
  buttonType = ButtonType.primary,
  primaryDisable = false,
  isSmallLabelStyle = false,
  isVerySmallDevice = false,
  onBackDropPress,
  onBack,
  isLow,
  waits,
  ...card
}: StatusModalProps) {
  const { primary, secondary, tertiary } = actions ?? {};
  const isInRow = card.modalType === ModalType.installerSetting;
  const place = isInRow ? { style: styles.share } : { fullWidth: true };
  const labelStyle = isSmallLabelStyle && [styles.smallLabel, isVerySmallDevice && styles.smallestLabel];

  const buttons = (primary || secondary || tertiary) && (
    <View style={isInRow ? styles.row : styles.column}>
      {primary && (
        <Button
          {...place}
          label={primary.label}
          onPress={primary.action}
          type={buttonType}
          disabled={primaryDisable}
          labelStyle={labelStyle}
          testID={testConstants.PRIMARY_BUTTON_STATUSMODAL}
        />
      )}
      {secondary && (
        <Button
          {...place}
          label={secondary.label}
          onPress={secondary.action}
          type={ButtonType.secondary}
          labelStyle={labelStyle}
          testID={testConstants.SECONDARY_BUTTON_STATUSMODAL}
        />
      )}
      {tertiary && (
        <Button
          label={tertiary.label}
          onPress={tertiary.action}
          type={ButtonType.text}
          fontSize={16}
          style={styles.tertiary}
          testID={testConstants.TERTIARY_BUTTON}
        />
      )}
    </View>
  );

  return (
    <Dialog isVisible={isVisible} onBackdropPress={onBackDropPress} onBack={onBack} isLow={isLow} waits={waits}>
      <StatusCard {...card} buttons={buttons} />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  separator: { alignSelf: 'stretch', height: 1, backgroundColor: colors.grey[200] },
  children: { alignSelf: 'stretch' },

  column: { width: '100%', maxWidth: 270, gap: 12 },
  row: { flexDirection: 'row-reverse', alignSelf: 'stretch', gap: 12, marginHorizontal: -4 },
  share: { flex: 1 },
  tertiary: { marginVertical: -8 },
  smallLabel: { ...typography.h5 },
  smallestLabel: { ...typography.p, marginHorizontal: -20 },

  // The airflow slider needs more room than the other dialogs leave it.
  wideCard: { width: '105%', paddingVertical: 20 },
  wideContent: { paddingHorizontal: 20, gap: 8 },
});
