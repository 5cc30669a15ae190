import { isSessionOver } from '@/server/rest/baseQueries';
import { FailureNote } from '@/ui/layout/FailureNote';
import { NoResults } from '@/ui/layout/NoResults';

export type LookUp = { currentData?: unknown; isFetching: boolean; isError: boolean; refetch: () => unknown };

/** Stands in the place of an empty list, once it is clear why it is empty: a failure isn't "nothing there". */
export function NothingFound({ lookUp, text }: { lookUp: LookUp; text: string }) {
  const { currentData: answer, isFetching, isError, refetch } = lookUp;
  if (isFetching) return null;
  if (isError || answer === null || isSessionOver(answer)) return <FailureNote onRetry={() => refetch()} />;
  return <NoResults noResultsMsg={text} />;
}
