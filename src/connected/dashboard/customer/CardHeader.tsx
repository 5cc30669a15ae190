/*
 * Draws the head of a product card: the name, whatever the caller puts below it, the product's
 * numbers and a picture if there is one. The name comes from the catalog entry, which also helps
 * to choose the picture, so the entry is looked up first. Model, serial number and refrigerant are
 * taken from the product's own record.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import type { ProductRecord } from '@/server/connectedSystems/customerQueries';
import { Text } from '@/ui/Text';
import { useCatalogEntry } from '../../useCatalogEntry';
import { cardPicture } from '../productPicture';

/** A product's name, numbers and picture. The children stand below its name. */
export function CardHeader({ product, children }: { product: ProductRecord; children?: ReactNode }) {
  const entry = useCatalogEntry(product);
  // May come out empty; then no space is kept for it and the texts take the full width.
  const picture = cardPicture(product, entry);

  return (
    <View style={styles.header}>
      <View style={styles.texts}>
        <Text role="heading" size="h3" face="bold" color="primaryExtraDark">
          {entry.productName || t('orbis.emptyState.emptyBusinessUnit')}
        </Text>
        {children}
        <Fact label={t('orbis.customerDetails.model')} value={product.modelNo} />
        <Fact label={t('orbis.customerDetails.serial')} value={product.serialNo} />
        <Fact label={t('orbis.customerDetails.refrigerantType')} value={product.refrigerantType} />
      </View>
      {picture && <Image source={picture} resizeMode="contain" style={styles.picture} testID="productPicture" />}
    </View>
  );
}

/**
 * A value that is null or empty takes its label with it, so no label stands alone.
 */
const Fact = ({ label, value }: { label: string; value: string | null }) =>
  value ? (
    <View style={styles.fact}>
      <Text size="h5" color="secondaryDark">
        {label}
      </Text>
      <Text size="h5" face="medium" selectable style={styles.value}>
        {value}
      </Text>
    </View>
  ) : null;

/**
 * A fact wraps, so a long value moves below its label, and its maximum width keeps it within the
 * column there.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', gap: 8 },
  texts: { flex: 1, gap: 4 },
  fact: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  value: { maxWidth: '100%' },
  picture: { width: 100, height: 100 },
});
