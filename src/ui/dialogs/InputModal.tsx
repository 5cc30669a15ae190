/*
 * Keeps the typed text itself and hands it out twice: to `onChange` at each edit, and to whichever
 * button is pressed. It checks nothing; `error` and the `disabled` flags come from the caller, who
 * can work them out in `onChange`. Neither the back key nor the veil closes it, since `Dialog`
 * gets no handler for them, so the ways out are the buttons and the close button.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, ButtonType } from '../buttons/Button';
import { IconButton } from '../buttons/IconButton';
import { Icon } from '../Icon';
import { ErrorLine } from '../inputs/ErrorLine';
import { Field } from '../inputs/Field';
import { kitText } from '../kitTexts';
import { Text } from '../Text';
import { testConstants } from '../testConstants';
import { theme } from '../theme/theme';
import { DialogCard } from './DialogCard';
import { Dialog } from './DialogLayer';

/**
 * `action` receives the text just as typed, without trimming, and the secondary button passes it
 * as well.
 */
type InputAction = { label: string; action: (text: string) => void; disabled?: boolean };

type InputModalProps = {
  /** The text stays while the dialog is hidden. To start empty, draw the dialog only while it is shown. */
  isVisible: boolean;
  title?: string;
  message: string;
  captionText?: string;
  placeholder?: string;
  onChange?: (text: string) => void;
  /**
   * Any text but an empty one marks the field and adds a line below it.
   */
  error?: string;
  /** Both buttons, or none in a notice. */
  actions?: { primary: InputAction; secondary: InputAction };
  /** Shows a success notice in place of field and buttons. */
  successToast?: boolean;
  /** Asks for an e-mail address: everything stands to the left, under a bold title. */
  isContactModal?: boolean;
  showCloseButton?: boolean;
  /**
   * Without it the close button still shows if asked for, but a press has no effect.
   */
  closeAction?: () => void;
};

const { colors, fonts } = theme;

/** A phone's own corrections would put capitals and blanks into an address. */
const emailKeyboard = { inputMode: 'email', autoCapitalize: 'none', autoCorrect: false } as const;

/** Asks for one line of text. */
export function InputModal({
  isVisible,
  title,
  message,
  captionText,
  placeholder,
  onChange,
  error = '',
  actions,
  successToast = false,
  isContactModal = false,
  showCloseButton = false,
  closeAction,
}: InputModalProps) {
  // Lives in this component and not in what the layer draws, which is why hiding the dialog
  // doesn't clear it. Each edit draws this component anew, and `Dialog` then passes the fresh
  // content on under the same key.
  const [text, setText] = useState('');

  // False in a success notice or without `actions`. `DialogCard` then leaves out the footer and
  // the padding above it.
  const buttons = !successToast && actions && (
    <View style={styles.buttons}>
      <Button
        label={actions.primary.label}
        disabled={actions.primary.disabled}
        onPress={() => actions.primary.action(text)}
        fullWidth
        testID={testConstants.PRIMARY_BUTTON}
      />
      <Button
        label={actions.secondary.label}
        disabled={actions.secondary.disabled}
        onPress={() => actions.secondary.action(text)}
        type={ButtonType.text}
        fontSize={16}
        fullWidth
        testID={testConstants.SECONDARY_BUTTON}
      />
    </View>
  );

  const closeButton = showCloseButton && (
    <IconButton
      icon="Close"
      label={kitText('modals.buttonLabel.close')}
      color={colors.grey[300]}
      onPress={() => closeAction?.()}
      testID={testConstants.CLOSE_ACTION}
    />
  );

  // An empty title counts as none: no heading is drawn, and the message names both dialog and
  // field for screen readers.
  return (
    <Dialog isVisible={isVisible}>
      <DialogCard
        label={title || message}
        testID={testConstants.CONTACT_MODAL}
        contentStyle={isContactModal && styles.toTheLeft}
        footer={buttons}
        corner={closeButton}
      >
        {successToast && <Icon name="Success" size={56} color={colors.green} testID={testConstants.SUCCESS_TOAST} />}
        {title ? (
          <Text
            size="h3"
            face={isContactModal ? 'bold' : 'medium'}
            align={isContactModal ? 'left' : 'center'}
            style={isContactModal && styles.contactTitle}
          >
            {title}
          </Text>
        ) : null}
        <Text
          size={isContactModal ? 'h5' : 'h4'}
          face={isContactModal ? 'regular' : 'medium'}
          align={isContactModal ? 'left' : 'center'}
        >
          {message}
        </Text>
        {captionText ? (
          <Text size="h5" face="medium" color="secondaryText">
            {captionText}
          </Text>
        ) : null}
        {!successToast && (
          <View style={styles.input}>
            <Field
              value={text}
              onChangeText={(typed) => {
                // The field shows `text`, so without this step the typed characters would not stay
                // in it.
                setText(typed);
                onChange?.(typed);
              }}
              placeholder={placeholder}
              {...(isContactModal && emailKeyboard)}
              accessibilityLabel={title || message}
              selectionColor={colors.grey[300]}
              error={error !== ''}
              style={styles.field}
              inputStyle={fonts.medium}
            />
            {error !== '' && <ErrorLine text={error} />}
          </View>
        )}
      </DialogCard>
    </Dialog>
  );
}

/**
 * `contactTitle` keeps a left-aligned title from running under the close button. That button
 * reaches 8 + 44 = 52 points into the card, of which the content's padding covers 24; the margin
 * of 32 clears the other 28. `input` stretches because the card doesn't stretch its content. The
 * negative margin takes 8 off the card's lower padding of 24, as the text button below has no
 * visible edge.
 */
const styles = StyleSheet.create({
  toTheLeft: { alignItems: 'flex-start' },
  contactTitle: { marginRight: 32 },
  input: { alignSelf: 'stretch', gap: 8, marginTop: 4 },
  field: { height: 48, minHeight: 48 },
  buttons: { width: '100%', gap: 4, marginBottom: -8 },
});
