/*
 * Lists the screens for connected systems for the navigation stack, and puts each behind a check
 * that the user is approved. `OrbisStackScreens` prepares the headers and hands each route to
 * `screen`, which wraps the component with `guarded` before it reaches `stackScreen`. Some headers
 * depend on the wall control selected in the store, so they are passed as functions that read it
 * when called. The wrapped components are kept in one map for the whole module.
 */
import { useIsFocused } from '@react-navigation/native';
import type { ComponentType } from 'react';
import { constants } from '@/core/constants';
import { LoginModal } from '@/core/navigation/LoginModal';
import { type ScreenGroup, stackScreen } from '@/core/navigation/mainStack';
import { goHome } from '@/core/navigation/navigate';
import { OrbisRoutes as Routes } from '@/core/navigation/routes';
import { screenOptions } from '@/core/navigation/screenOptions';
import { getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { useIsApproved } from '@/server/signIn/useAuth';
import { ConfigurationDetailsScreen } from './configuration/ConfigurationDetailsScreen';
import { EntryTierConfigurationDetailsScreen } from './configuration/EntryTierConfigurationDetailsScreen';
import { ControlDetails } from './dashboard/ControlDetails';
import { CustomerDetails } from './dashboard/CustomerDetails';
import { CustomerSearch } from './dashboard/CustomerSearch';
import { FaultsCategory } from './dashboard/FaultsCategory';
import { FaultsList } from './dashboard/FaultsList';
import { ComfortProfile } from './monitoring/comfort/ComfortProfilesScreen';
import { EnergyEvents } from './monitoring/energyEvents/EnergyEventsScreen';
import { HistoricalDataScreen } from './monitoring/history/HistoricalDataScreen';
import { SystemInformation } from './monitoring/information/SystemInformationScreen';
import { NotificationScreen } from './monitoring/notifications/NotificationsScreen';
import { RuntimeReportLanding } from './monitoring/RuntimeReportLandingScreen';
import { RuntimeReportScreen } from './monitoring/RuntimeReportScreen';
import { RuntimeReportSettings } from './monitoring/RuntimeReportSettingsScreen';
import { SystemCondition } from './monitoring/schedule/SystemConditionScreen';
import { SystemConditionVelmoraELT } from './monitoring/schedule/WeekScheduleScreen';
import { ProductStatusScreen } from './monitoring/status/ProductStatusScreen';
import { TestEquipmentScreen } from './monitoring/TestEquipmentScreen';

/**
 * Several guarded screens can be mounted in the stack at once, and each draws this when approval
 * ends. Tying the dialog to focus keeps those behind from opening one too.
 */
const AskToSignIn = () => <LoginModal isVisible={useIsFocused()} onClose={goHome} />;

/**
 * Keyed by the component and not by the route, so two routes to the same component would share one
 * wrapper.
 */
const guardedScreens = new WeakMap<object, unknown>();

/** A session can end while a customer's screens are open. Nothing of them stays without a signed-in, approved user. */
function guarded<Props extends object>(Screen: ComponentType<Props>) {
  // The check is a hook inside the wrapper, so it counts while the screen is open and not just on
  // opening. When approval goes, `Screen` is unmounted and loses its local state; after a new
  // sign-in it starts afresh.
  function Guarded(props: Props) {
    return useIsApproved() ? <Screen {...props} /> : <AskToSignIn />;
  }
  // The stack asks at every drawing, and has to get the same component each time.
  if (!guardedScreens.has(Screen)) guardedScreens.set(Screen, Guarded);
  // The map holds `unknown` because props differ from screen to screen. The cast holds as the
  // entry under `Screen` was made from that same component.
  return guardedScreens.get(Screen) as typeof Guarded;
}

/**
 * `getScreen` runs inside the new function, so a component is still fetched only when the stack
 * asks for it. A route listed with `stackScreen` directly would go without the sign-in check.
 */
const screen: typeof stackScreen = (name, getScreen, options) => stackScreen(name, () => guarded(getScreen()), options);

/**
 * Reads the store at the moment of the call and subscribes to nothing, so it belongs inside the
 * header functions: called while the list is built, it would fix the answer for that list.
 */
const isEntryLevel = () => getState().orbis.wallControl.systemType === constants.PRODUCT_TYPE.VELMORA_ELT;

export function OrbisStackScreens({ navigation }: ScreenGroup) {
  const titled = (title: string) => ({ title, ...screenOptions(navigation) });
  const control = titled(t('screens.controlDetails'));
  const equipment = titled(t('screens.equipmentDetails'));
  const report = titled(t('screens.runtimeReport'));
  // Handed on uncalled, for the same reason. Ecobee systems get the equipment title, and every
  // other type, entry level included, the control title.
  const byKind = () =>
    getState().orbis.wallControl.systemType === constants.PRODUCT_TYPE.ECOBEE ? equipment : control;

  // In the landscape report, `report` is spread first so that the keys after it win over the
  // shared header options.
  return [
    screen(Routes.CustomerSearch, () => CustomerSearch, titled(t('screens.customerSearch'))),
    screen(Routes.CustomerDetails, () => CustomerDetails, titled(t('screens.customerDetails'))),
    screen(Routes.ControlDetails, () => ControlDetails, byKind),
    screen(Routes.FaultsCategory, () => FaultsCategory, control),
    screen(Routes.FaultsList, () => FaultsList, byKind),

    screen(Routes.ConfigurationDetails, () => ConfigurationDetailsScreen, control),
    screen(Routes.EntryTierConfigurationDetails, () => EntryTierConfigurationDetailsScreen, control),

    screen(
      Routes.ProductStatus,
      () => ProductStatusScreen,
      () => (isEntryLevel() ? titled(t('productStatus.status')) : byKind()),
    ),
    screen(Routes.SystemInformation, () => SystemInformation, byKind),
    screen(Routes.HistoricalData, () => HistoricalDataScreen, byKind),
    screen(Routes.Notifications, () => NotificationScreen, titled(t('screens.notifications'))),
    screen(Routes.EnergyEvents, () => EnergyEvents, titled(t('screens.energyEvents'))),
    screen(
      Routes.ComfortProfile,
      () => ComfortProfile,
      () => (isEntryLevel() ? titled(t('orbis.comfortProfile.title')) : control),
    ),
    screen(Routes.SystemCondition, () => SystemCondition, control),
    screen(
      Routes.SystemConditionVelmoraELT,
      () => SystemConditionVelmoraELT,
      titled(t('orbis.controlDetails.systemConditionDetails')),
    ),

    screen(Routes.RuntimeReportLanding, () => RuntimeReportLanding, report),
    screen(Routes.RuntimeReportSettings, () => RuntimeReportSettings, report),
    screen(Routes.RuntimeReportScreen, () => RuntimeReportScreen, {
      ...report,
      orientation: 'landscape',
      headerShown: false,
      statusBarStyle: undefined, // black, as the page is white
    }),

    screen(Routes.TestEquipment, () => TestEquipmentScreen, titled(t('screens.testEquipment'))),
  ];
}
