/*
 * A button and its note dialog share one piece of state, which holds the typed text and also says
 * whether the dialog is open.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Icon } from '@/ui/Icon';
import { theme } from '@/ui/theme/theme';
import { ShareConfigurationNoteModal } from './ConfigurationNoteModal';

/** The header button that shares the configuration report of the furnace on display. */
export function ShareNfcConfig() {
  // Undefined means closed and an empty string means open with nothing typed, so the check below
  // compares with undefined; a test for truth would keep the dialog shut after a press.
  const [note, setNote] = useState<string>();
  return (
    <>
      <Pressable
        style={styles.button}
        accessibilityRole="button"
        accessibilityLabel={t('screens.a11y.sharePDFLabel')}
        accessibilityHint={t('screens.a11y.sharePDFHint')}
        onPress={() => setNote('')}
      >
        <Icon name="ShareSettings" color={theme.colors.white} />
      </Pressable>
      {note !== undefined && (
        <ShareConfigurationNoteModal note={note} setNote={setNote} onClose={() => setNote(undefined)} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
