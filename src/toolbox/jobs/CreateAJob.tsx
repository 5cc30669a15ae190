/*
 * Draws the dialog that asks for a new job's name and keeps nothing itself. The text, the error
 * flag and the visibility all come in as props, and each edit or tap goes out through a callback,
 * so the parent decides whether a name will do. The job is not created here.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Button } from '@/ui/buttons/Button';
import { Modal } from '@/ui/dialogs/Modal';
import { ErrorLine } from '@/ui/inputs/ErrorLine';
import { LightInput } from '@/ui/inputs/LightInput';
import { JobDialogTitle } from './JobDialogTitle';

type Props = {
  isVisible: boolean;
  name: string;
  onChangeName: (name: string) => void;
  /**
   * Sets two things at once: the field's error look and the line of text below it.
   */
  isNameMissing: boolean;
  onCreate: () => void;
  onClose: () => void;
};

/** Names a new job, into which something goes at once. */
export const CreateAJob = ({ isVisible, name, onChangeName, isNameMissing, onCreate, onClose }: Props) => (
  <Modal isVisible={isVisible} isDismissable={false}>
    <JobDialogTitle title="Create a Job" onClose={onClose} />
    <View style={styles.field}>
      <LightInput
        value={name}
        onChangeText={onChangeName}
        placeholder="Enter New Job Name"
        accessibilityLabel={t('myJobs.a11y.jobLabel')}
        accessibilityHint={t('myJobs.a11y.jobHint')}
        error={isNameMissing}
      />
      {isNameMissing && <ErrorLine text={t('myJobs.createAJobModal.error')} isOnDark />}
    </View>
    <Button label={t('myJobs.createAJobModal.button')} fullWidth onPress={onCreate} />
  </Modal>
);

const styles = StyleSheet.create({ field: { gap: 4 } });
