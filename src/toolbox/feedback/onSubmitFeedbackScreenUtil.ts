/*
 * Turns a filled feedback form into one GraphQL mutation, adding the build's title and details of
 * the device. It returns nothing on success, so a caller learns the outcome from whether the
 * promise resolves or rejects.
 */
import { getAppName } from '@/core/configuration/config';
import { t } from '@/core/texts/i18n';
import { deviceInfo } from '@/platform/deviceInfo';
import { graphqlClient } from '@/server/connectedSystems/client';
import { orbisMutations } from '@/server/connectedSystems/mutations';
import type { Feedback } from './feedbackRules';

/** How the readers of feedback know the builds. */
const buildTitles: Record<string, string | undefined> = {
  velmora: 'Velmora Wrenchly',
  ostrel: 'Ostrel Wrenchly',
  daxo: 'Daxo Wrenchly',
};
/**
 * An app name that is missing or not in the table gets the general title.
 */
const buildTitle = buildTitles[getAppName() ?? ''] ?? 'NEXO OEM Wrenchly';

/** Sends a user's message to the maker, with what the phone is. Rejects when it didn't arrive. */
export async function onSubmitFeedbackScreenUtil({ name, email, userID, issueType, comment }: Feedback) {
  const { data } = await graphqlClient.mutate({
    mutation: orbisMutations.captureWrmaFeedback,
    fetchPolicy: 'no-cache',
    variables: {
      name,
      userEmail: email,
      dealerId: userID,
      issueType,
      comments: comment,
      subject: `${buildTitle} ${t('feedback.userFeedback')} -- ${issueType} - ${email}`,
      deviceType: deviceInfo.systemName,
      deviceOs: deviceInfo.systemVersion,
      deviceModel: deviceInfo.deviceModel,
      wraVersion: deviceInfo.appVersion(),
    },
  });
  // An answer without a code counts as 200 and so as success. A code of 400 or more becomes an
  // error, although the request itself went through.
  const code = Number(data?.captureWrmaFeedback?.code ?? 200);
  if (code >= 400) throw new Error(`The feedback service answered ${code}`);
}
