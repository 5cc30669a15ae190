import { useCallback, useEffect } from 'react';
import { useAppSelector } from '@/core/store/hooks';
import { getOrbisWallControlSelector, selectedStatus } from '@/server/connectedSystems/selectors';
import { ask, questions } from '@/server/connectedSystems/systemData';
import { useGetSystemTypes } from '@/server/connectedSystems/systemTypes';
import { useGetWallControlStatus } from '@/server/connectedSystems/useConnectedSystemData';

/** The unit that the selected thermostat uses at this moment; nothing when it can't be had. Never rejects. */
export async function askForUnit() {
  const answer = await ask(questions.wallControlStatus).catch(() => undefined);
  return answer?.queryWallControlStatusBySerialNo?.data?.tempUnitFormat || undefined;
}

/**
 * The unit that the selected thermostat uses. The homeowner changes it at will, so what an earlier screen has heard, the
 * `reported` one, doesn't count yet: `unit` is asked for when the screen opens, and empty until then. Only an entry-level
 * thermostat is asked: the others' numbers don't follow their display.
 */
export function useTemperatureUnit() {
  const { getWallControlStatusBySerialNo: load, data, error } = useGetWallControlStatus();
  const reported = useAppSelector((state) => String(selectedStatus(state)?.tempUnitFormat ?? ''));
  const { serialNo, systemType } = useAppSelector(getOrbisWallControlSelector);
  const { isELT } = useGetSystemTypes(systemType);
  const isAsked = isELT && serialNo !== '';
  const askAgain = useCallback(() => void (isAsked && load()), [isAsked, load]);

  useEffect(askAgain, [askAgain]);

  const hasEnded = Boolean(data ?? error);
  // A refusal is an answer without a status.
  const unit = data?.queryWallControlStatusBySerialNo?.data ? reported : '';
  return { unit, reported, hasFailed: hasEnded && !unit, isLoading: isAsked && !hasEnded, askAgain };
}

export type TemperatureUnit = ReturnType<typeof useTemperatureUnit>;
