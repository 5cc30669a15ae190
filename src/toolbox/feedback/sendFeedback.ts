/*
 * Defines the mutation that delivers feedback and the function that sends it. The form's fields
 * are renamed to the names the server expects and joined by a subject line and details of the
 * device. A request that fails rejects through the await, and an answer with an error code is
 * turned into a rejection as well, so callers have one failure to handle.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';
import { getAppName } from '../../app/configuration/config';
import { t } from '../../app/texts/i18n';
import { deviceInfo } from '../../platform/deviceInfo';
import { graphqlClient } from '../../server/connectedSystems/client';
import type { Feedback } from './feedbackRules';

/**
 * The names must match the variables declared in the mutation below. The type makes each of them a
 * required string, so leaving one out fails at compile time.
 */
type Variables = Record<
  | 'name'
  | 'userEmail'
  | 'dealerId'
  | 'issueType'
  | 'comments'
  | 'subject'
  | 'deviceType'
  | 'deviceOs'
  | 'deviceModel'
  | 'wraVersion',
  string
>;

/**
 * The schema lets the message fields be null but demands the four device fields, marked with an
 * exclamation mark. Both the result and its code are typed as nullable, which is why the sender
 * reads them with a fallback.
 */
const captureWrmaFeedback: TypedDocumentNode<{ captureWrmaFeedback: { code: number | null } | null }, Variables> = gql`
  mutation captureWrmaFeedback(
    $name: String
    $userEmail: String
    $dealerId: String
    $issueType: String
    $comments: String
    $subject: String
    $deviceType: String!
    $deviceOs: String!
    $deviceModel: String!
    $wraVersion: String!
  ) {
    captureWrmaFeedback(
      name: $name
      userEmail: $userEmail
      dealerId: $dealerId
      issueType: $issueType
      comments: $comments
      subject: $subject
      deviceType: $deviceType
      deviceOs: $deviceOs
      deviceModel: $deviceModel
      wraVersion: $wraVersion
    ) {
      code
      message
      data {
        name
        value
      }
    }
  }
`;

/** How the readers of feedback know the builds. */
const buildTitles: Record<string, string | undefined> = {
  velmora: 'Velmora Wrenchly',
  ostrel: 'Ostrel Wrenchly',
  daxo: 'Daxo Wrenchly',
};
/**
 * Worked out once at import and placed at the start of each subject line.
 */
const buildTitle = buildTitles[getAppName() ?? ''] ?? 'NEXO OEM Wrenchly';

/** Sends a user's message to the maker, with what the phone is. Rejects when it didn't arrive. */
export async function sendFeedback({ name, email, userID, issueType, comment }: Feedback) {
  const { data } = await graphqlClient.mutate({
    mutation: captureWrmaFeedback,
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
  // A null result or code falls back to 200: { code: null } passes, while { code: 500 } goes on to
  // throw.
  const code = Number(data?.captureWrmaFeedback?.code ?? 200);
  if (code >= 400) throw new Error(`The feedback service answered ${code}`);
}
