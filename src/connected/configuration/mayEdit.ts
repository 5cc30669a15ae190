import { constants } from '@/core/constants';
import { useAppSelector } from '@/core/store/hooks';
import { getOrbisDataSharingInfoSelector, selectedStatus } from '@/server/connectedSystems/selectors';
import { getUserCompanyTypeSelector, getUserDetailsSelector } from '@/server/user/userSlice';

/** Only dealers change settings, and not their administrators. A user without a company type counts as a dealer. */
export const isViewOnly = (companyType: string | null, isAdmin: boolean | undefined) =>
  Boolean(companyType) && (companyType !== constants.COMPANY_CODE.DCR || isAdmin === true);

/** What the homeowner allows, who the user is, and whether the selected thermostat is reported offline. */
export function useRights() {
  const { viewConfig, editConfig } = useAppSelector(getOrbisDataSharingInfoSelector);
  const isAdmin = useAppSelector(getUserDetailsSelector)?.isAdmin;
  const viewOnly = isViewOnly(useAppSelector(getUserCompanyTypeSelector), isAdmin);
  const isDisconnected = useAppSelector((state) => Boolean(selectedStatus(state)?.isDisconnected));
  return { viewConfig, editConfig, viewOnly, isDisconnected };
}

export type Rights = ReturnType<typeof useRights>;

/** Whether rows open for editing. The co-branded thermostat needs its live connection, the entry-level one to be online. */
export function mayEdit({ editConfig, viewOnly, isDisconnected }: Rights, systemType: string, isRapidMode = false) {
  if (!editConfig || viewOnly) return false;
  if (systemType === constants.PRODUCT_TYPE.ECOBEE) return isRapidMode;
  return systemType !== constants.PRODUCT_TYPE.VELMORA_ELT || !isDisconnected;
}
