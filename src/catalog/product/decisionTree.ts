import { getAppName } from '@/core/configuration/config';
import { constants } from '@/core/constants';
import { faultTables } from '@/core/data/faults';

const { VELMORA, OSTREL } = constants.BRANDS;

/** The address of the troubleshooting tree for a model. Only two of the brands have any. */
export function decisionTreeOf(modelNumber: string) {
  const brand = getAppName();
  if (brand !== VELMORA && brand !== OSTREL) return undefined;
  return faultTables()[brand === VELMORA ? 'zingtreeVelmora' : 'zingtreeOstrel'].findLast(
    ({ title }) => modelNumber.startsWith(title) && !title.startsWith(constants.LITERATURE.TROUBLESHOOT_TITLE),
  )?.url;
}
