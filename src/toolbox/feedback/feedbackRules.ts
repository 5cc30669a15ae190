/*
 * Holds the data and rules of the feedback form: its first values, the issues to choose from and
 * the error text for each field. The errors have the same shape as the form, so a message is found
 * under its field's name.
 */
import { getAppName } from '@/core/configuration/config';
import { constants } from '@/core/constants';
import { t } from '@/core/texts/i18n';
import type { UserDetails } from '@/server/user/userSlice';
import { isEmailAddress } from '@/ui/helpers/isEmailAddress';

export type Feedback = { name: string; email: string; userID: string; issueType: string; comment: string };

/** What the app knows about the sender. A guest begins with empty fields. */
export const firstFeedback = (user: UserDetails | null): Feedback => ({
  name: user?.firstName ? [user.firstName, user.lastname].filter(Boolean).join(' ') : '',
  email: user?.email ?? '',
  userID: user?.userId ?? '',
  issueType: '',
  comment: '',
});

const { DAXO, ZUL } = constants.BRANDS;
const hasCustomerSearch = ![DAXO, ZUL].some((brand) => brand === getAppName());

/**
 * Built once at import, so the choices are fixed from then on. The text serves as both label and
 * value, which means the chosen text itself is what gets submitted.
 */
export const issueTypes = t('feedback.issueTypes')
  .filter((type) => hasCustomerSearch || type !== 'Customer Search')
  .map((type) => ({ label: type, value: type }));

/**
 * An empty address gets its own message, so the format is checked only once something was typed.
 */
function emailError(email: string) {
  if (!email) return t('feedback.emailRequiredError');
  return isEmailAddress(email) ? '' : t('feedback.emailInvalidError');
}

/** What is wrong with each field, or an empty text. */
export const checkFeedback = ({ name, email, userID, issueType, comment }: Feedback): Feedback => ({
  name: name ? '' : t('feedback.nameRequiredError'),
  email: emailError(email),
  userID: /^[A-Za-z\d]*$/.test(userID) ? '' : t('feedback.userIdInvalid'),
  issueType: issueType ? '' : t('feedback.issueTypeRequired'),
  comment: comment ? '' : t('feedback.commentRequiredError'),
});
