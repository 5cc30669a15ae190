import { inTime } from '@/core/inTime';
import { graphqlClient } from '@/server/connectedSystems/client';
import { type Documents, documents } from '@/server/connectedSystems/documents';
import { ignore } from './waiting';

/** What a thermostat says to prove who it is. `id` is its serial number. */
export type Challenge = { id: string; text: string; nonce: string };

type Queries = Documents<{
  querySessionKeybyWallControl: (sent: Challenge) => {
    data: { sessionKey: string | null; signature: string | null } | null;
  };
}>;

const queries = documents<Queries>({
  querySessionKeybyWallControl: `
    query querySessionKeybyWallControl($id: String!, $text: String!, $nonce: String!) {
      querySessionKeybyWallControl(id: $id, text: $text, nonce: $nonce) { data { sessionKey signature } }
    }`,
});

const patience = 15_000;

/** Asks the cloud for the key of a session, and for the signature that makes the thermostat take it. */
export async function fetchSessionKey(challenge: Challenge) {
  const asked = graphqlClient.query({
    query: queries.querySessionKeybyWallControl,
    variables: challenge,
    fetchPolicy: 'no-cache',
  });
  // The cloud's own error may quote the challenge, so it goes no further.
  const answer = await inTime(patience, asked).catch(ignore);
  const { sessionKey, signature } = answer?.data?.querySessionKeybyWallControl?.data ?? {};
  if (!sessionKey || !signature) throw new Error('The cloud gave no session key');
  return { sessionKey, signature };
}
