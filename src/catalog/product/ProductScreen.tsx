/*
 * Loads a product by its model or serial number and draws its header and links, or says why there
 * is nothing to draw. Product holds the serial number in its state, and the look-ups of product
 * and customer both follow it, so a number accepted in SerialDialog renews them. Header and
 * warranty open the same dialog, and serialWantedFor remembers which of them asked.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { goHome } from '@/core/navigation/navigate';
import { CatalogRoutes, type RouteParams } from '@/core/navigation/routes';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { t } from '@/core/texts/i18n';
import { showAlert } from '@/ui/dialogs/alert';
import { Background } from '@/ui/layout/Background';
import { FailureNote } from '@/ui/layout/FailureNote';
import { NoResults } from '@/ui/layout/NoResults';
import { Page } from '@/ui/layout/Page';
import { ProductHeader } from './ProductHeader';
import { ProductLinks } from './ProductLinks';
import { SerialDialog } from './SerialDialog';
import { useGetProductDetails } from './useGetProductDetails';
import { useGetProductLiterature } from './useGetProductLiterature';
import { useGetPropertyBySerialNumber } from './useGetPropertyBySerialNumber';

/** One product, and the ways to everything about it. Opened again for another one, it keeps nothing of the first. */
export const ProductScreen = ({ route: { params } }: ScreenProps<typeof CatalogRoutes.Product>) => (
  <Product key={`${params.modelNumber} ${params.serialNumber}`} {...params} />
);

/**
 * The route's serial number is only a starting value here. A different one in the route takes
 * effect through the key above, which mounts a new Product.
 */
function Product(given: RouteParams[typeof CatalogRoutes.Product]) {
  const navigation = useAppNavigation();
  const [serialNumber, setSerialNumber] = useState(given.serialNumber ?? '');
  // Undefined keeps the dialog closed.
  const [serialWantedFor, askSerialFor] = useState<'header' | 'warranty'>();
  const product = useGetProductDetails({ serialNumber, modelNumber: given.modelNumber });
  const literature = useGetProductLiterature(product.literatureText);
  const customer = useGetPropertyBySerialNumber(serialNumber);
  const { modelNumber = '', modelName, isLoading, hasFailed } = product;
  // Without a model number, a look-up that has ended without failing raises the alert. A failure
  // gets a note with a retry instead, and a model number without a name gets the no-results text.
  useNotFoundAlert(!modelNumber && !isLoading && !hasFailed);

  // Takes the serial number as an argument, because right after setSerialNumber the serialNumber
  // of this render is still the old one.
  const openWarranty = (serial: string) =>
    navigation.navigate(CatalogRoutes.Warranty, { serialNumber: serial, modelNumber });

  const missing = t('product.errors.missingModelData');
  return (
    <Page
      ground={<Background yPosition={0.4} />}
      isLoading={isLoading}
      contentStyle={styles.content}
      scrollProps={{ testID: 'ProductScrollView' }}
    >
      {modelName ? (
        <>
          <ProductHeader
            product={product}
            serialNumber={product.isSerialValid ? serialNumber : ''}
            onEnterSerial={() => askSerialFor('header')}
          />
          <ProductLinks
            product={product}
            literature={literature}
            customer={customer}
            serialNumber={serialNumber}
            isScanned={given.barcodeScanner}
            onWarranty={() => (product.isSerialValid ? openWarranty(serialNumber) : askSerialFor('warranty'))}
          />
        </>
      ) : (
        !isLoading &&
        (hasFailed ? (
          <FailureNote message={missing} onRetry={product.retry} />
        ) : (
          modelNumber !== '' && <NoResults noResultsMsg={missing} />
        ))
      )}
      {serialWantedFor && (
        <SerialDialog
          modelNumber={modelNumber}
          firstText={serialNumber}
          onClose={() => askSerialFor(undefined)}
          onMismatch={() => setSerialNumber('')}
          onAccept={(serial) => {
            // Kept even when the warranty opens next, so that the header and the look-ups have the
            // number when the user comes back.
            setSerialNumber(serial);
            if (serialWantedFor === 'warranty') openWarranty(serial);
          }}
        />
      )}
    </Page>
  );
}

function useNotFoundAlert(isNotFound: boolean) {
  // The alert waits until the screen is in front. If the user leaves and returns while there is
  // still no product, it turns true again and the alert is repeated.
  const isDue = useIsFocused() && isNotFound;
  // Depends on isDue alone, so further renders while it stays true don't stack up alerts.
  useEffect(() => {
    if (!isDue) return;
    showAlert(t('product.serial.notFoundModelNumber.title'), t('product.serial.notFoundModelNumber.description'), [
      { text: t('product.serial.notFoundModelNumber.ok'), onPress: goHome },
    ]);
  }, [isDue]);
}

const styles = StyleSheet.create({ content: { gap: 8 } });
