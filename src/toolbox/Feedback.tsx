/*
 * Collects a message in a form, checks it and sends it. What was typed lives in form, and each
 * render derives from it the message to send and its errors, while touched decides which of these
 * errors are visible. Sending reveals them all and stops at the first wrong field, or else runs
 * the request as a task that locks the inputs. The outcome ends up in a dialog on this screen, or
 * in an alert if the request fails after the user has left.
 */
import { useIsFocused } from '@react-navigation/native';
import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, type TextInput as SystemInput, View } from 'react-native';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { goHome } from '@/core/navigation/navigate';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { Button } from '@/ui/buttons/Button';
import { showAlert } from '@/ui/dialogs/alert';
import { StatusModal } from '@/ui/dialogs/StatusModal';
import { useTask } from '@/ui/helpers/useTask';
import { ErrorLine } from '@/ui/inputs/ErrorLine';
import type { FieldProps } from '@/ui/inputs/Field';
import { Select } from '@/ui/inputs/Select';
import { TextInput } from '@/ui/inputs/TextInput';
import { Background } from '@/ui/layout/Background';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { checkFeedback, type Feedback as FeedbackForm, firstFeedback, issueTypes } from './feedback/feedbackRules';
import { onSubmitFeedbackScreenUtil } from './feedback/onSubmitFeedbackScreenUtil';

type FieldName = keyof FeedbackForm;

/**
 * The inputs of one line, in the order in which they stand on the screen and in which the
 * keyboard's key steps through them. The issue type and the comment are excluded by the type
 * because they are built differently further down.
 */
const fields: ({ name: Exclude<FieldName, 'issueType' | 'comment'>; errorID: string } & FieldProps)[] = [
  {
    name: 'name',
    errorID: 'nameError',
    placeholder: t('feedback.name'),
    accessibilityLabel: t('feedback.a11y.feedbackLabelName'),
    accessibilityHint: t('feedback.a11y.feedbackNameHint'),
    autoCapitalize: 'words',
    autoComplete: 'name',
    maxLength: 30,
    testID: 'nameInput',
  },
  {
    name: 'email',
    errorID: 'emailError',
    placeholder: t('feedback.emailAddress'),
    accessibilityLabel: t('feedback.a11y.feedbackLabelEmail'),
    accessibilityHint: t('feedback.a11y.feedbackEmailHint'),
    autoCapitalize: 'none',
    autoComplete: 'email',
    keyboardType: 'email-address',
    maxLength: 100,
    testID: 'emailAddressInput',
  },
  {
    name: 'userID',
    errorID: 'userIDError',
    placeholder: t('feedback.hvacOrUserId'),
    accessibilityLabel: t('feedback.a11y.feedbackLabelUserId'),
    accessibilityHint: t('feedback.a11y.feedbackUserIdHint'),
    autoCapitalize: 'none',
    testID: 'userIdInput',
  },
];

/**
 * Shared by the dialog and the alert, so a failure reads the same wherever the user is.
 */
const failure = {
  title: t('global.errorMessage.title').trim(),
  message: `${t('global.errorMessage.message')}\n\n${t('global.errorMessage.feedbackSubmission')}`,
};

