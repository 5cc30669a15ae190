/*
 * Builds the ordered list of quick links from the brand, the included features and whether the
 * user is a guest. Links used as they are stand as constants; one builder for the main brands and
 * one for all other builds arrange them and set `isShown` where a condition applies. `quickLinks`
 * chooses the builder and drops what isn't shown.
 */
import { getAppName } from '@/core/configuration/config';
import { featureConstants, isFeatureIncluded } from '@/core/configuration/features';
import { constants } from '@/core/constants';
import {
  AccountRoutes,
  CatalogRoutes,
  type Destination,
  LiteratureDocsTipsRoutes,
  StandaloneScreensRoutes,
} from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import type { IconName } from '@/ui/Icon';

/**
 * The grid uses `label` as the React key, so the labels within one list have to differ.
 */
export type QuickLinkItem = {
  /** Its line breaks fit the narrow tile. */
  label: string;
  icon: IconName;
  /**
   * A route and, where it needs them, its parameters, in the order in which `navigate` takes them.
   */
  to: Destination;
  /** Left out of builds, or for users, where it is false. */
  isShown?: boolean;
};

const { DAXO, OSTREL, VELMORA } = constants.BRANDS;

/**
 * This and the next constants are shared by all calls. The builders spread them into a new object
 * to add `isShown`; setting it on the constant itself would carry over into later calls. Their
 * labels are looked up once, when the module loads.
 */
const literature: QuickLinkItem = {
  label: t('home.quickLinks.literatureLookup'),
  icon: 'LiteratureLookup',
  to: [LiteratureDocsTipsRoutes.LiteratureLookup],
};
const catalog: QuickLinkItem = {
  label: t('home.quickLinks.productCatalog'),
  icon: 'ProductCatalog',
  to: [CatalogRoutes.ProductCategory],
};
const stores: QuickLinkItem = {
  label: t('home.quickLinks.storeLocator'),
  icon: 'StoreLocator',
  to: [AccountRoutes.StoreLocator],
};
const jobs: QuickLinkItem = {
  label: t('home.quickLinks.myJobs'),
  icon: 'MyJobs',
  to: [StandaloneScreensRoutes.MyJobs],
};
const crossReference: QuickLinkItem = {
  label: t('home.quickLinks.partsCrossReference'),
  icon: 'PartsCrossReference',
  to: [CatalogRoutes.PartsCrossReference],
};
const registration: QuickLinkItem = {
  label: t('home.quickLinks.productRegistration'),
  icon: 'ProductRegistration',
  to: [CatalogRoutes.ProductRegistration],
};
/**
 * `screenData` carries the brand where a build offers more than one troubleshooting link;
 * otherwise it is undefined.
 */
const troubleshooting = (label: string, screenData?: string): QuickLinkItem => ({
  label,
  icon: 'Troubleshooting',
  to: [StandaloneScreensRoutes.InteractiveTroubleShoot, { screenData }],
});

/**
 * Ten entries, of which at most eight are shown: Daxo loses the general troubleshooting link and
 * the registration, Velmora and Ostrel lose the two links named after a brand. Without the catalog
 * feature seven are left.
 */
function mainBrandLinks(): QuickLinkItem[] {
  const isDaxo = getAppName() === DAXO;
  return [
    literature,
    { ...catalog, isShown: isFeatureIncluded(featureConstants.PRODUCT_CATALOG) },
    stores,
    {
      label: isDaxo ? t('home.quickLinks.videos') : t('home.quickLinks.techTip'),
      icon: 'TechTips',
      to: [LiteratureDocsTipsRoutes.TechTips],
    },
    jobs,
    { ...troubleshooting(t('home.quickLinks.velmoraTroubleShoot'), VELMORA), isShown: isDaxo },
    { ...troubleshooting(t('home.quickLinks.ostrelTroubleShoot'), OSTREL), isShown: isDaxo },
    { ...troubleshooting(t('home.quickLinks.troubleShoot')), isShown: !isDaxo },
    crossReference,
    { ...registration, isShown: !isDaxo },
  ];
}

/**
 * Eight entries, all shown to a guest when the `ORBIS` feature is included. A signed-in user
 * without that feature gets six, as literature and brand preferences drop out. The catalog doesn't
 * depend on a feature here, unlike in `mainBrandLinks`.
 */
const zulLinks = (isGuest: boolean): QuickLinkItem[] => [
  // Without connected systems there is room for a card of its own.
  { ...literature, isShown: isFeatureIncluded(featureConstants.ORBIS) },
  catalog,
  stores,
  jobs,
  {
    label: t('home.quickLinks.editBrandPreference'),
    icon: 'EditBrandPreference',
    to: [AccountRoutes.BrandPreferences],
    isShown: isGuest,
  },
  crossReference,
  { label: t('home.quickLinks.legalInfo'), icon: 'LegalInfo', to: [StandaloneScreensRoutes.LegalInfo] },
  registration,
];

/** The tiles of this build, at most eight. A build of an unknown brand has those of Zul. */
export function quickLinks(isGuest: boolean) {
  const isMainBrand = [VELMORA, OSTREL, DAXO].some((brand) => brand === getAppName());
  const links = isMainBrand ? mainBrandLinks() : zulLinks(isGuest);
  // An entry without the flag counts as shown, so only those with a condition need to set it.
  return links.filter(({ isShown = true }) => isShown);
}
