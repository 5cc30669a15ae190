import { getAppName } from '@/core/configuration/config';
import { featureConstants, isFeatureIncluded } from '@/core/configuration/features';
import { constants } from '@/core/constants';
import { routeConfig } from '@/core/navigation/homeRoute';
import {
  AccountRoutes,
  CatalogRoutes,
  LiteratureDocsTipsRoutes,
  NFCRoutes,
  OrbisRoutes,
  type RouteName,
  StandaloneScreensRoutes,
} from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';

export type DrawerEntry = {
  label: string;
  route: RouteName;
  params?: object;
  /** Left out of builds, or for users, where it is false. */
  isShown?: boolean;
};

/** What the drawer leads to in this build, from top to bottom. */
export function drawerEntries(isSignedIn: boolean) {
  const isBrand = (brand: string) => getAppName() === brand;
  const isDaxo = isBrand(constants.BRANDS.DAXO);
  const isZul = isBrand(constants.BRANDS.ZUL);
  const troubleshooting = StandaloneScreensRoutes.InteractiveTroubleShoot;

  const main: DrawerEntry[] = [
    { label: t('drawer.home'), route: routeConfig },
    {
      label: t('drawer.viewCustomerSystem'),
      route: OrbisRoutes.CustomerSearch,
      isShown: isFeatureIncluded(featureConstants.ORBIS),
    },
    {
      label: t('drawer.nfcConnectMenu'),
      route: NFCRoutes.ConnectToEquipmentHome,
      isShown: isFeatureIncluded(featureConstants.NFC),
    },
    { label: t('drawer.literatureLookup'), route: LiteratureDocsTipsRoutes.LiteratureLookup },
    {
      label: t('drawer.productCatalog'),
      route: CatalogRoutes.ProductCategory,
      isShown: isFeatureIncluded(featureConstants.PRODUCT_CATALOG),
    },
    { label: t('drawer.storeLocator'), route: AccountRoutes.StoreLocator },
    {
      label: isDaxo ? t('drawer.videos') : t('drawer.techTips'),
      route: LiteratureDocsTipsRoutes.TechTips,
      isShown: !isZul,
    },
    { label: t('drawer.myJobs'), route: StandaloneScreensRoutes.MyJobs },
    { label: t('drawer.brandPreference'), route: AccountRoutes.BrandPreferences, isShown: isZul && !isSignedIn },
    {
      label: t('drawer.velmoraTroubleShoot'),
      route: troubleshooting,
      params: { screenData: constants.BRANDS.VELMORA },
      isShown: isDaxo,
    },
    {
      label: t('drawer.ostrelTroubleShoot'),
      route: troubleshooting,
      params: { screenData: constants.BRANDS.OSTREL },
      isShown: isDaxo,
    },
    { label: t('drawer.interactiveTroubleshooting'), route: troubleshooting, isShown: !isDaxo && !isZul },
    { label: t('drawer.partsCrossReference'), route: CatalogRoutes.PartsCrossReference },
    { label: t('drawer.productRegistration'), route: CatalogRoutes.ProductRegistration, isShown: !isDaxo },
  ];
  const footer: DrawerEntry[] = [
    { label: t('drawer.feedback'), route: StandaloneScreensRoutes.Feedback },
    {
      label: t('drawer.deleteAccount'),
      route: AccountRoutes.DeleteAccount,
      isShown: isSignedIn && isFeatureIncluded(featureConstants.DELETE_ACCOUNT),
    },
    { label: t('drawer.legalInfo'), route: StandaloneScreensRoutes.LegalInfo },
    { label: t('drawer.versionDetails'), route: StandaloneScreensRoutes.VersionDetails },
  ];
  const shown = (entries: DrawerEntry[]) => entries.filter(({ isShown = true }) => isShown);
  return { main: shown(main), footer: shown(footer) };
}
