/*
 * Two dialogs for the note that goes into the shared report. The general one is controlled: it
 * keeps no text of its own, hands accepted edits to its caller and shows what comes back in its
 * props. The other one ties it to the report, where the note stays with the owner of the dialog
 * until sharing puts it in the store.
 */
import { StyleSheet } from 'react-native';
import { useAppDispatch } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { showAlert } from '@/ui/dialogs/alert';
import { ModalType, StatusModal, type StatusModalActions } from '@/ui/dialogs/StatusModal';
import { TextInput } from '@/ui/inputs/TextInput';
import { Text } from '@/ui/Text';
import { setNfcConfigurationNote } from '../../board/nfcSlice';
import { shareConfigurationReport } from './configurationReport';

type Props = {
  title: string;
  text?: string;
  actions?: Omit<StatusModalActions, 'secondary'>;
  characterLimit: number;
  placeholder: string;
  onChange: (text: string) => void;
};

/** Asks for a note of several lines on the screen, but without line breaks. A text over the limit isn't taken. */
export function ConfigurationNoteModal({ title, text = '', actions, characterLimit, placeholder, onChange }: Props) {
  const change = (typed: string) => {
    // Breaks are removed, not replaced by a space, so a pasted "a", break, "b" becomes "ab".
    const note = typed.replace(/\r\n|\n|\r/g, '');
    // The length is taken after the breaks are gone. With a limit of 500, a note of 500 is taken;
    // a paste that leads to 501 is dropped whole, and the field keeps its former text.
    if (note.length <= characterLimit) onChange(note);
  };
  return (
    <StatusModal isVisible modalType={ModalType.default} title={title} actions={actions}>
      <TextInput
        multiline
        numberOfLines={6}
        value={text}
        onChangeText={change}
        placeholder={placeholder}
        accessibilityLabel="configurationText"
        accessibilityHint="configurationHint"
        style={styles.field}
        inputStyle={styles.note}
      />
      <Text
        size="p"
        color="secondaryDark"
        align="right"
        style={styles.counter}
      >{`${text.length}/${characterLimit}`}</Text>
    </StatusModal>
  );
}

type ShareProps = { note: string; setNote: (note: string) => void; onClose: () => void };

/** Asks for a note and shares the configuration report with it. */
export function ShareConfigurationNoteModal({ note, setNote, onClose }: ShareProps) {
  const dispatch = useAppDispatch();
  const share = async () => {
    // This has to come before the share call, which takes its state from the store at the moment
    // it is called.
    dispatch(setNfcConfigurationNote(note));
    onClose();
    if (await shareConfigurationReport()) return;
    showAlert(t('global.errorMessage.title').trim(), t('global.errorMessage.message'));
  };
  return (
    <ConfigurationNoteModal
      title={t('nfc.shareConfig.shareNoteTitle')}
      text={note}
      characterLimit={500}
      placeholder={t('nfc.shareConfig.shareNotePlaceholder')}
      onChange={setNote}
      actions={{
        primary: { label: t(note ? 'nfc.shareConfig.shareNote' : 'nfc.shareConfig.shareWithoutNote'), action: share },
        tertiary: { label: t('bluetooth.newEquipment.cancel'), action: onClose },
      }}
    />
  );
}

/**
 * The field holds six lines of 20 and the padding of 14 above and below, 148 in total. Change
 * these numbers together with those of the note style and numberOfLines.
 */
const styles = StyleSheet.create({
  field: { height: 6 * 20 + 2 * 14 },
  note: { paddingVertical: 14, lineHeight: 20, textAlignVertical: 'top' },
  counter: { marginTop: 4 },
});
