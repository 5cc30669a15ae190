import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { type JobItem, toggleMyJobsModal } from '@/core/store/jobsSlice';
import { t } from '@/core/texts/i18n';
import { dial } from '@/platform/outsideLinks';
import { getFavoriteStore } from '@/server/user/favoriteStore';
import { Accordion } from '@/ui/layout/Accordion';
import { CaptionedTiles, type TileAction } from '../CaptionedTiles';
import { Fact } from '../Fact';

type Props = {
  title: string;
  /** Side by side. Those without a value are left out. */
  facts: { label: string; value?: string }[];
  subTitle?: ReactNode;
  /** The part as a job keeps it. */
  jobItem: JobItem;
  /** They follow the two that every part has. */
  moreTiles?: TileAction[];
  onExpanded?: (isOpen: boolean) => void;
};

/** One part. It opens to what can be done with it: order it from the favourite store, save it to a job, and more. */
export function PartItem({ title, facts, subTitle, jobItem, moreTiles = [], onExpanded }: Props) {
  const dispatch = useAppDispatch();
  const phone = useAppSelector(getFavoriteStore)?.phone;

  const tiles: TileAction[] = [
    { caption: t('parts.partItem.callToOrder'), icon: 'CallToOrder', onPress: phone ? () => dial(phone) : undefined },
    { caption: t('parts.partItem.saveToJob'), icon: 'AddToJob', onPress: () => dispatch(toggleMyJobsModal(jobItem)) },
    ...moreTiles,
  ];

  const description = (
    <View style={styles.description} testID="partCard">
      <View style={styles.facts}>
        {facts.map(({ label, value }) =>
          value ? <Fact key={label} label={`${label}: `} value={value} style={styles.fact} /> : null,
        )}
      </View>
      {subTitle}
    </View>
  );

  return (
    <Accordion title={title} description={description} onExpanded={onExpanded}>
      <CaptionedTiles tiles={tiles} />
    </Accordion>
  );
}

const styles = StyleSheet.create({
  description: { gap: 6, marginTop: 4 },
  facts: { flexDirection: 'row' },
  fact: { flex: 1 },
});
