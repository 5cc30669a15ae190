import type { OperationVariables, TypedDocumentNode, WatchQueryFetchPolicy } from '@apollo/client';
import { skipToken, useQuery } from '@apollo/client/react';

/** `retry` is there while the last request stands as failed. */
export type Request = { isLoading: boolean; retry?: () => void };

type Answer<Content> = Record<string, { data: Content | null } | null>;

export type ReadingDocument<Content, Variables> = TypedDocumentNode<Answer<Content>, Variables>;

/**
 * Asks when the screen opens, unless there are no variables or no id to ask with. `record` is the `data` of the
 * document's one field.
 */
export function useReading<Content, Variables extends OperationVariables>(
  document: ReadingDocument<Content, Variables>,
  variables: NoInfer<Variables> | undefined,
  fetchPolicy: WatchQueryFetchPolicy = 'cache-first',
): Request & { record: Content | undefined; hasAnswer: boolean; reload: () => void } {
  const { data, loading, error, refetch } = useQuery<Answer<Content>>(
    document as TypedDocumentNode<Answer<Content>>,
    variables && variables.id !== '' ? { variables, fetchPolicy } : skipToken,
  );
  const reload = () => void refetch().catch(() => {});
  const [answer] = Object.values((data ?? {}) as Answer<Content>);
  return {
    record: answer?.data ?? undefined,
    hasAnswer: Boolean(answer),
    isLoading: loading,
    reload,
    retry: error && !loading ? reload : undefined,
  };
}
