/*
 * Brings together a fresh reading of one product, the wall control's configuration and the system
 * selected in the store. The product type picks both the query and the presentation, and the
 * presentation decides how the record is put into words. The hook returns that status with the
 * time of its last update and what is needed to ask again.
 */
import { constants } from '@/core/constants';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import type { EquipmentRecord } from '@/server/connectedSystems/equipmentQueries';
import { orbisQueries } from '@/server/connectedSystems/queries';
import { getOrbisWallControlSelector, selectedProducts } from '@/server/connectedSystems/selectors';
import { useGetLastUpdatedTimeStampWallControl } from '../../lastUpdate';
import { type ReadingDocument, useReading } from '../reading/useReading';
import { useWallControlConfig } from '../reading/useWallControlConfig';
import { readableTimestamp } from '../reading/wording';
import type { Presentation } from './statusRows';
import { describeStatus } from './statusValue';

const { INDOOR_TYPE, OUTDOOR_TYPE, WALL_CONTROL_TYPE, PRODUCT_TYPE } = constants;

/**
 * A type that is none of the three gives undefined, and then the hook has no status, even when a
 * record has arrived.
 */
function presentationOf(type: string, systemType: string): Presentation | undefined {
  const isCoBranded = systemType === PRODUCT_TYPE.ECOBEE;
  if (type === INDOOR_TYPE) return isCoBranded ? 'coBrandedIndoor' : 'indoor';
  if (type === OUTDOOR_TYPE) return isCoBranded ? 'coBrandedOutdoor' : 'outdoor';
  if (type === WALL_CONTROL_TYPE) return systemType === PRODUCT_TYPE.VELMORA_ELT ? 'entryLevel' : 'wallControl';
}

/**
 * Unlike `presentationOf`, this has an answer for any string: whatever is neither indoor nor
 * outdoor is read as a wall control.
 */
function documentOf(type: string): ReadingDocument<EquipmentRecord, { id: string; systemType: string }> {
  if (type === INDOOR_TYPE) return orbisQueries.queryIduStatusBySerialNo;
  if (type === OUTDOOR_TYPE) return orbisQueries.queryOduStatusResponseBySerialNo;
  return orbisQueries.queryWallControlStatusBySerialNo;
}

/** What the selected system's product of this type is doing, read anew at each opening. */
export function useProductStatus(type: string) {
  const { serialNo: id, systemType } = useAppSelector(getOrbisWallControlSelector);
  const refrigerantType = useAppSelector(selectedProducts)?.find((product) => product.type === type)?.refrigerantType;
  const presentation = presentationOf(type, systemType);
  const isEntryLevel = presentation === 'entryLevel';
  const { record, ...request } = useReading(documentOf(type), { id, systemType }, 'no-cache');
  const config = useWallControlConfig(isEntryLevel);

  const equipment = String(config.record?.systemType ?? '').replace('_', ' ');
  // The record is spread first, so the store's refrigerant type and the configuration's system
  // type replace fields of the same name in it.
  const status =
    presentation && record && describeStatus(presentation, { ...record, refrigerantType, systemType: equipment });

  // Called for every type, though only a wall control shows it, because hooks must run in the same
  // order at each drawing.
  const wallControlUpdate = useGetLastUpdatedTimeStampWallControl(id);
  const time = readableTimestamp(record?.dateTime);
  const lastUpdate =
    type === WALL_CONTROL_TYPE ? wallControlUpdate : time && `${t('configuration.lastUpdate')} : ${time}`;

  return { status, lastUpdate, isEntryLevel, request, retryConfig: config.retry };
}
