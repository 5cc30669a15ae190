import type { BranchStock } from '@/core/data/branchStock';
import type { DistributorLocation } from '@/server/rest/distributorLocation';

/** How many a branch has; undefined when it doesn't say. */
export function quantityOf({ available_quantity: sent }: BranchStock) {
  const quantity = typeof sent === 'string' && sent.trim() ? Number(sent) : sent;
  return typeof quantity === 'number' && Number.isFinite(quantity) ? Math.max(0, Math.floor(quantity)) : undefined;
}

/** The favourite store, and every branch in its city. */
export const isPreferred = ({ branch_number, address }: BranchStock, favorite?: DistributorLocation) =>
  Boolean(favorite?.storeNumber) &&
  (branch_number === favorite?.storeNumber || (Boolean(address?.city) && address?.city === favorite?.city));

export const placeOf = ({ address }: BranchStock) =>
  [address?.city && `${address.city} ,`, address?.regionCode, address?.postalCode?.trim()].filter(Boolean).join(' ');
