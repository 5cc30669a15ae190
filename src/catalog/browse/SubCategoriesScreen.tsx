/*
 * Lists the subcategories that came with the route, without a request of its own. A subcategory
 * without a name goes by its urn, both in its row and as the heading of the next screen.
 */
import type { ScreenProps } from '@/core/navigation/mainStack';
import { CatalogRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { StepList } from './StepList';

export const SubCategoriesScreen = ({ navigation, route }: ScreenProps<typeof CatalogRoutes.ProductSubCategory>) => (
  <StepList
    step={{ activeStep: 1, maxSteps: 3, title: t('productCatalog.steps.step1') }}
    heading={route.params.heading}
    rows={route.params.subCategory.map(({ urn, name = urn }) => ({
      title: name,
      onPress: () =>
        navigation.navigate(CatalogRoutes.ProductModelFamily, { heading: name, subCategory: urn, stepCount: 3 }),
    }))}
  />
);
