import { type ComponentProps, createContext, type ReactNode, use, useId } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '../Text';
import { theme } from '../theme/theme';
import { cardShape } from './DialogCard';
import { Dialog } from './DialogLayer';
import { dialogRole } from './dialogRole';
import { ProgressBar } from './ProgressBar';

type ModalProps = {
  isVisible: boolean;
  children: ReactNode;
  /** Called by a tap beside the card and by the back key. The caller is expected to hide the modal. */
  onDismiss?: () => void;
  isDismissable?: boolean;
  /** A white card instead of the dark one. */
  info?: boolean;
  /** Shows that something is loading, along the top edge. */
  loader?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** Lets the title name its dialog. */
const TitleId = createContext<string | undefined>(undefined);

/** A dark card for confirmations and small forms, filled with `ModalTitle`, `ModalContent` and `ModalActions`. */
export function Modal({
  isVisible,
  children,
  onDismiss,
  isDismissable = true,
  info = false,
  loader = false,
  style,
  testID,
}: ModalProps) {
  const titleId = useId();
  const dismiss = isDismissable ? onDismiss : undefined;
  return (
    <Dialog isVisible={isVisible} onBackdropPress={dismiss} onBack={dismiss}>
      <View {...dialogRole} aria-labelledby={titleId} style={[styles.card, info && styles.info, style]}>
        {loader && (
          <View style={styles.loader}>
            <ProgressBar />
          </View>
        )}
        <View style={styles.content} testID={testID}>
          <TitleId value={titleId}>{children}</TitleId>
        </View>
      </View>
    </Dialog>
  );
}

export const ModalTitle = (props: ComponentProps<typeof Text>) => (
  <Text size="h4" color="white" leading="paragraph" id={use(TitleId)} testID="modalTitle" {...props} />
);

type PartProps = { children: ReactNode; style?: StyleProp<ViewStyle> };

export const ModalContent = ({ children, style }: PartProps) => (
  <View style={[styles.shrinking, style]} testID="modalContent">
    {children}
  </View>
);

export const ModalActions = ({ children, style }: PartProps) => (
  <View style={[styles.actions, style]} testID="modalActions">
    {children}
  </View>
);

const { colors } = theme;

const styles = StyleSheet.create({
  card: { ...cardShape, padding: 24, backgroundColor: colors.grey[500] },
  info: { backgroundColor: colors.white },
  loader: { ...StyleSheet.absoluteFill, overflow: 'hidden', borderRadius: theme.borderRadius, pointerEvents: 'none' },
  content: { flexShrink: 1, gap: 16 },
  shrinking: { flexShrink: 1 },
  actions: { flexDirection: 'row', justifyContent: 'space-between' },
});
