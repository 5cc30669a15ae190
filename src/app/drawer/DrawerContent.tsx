/*
 * Draws the menu of the drawer and carries out what is tapped in it. Entries and the sign-out go
 * through `thermostat.ask`, which gets the action as a callback; an entry then reaches `open`,
 * which closes the drawer, navigates or passes on to `viewCustomer`. That one either opens the
 * customer search or sets `refusal`, which shows one of two dialogs. Signing out runs as a task,
 * and a spinner stands over the drawer until it ends.
 */
import { useDrawerStatus } from '@react-navigation/drawer';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { Platform, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { shallowEqual } from 'react-redux';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent, logEventData } from '@/core/analytics/events';
import { constants } from '@/core/constants';
import { routeConfig } from '@/core/navigation/homeRoute';
import { LoginModal } from '@/core/navigation/LoginModal';
import {
  closeDrawer,
  leaveFor,
  navigate,
  navigationRef,
  startOverAtSignIn,
  useCurrentRoute,
} from '@/core/navigation/navigate';
import { AccountRoutes, OrbisRoutes, StandaloneScreensRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { onBackKey } from '@/platform/backKey';
import { readCompanyType } from '@/server/signIn/tokenClaims';
import { isSignedIn, useAuth } from '@/server/signIn/useAuth';
import { getUserSelector } from '@/server/user/userSlice';
import { useLeaveThermostat } from '@/thermostat/setup/useLeaveThermostat';
import { PendingAccountDialog } from '@/toolbox/home/PendingAccountDialog';
import { TouchArea } from '@/ui/buttons/TouchArea';
import { LoadingSpinner } from '@/ui/dialogs/LoadingSpinner';
import { markCurrent } from '@/ui/helpers/markCurrent';
import { useTask } from '@/ui/helpers/useTask';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { type DrawerEntry, drawerEntries } from './drawerEntries';
import { UserCard } from './UserCard';

export function DrawerContent() {
  const { logout } = useAuth();
  const { isRunning: isSigningOut, run } = useTask();
  const user = useAppSelector(getUserSelector);
  const isUser = isSignedIn(user);
  // One state for both dialogs, so they can't be shown together.
  const [refusal, setRefusal] = useState<'signedOut' | 'pending'>();
  const thermostat = useLeaveThermostat(closeDrawer);
  const isOpen = useDrawerStatus() === 'open';
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const insets = useSafeAreaInsets();
  const { main, footer } = drawerEntries(isUser);

  const current = useCurrentRoute();
  /** Two troubleshooting entries of one build share their screen and differ in its parameters. */
  const isCurrent = ({ to: [route, params] }: DrawerEntry) =>
    route === current && (!params || shallowEqual(params, navigationRef.getCurrentRoute()?.params));
  // On the home screen the entry for `routeConfig` is marked as current as well. `open` doesn't
  // ask this, so a tap on that entry still navigates instead of merely closing the drawer.
  const isHomeTab = ({ to: [route] }: DrawerEntry) => route === routeConfig && current === StandaloneScreensRoutes.Home;

  useEffect(() => {
    if (!isOpen) return;
    // Where it was left, a small phone wouldn't show the cross.
    list.current?.scrollTo({ y: 0, animated: false });
    // Listens only while the drawer is open: the returned function is the effect's cleanup, which
    // React runs when `isOpen` changes or the drawer goes away. `true` reports the key as handled,
    // so that it doesn't also leave the screen behind.
    return onBackKey(() => {
      closeDrawer();
      return true;
    });
  }, [isOpen]);

  // Lets in a signed-in user whose account isn't pending. Anyone else gets a dialog, and
  // `closeDrawer` isn't called then.
  function viewCustomer() {
    const isPending = user.userDetails?.userStatus === constants.AUTH.PENDING;
    if (isUser && !isPending) {
      // An empty or missing company type is passed on as null.
      leaveFor(OrbisRoutes.CustomerSearch, { companyType: readCompanyType(user.idToken) || null });
      return closeDrawer();
    }
    leaveFor();
    setRefusal(isUser ? 'pending' : 'signedOut');
  }

  function open(entry: DrawerEntry) {
    const { label, to } = entry;
    const [route] = to;
    // The entry of the screen that is already shown just closes the drawer; nothing is logged and
    // no second copy of the screen is opened.
    if (isCurrent(entry)) return closeDrawer();
    // The customer search has conditions of its own, so it must not reach the plain navigation
    // below. It is logged by its label, the other entries by their route.
    if (route === OrbisRoutes.CustomerSearch) {
      logEventData(label);
      return viewCustomer();
    }
    logEventData(route);
    leaveFor(...to);
    closeDrawer();
  }

  function signIn() {
    logEventData(t('drawer.signIn'));
    navigate(AccountRoutes.SignIn, { isFromDealerSelection: false });
  }

  // `run` keeps `isSigningOut` true while this lasts, which shows the spinner. If `logout` throws,
  // the lines after it are skipped, and the user is not sent to the sign-in.
  const signOut = () =>
    run(async () => {
      // A late end of the sign-out could wipe a quick new sign-in.
      await logout();
      logEventData(t('drawer.signIn'));
      startOverAtSignIn();
      closeDrawer();
    });

  // While the drawer is open, or on a phone, the spread value is false and adds no props. The
  // insets come on top of the page's own 12: a top inset of 47 gives a padding of 59.
  return (
    <ScrollView
      ref={list}
      testID="ScrollView"
      {...(!isOpen && outOfReach)}
      contentContainerStyle={[styles.page, { paddingTop: insets.top + 12, paddingBottom: insets.bottom + 12 }]}
    >
      <View style={styles.header}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('modals.buttonLabel.close')}
          onPress={() => {
            // Logged for the cross alone; closing by the back key or by choosing an entry doesn't
            // pass here.
            logAnalyticsEvent(eventNames.drawerClosed);
            closeDrawer();
          }}
        >
          <Icon name="close" size={32} color={colors.primaryExtraLight} />
          <TouchArea />
        </Pressable>
        <Pressable
          accessibilityRole="button"
          testID="drawerSignInOutButton"
          style={styles.user}
          onPress={isUser ? () => thermostat.ask(signOut) : signIn}
        >
          <Text size="h5" color="primary">
            {isUser ? t('drawer.signOut') : t('drawer.signIn')}
          </Text>
          <TouchArea />
        </Pressable>
      </View>
      {isUser && <UserCard user={user} />}
      <View style={styles.links}>
        {main.map((entry) => (
          <DrawerLink
            key={entry.label}
            label={entry.label}
            isCurrent={isCurrent(entry) || isHomeTab(entry)}
            onPress={() => thermostat.ask(() => open(entry))}
          />
        ))}
      </View>
      <View style={styles.footer}>
        {footer.map((entry) => (
          <DrawerFooterLink key={entry.label} label={entry.label} onPress={() => thermostat.ask(() => open(entry))} />
        ))}
      </View>

      {thermostat.dialogs}
      <LoadingSpinner isVisible={isSigningOut} />
      <LoginModal isVisible={refusal === 'signedOut'} onClose={() => setRefusal(undefined)} />
      <PendingAccountDialog isVisible={refusal === 'pending'} onClose={() => setRefusal(undefined)} />
    </ScrollView>
  );
}

