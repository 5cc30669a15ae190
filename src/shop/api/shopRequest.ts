import type { BaseQueryFn } from '@reduxjs/toolkit/query';
import { post } from '@/server/rest/sendRequest';
import { resendable } from '@/server/serverData';

type Operation = { document: string; variables: object };
type Answer = { data?: unknown; errors?: unknown[] } | null;

/** How both of the shop's APIs are asked. A failure says nothing of the request, which holds a token. */
export const shopRequest = (
  address: string | undefined,
  tokenHeader: string,
  token = '',
): BaseQueryFn<Operation, unknown, string> =>
  resendable(async ({ document, variables }, { signal }) => {
    if (!address) return { error: 'This build has no address for the shop' };
    try {
      const headers = { 'Content-Type': 'application/json', [tokenHeader]: token };
      const answer = await post<Answer>(address, headers, JSON.stringify({ query: document, variables }), signal);
      return answer?.data && !answer.errors?.length
        ? { data: answer.data }
        : { error: 'The shop answered with errors' };
    } catch {
      return { error: "The shop refused the request or didn't answer" };
    }
  });

/** An endpoint that passes its variables on as they are. */
export const sending = (document: string) => ({ query: (variables: object) => ({ document, variables }) });
