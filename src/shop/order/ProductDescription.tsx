/*
 * Draws a product's HTML description as native text, lists and tables. descriptionBlocks turns the
 * HTML into blocks, and drawBlock picks the drawing for each. Items and cells hold blocks
 * themselves, so drawItem and drawRow go through drawCell back to drawBlock, and a list inside a
 * table cell works to any depth.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { openAddress } from '@/platform/outsideLinks';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { type Block, descriptionBlocks, type Span } from './descriptionBlocks';

/** The shop's own words about a product. Its HTML is never run: the app draws what it knows of it. */
export function ProductDescription({ productSpecs }: { productSpecs: string }) {
  const blocks = useMemo(() => descriptionBlocks(productSpecs), [productSpecs]);

  return (
    <View style={styles.blocks}>
      <Text size="h3" face="bold" role="heading">
        {t('shopMarlo.productDescription')}
      </Text>
      {blocks.map(drawBlock)}
    </View>
  );
}

/**
 * Handed straight to `map`, so the key is the block's place. That will do, because a new text
 * replaces the blocks as a whole.
 */
function drawBlock(block: Block, key: number) {
  switch (block.kind) {
    case 'text':
      return (
        <Text key={key} size="h5">
          {block.spans.map(drawSpan)}
        </Text>
      );
    case 'list':
      return <View key={key}>{block.items.map((item, place) => drawItem(item, place, block.isNumbered))}</View>;
    case 'table':
      return <View key={key}>{block.rows.map(drawRow)}</View>;
  }
}

/**
 * Items without content are gone before this point, so the numbers have no holes: of three items
 * with an empty second one, the last is "2.".
 */
const drawItem = (item: Block[], place: number, isNumbered: boolean) => (
  <View key={place} style={styles.item}>
    <Text size="h5" style={styles.bullet}>
      {isNumbered ? `${place + 1}.` : '•'}
    </Text>
    {drawCell(item, 0)}
  </View>
);

/**
 * Cells share the width equally, so columns line up only between rows with the same number of
 * cells.
 */
const drawRow = (cells: Block[][], key: number) => (
  <View key={key} style={styles.row}>
    {cells.map(drawCell)}
  </View>
);

const drawCell = (blocks: Block[], key: number) => (
  <View key={key} style={styles.cell}>
    {blocks.map(drawBlock)}
  </View>
);

/**
 * Without a link the spread adds nothing. A link that can't be opened is passed over in silence.
 */
const drawSpan = ({ text, isBold, isItalic, isUnderlined, link }: Span, key: number) => (
  <Text
    key={key}
    face={isBold ? 'bold' : undefined}
    style={[isItalic && styles.italic, (isUnderlined || link !== undefined) && styles.underlined]}
    {...(link && { role: 'link', color: 'primary', onPress: () => openAddress(link).catch(() => {}) })}
  >
    {text}
  </Text>
);

const styles = StyleSheet.create({
  blocks: { gap: 12 },
  item: { flexDirection: 'row', paddingVertical: 2 },
  bullet: { minWidth: 22 },
  row: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.grey[200],
  },
  cell: { flex: 1, gap: 4 },
  italic: { fontStyle: 'italic' },
  underlined: { textDecorationLine: 'underline' },
});