/**
 * A main entry. `pressed` comes last among the styles, so its background also shows on the current
 * entry, which keeps its coloured left edge.
 */
const DrawerLink = ({ label, isCurrent, onPress }: { label: string; isCurrent: boolean; onPress: () => void }) => (
  <Pressable
    accessibilityRole="button"
    {...markCurrent(isCurrent)}
    testID="drawerButton"
    style={({ pressed }) => [styles.link, isCurrent && styles.currentLink, pressed && styles.pressed]}
    onPress={onPress}
  >
    <Text size="h3" face={isCurrent ? 'medium' : 'regular'} color="white">
      {label}
    </Text>
    <Icon name="chevron-right" size={20} color={colors.grey[300]} />
  </Pressable>
);

/**
 * Footer entries aren't marked as current, though a tap on the current one still just closes the
 * drawer through `open`.
 */
const DrawerFooterLink = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Pressable accessibilityRole="button" style={styles.footerLink} onPress={onPress}>
    <Text size="p" color="primaryExtraLight">
      {label}
    </Text>
  </Pressable>
);

/** In a browser the closed drawer still stands beside the screen, where keyboard and screen reader would find it. */
const outOfReach = Platform.OS === 'web' && ({ inert: true } as object);

/**
 * Has to stand before the styles, which read it as soon as the module runs.
 */
const { colors } = theme;

/**
 * Each link has a left border of 4, transparent unless it is current, so marking one changes a
 * colour and doesn't shift its text. `flexGrow` on the page and the automatic top margin push the
 * footer to the bottom when the entries don't fill the screen; with more entries it follows them
 * and scrolls along.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  header: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', padding: 16 },
  user: {
    alignItems: 'center',
    width: 96,
    paddingVertical: 6,
    borderRadius: 4 * theme.borderRadius,
    backgroundColor: colors.primaryLight[400],
  },
  links: { borderBottomWidth: 1, borderBottomColor: colors.grey[400] },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 48,
    paddingLeft: 16,
    paddingRight: 20,
    borderTopWidth: 1,
    borderTopColor: colors.grey[400],
    borderLeftWidth: 4,
    borderLeftColor: colors.transparent,
  },
  currentLink: { borderLeftColor: colors.primaryExtraLight },

  pressed: { backgroundColor: colors.grey[400] },
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginTop: 'auto',
    paddingTop: 12,
    paddingHorizontal: 20,
  },
  footerLink: { width: '50%', minHeight: 44, justifyContent: 'center' },
});
