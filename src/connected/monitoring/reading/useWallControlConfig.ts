import { useAppSelector } from '@/core/store/hooks';
import { orbisQueries } from '@/server/connectedSystems/queries';
import { getOrbisWallControlSelector } from '@/server/connectedSystems/selectors';
import { getUserDetailsSelector } from '@/server/user/userSlice';
import { useReading } from './useReading';

/** The selected wall control's settings. Only a user with a company can ask for them. */
export function useWallControlConfig(isWanted = true) {
  const { serialNo: id, systemType } = useAppSelector(getOrbisWallControlSelector);
  const dealerId = useAppSelector(getUserDetailsSelector)?.company?.id;
  const variables = isWanted && id && systemType && dealerId ? { id, systemType, dealerId } : undefined;
  return useReading(orbisQueries.queryWallControlConfigBySerialNo, variables);
}
