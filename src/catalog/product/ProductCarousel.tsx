/*
 * Shows a product's pictures at one fixed square size, and puts several of them into a paging
 * scroll view with dots below. The scroll offset divided by the picture width gives the current
 * page, which in turn picks the highlighted dot.
 */
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { screenDimensions } from '@/ui/helpers/screenDimensions';
import { theme } from '@/ui/theme/theme';

const { colors, spacing } = theme;

// Whole points, or the pages drift away from the pictures.
const ITEM_WIDTH = Math.round((Math.min(screenDimensions.screenWidth, theme.columnStyle.maxWidth) / 2 - spacing) * 0.8);

/** A product's pictures. Several are swiped through, with a dot for each. */
export function ProductCarousel({ addresses }: { addresses: string[] }) {
  // The page nearest to the scroll offset. With pictures 140 wide, an offset of 60 gives 0.43 and
  // page 0, while 80 gives 0.57 and page 1, so the dot changes half-way.
  const [current, setCurrent] = useState(0);
  const pictures = addresses.map((uri, page) => (
    <Image key={page} source={{ uri }} resizeMode="contain" style={styles.square} testID="caurosel-image" />
  ));
  // No addresses give an empty array, which draws nothing.
  if (pictures.length < 2) return pictures;

  return (
    <View style={styles.carousel}>
      <ScrollView
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={50}
        onScroll={({ nativeEvent }) => setCurrent(Math.round(nativeEvent.contentOffset.x / ITEM_WIDTH))}
        style={styles.square}
        testID="carousel"
      >
        {pictures}
      </ScrollView>
      <View style={[styles.square, styles.fades]} />
      <View style={styles.dots}>
        {addresses.map((_, page) => (
          <View
            key={page}
            style={[styles.dot, page === current && styles.currentDot]}
            testID={page === current ? 'active-dot' : 'inactive-dot'}
          />
        ))}
      </View>
    </View>
  );
}

const clear = 'rgba(255, 255, 255, 0)';

/**
 * The pictures, the scroll view and the fade over it share the square style. Paging moves by the
 * width of the scroll view, so a picture of another width would no longer agree with the page.
 */
const styles = StyleSheet.create({
  carousel: { width: ITEM_WIDTH, gap: 4 },
  square: { width: ITEM_WIDTH, height: ITEM_WIDTH, borderRadius: theme.borderRadius },
  fades: {
    position: 'absolute',
    pointerEvents: 'none',
    backgroundImage: `linear-gradient(90deg, #FFF, ${clear} 18%, ${clear} 82%, #FFF)`,
  },
  dots: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing },
  dot: { width: spacing, height: spacing, borderRadius: spacing / 2, backgroundColor: colors.grey[250] },
  currentDot: { backgroundColor: colors.primary },
});
