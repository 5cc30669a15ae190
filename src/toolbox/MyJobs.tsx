/*
 * Lists the saved jobs from the store in two sections, open ones first and closed ones after, with
 * a button below that calls the favourite store. Each job is drawn by a JobCard, which reports a
 * wish to delete one of its items back to this component. That wish is kept in local state and
 * opens a yes-or-no dialog. The store changes once the user says yes, and the list follows through
 * the selector. With no jobs at all, an explanatory page takes the place of everything else.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { logEventData } from '@/core/analytics/events';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { allJobsSelector, removeItemFromJob } from '@/core/store/jobsSlice';
import { t } from '@/core/texts/i18n';
import { dial } from '@/platform/outsideLinks';
import { getFavoriteStore } from '@/server/user/favoriteStore';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { Modal, ModalActions, ModalTitle } from '@/ui/dialogs/Modal';
import { ActionPanel } from '@/ui/layout/ActionPanel';
import { Background } from '@/ui/layout/Background';
import { IconDisc } from '@/ui/layout/IconDisc';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { JobCard } from './jobs/JobCard';

/** What was saved to each job, and the way to order it. */
export function MyJobs() {
  const dispatch = useAppDispatch();
  const jobs = useAppSelector(allJobsSelector);
  // Stays undefined while there is no favourite store. A missing and an empty number are treated
  // alike: the call button is disabled.
  const phone = useAppSelector(getFavoriteStore)?.phone;
  // The item the user is asked about, or undefined while no question is open. The dialog's
  // visibility hangs on this value alone, so setting it opens the dialog and clearing it closes
  // it.
  const [doomed, setDoomed] = useState<{ jobIndex: number; jobItemIndex: number }>();

  // This return has to stay below the hooks, because React needs the same hooks in the same order
  // on every render, also when the last job disappears.
  if (jobs.length === 0) return <NoJobs />;

  const keep = () => setDoomed(undefined);
  const remove = () => {
    // The check narrows the type, since the state may be undefined. The pair goes to the store
    // unchanged, so jobIndex has to be a position in the whole job list.
    if (doomed) dispatch(removeItemFromJob(doomed));
    keep();
  };
  // Both sections walk the whole list and draw null for jobs of the other kind instead of
  // filtering first. That keeps position equal to the index in the store: with a closed job at 0
  // and an open one at 1, the open job is drawn first but still reports 1. The heading doubles as
  // the React key, so the two texts must differ.
  const sections = [
    { archived: false, heading: t('myJobs.openJobs'), none: t('myJobs.noInactiveOpenJobs') },
    { archived: true, heading: t('myJobs.closedJobs'), none: t('myJobs.noInactiveClosedJobs') },
  ];

  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.jobs}>
        {sections.map(({ archived, heading, none }) => (
          <View key={heading}>
            <Text role="heading" style={styles.heading}>
              {heading}
            </Text>
            {jobs.map((job, position) =>
              job.archived === archived ? (
                <JobCard
                  key={position}
                  job={job}
                  position={position}
                  onDelete={(jobItemIndex) => setDoomed({ jobIndex: position, jobItemIndex })}
                />
              ) : null,
            )}
            {jobs.every((job) => job.archived !== archived) && (
              <Text size="h4" color="secondaryDark" style={styles.none}>
                {none}
              </Text>
            )}
          </View>
        ))}
      </ScrollView>
      <ActionPanel>
        <Button
          label={t('myJobsAccordion.callorderBtn')}
          disabled={!phone}
          fullWidth
          onPress={() => {
            logEventData(t('myJobsAccordion.callorderBtn'));
            if (phone) dial(phone);
          }}
          testID="callToOrderButton"
        />
      </ActionPanel>
      <Modal isVisible={doomed !== undefined} onDismiss={keep}>
        <ModalTitle style={styles.question}>{t('myJobs.closeJobModal.title')}</ModalTitle>
        <ModalActions style={styles.answers}>
          <Button
            label={t('myJobs.closeJobModal.no')}
            type={ButtonType.secondaryOnBlack}
            style={styles.answer}
            onPress={keep}
          />
          <Button label={t('myJobs.closeJobModal.yes')} style={styles.answer} onPress={remove} />
        </ModalActions>
      </Modal>
    </View>
  );
}

const NoJobs = () => (
  <View style={styles.page}>
    <Background yPosition={0.16} />
    <ScrollView contentContainerStyle={styles.empty}>
      <IconDisc name="MyJobs" />
      <Text role="heading" style={styles.emptyTitle}>
        {t('myJobs.noJobsAdded.title')}
      </Text>
      <Text size="h4" color="secondaryText" align="center" style={styles.emptyText}>
        {t('myJobs.noJobsAdded.description')}
      </Text>
    </ScrollView>
  </View>
);

const { colors, fonts, typography } = theme;
/**
 * Shared by the section headings and the title of the empty page, which each add their own
 * margins.
 */
const heading = { ...typography.h2, ...typography.bold, ...fonts.bold, color: colors.primaryText };

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  jobs: { gap: 12, paddingTop: 20, paddingBottom: 12, paddingHorizontal: 16 },
  heading: { ...heading, marginBottom: 12 },
  none: { marginBottom: 12 },
  question: { textAlign: 'center' },
  answers: { gap: 12 },
  answer: { flex: 1 },

  empty: { alignItems: 'center', paddingTop: 120, paddingBottom: 24, paddingHorizontal: 32 },
  emptyTitle: { ...heading, marginTop: 24, marginBottom: 12, textAlign: 'center' },
  emptyText: { lineHeight: 24 },
});
