/** Dealers, and whose customer a thermostat is. */
import { addSwitches } from '../control.ts';
import { homes, wallControlOf } from '../data/homes.ts';
import type { GraphQlSubject } from '../graphql.ts';
import { sendMail } from '../mailbox.ts';

/** `dealerLink` is the status that every thermostat gets, in place of its own. */
const switches = addSwitches({ dealerLink: '' });

/** The dealer of each thermostat, by its serial number. */
const dealers = new Map(
  homes.flatMap(({ dealerId, systems }) => systems.map((system) => [wallControlOf(system)?.serialNo, dealerId])),
);

type Link = { dealerId: string; serialNoOrEsn: string };

function linkStatus({ dealerId, serialNoOrEsn }: Link) {
  const linked = dealers.get(serialNoOrEsn);
  if (switches.dealerLink) return switches.dealerLink;
  if (linked) return linked === dealerId ? 'CONTROL_ALREADY_LINKED_TO_DEALER' : 'CONTROL_LINKED_TO_OTHER_DEALER';
  return /^\w{8,}$/.test(serialNoOrEsn) ? 'CONTROL_FOUND_READY_TO_LINK' : 'CONTROL_SERIAL_NOT_VALID';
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

type Notice = { subject: string; modelName: string; recipient: string };

export const resolvers: GraphQlSubject['resolvers'] = {
  queryDealerById: ({ id }: { id: string }) => ({ data: { id: `TDH${id}`, ecobeePin: id.slice(-4) } }),
  queryDealerControlStatus: ({ params }: { params: Link }) => ({ data: { status: linkStatus(params) } }),
  addDealerControl: ({ params }: { params: Link }) => {
    if (linkStatus(params) !== 'CONTROL_FOUND_READY_TO_LINK') return { code: 503, message: 'Service Unavailable' };
    dealers.set(params.serialNoOrEsn, params.dealerId);
    return { code: 200, message: 'Success' };
  },
  sendCustomerNotificiationBySerialID: ({ subject, modelName, recipient }: Notice) => {
    sendMail(recipient, subject, `Your ${modelName} now has a servicing dealer.`);
    return { body: 'Success', statusCode: '200' };
  },
};
