import { isSessionOver } from '@/server/rest/baseQueries';
import { FailureNote } from '@/ui/layout/FailureNote';
import { NoResults } from '@/ui/layout/NoResults';

export type LookUp = { currentData?: unknown; isFetching: boolean; isError: boolean; refetch: () => unknown };

/** Stands in the place of an empty list, once it is clear why it is empty: a failure isn't "nothing there". */
export function NothingFound({ lookUp, text }: { lookUp: LookUp; text: string }) {
  if (lookUp.isFetching) return null;
  if (lookUp.isError || isSessionOver(lookUp.currentData)) return <FailureNote onRetry={() => lookUp.refetch()} />;
  return <NoResults noResultsMsg={text} />;
}
