import { useHeaderHeight } from '@react-navigation/elements';
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet } from 'react-native';
import { ProgressBar } from '@/ui/dialogs/ProgressBar';
import { isAndroid } from '@/ui/helpers/platformTests';
import { ActionPanel } from '@/ui/layout/ActionPanel';
import { StepIndicator } from '@/ui/layout/StepIndicator';
import { theme } from '@/ui/theme/theme';

type Props = {
  step: 1 | 2 | 3;
  title: string;
  isBusy: boolean;
  /** The button that leads on. */
  action: ReactNode;
  children: ReactNode;
  testID?: string;
};

/**
 * One of the three steps of the sign-up. The field that is being typed in stays above the keyboard; a tap beside the
 * fields closes it.
 */
export const SignUpStep = ({ step, title, isBusy, action, children, testID }: Props) => (
  <KeyboardAvoidingView
    enabled={isAndroid()} // an iPhone's scroll view does it by itself
    behavior="padding"
    keyboardVerticalOffset={useHeaderHeight()}
    style={styles.page}
  >
    {isBusy && <ProgressBar />}
    <ScrollView
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
      testID={testID}
    >
      <StepIndicator activeStep={step} maxSteps={3} title={title} style={styles.steps} />
      {children}
    </ScrollView>
    <ActionPanel>{action}</ActionPanel>
  </KeyboardAvoidingView>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.white },
  content: { ...theme.columnStyle, gap: 12, padding: 24, paddingTop: 16 },
  steps: { marginBottom: 12 },
});
