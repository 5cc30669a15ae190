import { HeaderHeightContext } from '@react-navigation/elements';
import { type ComponentPropsWithRef, type ReactElement, type ReactNode, use } from 'react';
import { KeyboardAvoidingView, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ProgressBar } from '../dialogs/ProgressBar';
import { isAndroid } from '../helpers/platformTests';
import { theme } from '../theme/theme';
import { ActionPanel } from './ActionPanel';
import { IsAbovePanel, useLowerEdge } from './lowerEdge';

type Props = {
  /** `white` unless named; `grey` under cards; or what is drawn behind the page, such as `<Background />`. */
  ground?: 'white' | 'grey' | ReactElement;
  /**
   * - `scrolling`, unless named: the content stands in a padded column, at least as high as the page.
   * - `fixed`: the same column, exactly as high as the page.
   * - `bare`: no column, padding or lower edge, for what scrolls by itself: a `PageList`, tabs, a viewer.
   */
  layout?: 'scrolling' | 'fixed' | 'bare';
  /** For the column: a `gap`, a `padding` other than 16, `justifyContent`. The phone's lower edge is added to it. */
  contentStyle?: StyleProp<ViewStyle>;
  /** Stays above the content while that scrolls, as wide as the page: a warning, a search field. */
  top?: ReactNode;
  /** Shows the moving bar over the upper edge of the content. */
  isLoading?: boolean;
  /** The final buttons, in a panel at the foot: side by side (give each `flex: 1`, or one `fullWidth`), the main one last. */
  actions?: ReactNode;
  /** The final buttons stand below each other (give each `fullWidth`), the main one first. */
  stacksActions?: boolean;
  /** Keeps the field that is being typed in above the keyboard. */
  isForm?: boolean;
  /** For a route that shows no header: the page keeps clear of the status bar itself. */
  isHeaderless?: boolean;
  /** For the scroll view: `ref`, `refreshControl`, `scrollEnabled`. */
  scrollProps?: ComponentPropsWithRef<typeof ScrollView>;
  testID?: string;
  children?: ReactNode;
};

/**
 * The frame of every screen. It knows the phone's edges, the keyboard and the width of a tablet, so that no screen has to.
 *
 *     <Page ground="grey" isLoading={isSaving} actions={<Button label={t('save')} onPress={save} />}>
 *       <Text size="h2" face="bold">…</Text>
 *     </Page>
 *
 * Dialogs may stand among the children; they take no room.
 */
export function Page({ ground = 'white', top, isLoading, actions, stacksActions, testID, ...props }: Props) {
  const insets = useSafeAreaInsets();
  const headerHeight = use(HeaderHeightContext);
  const isAbovePanel = use(IsAbovePanel) || Boolean(actions);
  const style = [styles.fill, ground === 'grey' ? styles.grey : styles.white];

  const page = (
    <>
      {typeof ground !== 'string' && ground}
      {props.isHeaderless && <View style={{ height: insets.top }} />}
      {top}
      {isLoading && <ProgressBar />}
      <IsAbovePanel value={isAbovePanel}>
        <Content {...props} />
      </IsAbovePanel>
      {actions ? <ActionPanel isStacked={stacksActions}>{actions}</ActionPanel> : null}
    </>
  );

  // An iPhone's scroll view makes room for the keyboard by itself.
  return props.isForm && (isAndroid() || props.layout === 'fixed') ? (
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={headerHeight} style={style} testID={testID}>
      {page}
    </KeyboardAvoidingView>
  ) : (
    <View style={style} testID={testID}>
      {page}
    </View>
  );
}

function Content({ layout = 'scrolling', contentStyle, isForm, scrollProps, children }: Props) {
  const edge = { marginBottom: useLowerEdge() };

  if (layout === 'bare') return <View style={[styles.fill, contentStyle]}>{children}</View>;
  if (layout === 'fixed') return <View style={[styles.column, styles.fill, edge, contentStyle]}>{children}</View>;
  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets={isForm}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.grow}
      {...scrollProps}
    >
      <View style={[styles.column, styles.grow, edge, contentStyle]}>{children}</View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  grow: { flexGrow: 1 },
  column: { ...theme.columnStyle, padding: 16 },
  white: { backgroundColor: theme.colors.white },
  grey: { backgroundColor: theme.colors.grey[100] },
});
