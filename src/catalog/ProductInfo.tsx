/*
 * Turns what a unit reports about itself into tiles that lead to other screens. The model and
 * serial number go into a product look-up, whose `literatureText` feeds the literature look-up,
 * and both results decide where the tiles lead and which of them are open. A tile whose
 * destination isn't known yet gets no `onPress`, which `CaptionedTiles` shows in grey. A press
 * logs its event and then navigates.
 */
import { StyleSheet, View } from 'react-native';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { constants } from '@/core/constants';
import { navigate } from '@/core/navigation/navigate';
import { CatalogRoutes, type Destination, LiteratureDocsTipsRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import type { LiteratureSearchParams } from '@/server/rest/documentsApi';
import { theme } from '@/ui/theme/theme';
import { CaptionedTiles, type TileAction } from './CaptionedTiles';
import { decodeName } from './decodeName';
import { useGetProductDetails } from './product/useGetProductDetails';
import { useGetProductLiterature } from './product/useGetProductLiterature';

type Props = {
  modelNumber: string;
  productName: string;
  /** Empty when the unit reports none. */
  serialNumber: string;
  /** "Wall Control", "Indoor Unit" or "Outdoor Unit". */
  type: string;
};

/**
 * Gives back a handler and does nothing itself, so it can be called while drawing. The destination
 * is fixed at that moment, and a later answer reaches the tile through the next drawing.
 */
const open =
  (event: string, ...destination: Destination) =>
  () => {
    logAnalyticsEvent(event);
    navigate(...destination);
  };

/**
 * Without a search the result is undefined and not a handler, which keeps the tile disabled.
 */
const openLiterature = (event: string, search?: LiteratureSearchParams) =>
  search && open(event, LiteratureDocsTipsRoutes.Literature, search);

/** A card that leads from a piece of connected equipment to its parts, literature, warranty and data. */
export function ProductInfo({ modelNumber, productName, serialNumber, type }: Props) {
  const product = useGetProductDetails({ serialNumber, modelNumber, isQuiet: true });
  // This look-up depends on the one above: its text comes from the product's answer.
  const literature = useGetProductLiterature(product.literatureText);
  const isWallControl = type === constants.WALL_CONTROL_TYPE;

  // The look-up's number is preferred because it can be fuller: a unit that reports 94KJ24 opens
  // the parts of 94KJ24A003. Until it is there, the reported number is used, so this tile is open
  // from the start.
  const parts: TileAction = {
    caption: t('orbis.productInfo.viewParts'),
    icon: 'Parts',
    onPress: open(eventNames.viewParts, CatalogRoutes.Parts, {
      modelNumber: product.discreetNo ?? modelNumber,
      productName,
    }),
  };
  // The warranty tile needs a valid serial number and gets the model without its final digits:
  // 94KJ24 becomes 94KJ, while KZ139-W ends in a letter and stays whole. Product Data is open at
  // once, but takes its `productURN` from the model family for a wall control and from the
  // product's own urn for other units.
  const others: TileAction[] = [
    {
      caption: t('orbis.productInfo.installationLiterature'),
      icon: 'InstallationLiterature',
      onPress: openLiterature(eventNames.installLiterature, literature.installation),
    },
    {
      caption: t('orbis.productInfo.diagnosticLiterature'),
      icon: 'DiagnosticLiterature',
      onPress: openLiterature(eventNames.diagnosticLiterature, literature.diagnostic),
    },
    {
      caption: t('orbis.productInfo.allLiterature'),
      icon: 'Literature',
      onPress: openLiterature(eventNames.allLiterature, literature.all),
    },
    {
      caption: t('orbis.productInfo.warrantyInformation'),
      icon: 'Warranty',
      onPress: product.isSerialValid
        ? open(eventNames.warrantyInformation, CatalogRoutes.Warranty, {
            serialNumber,
            modelNumber: modelNumber.replace(/\d+$/, ''),
          })
        : undefined,
    },
    {
      caption: t('orbis.productInfo.productData'),
      icon: 'ProductData',
      onPress: open(eventNames.productData, CatalogRoutes.ProductData, {
        modelNumber,
        productURN: isWallControl ? product.modelFamily : product.urn,
        brand: product.brand,
        productName: decodeName(product.modelName),
      }),
    },
  ];

  // A wall control gets the list without the parts tile, so its grid has five tiles and not six.
  return (
    <View style={styles.card} testID="productInfoTiles">
      <CaptionedTiles tiles={isWallControl ? others : [parts, ...others]} tileTestID="productInfoTile" />
    </View>
  );
}

const styles = StyleSheet.create({ card: { ...theme.cardStyle, paddingVertical: 16, paddingHorizontal: 8 } });
