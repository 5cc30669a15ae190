/** Dealers, and whose customer a thermostat is. */
import { thermostats } from '../../devices/thermostats.ts';
import { addSwitches } from '../control.ts';
import { homes, wallControlOf } from '../data/homes.ts';
import { companyOf, findPerson } from '../data/people.ts';
import type { GraphQlSubject } from '../graphql.ts';
import { sendMail } from '../mailbox.ts';

/** `dealerLink` is the status that every thermostat gets, in place of its own. `dealerLinkRefuses` is "link" or "mail". */
const switches = addSwitches({ dealerLink: '', dealerLinkRefuses: '' });

/**
 * May be missing: the second test thermostat then has no dealer but still counts as registered.
 */
const demoDealer = findPerson('dwhitfield7');

/** The dealer of each registered thermostat, by its serial number. */
const dealers = new Map<string | undefined, string | null | undefined>([
  ...homes.flatMap(({ dealerId, systems }) =>
    systems.map((each) => [wallControlOf(each)?.serialNo, dealerId] as const),
  ),
  [thermostats['89AB'].serialNumber, null],
  [thermostats['4F02'].serialNumber, demoDealer && companyOf(demoDealer)?.id],
]);

type Link = { dealerId: string; serialNoOrEsn: string };

/**
 * The map tells three cases apart: a dealer's id means linked, an entry without one means
 * registered and free, and no entry means not registered.
 */
function linkStatus({ dealerId, serialNoOrEsn }: Link) {
  const linked = dealers.get(serialNoOrEsn);
  // Comes before the checks on the thermostat's own state, so that the switch overrides them for
  // unknown serial numbers too.
  if (switches.dealerLink) return switches.dealerLink;
  if (linked) return linked === dealerId ? 'CONTROL_ALREADY_LINKED_TO_DEALER' : 'CONTROL_LINKED_TO_OTHER_DEALER';
  // Needs `has`, since `get` gives nothing usable both for a free thermostat and for an unknown
  // one.
  if (dealers.has(serialNoOrEsn)) return 'CONTROL_FOUND_READY_TO_LINK';
  return serialNoOrEsn === thermostats.C7D3.serialNumber ? 'CONTROL_NOT_REGISTERED' : 'CONTROL_SERIAL_NOT_VALID';
}

export const schema = `
  type Dealer { id: String ecobeePin: String }
  type DealerAnswer { data: Dealer }
  type LinkStatus { status: String }
  type LinkStatusAnswer { data: LinkStatus }
  type Notice { body: String statusCode: String }
  input DealerControlInput { dealerId: String! serialNoOrEsn: String! }
  input AddDealerControlInput { dealerId: String! serialNoOrEsn: String! controlState: String! }
  extend type Query {
    queryDealerById(id: String!): DealerAnswer
    queryDealerControlStatus(params: DealerControlInput!): LinkStatusAnswer
    sendCustomerNotificiationBySerialID(
      id: String! subject: String! modelName: String! recipient: String! dealerId: String!
    ): Notice
  }
  extend type Mutation {
    addDealerControl(params: AddDealerControlInput!): MutationResponse
  }
`;

type Notice = Record<'id' | 'subject' | 'modelName' | 'recipient' | 'dealerId', string>;

export const resolvers: GraphQlSubject['resolvers'] = {
  // Answers for whatever id is asked: "12345" gives "TDH12345" with the pin "2345".
  queryDealerById: ({ id }: { id: string }) => ({ data: { id: `TDH${id}`, ecobeePin: id.slice(-4) } }),
  queryDealerControlStatus: ({ params }: { params: Link }) => ({ data: { status: linkStatus(params) } }),
  addDealerControl: ({ params }: { params: Link & { controlState: string } }) => {
    // Worked out afresh, because the thermostat may have been linked since the app asked for its
    // status.
    const status = linkStatus(params);
    if (switches.dealerLinkRefuses === 'link') return { code: 503, message: 'Service Unavailable' };
    // The app has to send the status it was shown. If that no longer holds, the request is bad; if
    // it holds but isn't "ready to link", the next check answers with 409.
    if (!params.dealerId || params.controlState !== status) return { code: 400, message: 'Bad Request' };
    if (status !== 'CONTROL_FOUND_READY_TO_LINK') return { code: 409, message: 'The control cannot be linked' };
    // From here on the same dealer gets "already linked" and others "linked to other dealer". It
    // lasts only as long as the process, as the map is held in memory.
    dealers.set(params.serialNoOrEsn, params.dealerId);
    return { code: 200, message: 'Success' };
  },
  sendCustomerNotificiationBySerialID: (notice: Notice) => {
    const { subject, modelName, recipient } = notice;
    // One blank text among the five is enough to refuse, even one of spaces only. The refusal is
    // an ordinary answer with its status as text, and no mail is sent.
    const isRefused = switches.dealerLinkRefuses === 'mail' || Object.values(notice).some((text) => !text.trim());
    if (isRefused) return { body: 'Bad Request', statusCode: '400' };
    sendMail(recipient, subject, `Your ${modelName} now has a servicing dealer.`);
    return { body: 'Success', statusCode: '200' };
  },
};
