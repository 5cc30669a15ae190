/*
 * Lays out a step of the set-up: heading and subtitle, then the step's own content, with the
 * footer as the page's actions. The remaining page properties are spread last, so a ground given
 * by the caller replaces the grey one.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomStatusBar } from '@/ui/layout/CustomStatusBar';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';

/**
 * Progress is compared with undefined, so a step at 0 still gets its bar. The bar is missing only
 * without a number or when the step is opened from the summary.
 */
type Props = {
  title: string;
  subTitle?: string;
  /** Per cent of the whole set-up. */
  progress?: number;
  /** A single step that is done again shows no progress. */
  isFromThermostatSummary?: boolean;
  footer?: ReactNode;
} & Pick<ComponentProps<typeof Page>, 'ground' | 'isLoading' | 'children'>;

/** One screen of the set-up. */
export const WizardPage = ({
  title,
  subTitle,
  progress,
  isFromThermostatSummary,
  footer,
  children,
  ...page
}: Props) => (
  <Page
    ground="grey"
    top={progress !== undefined && !isFromThermostatSummary && <CustomStatusBar progressPercent={progress} />}
    actions={footer}
    stacksActions
    contentStyle={styles.content}
    {...page}
  >
    <View style={styles.head}>
      <Text role="heading" size="h2" face="bold">
        {title}
      </Text>
      {subTitle && (
        <Text size="h4" color="secondaryDark" leading="paragraph">
          {subTitle}
        </Text>
      )}
    </View>
    {children}
  </Page>
);

const styles = StyleSheet.create({
  content: { gap: 12 },
  head: { gap: 4, marginTop: 4 },
});
