/*
 * Lets the user pick a favorite store outside the onboarding: a bare page around `StoreLocator`,
 * which gets the title as its heading.
 */
import { t } from '@/core/texts/i18n';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { StoreLocator } from './stores/StoreLocator';

export const EditFavoriteStoreScreen = () => (
  <Page ground="grey" layout="bare">
    <StoreLocator
      heading={
        <Text size="h2" face="bold" testID="title">
          {t('storeLocator.title')}
        </Text>
      }
    />
  </Page>
);
