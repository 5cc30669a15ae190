import { getAppName } from '@/core/configuration/config';
import { constants } from '@/core/constants';
import { MainStack, type ScreenGroup } from '@/core/navigation/mainStack';
import { LiteratureDocsTipsRoutes as Routes } from '@/core/navigation/routes';
import { screenOptions } from '@/core/navigation/screenOptions';
import { t } from '@/core/texts/i18n';
import { CustomScreenTitle } from '@/ui/layout/CustomScreenTitle';
import { DocumentViewer } from './DocumentViewer';
import { LiteratureLookup } from './LiteratureLookup';
import { LiteratureResults } from './LiteratureResults';
import { TechTips } from './TechTips';
import { TechTipVideo } from './TechTipVideo';

export function LiteratureDocsTipsStackScreens({ navigation }: ScreenGroup) {
  const literature = t('screens.literature');
  const videos = getAppName() === constants.BRANDS.DAXO ? t('drawer.videos') : t('drawer.techTips');

  return [
    ...[
      { name: Routes.LiteratureLookup, component: LiteratureLookup, title: literature },
      { name: Routes.Literature, component: LiteratureResults, title: literature },
      { name: Routes.TechTips, component: TechTips, title: videos },
      { name: Routes.TechTipVideos, component: TechTipVideo, title: videos },
    ].map(({ title, ...screen }) => (
      <MainStack.Screen key={screen.name} {...screen} options={{ title, ...screenOptions(navigation) }} />
    )),
    <MainStack.Screen
      key={Routes.AssetViewerScreen}
      name={Routes.AssetViewerScreen}
      component={DocumentViewer}
      options={({ route }) => ({
        ...screenOptions(navigation),
        headerTitle: () => <CustomScreenTitle title={(route.params as { screenTitle?: string })?.screenTitle} />,
      })}
    />,
  ];
}
