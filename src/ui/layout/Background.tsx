import { Image, StyleSheet, View } from 'react-native';
import { theme } from '../theme/theme';

type Props = {
  topColor?: string;
  bottomColor?: string;
  /** Where the edge between the two colours meets the right side, as a part of the height. */
  yPosition?: number;
  /** Lets the pattern of equipment signs show through the upper part. */
  image?: boolean;
};

const { colors } = theme;

/** A page's ground: two colours that meet in a slanted edge. Put it first, with the screen's content after it. */
export function Background({
  topColor = colors.white,
  bottomColor = colors.grey[100],
  yPosition = 0.3,
  image = false,
}: Props) {
  const top = image ? colors.transparent : topColor;
  return (
    <View style={styles.ground} pointerEvents="none">
      {image && (
        <Image
          source={require('@/shared/assets/images/common/home-pattern.png')}
          resizeMode="cover"
          style={styles.pattern}
        />
      )}
      {/* Twice as large as the page, so that its centre, through which the edge runs, lies on the page's right side. */}
      <View
        style={[
          styles.planes,
          { top: `${(yPosition - 1) * 100}%` },
          { backgroundImage: `linear-gradient(30deg, ${bottomColor} 50%, ${top} 50%)` },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: colors.white },
  pattern: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', opacity: 0.45 },
  planes: { position: 'absolute', left: 0, width: '200%', height: '200%' },
});
