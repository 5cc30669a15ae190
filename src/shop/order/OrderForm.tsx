/*
 * Shows one product and lets the user pick a variant and type a quantity. The variant on show is
 * worked out on each render from the chosen id, and its model number, price and place in the list
 * all follow from it. Pressing Order hands the typed text to quantityFault and keeps the answer,
 * which marks the input and picks the message under it. Pickup place and stock come from
 * fixedOffer, the same object that sets the upper limit of the check.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Button } from '@/ui/buttons/Button';
import { ErrorLine } from '@/ui/inputs/ErrorLine';
import { Select } from '@/ui/inputs/Select';
import { TextInput } from '@/ui/inputs/TextInput';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import type { Product } from '../api/shopTypes';
import { isAmount } from '../products/price';
import { fixedOffer, quantityFault } from './orderQuantity';
import { ProductPicture } from './ProductPicture';

/** A product with its variants and their prices. Order checks the quantity; nothing leaves the app. */
export function OrderDetails({ product: { title, variants, images } }: { product: Product }) {
  // Undefined until the user picks; the first variant stands in meanwhile.
  const [chosenId, setChosenId] = useState<string>();
  // Kept as the typed text, since a half-typed "1." or an empty field is no number yet. Order
  // pressed at the initial "0" gives minQuantity.
  const [quantity, setQuantity] = useState('0');
  // Changes only when Order is pressed: "11" gives maxQuantity against a stock of 10, and a later
  // press with "3" sets it back to undefined, which clears the message.
  const [fault, setFault] = useState<ReturnType<typeof quantityFault>>();
  // An id that the product doesn't have falls back to the first variant as well. Without any
  // variants this is undefined, and the model number, the selection and the price are left out.
  const variant = variants.nodes.find(({ id }) => id === chosenId) ?? variants.nodes[0];

  return (
    <View style={styles.form}>
      <View style={styles.lines}>
        <Text size="h5" color="lightSlateGrey" selectable>
          {variant?.modelNo}
        </Text>
        <Text size="h2" face="bold" role="heading">
          {title}
        </Text>
      </View>
      <ProductPicture address={images.nodes[0]?.originalSrc} altText={images.nodes[0]?.altText} title={title} />
      {variant && (
        <Select
          selectList={variants.nodes.map(({ id, title: label }) => ({ value: id, label }))}
          selected={variant.id}
          accessibilityLabel={t('shopMarlo.a11y.variant')}
          arrowColor={theme.colors.lightSlateGrey}
          style={styles.variants}
          onChange={(id) => {
            setChosenId(id);
            // A quantity typed for one variant doesn't carry over to the next.
            setQuantity('0');
          }}
        />
      )}
      <View style={styles.lines}>
        {isAmount(variant?.price) && (
          <Text size="h1" face="bold" testID="price">
            {t('shopMarlo.currencyCode') + variant.price}
          </Text>
        )}
        <Text size="p" color="lightSlateGrey">
          {t('shopMarlo.orderShipping')}
        </Text>
      </View>
      <View style={styles.lines}>
        <View style={styles.row}>
          <Text size="h5" face="medium" style={styles.fill}>
            {t('shopMarlo.pickup', fixedOffer)}
          </Text>
          <Text size="h5" color="primary">
            {t('shopMarlo.change')}
          </Text>
        </View>
        <Text size="h5" face="medium" color="greenDark">
          {t('shopMarlo.leftProducts', fixedOffer)}
        </Text>
      </View>
      <View style={styles.lines}>
        <View style={styles.row}>
          <TextInput
            value={quantity}
            onChangeText={setQuantity}
            error={fault !== undefined}
            keyboardType="numeric"
            returnKeyType="done"
            selectTextOnFocus
            accessibilityLabel={t('shopMarlo.a11y.quantity')}
            style={styles.quantity}
            inputStyle={styles.digits}
          />
          <Button
            label={t('shopMarlo.orderButton')}
            style={styles.fill}
            onPress={() => setFault(quantityFault(quantity))}
          />
        </View>
        {fault && <ErrorLine text={t(`shopMarlo.validations.${fault}`)} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 16 },
  lines: { gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  fill: { flex: 1 },
  variants: { borderColor: theme.colors.grey[300], shadowOpacity: 0, elevation: 0 },
  quantity: { width: 88, minHeight: 48 },
  digits: { textAlign: 'center' },
});
