/*
 * Renders the head of a product's screen, with the texts on the left and the picture at the right.
 * The product comes in as a prop, the system's name from the store. A missing system name or
 * picture leaves its place out, while an empty product name gives way to a general text.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { selectedSystem } from '@/server/connectedSystems/selectors';
import { useGetSystemTypes } from '@/server/connectedSystems/systemTypes';
import { screenDimensions } from '@/ui/helpers/screenDimensions';
import { Text } from '@/ui/Text';
import { ConnectionBadge } from '../ConnectionBadge';
import type { Product } from './useProduct';

export function ProductHeader({ product }: { product: Product }) {
  const { productName, picture, isWallControl, isConnected } = product;
  const systemName = useAppSelector(selectedSystem)?.systemName;
  const { isEcobee, isEcobeeNI, isELT } = useGetSystemTypes(product.systemType);

  return (
    <View style={styles.header}>
      <View style={styles.texts}>
        {systemName ? (
          <Text size="h5" face="medium" color="secondaryDark">
            {systemName}
          </Text>
        ) : null}
        <Text role="heading" size="h2" face="bold">
          {productName || t('orbis.emptyState.emptyBusinessUnit')}
        </Text>
        {isWallControl && (isEcobee || isEcobeeNI || isELT) && <ConnectionBadge isConnected={isConnected} />}
      </View>
      {picture && <Image source={picture} resizeMode="contain" style={isELT ? styles.tall : styles.square} />}
    </View>
  );
}

/**
 * Worked out once, when the module loads, so a later change of the screen's width doesn't reach
 * it. A width of 400 gives 0.3 * (200 - 8) = 57.6.
 */
const side = 0.3 * (screenDimensions.screenWidth / 2 - 8);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 4 },
  texts: { flex: 1, gap: 4 },
  square: { width: side, height: side },
  tall: { width: 85, height: 130 },
});
