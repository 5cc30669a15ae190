/*
 * Draws a document as a row of the literature list, and grey shapes that hold the place of such
 * rows. Both use the same row and text styles, so that padding, icon column and dividing line
 * agree. The row only shows and reports a tap; the shapes take no props and are memoized, so a
 * parent that renders again doesn't redraw them.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { IconMapping } from '@/ui/viewers/IconMapping';
import type { LiteratureHistoryItem } from './literatureHistorySlice';
import { printDate } from './printDate';

/**
 * The address is left out because the row doesn't open anything itself. The caller, who has it,
 * does so in `onPress`.
 */
type Props = Omit<LiteratureHistoryItem, 'url'> & { onPress: () => void };

/**
 * The prop is renamed to `printed`, since under its own name it would hide the imported function
 * `printDate` that formats it.
 */
export const LiteratureItem = ({ title, printDate: printed, category, fileType, onPress }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityHint={t('literature.a11y.literatureItemHint')}
    onPress={onPress}
    testID="itemID"
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <IconMapping fileType={fileType} size={32} />
    <View style={styles.texts}>
      <Text size="h4" face="medium" leading="label" testID="titleText">
        {title}
      </Text>
      <View style={styles.details}>
        <Text size="p" color="secondaryDark" tabular testID="dateText">
          {printDate(printed)}
        </Text>
        <Text size="p" color="secondaryDark" style={styles.category} testID="categoryText">
          {category}
        </Text>
      </View>
    </View>
  </Pressable>
);

/** Widths of the lines in place of the first rows' texts. */
const shapes = [['92%', '60%'], ['84%', '48%'], ['70%'], ['88%', '55%'], ['64%'], ['90%', '40%']] as const;

/** Stands where rows will be. */
export const RowShapes = memo(() => (
  <View accessible={false}>
    {shapes.map((lines) => (
      <View key={lines[0]} style={styles.row}>
        <View style={[styles.shape, styles.icon]} />
        <View style={styles.texts}>
          {lines.map((width) => (
            <View key={width} style={[styles.shape, styles.titleShape, { width }]} />
          ))}
          <View style={[styles.shape, styles.detailShape]} />
        </View>
      </View>
    ))}
  </View>
));

const { colors } = theme;

/**
 * The shapes follow the size of real rows: the icon is 32 like the one in the row, and each title
 * line takes 14 + 3 + 3 = 20 points. With two such lines and the detail shape, 10 + 7 + 3 = 20,
 * the texts are 60 points high, and 89 with padding and border.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 14,
    paddingVertical: 14,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.grey[200],
    backgroundColor: colors.white,
  },
  pressed: { backgroundColor: colors.grey[100] },
  texts: { flex: 1 },
  details: { flexDirection: 'row', gap: 16, marginTop: 4 },
  category: { flexShrink: 1 },

  shape: { borderRadius: 4, backgroundColor: colors.grey[110] },
  icon: { width: 32, height: 32 },
  titleShape: { height: 14, marginVertical: 3 },
  detailShape: { width: 140, height: 10, marginTop: 7, marginBottom: 3 },
});
