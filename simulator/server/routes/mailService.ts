/** The back-end's mail service, which knows its mails by the names of their templates. */
import { addSwitches } from '../control.ts';
import { type Route, status } from '../http.ts';
import { sendMail } from '../mailbox.ts';
import { readBearer } from '../tokens.ts';

/** How many values each template is filled with. */
const templates: Record<string, number> = {
  Contact_Wrenchtool: 3,
  HVAC_Delete_Account_CS: 14,
  HVAC_Delete_Account_User: 5,
};

/**
 * Set to the name of a template, this makes its mails fail with 500 while the others still go out.
 */
const switches = addSwitches({ failingTemplate: '' });

type Mail = {
  emailto?: string;
  emailsubject?: string;
  template?: string;
  values?: { key: string; value?: string }[];
};

export const routes: Route[] = [
  {
    method: 'POST',
    path: '/apps/package-assessment/sendmail/send.svc/SendMail',
    answer: ({ headers, json }) => {
      if (!readBearer('app', headers.authorization)) return status(401);
      const { emailto, emailsubject = '', template = '', values = [] } = (json ?? {}) as Mail;
      // Comes before the mail is checked, so the chosen template fails even when its values or
      // address are wrong.
      if (template === switches.failingTemplate) return status(500);
      // The count must fit exactly: `Contact_Wrenchtool` with two values is refused. An unknown
      // template has no count, which equals no length, so it is refused by the same test.
      if (!emailto || templates[template] !== values.length) return status(400, { message: 'Not a known mail' });
      const entry = (name: string) => values.find(({ key }) => key === name)?.value;
      // The text names the sender by `userId`, or by `senderName` where the template has no such
      // value.
      sendMail(emailto, emailsubject, `${entry('Message')}, ${entry('userId') ?? entry('senderName')}`);
      return { json: { status: 'sent' } };
    },
  },
];
