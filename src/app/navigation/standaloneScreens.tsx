import { featureConstants, isFeatureIncluded } from '@/core/configuration/features';
import { MainStack, type ScreenGroup } from '@/core/navigation/mainStack';
import { PlaceholderScreen } from '@/core/navigation/placeholderScreens';
import { StandaloneScreensRoutes as Routes } from '@/core/navigation/routes';
import { screenOptions } from '@/core/navigation/screenOptions';
import { t } from '@/core/texts/i18n';
import { PolicyDocument, WebView } from '@/toolbox/DocumentPages';
import { Feedback } from '@/toolbox/Feedback';
import { Home } from '@/toolbox/Home';
import { LegalInformation } from '@/toolbox/LegalInformation';
import { MyJobs } from '@/toolbox/MyJobs';
import { Troubleshooting } from '@/toolbox/Troubleshooting';
import { VersionDetails } from '@/toolbox/VersionDetails';

export function StandaloneScreens({ navigation }: ScreenGroup) {
  const screens = [
    { name: Routes.Feedback, component: Feedback, title: t('screens.feedback') },
    { name: Routes.Supersession, component: PlaceholderScreen, title: t('screens.supersession') },
    { name: Routes.LegalInfo, component: LegalInformation, title: t('screens.legalInfo') },
    { name: Routes.MyJobs, component: MyJobs, title: t('screens.myJobs') },
    { name: Routes.PolicyDocument, component: PolicyDocument, title: '' },
    { name: Routes.WebView, component: WebView, title: t('nfc.webView.troubleshoot') },
    {
      name: Routes.InteractiveTroubleShoot,
      component: Troubleshooting,
      title: t('drawer.interactiveTroubleshooting'),
    },
    { name: Routes.VersionDetails, component: VersionDetails, title: t('screens.versionDetails') },
  ].map(({ title, ...screen }) => (
    <MainStack.Screen key={screen.name} {...screen} options={{ title, ...screenOptions(navigation) }} />
  ));

  // With the parts shop, home is a tab of its screen.
  if (isFeatureIncluded(featureConstants.SHOP_MARLO)) return screens;
  return [
    ...screens,
    <MainStack.Screen
      key={Routes.Home}
      name={Routes.Home}
      component={Home}
      options={{
        title: t('screens.home'),
        ...screenOptions(navigation),
        headerLeft: () => null,
        headerBackVisible: false,
        gestureEnabled: false,
      }}
    />,
  ];
}
