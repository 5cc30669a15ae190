/** The key for a Bluetooth session with a thermostat. Its signature is that key, enciphered for this thermostat alone. */
import { randomBytes } from 'node:crypto';
import { encipher } from '@/thermostat/link/cipher';
import type { Challenge } from '@/thermostat/link/sessionKey';
import { proofOf, thermostats } from '../../devices/thermostats.ts';
import type { GraphQlSubject } from '../graphql.ts';

export const schema = `
  type SessionKey { sessionKey: String signature: String }
  type SessionKeyAnswer { data: SessionKey }
  extend type Query {
    querySessionKeybyWallControl(id: String!, text: String!, nonce: String!): SessionKeyAnswer
  }
`;

export const forGuests = ['querySessionKeybyWallControl'];

export const resolvers: GraphQlSubject['resolvers'] = {
  querySessionKeybyWallControl: ({ id, text, nonce }: Challenge) => {
    const thermostat = Object.values(thermostats).find(({ serialNumber }) => serialNumber === id);
    if (!thermostat) throw new Error(`No wall control ${id}`);
    // The caller must have the proof that belongs to this thermostat and this nonce. Both checks
    // throw before a key is made, so a failed request yields none.
    if (text !== proofOf(thermostat, nonce)) throw new Error(`The text is not that of wall control ${id}`);
    // Each request gets a fresh key of 16 random bytes, which is 24 characters in base64.
    const key = randomBytes(16);
    // Both fields must come from the same `key`, or the app and the thermostat would hold
    // different ones.
    return { data: { sessionKey: key.toString('base64'), signature: encipher(key, thermostat.secret, 'pkcs7') } };
  },
};
