/*
 * Lists the branches that came with the route, one card each, under a header that names the part
 * and can save it to a job. The screen sends no request, so it shows the stock as it was when the
 * user opened it. The list scrolls together with its header.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import type { CatalogRoutes } from '@/core/navigation/routes';
import { useAppDispatch } from '@/core/store/hooks';
import { toggleMyJobsModal } from '@/core/store/jobsSlice';
import { t } from '@/core/texts/i18n';
import { Button } from '@/ui/buttons/Button';
import { Background } from '@/ui/layout/Background';
import { Page } from '@/ui/layout/Page';
import { PageList } from '@/ui/layout/PageList';
import { Text } from '@/ui/Text';
import { Fact } from '../Fact';
import { PartAvailabilityItem } from './PartAvailabilityItem';

/** Which branches of the user's distributor have a part. */
export function PartsAvailabilityScreen({ route }: ScreenProps<typeof CatalogRoutes.PartsAvailability>) {
  // The route's productName holds the description of the part, not the name of the unit;
  // ListedPart fills it that way. It is renamed here because the job entry expects it as partDesc.
  const { productName: partDesc, itemNo, partNo, partsList } = route.params;
  const dispatch = useAppDispatch();

  // The header doesn't depend on the branches, so the part can be saved to a job even when
  // partsList is empty.
  const header = (
    <View style={styles.header}>
      <View style={styles.part}>
        <Text size="h2" face="bold">
          {partDesc}
        </Text>
        <Fact label={`${t('parts.partsAvailability.ItemLabel')} #:  `} value={itemNo} />
        <Fact label={`${t('parts.partsAvailability.PartLabel')} #:   `} value={partNo} />
      </View>
      <Button
        label={t('parts.partsAvailability.btnLabel')}
        contentStyle={styles.save}
        testID="saveToJob"
        onPress={() => dispatch(toggleMyJobsModal({ partDesc, partNumber: partNo }))}
      />
    </View>
  );

  return (
    <Page layout="bare" ground={<Background yPosition={0.25} />}>
      <PageList
        data={partsList}
        renderItem={({ item }) => <PartAvailabilityItem branch={item} />}
        ListHeaderComponent={header}
        contentContainerStyle={styles.list}
      />
    </Page>
  );
}

/**
 * The part's column takes the width that the button leaves, so a long description wraps beside it.
 */
const styles = StyleSheet.create({
  list: { padding: 16, gap: 12 },
  header: { flexDirection: 'row', gap: 12, marginBottom: 4 },
  part: { flex: 1, gap: 4 },
  save: { height: 35, paddingHorizontal: 16 },
});
