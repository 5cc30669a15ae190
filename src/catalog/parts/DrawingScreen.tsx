/*
 * Shows the drawing of a part as a PDF, under a header with the product's name and four numbers.
 * Everything comes from the route; without a drawing link, a message takes the place of both
 * header and viewer.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import type { CatalogRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { NoResults } from '@/ui/layout/NoResults';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { AssetViewer } from '@/ui/viewers/AssetViewer';
import { Fact } from '../Fact';

export function DrawingScreen({ route }: ScreenProps<typeof CatalogRoutes.Drawing>) {
  const { drawURL, productName, itemNumber, modelNumber, serialNumber, partNumber } = route.params;
  if (!drawURL) {
    return (
      <Page>
        <NoResults noResultsMsg={t('drawing.noDataFound')} />
      </Page>
    );
  }

  // Pairs of label and value. The label is also the React key, so the four texts must differ. A
  // missing or empty value is shown as not available instead of being left out.
  const facts = [
    [t('drawing.item'), itemNumber],
    [t('drawing.model'), modelNumber],
    [t('drawing.serial'), serialNumber],
    [t('drawing.part'), partNumber],
  ];
  return (
    <Page layout="bare">
      <View style={styles.header}>
        <Text size="h2" face="bold" style={styles.name}>
          {productName}
        </Text>
        {facts.map(([label, value]) => (
          <Fact key={label} label={`${label} # `} value={value || t('drawing.notAvailable')} />
        ))}
      </View>
      <AssetViewer assetURL={drawURL} assetType="pdf" />
    </Page>
  );
}

const styles = StyleSheet.create({ header: { padding: 16, paddingBottom: 8 }, name: { marginBottom: 4 } });