/** A message to the maker of the app. What was typed stays until it has arrived. */
export function Feedback() {
  const navigation = useAppNavigation();
  // The result's button leads home, which is no way for somebody who is on another screen by then.
  const isFocused = useIsFocused();
  // The function runs for the first render only. Details of the user that change later do not
  // overwrite what has been typed.
  const [form, setForm] = useState(() => firstFeedback(getState().user.userDetails));
  /** A field says what is wrong with it once it has been left. */
  const [touched, setTouched] = useState<readonly FieldName[]>([]);
  const { isRunning: isSending, run } = useTask();
  // Undefined means that there is no outcome to tell, and the dialog stays closed.
  const [result, setResult] = useState<'sent' | 'failed'>();

  // Filled by the ref callbacks below, under the name of the field. React passes null when an
  // input goes away, and the issue type registers nothing, so readers have to use "?.".
  const inputs = useRef<Partial<Record<FieldName, ComponentRef<typeof SystemInput> | null>>>({});
  // Phones' keyboards add a blank after a word.
  const message = { ...form, email: form.email.trim() };
  // The check gets the trimmed message, the same one that is sent. An address with a blank behind
  // it is therefore judged without the blank, while the input still shows it.
  const errors = checkFeedback(message);
  // While a mail address is typed for the first time this gives '', however incomplete it is. Its
  // error appears after the blur. FieldError and the border compare with '', so a right field must
  // have '' as its error.
  const errorOf = (name: FieldName) => (touched.includes(name) ? errors[name] : '');
  // Builds on the latest state rather than on this render's form, so two changes before the next
  // render both survive.
  const change = (name: FieldName, value: string) => setForm((before) => ({ ...before, [name]: value }));
  // A name may get into the list twice. That does not matter, as the list is only asked whether it
  // includes a name.
  const touch = (name: FieldName) => setTouched((before) => [...before, name]);

  const send = async () => {
    logAnalyticsEvent(eventNames.sendFeedback);
    // The order of the keys comes from firstFeedback and decides which wrong field counts as the
    // first.
    const names = Object.keys(form) as FieldName[];
    // Fields that were never visited show their errors too. This has to happen before the return
    // below, or a press on the button could end without any visible reason.
    setTouched(names);
    // Reads errors and not errorOf: the touched names set above arrive with the next render, and
    // until then errorOf still gives '' for an unvisited field.
    const firstWrong = names.find((name) => errors[name]);
    // On a small phone its message may stand above the screen's edge.
    if (firstWrong) return inputs.current[firstWrong]?.focus();
    // The focus is asked of navigation when the request fails. The isFocused of this render is as
    // old as the press and would still say that the user is here. Success only sets the result,
    // which the dialog shows as long as the screen is in front. The rejection is handled here, so
    // the task ends normally either way.
    await run(() =>
      onSubmitFeedbackScreenUtil(message).then(
        () => setResult('sent'),
        () => (navigation.isFocused() ? setResult('failed') : void showAlert(failure.title, failure.message)),
      ),
    );
  };

  // After a failure the form stays as it was, ready for another try. The result read here is still
  // the one of this render, although it has just been cleared.
  const close = () => {
    setResult(undefined);
    if (result === 'sent') goHome();
  };

  // The submit key moves to the next entry of fields: from the name (index 0) to the email, and
  // from the user ID (index 2) to the comment, since there is no entry 3. With submitBehavior
  // "submit" the input does not blur by itself, so the keyboard stays up on the way. The dialog
  // needs both a result and the focus.
  return (
    <Page isForm ground={<Background />} isLoading={isSending} contentStyle={styles.content}>
      <Text size="h2" face="bold">
        {t('feedback.title')}
      </Text>
      <Text size="h4" color="secondaryText" leading="paragraph">
        {t('feedback.description')}
      </Text>
      <View style={styles.card}>
        <Text size="h4" face="bold" leading="paragraph">
          {t('feedback.subDescription')}
        </Text>
        {fields.map(({ name, errorID, ...field }, index) => (
          <View key={name} style={styles.field}>
            <TextInput
              {...field}
              ref={(input) => {
                inputs.current[name] = input;
              }}
              onSubmitEditing={() => inputs.current[fields[index + 1]?.name ?? 'comment']?.focus()}
              submitBehavior="submit"
              value={form[name]}
              onChangeText={(typed) => change(name, typed)}
              onBlur={() => touch(name)}
              autoCorrect={false}
              disabled={isSending}
              error={Boolean(errorOf(name))}
            />
            <FieldError text={errorOf(name)} testID={errorID} />
          </View>
        ))}
        <View style={styles.field}>
          <Select
            selectList={issueTypes}
            placeholder={t('feedback.selectIssueType')}
            onChange={(type) => {
              // Choosing counts as leaving the field, as no blur is listened to here. Both updates
              // land in the same render, so no error for the old value flashes up.
              change('issueType', type);
              touch('issueType');
            }}
            style={[styles.types, errorOf('issueType') !== '' && styles.wrong]}
          />
          <FieldError text={errorOf('issueType')} testID="issueTypeError" />
        </View>
        <View style={styles.field}>
          <TextInput
            ref={(input) => {
              // Registered by hand, because the submit key of the last line input looks for this
              // name. Here the return key starts a new line instead.
              inputs.current.comment = input;
            }}
            placeholder={t('feedback.commentsOrQuestions')}
            accessibilityLabel={t('feedback.a11y.feedbackLabelComment')}
            accessibilityHint={t('feedback.a11y.feedbackCommentHint')}
            autoCapitalize="none"
            maxLength={2500}
            multiline
            returnKeyType="default"
            value={form.comment}
            onChangeText={(typed) => change('comment', typed)}
            onBlur={() => touch('comment')}
            disabled={isSending}
            error={Boolean(errorOf('comment'))}
            style={styles.comment}
            inputStyle={styles.commentText}
            testID="commentInput"
          />
          <FieldError text={errorOf('comment')} testID="commentError" />
        </View>
        <Button label={t('feedback.send')} disabled={isSending} fullWidth onPress={send} testID="sendButton" />
      </View>
      <StatusModal
        isVisible={isFocused && result !== undefined}
        {...(result === 'failed' ? failure : { title: t('modals.message.messageSent') })}
        modalTitleStyle={styles.toTheLeft}
        modalDescriptionStyle={styles.toTheLeft}
        actions={{ primary: { label: t('modals.buttonLabel.ok'), action: close } }}
      />
    </Page>
  );
}

/**
 * Renders nothing at all without a text. Even an empty View would be a child of the field and add
 * its gap of 4.
 */
const FieldError = ({ text, testID }: { text: string; testID: string }) =>
  text !== '' && (
    <View testID={testID}>
      <ErrorLine text={text} />
    </View>
  );

const { colors } = theme;

/**
 * In the select's style list, wrong comes after types, so its red border of 2 replaces the grey
 * one of 1. The text of the tall comment box would be centred on Android without
 * textAlignVertical.
 */
const styles = StyleSheet.create({
  content: { gap: 12, paddingVertical: 24 },
  card: { ...theme.cardStyle, gap: 12, marginTop: 12, padding: 16 },
  field: { gap: 4 },
  // As the fields around it.
  types: {
    borderWidth: 1,
    borderColor: colors.grey[300],
    borderRadius: theme.borderRadius / 2,
    shadowOpacity: 0,
    elevation: 0,
  },
  wrong: { borderWidth: 2, borderColor: colors.red },
  comment: { height: 160 },
  commentText: { paddingVertical: 14, textAlignVertical: 'top' },
  toTheLeft: { alignSelf: 'stretch', textAlign: 'left' },
});
