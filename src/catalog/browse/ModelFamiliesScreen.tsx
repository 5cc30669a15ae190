/*
 * Lists the model families of a subcategory and finds out on a tap what lies behind one. `open`
 * asks for the family's models first and only then chooses the screen: the list of models, or the
 * product itself when there are none. Its wait and the first look-up share one loading sign. The
 * route's `stepCount` is passed on, so the next screen can continue the count.
 */
import { useState } from 'react';
import { config } from '@/core/configuration/config';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { CatalogRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import type { CatalogModelFamily } from '@/server/rest/catalogApi';
import { useLazyGetRuxModelListQuery } from '@/server/rest/modelApi';
import { decodeName } from '../decodeName';
import { NothingFound } from '../NothingFound';
import { filteredProductFamily } from './filteredProductFamily';
import { StepList } from './StepList';
import { useModelFamilies } from './useCatalog';

export function ModelFamiliesScreen({ navigation, route }: ScreenProps<typeof CatalogRoutes.ProductModelFamily>) {
  const { heading, subCategory, stepCount } = route.params;
  const lookUp = useModelFamilies(subCategory);
  const families = filteredProductFamily(
    lookUp.currentData?.items ?? [],
    config.BRANDS.map(({ label }) => label),
  );
  const [findModels] = useLazyGetRuxModelListQuery();
  const [isOpening, setIsOpening] = useState(false);

  /** A family without models is a product itself. After a failure the list of models asks again. */
  async function open({ urn, name }: CatalogModelFamily) {
    setIsOpening(true);
    // `true` prefers a cached answer, so a family that was opened before needs no new request.
    const search = findModels(urn, true);
    // A failed request doesn't throw here but resolves with `isError`, so the lines below run in
    // that case too and the loading sign is taken away.
    const { data, isError } = await search;
    if (!search.isSubscribed()) return; // another tap has taken its place
    setIsOpening(false);
    // The user may have left during the wait, and a late answer must not pull them to another
    // screen. The loading sign is cleared before this check, or it would still be there on their
    // return.
    if (!navigation.isFocused()) return;
    // An empty list counts as "no models" only without an error. After a failure nothing is known
    // about the family, so it goes on to the list.
    if (!data?.length && !isError) return navigation.navigate(CatalogRoutes.Product, { modelNumber: urn });
    navigation.navigate(CatalogRoutes.ProductModel, { heading: decodeName(name) || urn, product: urn, stepCount });
  }

  // This screen is the last step but one: a count of 2 makes it step 1, a count of 3 makes it step
  // 2.
  return (
    <StepList
      step={{ activeStep: stepCount - 1, maxSteps: stepCount, title: t('productCatalog.steps.step2') }}
      heading={heading}
      isLoading={lookUp.isFetching || isOpening}
      rows={families.map((family) => ({
        title: family.urn,
        subTitle: decodeName(family.name) || t('parts.notAvailable'),
        image: family.media?.['500x500']?.[0]?.url,
        onPress: () => void open(family),
      }))}
      whenEmpty={<NothingFound lookUp={lookUp} text={t('productCatalog.noResults')} />}
    />
  );
}
