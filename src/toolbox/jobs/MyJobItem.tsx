/*
 * Turns a saved item into a row that opens it, with a delete button beside it. `describe` first
 * brings the different saved forms into one `Row`, and `MyJobItem` draws that without knowing
 * which form it was. Opening navigates from here, while deleting is left to the parent, which
 * knows the item's position.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { navigate } from '@/core/navigation/navigate';
import { CatalogRoutes, LiteratureDocsTipsRoutes } from '@/core/navigation/routes';
import type { JobItem } from '@/core/store/jobsSlice';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { IconMapping } from '@/ui/viewers/IconMapping';

/**
 * `fileType` also decides about the icon: undefined, as for parts, draws none, while an empty
 * string still draws one.
 */
type Row = { title?: string; details: { label: string; value?: string }[]; fileType?: string; open: () => void };

/** Screens save parts in different forms. What is neither part nor document shows no row, but keeps its place. */
function describe({ modelNumber, productName, partNumber, partDesc, ...item }: JobItem): Row | undefined {
  // The part number is tested first, so an item with both a part number and an `assetUrl` is shown
  // as a part.
  if (partNumber) {
    const open = () => navigate(CatalogRoutes.Parts, { modelNumber, productName });
    if (partDesc) {
      return { title: partNumber, details: [{ label: t('myJobs.itemSubTitle.partDesc'), value: partDesc }], open };
    }
    // Without a description the part number moves from the title to a detail line, and `name`
    // becomes the title. A missing `itemNumber` still leaves its label, with nothing after it.
    const details = [
      { label: `${t('myJobs.itemSubTitle.part')} #`, value: partNumber },
      { label: `${t('myJobs.itemSubTitle.item')} #`, value: item.itemNumber },
    ];
    return { title: item.name, details, open };
  }
  const { title, assetUrl, assetType, type } = item;
  // A document can't be opened without its address, so it gets no row at all.
  if (!assetUrl) return undefined;
  return {
    title,
    details: [],
    fileType: assetType ?? '',
    // The viewer receives `assetType` as it was saved, possibly undefined. Only the icon gets the
    // empty string in its place.
    open: () =>
      navigate(LiteratureDocsTipsRoutes.AssetViewerScreen, {
        fileExtension: assetType,
        assetUrl,
        screenTitle: title,
        type,
      }),
  };
}

/** A part or a document of a job. */
export function MyJobItem({ item, onDelete }: { item: JobItem; onDelete: () => void }) {
  const row = describe(item);
  // Returning null here, rather than filtering the list beforehand, is what leaves the positions
  // of the other items unchanged.
  if (!row) return null;

  return (
    <View style={styles.row}>
      <Pressable
        accessibilityRole="button"
        onPress={row.open}
        testID="jobItem"
        style={({ pressed }) => [styles.item, pressed && styles.pressed]}
      >
        {row.fileType !== undefined && <IconMapping fileType={row.fileType} size={28} />}
        <View style={styles.texts} testID="viewColumn">
          <Text size="h4" face="medium" leading="label" numberOfLines={5}>
            {row.title}
          </Text>
          {row.details.map(({ label, value }, line) => (
            <Text key={label} size="h5" color="secondaryDark">
              <Text face="bold" testID="subItem">
                {label}
              </Text>{' '}
              <Text testID={`subItemData${line}`}>{value}</Text>
            </Text>
          ))}
        </View>
      </Pressable>
      <Button
        label={t('myJobsAccordion.deleteButton')}
        type={ButtonType.text}
        size={SizeProps.small}
        contentStyle={styles.delete}
        onPress={onDelete}
        testID="deleteBtn"
      />
    </View>
  );
}

const { colors } = theme;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderBottomWidth: 1,
    borderBottomColor: colors.grey[200],
  },
  item: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, paddingVertical: 8 },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, gap: 2 },
  delete: { paddingHorizontal: 0 },
});
