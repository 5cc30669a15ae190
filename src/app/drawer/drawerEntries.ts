/*
 * Builds the two lists of links that the drawer shows, a main one and a footer. Each entry pairs a
 * translated label with a destination, and may carry a condition made of the build's brand, its
 * features and whether the user is signed in. The conditions are worked out anew on each call, and
 * a last filter drops the entries whose condition is false, keeping the order in which they are
 * written.
 */
import { getAppName } from '@/core/configuration/config';
import { featureConstants, isFeatureIncluded } from '@/core/configuration/features';
import { constants } from '@/core/constants';
import { routeConfig } from '@/core/navigation/homeRoute';
import {
  AccountRoutes,
  CatalogRoutes,
  type Destination,
  LiteratureDocsTipsRoutes,
  NFCRoutes,
  OrbisRoutes,
  StandaloneScreensRoutes,
} from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';

export type DrawerEntry = {
  label: string;
  /**
   * Route name first, then its parameters where the screen takes some.
   */
  to: Destination;
  /** Left out of builds, or for users, where it is false. */
  isShown?: boolean;
};

/** What the drawer leads to in this build, from top to bottom. */
export function drawerEntries(isSignedIn: boolean) {
  const isBrand = (brand: string) => getAppName() === brand;
  const isDaxo = isBrand(constants.BRANDS.DAXO);
  const isZul = isBrand(constants.BRANDS.ZUL);
  const troubleshooting = StandaloneScreensRoutes.InteractiveTroubleShoot;

  // Order here is order on screen. The brand decides the help entries: a Daxo build gets two
  // troubleshooting links to one route, told apart by `screenData`, a Zul build gets none, and
  // other builds get one without parameters. A Zul guest also sees the brand preference, which
  // goes away with the sign-in.
  const main: DrawerEntry[] = [
    { label: t('drawer.home'), to: [routeConfig] },
    {
      label: t('drawer.viewCustomerSystem'),
      to: [OrbisRoutes.CustomerSearch],
      isShown: isFeatureIncluded(featureConstants.ORBIS),
    },
    {
      label: t('drawer.nfcConnectMenu'),
      to: [NFCRoutes.ConnectToEquipmentHome],
      isShown: isFeatureIncluded(featureConstants.NFC),
    },
    { label: t('drawer.literatureLookup'), to: [LiteratureDocsTipsRoutes.LiteratureLookup] },
    {
      label: t('drawer.productCatalog'),
      to: [CatalogRoutes.ProductCategory],
      isShown: isFeatureIncluded(featureConstants.PRODUCT_CATALOG),
    },
    { label: t('drawer.storeLocator'), to: [AccountRoutes.StoreLocator] },
    {
      label: isDaxo ? t('drawer.videos') : t('drawer.techTips'),
      to: [LiteratureDocsTipsRoutes.TechTips],
      isShown: !isZul,
    },
    { label: t('drawer.myJobs'), to: [StandaloneScreensRoutes.MyJobs] },
    { label: t('drawer.brandPreference'), to: [AccountRoutes.BrandPreferences], isShown: isZul && !isSignedIn },
    {
      label: t('drawer.velmoraTroubleShoot'),
      to: [troubleshooting, { screenData: constants.BRANDS.VELMORA }],
      isShown: isDaxo,
    },
    {
      label: t('drawer.ostrelTroubleShoot'),
      to: [troubleshooting, { screenData: constants.BRANDS.OSTREL }],
      isShown: isDaxo,
    },
    { label: t('drawer.interactiveTroubleshooting'), to: [troubleshooting], isShown: !isDaxo && !isZul },
    { label: t('drawer.partsCrossReference'), to: [CatalogRoutes.PartsCrossReference] },
    { label: t('drawer.productRegistration'), to: [CatalogRoutes.ProductRegistration], isShown: !isDaxo },
  ];
  // Deleting an account needs both a signed-in user and the feature in the build.
  const footer: DrawerEntry[] = [
    { label: t('drawer.feedback'), to: [StandaloneScreensRoutes.Feedback] },
    {
      label: t('drawer.deleteAccount'),
      to: [AccountRoutes.DeleteAccount],
      isShown: isSignedIn && isFeatureIncluded(featureConstants.DELETE_ACCOUNT),
    },
    { label: t('drawer.legalInfo'), to: [StandaloneScreensRoutes.LegalInfo] },
    { label: t('drawer.versionDetails'), to: [StandaloneScreensRoutes.VersionDetails] },
  ];
  // The default makes an entry without `isShown` count as shown; without it, entries such as home
  // would be filtered out as undefined.
  const shown = (entries: DrawerEntry[]) => entries.filter(({ isShown = true }) => isShown);
  return { main: shown(main), footer: shown(footer) };
}
