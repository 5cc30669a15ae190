import { constants } from '@/core/constants';

const { ECOBEE, ECOBEE_NI, SOLVANE, VELMORA_ELT } = constants.PRODUCT_TYPE;

/** Which kind of system a wall control's `systemType` names. An unknown one sets no flag. */
export const useGetSystemTypes = (productType: string | undefined) => ({
  isEcobee: productType === ECOBEE,
  isEcobeeNI: productType === ECOBEE_NI,
  isSolvane: productType === SOLVANE,
  isELT: productType === VELMORA_ELT,
});
