/*
 * Shows the models of one product as the last step of the catalog, with a search field that
 * narrows them. The query's data runs through holdsText, is turned into rows and goes to StepList.
 * Pressing a row opens the product screen with the package id as its model number.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { CatalogRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { useGetRuxModelListQuery } from '@/server/rest/modelApi';
import { Search } from '@/ui/search/Search';
import { holdsText } from '../holdsText';
import { NothingFound } from '../NothingFound';
import { StepList } from './StepList';

export function ModelsScreen({ navigation, route }: ScreenProps<typeof CatalogRoutes.ProductModel>) {
  const { heading, product, stepCount } = route.params;
  const lookUp = useGetRuxModelListQuery(product);
  const [filter, setFilter] = useState('');
  // While another product loads, currentData is undefined rather than the previous product's list,
  // so no stale models show. The empty notice hangs on this unfiltered list: a filter that matches
  // nothing doesn't bring it up.
  const models = lookUp.currentData ?? [];

  return (
    <StepList
      step={{ activeStep: stepCount, maxSteps: stepCount, title: t('productCatalog.steps.step3') }}
      heading={heading}
      isLoading={lookUp.isFetching}
      filter={
        <Search
          label={t('productCatalog.search')}
          typeahead
          showSearchIcon={false}
          onSearch={setFilter}
          onSelectItem={setFilter}
        />
      }
      rows={models
        .filter(({ salesPackageId, description }) => holdsText(filter, salesPackageId, description))
        .map(({ salesPackageId, description }) => ({
          title: salesPackageId,
          subTitle: description,
          onPress: () => navigation.navigate(CatalogRoutes.Product, { modelNumber: salesPackageId }),
        }))}
      whenEmpty={
        models.length === 0 ? <NothingFound lookUp={lookUp} text={t('productCatalog.noResults')} /> : undefined
      }
    />
  );
}
