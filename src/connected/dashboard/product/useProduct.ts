import { constants } from '@/core/constants';
import { useAppSelector } from '@/core/store/hooks';
import { getOrbisWallControlSelector, selectedProducts, selectedStatus } from '@/server/connectedSystems/selectors';
import { useCatalogEntry } from '../../useCatalogEntry';
import { dashboardPicture } from '../productPicture';
import type { Refusal } from './DashboardDialogs';

/** The first product of this type in the selected system. What isn't known of it is the empty text. */
export function useProduct(type: string) {
  const record = useAppSelector(selectedProducts)?.find((product) => product.type === type);
  const { systemType } = useAppSelector(getOrbisWallControlSelector);
  const isDisconnected = useAppSelector((state) => selectedStatus(state)?.isDisconnected);
  const identity = { ...record, type, systemType };
  const entry = useCatalogEntry(identity);
  const isWallControl = type === constants.WALL_CONTROL_TYPE;

  return {
    type,
    systemType,
    isWallControl,
    productName: entry.productName,
    picture: dashboardPicture(identity, entry),
    modelNo: record?.modelNo ?? '',
    serialNo: record?.serialNo ?? '',
    firmware: record?.firmware ?? '',
    hasPlc: record?.isPlcEquipped === 'true',
    /** A wall control counts as connected until its status says otherwise. */
    isConnected: isWallControl && !isDisconnected,
  };
}

export type Product = ReturnType<typeof useProduct>;

/** What the blocks of the dashboard get. */
export type BlockProps = { product: Product; onRefuse: (refusal: Refusal) => void };
