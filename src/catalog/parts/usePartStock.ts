/*
 * Asks for stock part by part and keeps the answers for the component that uses the hook.
 * Questions and answers share one key of user name and part number, so what was asked for one user
 * isn't shown to another.
 */
import { useCallback, useRef, useState } from 'react';
import type { BranchStock } from '@/core/data/branchStock';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getAvailableParts } from '@/server/rest/partsStock';
import { getUserDetailsSelector } from '@/server/user/userSlice';

/** What the user's distributor has of the parts that were asked for. Each is asked once, unless that fails. */
export function usePartStock() {
  const dispatch = useAppDispatch();
  const user = useAppSelector(getUserDetailsSelector);
  const [userName, companyId] = [user?.userId ?? '', user?.company?.id ?? ''];
  // A ref is up to date at once, so two calls before the next render still send one request.
  const asked = useRef(new Set<string>());
  const [answers, setAnswers] = useState<Record<string, BranchStock[] | undefined>>({});

  const askStock = useCallback(
    async (partNumber: string) => {
      const question = `${userName} ${partNumber}`;
      if (asked.current.has(question)) return;
      asked.current.add(question);
      const request = { userName, partNumber, processing_code: '', tradehub_id: companyId };
      const answer = await dispatch(getAvailableParts(request)).unwrap();
      if (answer?.error) asked.current.delete(question);
      // An answer without details isn't kept, and stockOf goes on giving undefined for that part.
      if (answer?.distributor && answer.details?.length) setAnswers((all) => ({ ...all, [question]: answer.details }));
    },
    [dispatch, userName, companyId],
  );

  return { askStock, stockOf: (partNumber: string) => answers[`${userName} ${partNumber}`] };
}
