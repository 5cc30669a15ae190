/*
 * Connects the two dialogs to the jobs in the store. The store holds the jobs, the item waiting to
 * be added and which dialog is visible; the typed name, the refusal and the choice are local.
 * Either path ends by adding the waiting item to a job and closing its dialog.
 */
import { useState } from 'react';
import { logEventData } from '@/core/analytics/events';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { addItemToJob, addJob, toggleMyJobsModal, toggleNewJobModal } from '@/core/store/jobsSlice';
import { t } from '@/core/texts/i18n';
import { showAlert } from '@/ui/dialogs/alert';
import { CreateAJob } from './CreateAJob';
import { MyJobsModal } from './MyJobsModal';
import { useStreetAsJobName } from './useStreetAsJobName';

const explainNothingToAdd = () => showAlert(t('myJobs.nothingToAdd.title'), t('myJobs.nothingToAdd.message'));

/** The dialogs that add a part or a document to a job. Any screen opens them by `toggleMyJobsModal` with the item. */
export function MyJobsModals() {
  const dispatch = useAppDispatch();
  const { jobs, itemToBeAdded, myJobsModalVisible, newJobModalVisible } = useAppSelector((state) => state.jobs);
  const streetName = useStreetAsJobName();
  const [typedName, setTypedName] = useState<string>();
  const [isNameRefused, setIsNameRefused] = useState(false);
  const [chosen, setChosen] = useState<number>();

  // Only undefined falls back to the street. A field that was emptied by hand stays empty instead
  // of filling up again.
  const name = typedName ?? streetName;
  // The chosen job may have been closed since.
  const target = chosen !== undefined && jobs[chosen]?.archived === false ? chosen : undefined;

  const add = () => {
    logEventData(t('myJobs.myJobsModal.addToJobButton'));
    // The explanation leaves the dialog open and the choice as it was.
    if (target === undefined || !itemToBeAdded) return explainNothingToAdd();
    dispatch(addItemToJob({ jobIndex: target, jobItem: itemToBeAdded }));
    dispatch(toggleMyJobsModal());
    setChosen(undefined);
  };

  const createAndAdd = () => {
    logEventData(t('myJobs.createAJobModal.button'));
    // Only an empty name is refused, and this comes before the check for an item.
    if (name === '') return setIsNameRefused(true);
    if (!itemToBeAdded) return explainNothingToAdd();
    dispatch(addJob({ name }));
    // `jobs` is still the list of this render, without the new job. With two jobs before, the new
    // one is appended at position 2, which is `jobs.length`.
    dispatch(addItemToJob({ jobIndex: jobs.length, jobItem: itemToBeAdded }));
    dispatch(toggleNewJobModal());
    setTypedName(undefined);
  };

  return (
    <>
      <MyJobsModal
        isVisible={myJobsModalVisible}
        jobs={jobs}
        chosen={target}
        onChoose={setChosen}
        onAdd={add}
        onCreateNew={() => {
          logEventData(t('myJobs.myJobsModal.createNewJobButton'));
          // The waiting item has to outlast this toggle, because `createAndAdd` reads it later.
          dispatch(toggleMyJobsModal());
          dispatch(toggleNewJobModal());
        }}
        onClose={() => dispatch(toggleMyJobsModal())}
      />
      <CreateAJob
        isVisible={newJobModalVisible}
        name={name}
        onChangeName={(text) => {
          setTypedName(text);
          setIsNameRefused(false);
        }}
        isNameMissing={isNameRefused && name === ''}
        onCreate={createAndAdd}
        onClose={() => {
          // A typed name stays for the next opening; only the refusal is forgotten.
          dispatch(toggleNewJobModal());
          setIsNameRefused(false);
        }}
      />
    </>
  );
}
