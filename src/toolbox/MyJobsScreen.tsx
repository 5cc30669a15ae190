/*
 * Shows open and closed jobs on one page, lets the user remove a saved item after a confirmation,
 * and offers a call to the favourite store. Jobs and phone number come from the Redux store, while
 * the pending deletion lives in local state. An accordion passes up the index of an item, this
 * component adds the index of the job, and the confirmed pair is dispatched. The page for an empty
 * list replaces the sections, the dialog and the call button together.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logEventData } from '@/core/analytics/events';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { allJobsSelector, removeItemFromJob } from '@/core/store/jobsSlice';
import { t } from '@/core/texts/i18n';
import { dial } from '@/platform/outsideLinks';
import { getFavoriteStore } from '@/server/user/favoriteStore';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { Modal, ModalActions, ModalTitle } from '@/ui/dialogs/Modal';
import { Background } from '@/ui/layout/Background';
import { IconDisc } from '@/ui/layout/IconDisc';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { MyJobsAccordion } from './jobs/MyJobsAccordion';

/** What was saved to each job, and the way to order it. */
export function MyJobsScreen() {
  const dispatch = useAppDispatch();
  const jobs = useAppSelector(allJobsSelector);
  const phone = useAppSelector(getFavoriteStore)?.phone;
  // Holds both indexes from the tap on delete until the answer. Undefined means that nothing is
  // being asked, which also hides the dialog.
  const [doomed, setDoomed] = useState<{ jobIndex: number; jobItemIndex: number }>();

  // Placed after the hooks on purpose: a return above them would change the number of hooks
  // between renders once the first job is added.
  if (jobs.length === 0) return <NoJobsMessage />;

  // Serves the No button, a dismissal of the dialog and the end of a removal, so every way out
  // clears the pending item.
  const keep = () => setDoomed(undefined);
  const remove = () => {
    if (doomed) dispatch(removeItemFromJob(doomed));
    keep();
  };
  // An empty section still shows its heading, followed by the text in none. Jobs are sorted into
  // sections while mapping over the full list, so the position handed to onDelete is the store's
  // index. For the archived flags [true, false, true] the open section draws position 1, and the
  // closed one draws 0 and 2.
  const sections = [
    { archived: false, heading: t('myJobs.openJobs'), none: t('myJobs.noInactiveOpenJobs') },
    { archived: true, heading: t('myJobs.closedJobs'), none: t('myJobs.noInactiveClosedJobs') },
  ];

  return (
    <Page
      ground="grey"
      contentStyle={styles.jobs}
      actions={
        <Button
          label={t('myJobsAccordion.callorderBtn')}
          disabled={!phone}
          fullWidth
          onPress={() => {
            logEventData(t('myJobsAccordion.callorderBtn'));
            // The disabled state already blocks a press without a number. The condition also
            // narrows the type, as phone may be undefined.
            if (phone) dial(phone);
          }}
          testID="callToOrderButton"
        />
      }
    >
      {sections.map(({ archived, heading, none }) => (
        <View key={heading}>
          <Text role="heading" size="h2" face="bold" style={styles.heading}>
            {heading}
          </Text>
          {jobs.map((job, position) =>
            job.archived === archived ? (
              <MyJobsAccordion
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
      <Modal isVisible={doomed !== undefined} onDismiss={keep}>
        <ModalTitle align="center">{t('myJobs.closeJobModal.title')}</ModalTitle>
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
    </Page>
  );
}

/**
 * Passes its own background to Page as the ground, where the filled list asks for plain grey.
 */
const NoJobsMessage = () => (
  <Page ground={<Background yPosition={0.16} />} contentStyle={styles.empty}>
    <IconDisc name="MyJobs" />
    <Text role="heading" size="h2" face="bold" align="center" style={styles.emptyTitle}>
      {t('myJobs.noJobsAdded.title')}
    </Text>
    <Text size="h4" color="secondaryText" align="center" style={styles.emptyText}>
      {t('myJobs.noJobsAdded.description')}
    </Text>
  </Page>
);

const styles = StyleSheet.create({
  jobs: { gap: 12, paddingTop: 20, paddingBottom: 12 },
  heading: { marginBottom: 12 },
  none: { marginBottom: 12 },

  answers: { gap: 12 },
  answer: { flex: 1 },

  empty: { alignItems: 'center', paddingTop: 120, paddingBottom: 24, paddingHorizontal: 32 },
  emptyTitle: { marginTop: 24, marginBottom: 12 },
  emptyText: { lineHeight: 24 },
});
