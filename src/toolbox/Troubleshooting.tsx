/*
 * Offers a list of decision trees and opens the chosen one in the web view. Sign-in and user
 * status decide whether the user gets the trees or is asked to log in. Half a second after the
 * screen appears, a dialog opens: the warning for those allowed in, the login for the others.
 * Accepting the warning is remembered in local state, and a tap on a tree checks it before
 * navigating.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { config, getAppName } from '@/core/configuration/config';
import { constants } from '@/core/constants';
import { LoginModal } from '@/core/navigation/LoginModal';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { StandaloneScreensRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { useAuth } from '@/server/signIn/useAuth';
import { getUserDetailsSelector } from '@/server/user/userSlice';
import { ModalType, StatusModal } from '@/ui/dialogs/StatusModal';
import { Icon } from '@/ui/Icon';
import { Background } from '@/ui/layout/Background';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

const { DAXO, VELMORA } = constants.BRANDS;

/** The decision trees of one equipment brand. The Daxo build has those of two, and says which one it means. */
function treesOf(wanted: string | undefined) {
  // Other builds ignore the wanted brand and use their own name. Whatever isn't Velmora gets the
  // Ostrel trees, so a Daxo build called without a brand shows those too.
  const brand = getAppName() === DAXO ? wanted : getAppName();
  const { zingtreeVelmora, zingtreeOstrel } = config.FAULTS;
  // A build without the address of the trees has none to offer.
  return (brand === VELMORA ? zingtreeVelmora : zingtreeOstrel).filter(({ url }) => url);
}

/** The screen can be seen for this long before a dialog covers it. */
const pause = 500;

/** Leads to the decision tree for a model. Only approved dealers get there, and only after they have read the warning. */
export function Troubleshooting({
  navigation,
  route,
}: ScreenProps<typeof StandaloneScreensRoutes.InteractiveTroubleShoot>) {
  const { isloggedIn } = useAuth();
  const userStatus = useAppSelector(getUserDetailsSelector)?.userStatus;
  // Being signed in isn't enough, as the status must be active as well. While the user details are
  // absent the status is undefined, which counts as not allowed.
  const isAllowed = isloggedIn() && userStatus === constants.AUTH.ACTIVE;
  // The dialogs are shown only while this screen has the focus, so they don't lie over a screen
  // opened on top of it. The dialog state itself survives and shows again on return.
  const isFocused = useIsFocused();
  // Holding one name instead of two flags means the login and the warning can't be open together.
  const [dialog, setDialog] = useState<'login' | 'warning'>();
  const [isAccepted, setIsAccepted] = useState(false);

  // Runs on mount and whenever the permission changes. A change withdraws an earlier acceptance,
  // so someone who logs in again has to read the warning again.
  useEffect(() => {
    setIsAccepted(false);
    const timer = setTimeout(() => setDialog(isAllowed ? 'warning' : 'login'), pause);
    // Cancels a dialog that is still waiting. If the permission arrives after 200 ms, the login
    // never opens, and the warning follows 500 ms after the change.
    return () => clearTimeout(timer);
  }, [isAllowed]);

  // Without permission the list is empty, so the page shows its note about missing data behind the
  // login.
  const trees = isAllowed ? treesOf(route.params?.screenData) : [];
  const open = (url: string) => {
    // A tree can be tapped before the timer has opened the warning. The tap then brings up the
    // warning at once instead of the tree.
    if (isAccepted) navigation.navigate(StandaloneScreensRoutes.WebView, { url });
    else setDialog('warning');
  };

  // The note about missing data is held back while the warning is open. The title of a tree is its
  // React key, so titles within one list must differ.
  return (
    <Page ground={<Background yPosition={0.35} />} contentStyle={styles.content}>
      <Text size="h2" face="bold" testID="title">
        {t('interactiveTroubleshoot.troubleshootingBeta')}
      </Text>
      <Text size="h4" color="secondaryText" leading="paragraph" style={styles.text} testID="description">
        {t('interactiveTroubleshoot.modelTroubleShoot')}
      </Text>
      {trees.length === 0 && dialog !== 'warning' && (
        <Text size="h4" color="secondaryText" leading="paragraph" style={styles.text}>
          {t('interactiveTroubleshoot.noDataFound')}
        </Text>
      )}
      {trees.map(({ title, url }, index) => (
        <Pressable
          key={title}
          accessibilityRole="button"
          accessibilityHint={t('interactiveTroubleshoot.a11y.interactiveHint')}
          onPress={() => open(url)}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
          testID={`troubleshoot_item_${index}`}
        >
          <Text size="h4" face="medium">
            {title}
          </Text>
          <Icon name="chevron-right" color={colors.grey[300]} />
        </Pressable>
      ))}
      <StatusModal
        isVisible={dialog === 'warning' && isFocused}
        modalType={ModalType.installerSetting}
        title={t('interactiveTroubleshoot.troubleshooting')}
        message={t('interactiveTroubleshoot.toolDescription')}
        actions={{
          primary: {
            label: t('interactiveTroubleshoot.accept'),
            // Accepting doesn't open a tree by itself. A tap that led to the warning isn't stored,
            // so the user taps the row again.
            action: () => {
              setDialog(undefined);
              setIsAccepted(true);
            },
          },
          secondary: { label: t('interactiveTroubleshoot.back'), action: () => navigation.goBack() },
        }}
      />
      <LoginModal isVisible={dialog === 'login' && isFocused} onClose={() => setDialog(undefined)} />
    </Page>
  );
}

const { colors } = theme;

const styles = StyleSheet.create({
  content: { gap: 8, paddingTop: 24 },
  text: { marginBottom: 8 },
  row: {
    ...theme.cardStyle,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
    paddingHorizontal: 16,
  },
  pressed: { opacity: 0.75 },
});
