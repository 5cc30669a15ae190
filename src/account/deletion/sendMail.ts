import { config } from '@/core/configuration/config';
import { post } from '@/server/rest/sendRequest';
import { currentAppToken, noticeRefusal } from '@/server/tokens/appToken';

type Mail = {
  toEmail: string;
  fromEmail: string;
  fromName: string;
  subject: string;
  body: string;
  /** Name of a text that the mail service holds. */
  template?: string;
  /** What fills the places in that text. */
  bodyVariables?: Record<string, string | undefined>;
};

/** Has the back-end's mail service send a mail. Rejects when it doesn't. */
export async function sendMail({ toEmail, fromEmail, fromName, subject, body, template, bodyVariables }: Mail) {
  const values = { Message: body, senderEmail: fromEmail, senderName: fromName, ...bodyVariables };
  await post(
    config.API_HOST + config.API_ENDPOINTS.SEND_MAIL,
    { 'Content-Type': 'application/json', Authorization: `Bearer ${await currentAppToken()}` },
    JSON.stringify({
      emailto: toEmail,
      emailcc: '',
      emailbcc: '',
      emailsubject: subject,
      template: template || 'Contact_Wrenchtool',
      values: Object.entries(values).map(([key, value]) => ({ key, value })),
    }),
  ).catch(noticeRefusal);
}
