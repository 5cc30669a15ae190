/*
 * Finds properties by typed text or by a scanned barcode and opens the one that the user taps. The
 * text in the field and the search are separate states: submitting or scanning turns text into a
 * search, and `useGetProperties` works from that search, not from the field. Editing the text
 * drops the search again.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { BarcodeRow } from '@/catalog/BarcodeRow';
import { BarcodeScanner } from '@/catalog/BarcodeScanner';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { OrbisRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import type { PropertyRecord } from '@/server/connectedSystems/customerQueries';
import { selectProperty } from '@/server/connectedSystems/findProperties';
import { IconButton } from '@/ui/buttons/IconButton';
import { LightInput } from '@/ui/inputs/LightInput';
import { Background } from '@/ui/layout/Background';
import { Page } from '@/ui/layout/Page';
import { PageList } from '@/ui/layout/PageList';
import { Text } from '@/ui/Text';
import { ListItemCustomer } from './search/ListItemCustomer';
import { SearchNotes } from './search/SearchNotes';
import { type Search, useGetProperties } from './search/useGetProperties';

const texts = 'orbis.customerSearch';

export function CustomerSearch({ navigation, route }: ScreenProps<typeof OrbisRoutes.CustomerSearch>) {
  const [text, setText] = useState('');
  // Undefined until something is submitted and again after each edit. The notes about the results
  // are drawn only while it is set.
  const [search, setSearch] = useState<Search>();
  const [isScanning, setIsScanning] = useState(false);
  const { searchResults, loading, error } = useGetProperties(route.params?.companyType, search);

  // Clearing goes through here too: an empty string empties the field and drops the search in one
  // step.
  function edit(typed: string) {
    setText(typed);
    setSearch(undefined);
  }

  function submit() {
    // The keyboard's key, the search icon and the retry in the notes all end up here, so this one
    // test keeps an empty field from being searched.
    if (!text) return;
    Keyboard.dismiss();
    logAnalyticsEvent(eventNames.customerSearchSerialNo, { search_term: text });
    // A fresh object even for the same text: React takes it as a changed state, which it wouldn't
    // do for an equal string, so a retry reaches `useGetProperties`.
    setSearch({ searchTerm: text });
  }

  function scan() {
    logAnalyticsEvent(eventNames.customerSearchScanBarcodeClicked);
    // Cleared before the scanner opens: a scan that is given up leaves an empty field and no old
    // search.
    edit('');
    setIsScanning(true);
  }

  function searchScanned(barcode: string) {
    logAnalyticsEvent(eventNames.customerSearchScanBarcode, { barcode });
    setText(barcode);
    // Searches with the argument, because `text` still has its old value until the next render;
    // `submit` would read that one. An empty barcode starts no search.
    if (barcode) setSearch({ searchTerm: barcode });
  }

  function open(property: PropertyRecord) {
    // The route carries no property. The details screen reads the selected one from the store, so
    // it has to be selected before navigating.
    selectProperty(property);
    logAnalyticsEvent(eventNames.customerDetails);
    navigation.navigate(OrbisRoutes.CustomerDetails);
  }

  // An element and not a component declared in here: such a component would be a new type on each
  // render, and the remounted input would lose its focus while the user types.
  const form = (
    <View style={styles.form}>
      <Text role="heading" size="h2" face="bold">
        {t(`${texts}.findACustomer`)}
      </Text>
      <LightInput
        value={text}
        onChangeText={edit}
        onSubmitEditing={submit}
        placeholder={t(`${texts}.searchPlaceHolder`)}
        autoCorrect={false}
        selectTextOnFocus
        returnKeyType="done"
        inputStyle={styles.input}
        left={<IconButton icon="Search" label={t(`${texts}.search`)} onPress={submit} />}
        right={text ? <IconButton icon="close" label={t(`${texts}.clear`)} onPress={() => edit('')} /> : undefined}
      />
      <BarcodeRow onPress={scan} />
      {search && <SearchNotes loading={loading} error={error} count={searchResults.length} onRetry={submit} />}
    </View>
  );

  // The scanner is mounted only while `isScanning` is true. `searchScanned` doesn't reset that
  // flag; only the scanner's call of `toggle` does.
  return (
    <Page layout="bare" ground={<Background yPosition={0.37} />} isLoading={loading}>
      <PageList
        ListHeaderComponent={form}
        data={searchResults}
        renderItem={({ item }) => <ListItemCustomer property={item} onPress={() => open(item)} />}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.list}
      />
      {isScanning && (
        <BarcodeScanner
          navigation={navigation}
          toggle={() => setIsScanning(false)}
          scannedStringCallback={searchScanned}
        />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  list: { padding: 16, gap: 12 },
  form: { gap: 12 },
  input: { paddingHorizontal: 0 },
});
