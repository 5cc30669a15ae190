import { type OperationVariables, ServerError, type TypedDocumentNode } from '@apollo/client';
import { constants } from '@/core/constants';
import { isConnected } from '@/platform/network';
import { getIdToken } from '../tokens/idToken';
import { graphqlClient } from './client';
import type { MutationResponse } from './mutations';

/** After "unconfirmed" the equipment may have taken the change. With "noConnection" nothing has been sent. */
export type SaveOutcome = 'saved' | 'unconfirmed' | 'noConnection' | 'disconnected' | 'unacknowledged' | 'failed';

/** Nothing is sent without a network, without a user, or when his token can't be renewed. */
const canSend = async () => (await isConnected()) && (await getIdToken().catch(() => null)) !== null;

/** The gateway has turned the request away. One that fails may have passed it on before. */
const isRefusal = (error: unknown) => ServerError.is(error) && error.statusCode >= 400 && error.statusCode < 500;

/** Changes how a customer's equipment is set. Never rejects. */
export async function sendChange<Variables extends OperationVariables>(
  mutation: TypedDocumentNode<Record<string, MutationResponse | null>, Variables>,
  variables: Variables,
): Promise<SaveOutcome> {
  if (!(await canSend())) return 'failed';
  const answer = await graphqlClient
    .mutate({ mutation, variables })
    .catch((error) => (isRefusal(error) ? 'refused' : undefined));
  if (answer === 'refused') return 'failed';
  const [result] = Object.values(answer?.data ?? {});
  if (!result) return 'unconfirmed';
  if (result.code === 200) return 'saved';
  const reason = result.code === 503 ? result.data?.[0]?.name : undefined;
  if (reason === constants.ERRORS.DISCONNECTED) return 'disconnected';
  return reason === constants.ERRORS.UNACKNOWLEDGED ? 'unacknowledged' : 'failed';
}
