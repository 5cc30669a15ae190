/*
 * Lists the screens for literature and tech tips for the main stack, each with its route,
 * component and header options. All of them build on the same standard options, made once per call
 * from the group's navigation.
 */
import { getAppName } from '@/core/configuration/config';
import { constants } from '@/core/constants';
import { type ScreenGroup, stackScreen } from '@/core/navigation/mainStack';
import { LiteratureDocsTipsRoutes as Routes } from '@/core/navigation/routes';
import { clearOfCart, screenOptions } from '@/core/navigation/screenOptions';
import { t } from '@/core/texts/i18n';
import { CustomScreenTitle } from '@/ui/layout/CustomScreenTitle';
import { DocumentViewer } from './DocumentViewer';
import { LiteratureLookup } from './LiteratureLookup';
import { LiteratureScreen } from './LiteratureScreen';
import { TechTips } from './TechTips';
import { TechTipVideo } from './TechTipVideo';

export function LiteratureDocsTipsStackScreens({ navigation }: ScreenGroup) {
  const standard = screenOptions(navigation);
  const literature = { title: t('screens.literature'), ...standard };
  // The same screens serve each brand; only the title differs.
  const videos = {
    title: getAppName() === constants.BRANDS.DAXO ? t('drawer.videos') : t('drawer.techTips'),
    ...standard,
  };

  // Each component is passed inside a function, so it is read when that function is called.
  return [
    stackScreen(Routes.LiteratureLookup, () => LiteratureLookup, literature),
    stackScreen(Routes.Literature, () => LiteratureScreen, literature),
    stackScreen(Routes.TechTips, () => TechTips, videos),
    stackScreen(Routes.TechTipVideos, () => TechTipVideo, videos),
    stackScreen(
      Routes.AssetViewerScreen,
      () => DocumentViewer,
      ({ route }) => ({
        ...standard,
        // The title comes with the route, as openDocument sends it. This key follows the standard
        // options and so wins over a headerTitle among them.
        headerTitle: () => <CustomScreenTitle title={route.params.screenTitle} style={clearOfCart} />,
      }),
    ),
  ];
}
