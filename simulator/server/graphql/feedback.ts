/** What users write to the maker. It arrives as a mail. */
import { addSwitches } from '../control.ts';
import type { GraphQlSubject } from '../graphql.ts';
import { sendMail } from '../mailbox.ts';

const switches = addSwitches({ feedbackCode: 200 });

export const schema = `
  type FeedbackValue { name: String value: String }
  type FeedbackAnswer { code: Int message: String data: [FeedbackValue] }
  extend type Mutation {
    captureWrmaFeedback(
      name: String userEmail: String dealerId: String issueType: String comments: String subject: String
      deviceType: String! deviceOs: String! deviceModel: String! wraVersion: String!
    ): FeedbackAnswer
  }
`;

export const forGuests = ['captureWrmaFeedback'];

type Feedback = { name: string; userEmail: string; subject: string; comments: string };

export const resolvers: GraphQlSubject['resolvers'] = {
  // `subject` and `comments` are taken out here, so they go only into the mail. The arguments left
  // over come back to the caller as pairs: a `name` of Ann returns as name "name", value "Ann".
  captureWrmaFeedback: ({ subject, comments, ...feedback }: Feedback) => {
    const code = switches.feedbackCode;
    // Setting `feedbackCode` to anything but 200 plays a failing service: no mail is sent, yet the
    // answer still repeats the arguments beside that code.
    if (code === 200) sendMail('feedback@example.com', subject, comments);
    const data = Object.entries(feedback).map(([name, value]) => ({ name, value }));
    return { code, message: code === 200 ? 'Success' : 'Service Unavailable', data };
  },
};
