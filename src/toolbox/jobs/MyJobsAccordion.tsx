/*
 * Shows one job as an accordion of its items, with a button that closes or reopens the job. Items
 * and jobs are both addressed by position: the parent is told which item to delete, while the
 * change of the job's state is dispatched from here.
 */
import { StyleSheet, View } from 'react-native';
import { logEventData } from '@/core/analytics/events';
import { useAppDispatch } from '@/core/store/hooks';
import { archiveJob, type Job, reopenJob } from '@/core/store/jobsSlice';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { coverTaps } from '@/ui/dialogs/DialogLayer';
import { Accordion } from '@/ui/layout/Accordion';
import { MyJobItem } from './MyJobItem';

type Props = {
  job: Job;
  /** Among all jobs. */
  position: number;
  /**
   * Gets the index within this job's `items`. Items that draw no row count too, so it can be
   * higher than the row's place on the screen.
   */
  onDelete: (itemPosition: number) => void;
};

/** A job with what was saved to it. It opens at a tap on its name. */
export function MyJobsAccordion({ job: { name, archived, items }, position, onDelete }: Props) {
  const dispatch = useAppDispatch();
  const label = archived ? t('myJobsAccordion.openJob') : t('myJobsAccordion.closeJob');

  return (
    <Accordion title={name}>
      <View style={styles.items}>
        {items.map((item, itemPosition) => (
          <MyJobItem key={itemPosition} item={item} onDelete={() => onDelete(itemPosition)} />
        ))}
      </View>
      <Button
        label={label}
        type={ButtonType.secondary}
        size={SizeProps.small}
        style={styles.button}
        contentStyle={styles.buttonContent}
        onPress={() => {
          // `label` was set in this render, so the log names the action that was tapped, not the
          // one offered after the dispatch.
          logEventData(label);
          coverTaps();
          dispatch(archived ? reopenJob(position) : archiveJob(position));
        }}
        testID="myjobsBtn"
      />
    </Accordion>
  );
}

const styles = StyleSheet.create({
  // The rows have space enough of their own below the card's line.
  items: { marginTop: -16, marginBottom: 12 },
  button: { alignSelf: 'flex-end' },
  buttonContent: { paddingHorizontal: 16 },
});
