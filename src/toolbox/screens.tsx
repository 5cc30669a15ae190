import { getAppName } from '../app/configuration/config';
import { constants } from '../app/constants';
import { MainStack, type ScreenGroup } from '../app/navigation/mainStack';
import { PlaceholderScreen } from '../app/navigation/PlaceholderScreen';
import { LiteratureDocsTipsRoutes as Routes } from '../app/navigation/routes';
import { screenOptions } from '../app/navigation/screenOptions';
import { t } from '../app/texts/i18n';

export function LiteratureDocsTipsStackScreens({ navigation }: ScreenGroup) {
  const literature = t('screens.literature');
  const videos = getAppName() === constants.BRANDS.DAXO ? t('drawer.videos') : t('drawer.techTips');

  return [
    { name: Routes.LiteratureLookup, component: PlaceholderScreen, title: literature },
    { name: Routes.Literature, component: PlaceholderScreen, title: literature },
    { name: Routes.AssetViewerScreen, component: PlaceholderScreen, title: '' },
    { name: Routes.TechTips, component: PlaceholderScreen, title: videos },
    { name: Routes.TechTipVideos, component: PlaceholderScreen, title: videos },
  ].map(({ title, ...screen }) => (
    <MainStack.Screen key={screen.name} {...screen} options={{ title, ...screenOptions(navigation) }} />
  ));
}
