/*
 * Builds one group of screens for the main stack from the navigation it is given. The screens
 * share the options from screenOptions and add their own titles; the home entry comes last and
 * depends on whether the build includes the parts shop. Exactly one of Home and the tab navigator
 * is registered, so code that leads home has to aim at the one that exists.
 */
import { getFocusedRouteNameFromRoute } from '@react-navigation/native';
import { SupersessionScreen } from '@/catalog/parts/SupersessionScreen';
import { featureConstants, isFeatureIncluded } from '@/core/configuration/features';
import { type ScreenGroup, stackScreen } from '@/core/navigation/mainStack';
import { StandaloneScreensRoutes as Routes, ShopMarloRoutes } from '@/core/navigation/routes';
import { screenOptions } from '@/core/navigation/screenOptions';
import { t } from '@/core/texts/i18n';
import { PolicyDocument, WebView } from '@/toolbox/DocumentPages';
import { Feedback } from '@/toolbox/Feedback';
import { Home } from '@/toolbox/Home';
import { LegalInformation } from '@/toolbox/LegalInformation';
import { MyJobsScreen } from '@/toolbox/MyJobsScreen';
import { Troubleshooting } from '@/toolbox/Troubleshooting';
import { VersionDetails } from '@/toolbox/VersionDetails';
import { TabNavigators } from './HomeTabs';

export function StandaloneScreens({ navigation }: ScreenGroup) {
  // The shared options are spread last, so a title among them would win over the one given here.
  const titled = (title: string) => ({ title, ...screenOptions(navigation) });
  const screens = [
    stackScreen(Routes.Feedback, () => Feedback, titled(t('screens.feedback'))),
    stackScreen(Routes.Supersession, () => SupersessionScreen, titled(t('screens.supersession'))),
    stackScreen(Routes.LegalInfo, () => LegalInformation, titled(t('screens.legalInfo'))),
    stackScreen(Routes.MyJobs, () => MyJobsScreen, titled(t('screens.myJobs'))),
    stackScreen(Routes.PolicyDocument, () => PolicyDocument, titled('')),
    stackScreen(Routes.WebView, () => WebView, titled(t('nfc.webView.troubleshoot'))),
    stackScreen(Routes.InteractiveTroubleShoot, () => Troubleshooting, titled(t('drawer.interactiveTroubleshooting'))),
    stackScreen(Routes.VersionDetails, () => VersionDetails, titled(t('screens.versionDetails'))),
  ];

  const home = {
    ...titled(t('screens.home')),
    // These three come after the shared options and replace their counterparts, so home offers no
    // way back by header button or swipe.
    headerLeft: () => null,
    headerBackVisible: false,
    gestureEnabled: false,
  };
  // Without the shop, the translated title in home stands. With it, the title is worked out from
  // the route, and Routes.Home fills in while the tabs have no state yet and the focused name is
  // undefined.
  if (!isFeatureIncluded(featureConstants.SHOP_MARLO)) return [...screens, stackScreen(Routes.Home, () => Home, home)];

  // With the parts shop, home is one of two tabs, and the header names the one in view.
  const tabs = stackScreen(
    ShopMarloRoutes.TabNavigator,
    () => TabNavigators,
    ({ route }) => ({ ...home, title: getFocusedRouteNameFromRoute(route) ?? Routes.Home }),
  );
  return [...screens, tabs];
}
