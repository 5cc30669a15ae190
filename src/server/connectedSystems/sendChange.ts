import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { constants } from '@/core/constants';
import { isConnected } from '@/platform/network';
import { graphqlClient } from './client';
import type { MutationResponse } from './mutations';

/** After "unconfirmed" the equipment may have taken the change. With "noConnection" nothing has been sent. */
export type SaveOutcome = 'saved' | 'unconfirmed' | 'noConnection' | 'disconnected' | 'unacknowledged' | 'failed';

/** Changes how a customer's equipment is set. Never rejects. */
export async function sendChange<Variables extends OperationVariables>(
  mutation: TypedDocumentNode<Record<string, MutationResponse | null>, Variables>,
  variables: Variables,
): Promise<SaveOutcome> {
  if (!(await isConnected())) return 'failed'; // nothing is sent
  const answer = await graphqlClient.mutate({ mutation, variables }).catch(() => undefined);
  const [result] = Object.values(answer?.data ?? {});
  if (!result) return 'unconfirmed';
  if (result.code === 200) return 'saved';
  const reason = result.code === 503 ? result.data?.[0]?.name : undefined;
  if (reason === constants.ERRORS.DISCONNECTED) return 'disconnected';
  return reason === constants.ERRORS.UNACKNOWLEDGED ? 'unacknowledged' : 'failed';
}
