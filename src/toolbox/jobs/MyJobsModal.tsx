/*
 * Lists the open jobs as radio buttons, with one button to add to the chosen job and one to start
 * a new job. The choice lives in the parent: a tap reports a position, which comes back as
 * `chosen`. Closed jobs are skipped while drawing but not taken out of the array, so that
 * positions stay valid for the store.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Job } from '@/core/store/jobsSlice';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { Modal, ModalActions } from '@/ui/dialogs/Modal';
import { screenDimensions } from '@/ui/helpers/screenDimensions';
import { Radio } from '@/ui/inputs/Radio';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { JobDialogTitle } from './JobDialogTitle';

type Props = {
  isVisible: boolean;
  /**
   * Must be the whole list, closed jobs included. With a closed job at 0 and an open one at 1, the
   * first visible row reports 1. A list filtered beforehand would report 0 and name the closed
   * job.
   */
  jobs: Job[];
  /** A position among all jobs. */
  chosen: number | undefined;
  onChoose: (position: number) => void;
  /**
   * Can't be called from the button while `chosen` is undefined, as the button is then disabled.
   */
  onAdd: () => void;
  onCreateNew: () => void;
  onClose: () => void;
};

/** Asks into which open job something goes. */
export const MyJobsModal = ({ isVisible, jobs, chosen, onChoose, onAdd, onCreateNew, onClose }: Props) => (
  <Modal isVisible={isVisible} isDismissable={false}>
    <JobDialogTitle title={t('myJobs.myJobsModal.title')} onClose={onClose} />
    <ScrollView style={styles.list} accessibilityRole="radiogroup" alwaysBounceVertical={false}>
      {jobs.every(({ archived }) => archived) && (
        <Text size="h4" color="white" style={styles.none}>
          {t('myJobs.myJobsModal.noOpenJobs')}
        </Text>
      )}
      {jobs.map(({ name, archived }, position) =>
        archived ? null : (
          // Jobs are never removed, so a position names one for good.
          <View key={position} style={styles.job}>
            <Radio label={name} isSelected={position === chosen} onPress={() => onChoose(position)} isOnDark />
          </View>
        ),
      )}
    </ScrollView>
    <ModalActions style={isWide ? styles.row : styles.column}>
      <Button
        label={t('myJobs.myJobsModal.createNewJobButton')}
        type={ButtonType.secondaryOnBlack}
        style={isWide ? styles.share : styles.whole}
        contentStyle={styles.button}
        onPress={onCreateNew}
      />
      <Button
        label={t('myJobs.myJobsModal.addToJobButton')}
        disabled={chosen === undefined}
        style={isWide ? styles.share : styles.whole}
        contentStyle={styles.button}
        onPress={onAdd}
      />
    </ModalActions>
  </Modal>
);

/**
 * Worked out once, when the module loads, so a later change of the screen's size doesn't change
 * the layout. At 390 the buttons share a row, at 389 they are stacked.
 */
const isWide = screenDimensions.screenWidth >= 390;
const { colors } = theme;

const styles = StyleSheet.create({
  list: { flexGrow: 0, flexShrink: 1 },
  none: { paddingVertical: 12 },
  job: { paddingVertical: 4, borderBottomWidth: 1, borderBottomColor: colors.grey[400] },
  row: { gap: 12 },
  column: { flexDirection: 'column', gap: 12 },
  share: { flex: 1 },
  whole: { width: '100%' },
  button: { paddingHorizontal: 8 },
});
