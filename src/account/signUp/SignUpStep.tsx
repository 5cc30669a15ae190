import type { ReactNode } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { Page } from '@/ui/layout/Page';
import { StepIndicator } from '@/ui/layout/StepIndicator';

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
  <Page isForm scrollProps={{ testID }} isLoading={isBusy} contentStyle={styles.content} actions={action}>
    <StatusBar barStyle="dark-content" />
    <StepIndicator activeStep={step} maxSteps={3} title={title} style={styles.steps} />
    {children}
  </Page>
);

const styles = StyleSheet.create({
  content: { gap: 12, padding: 24, paddingTop: 16 },
  steps: { marginBottom: 12 },
});
