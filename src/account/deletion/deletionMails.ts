/*
 * Turns a user's profile into two mails, sent one after the other through `sendMail`: the request
 * to the service's mailbox and the confirmation to the user.
 */
import { config, getAppName } from '@/core/configuration/config';
import { t } from '@/core/texts/i18n';
import type { UserDetails } from '@/server/user/userSlice';
import { sendMail } from './sendMail';

const serviceMailbox = config.DELETE_ACCOUNT_EMAIL ?? '';

/**
 * Uses `||`, so an empty string also becomes 'N/A', as happens with an empty list of brands after
 * `join`.
 */
const orNone = (text: string | undefined) => text || 'N/A';

/** Asks the portal's service to delete the user's account, and then tells the user that it was asked. */
export async function requestDeletion(profile: UserDetails) {
  const { userId, userStatus, firstName, lastname, email = '', phone, company, brands, companyTypes } = profile;
  // Dropping missing parts first avoids a stray space when only one name is known.
  const fromName = [firstName, lastname].filter(Boolean).join(' ');

  // Awaited before the second mail: if the request is rejected, the function ends here and the
  // user gets no confirmation.
  await sendMail({
    toEmail: serviceMailbox,
    fromEmail: email,
    fromName,
    subject: t('deleteAccount.deletionRequestSubject'),
    body: 'Deletion Request',
    template: 'HVAC_Delete_Account_CS',
    bodyVariables: {
      userId,
      companyId: company?.id,
      companyName: company?.name,
      brands: orNone(brands?.map(({ brandName }) => brandName).join(', ')),
      companyTypes: orNone(companyTypes?.map((type) => Object.values(type).join(',')).join(', ')),
      email,
      firstName: orNone(firstName),
      lastName: orNone(lastname),
      phone,
      userStatus,
      mobileApp: getAppName(),
    },
  });
  await sendMail({
    toEmail: email,
    fromEmail: serviceMailbox,
    fromName,
    subject: t('deleteAccount.deletionConfirmationSubject'),
    body: 'Deletion Confirmation',
    template: 'HVAC_Delete_Account_User',
    bodyVariables: { userId: orNone(userId), customerServiceEmail: serviceMailbox },
  });
}
