/*
 * Builds the list of catalog screens for the main stack, pairing each route with its component and
 * header options. Options come in two forms: a fixed object with a translated title, or a function
 * that reads the route's parameters when the header depends on the unit being shown.
 */
import { type ScreenGroup, type ScreenProps, stackScreen } from '@/core/navigation/mainStack';
import { CatalogRoutes as Routes } from '@/core/navigation/routes';
import { clearOfCart, screenOptions } from '@/core/navigation/screenOptions';
import { t } from '@/core/texts/i18n';
import { CustomScreenTitle } from '@/ui/layout/CustomScreenTitle';
import { CategoriesScreen } from './browse/CategoriesScreen';
import { ModelFamiliesScreen } from './browse/ModelFamiliesScreen';
import { ModelsScreen } from './browse/ModelsScreen';
import { SubCategoriesScreen } from './browse/SubCategoriesScreen';
import { DrawingScreen } from './parts/DrawingScreen';
import { PartsAvailabilityScreen } from './parts/PartsAvailabilityScreen';
import { PartsListScreen } from './parts/PartsListScreen';
import { RelatedProductsScreen } from './parts/RelatedProductsScreen';
import { ProductDataScreen } from './product/ProductDataScreen';
import { ProductScreen } from './product/ProductScreen';
import { OverviewScreen, ProductRegistrationScreen } from './WebSites';
import { ServiceContractScreen } from './warranty/ServiceContractScreen';
import { ServiceHistoryScreen } from './warranty/ServiceHistoryScreen';
import { WarrantyDetailsScreen } from './warranty/WarrantyDetailsScreen';
import { WarrantyScreen } from './warranty/WarrantyScreen';

/**
 * Titles are translated on each call. Moved to module level, they would be looked up once, at
 * import, and keep the language of that moment.
 */
export function CatalogStackScreens({ navigation }: ScreenGroup) {
  const standard = screenOptions(navigation);
  // The standard options are spread last, so a title among them would replace the one given here.
  const titled = (title: string) => ({ title, ...standard });
  const catalog = titled(t('screens.productCatalog'));
  // Typed by the warranty route but also used for its details, service contract and service
  // history. The parameters of those routes must therefore carry a model number and may carry a
  // serial number as well.
  const ofUnit = ({ route: { params } }: ScreenProps<typeof Routes.Warranty>) => ({
    ...standard,
    // An empty serial number becomes undefined, so the title gets no subtitle instead of an empty
    // one.
    headerTitle: () => (
      <CustomScreenTitle title={params.modelNumber} subtitle={params.serialNumber || undefined} style={clearOfCart} />
    ),
  });

  // Each component is passed inside a function that returns it, not directly. The four browsing
  // screens, from categories down to models, share one options object and so one title; a change
  // to it shows on all four.
  return [
    stackScreen(Routes.Product, () => ProductScreen, titled(t('screens.product'))),
    stackScreen(Routes.ProductData, () => ProductDataScreen, titled(t('screens.productData'))),
    stackScreen(Routes.ProductRegistration, () => ProductRegistrationScreen, titled(t('screens.productRegistration'))),
    stackScreen(Routes.Parts, () => PartsListScreen, titled(t('screens.parts'))),
    stackScreen(Routes.Warranty, () => WarrantyScreen, ofUnit),
    stackScreen(Routes.WarrantyDetails, () => WarrantyDetailsScreen, ofUnit),
    stackScreen(Routes.WarrantyServiceContract, () => ServiceContractScreen, ofUnit),
    stackScreen(Routes.WarrantyServiceHistory, () => ServiceHistoryScreen, ofUnit),
    stackScreen(Routes.Drawing, () => DrawingScreen, titled(t('screens.drawing'))),
    stackScreen(Routes.PartsCrossReference, () => OverviewScreen, titled(t('screens.partsCrossReference'))),
    stackScreen(Routes.ProductCategory, () => CategoriesScreen, catalog),
    stackScreen(Routes.ProductSubCategory, () => SubCategoriesScreen, catalog),
    stackScreen(Routes.ProductModelFamily, () => ModelFamiliesScreen, catalog),
    stackScreen(Routes.ProductModel, () => ModelsScreen, catalog),
    stackScreen(Routes.PartsAvailability, () => PartsAvailabilityScreen, titled(t('screens.partsAvailability'))),
    stackScreen(Routes.RelatedProducts, () => RelatedProductsScreen, titled(t('screens.relatedProducts'))),
  ];
}
