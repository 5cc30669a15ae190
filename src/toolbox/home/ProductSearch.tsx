/*
 * Joins the search box, the barcode scanner and the product lookup. Typed and scanned texts both
 * go to `search` of `useProductSearch`, whose suggestions and flags come back to the box. Choosing
 * a suggestion records it, clears the search and navigates to the product. A scanned text is also
 * kept here, because the box has to be filled with it from outside.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { BarcodeRow } from '@/catalog/BarcodeRow';
import { BarcodeScanner } from '@/catalog/BarcodeScanner';
import { isSerial } from '@/catalog/serialNumbers';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { CatalogRoutes } from '@/core/navigation/routes';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useAppDispatch } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { ProgressBar } from '@/ui/dialogs/ProgressBar';
import { StatusModal } from '@/ui/dialogs/StatusModal';
import { Search } from '@/ui/search/Search';
import { Text } from '@/ui/Text';
import { addSearchHistoryItem } from './searchHistorySlice';
import { useProductSearch } from './useProductSearch';

/** Finds a product by a typed or scanned number and opens it. */
export function ProductSearch() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const { suggestions, isSearching, isUnknown, search } = useProductSearch();
  const [isScanning, setIsScanning] = useState(false);
  // The last scan, or undefined once something has been typed or a product opened.
  const [scanned, setScanned] = useState<string>();
  // True from the moment the scanner reports an invalid serial number until the user confirms the
  // message.
  const [isForeign, setIsForeign] = useState(false);

  // Forgets the scan first, so that an old number isn't handed to the box again over what is being
  // typed.
  const searchTyped = (text: string) => {
    setScanned(undefined);
    search(text);
  };
  // Keeps the text for the box as well as searching it; the box only gets it once the lookup has
  // ended.
  const searchScanned = (text: string) => {
    setScanned(text);
    search(text);
  };
  const open = (label: string) => {
    Keyboard.dismiss();
    logAnalyticsEvent(eventNames.homeSearchSelected, { selectedValue: label });
    // The label alone tells a serial from a model number, so an entry of the history opens just as
    // a fresh suggestion does. The history category and the route parameter both rest on this one
    // answer and so can't disagree.
    const isSerialNumber = isSerial(label);
    dispatch(addSearchHistoryItem({ label, category: isSerialNumber ? 'serial' : 'model' }));
    // An empty text makes the hook offer the recent searches, so these and not the old result are
    // there when the user comes back.
    searchTyped('');
    navigation.navigate(CatalogRoutes.Product, isSerialNumber ? { serialNumber: label } : { modelNumber: label });
  };

  return (
    <>
      {isSearching && <ProgressBar />}
      <View style={styles.block}>
        <View>
          <Text role="heading" size="h2" face="bold">
            {t('home.search.heading')}
          </Text>
          <Text size="p" color="secondaryDark" style={styles.subheading}>
            {t('home.search.subheading')}
          </Text>
        </View>
        <Search
          label={t('home.search.placeholderText')}
          typeahead
          useDebounce
          suggestions={suggestions}
          error={isUnknown}
          // The box takes the focus with it, so it waits until the scanner or a product no longer needs the screen.
          value={isSearching || isForeign ? undefined : scanned}
          onSearch={searchTyped}
          onSelectItem={open}
        />
        <BarcodeRow
          onPress={() => {
            logAnalyticsEvent(eventNames.showBarcodeClicked);
            setIsScanning(true);
          }}
        />
      </View>
      {isScanning && (
        <BarcodeScanner
          opensProducts
          navigation={navigation}
          toggle={() => setIsScanning(false)}
          scannedStringCallback={searchScanned}
          onInvalidSerialNumber={() => setIsForeign(true)}
        />
      )}
      <StatusModal
        isVisible={isForeign}
        title={t('home.barcode.unknownSerialNumberTitle')}
        message={t('home.barcode.unknownSerialNumber')}
        actions={{ primary: { label: t('global.ok'), action: () => setIsForeign(false) } }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8, paddingTop: 16, paddingHorizontal: 16 },
  subheading: { lineHeight: 20 },
});
