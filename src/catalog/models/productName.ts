import { getAppName } from '@/core/configuration/config';
import { constants } from '@/core/constants';
import { t } from '@/core/texts/i18n';
import { equip_ostrel_odu, equip_velmora_odu, equip_velmoraOstrel_idu } from './equipmentTypes';

/** What the name needs of a catalog record. */
export type CatalogNames = {
  names?: { Velmora?: string | null; Ostrel?: string | null } | null;
  name?: string | null;
  familyProductOf?: { name?: string | null } | null;
};

const characterReferences: Record<string, string> = {
  '&trade;': '™',
  '&#8482;': '™',
  '&reg;': '®',
  '&#174;': '®',
  '&copy;': '©',
  '&#169;': '©',
};

/** What a wall control, indoor or outdoor unit of a connected system is called. Empty when nothing names it. */
export function getProductName(
  catalogLookup: { data?: CatalogNames | null } | undefined,
  type: string,
  name: string | null | undefined,
  isEntryLevel: boolean,
): string {
  const record = catalogLookup?.data;
  const rawName = (record && catalogName(record, name)) ?? defaultName(type, name, isEntryLevel);
  return (rawName ?? '').replace(/&(trade|reg|copy|#8482|#174|#169);/g, (found) => characterReferences[found] ?? found);
}

/** The name in the catalog's words; undefined where the brand doesn't use the catalog and nothing was reported. */
function catalogName(record: CatalogNames, reported: string | null | undefined) {
  const { VELMORA, OSTREL } = constants.BRANDS;
  const brand = getAppName();
  if (brand !== VELMORA && brand !== OSTREL) return reported || undefined;

  const name = record.names?.[brand === OSTREL ? 'Ostrel' : 'Velmora'] || record.name;
  if (name) return name;
  return (record.familyProductOf ? record.familyProductOf.name : reported) ?? '';
}

function defaultName(type: string, name: string | null | undefined, isEntryLevel: boolean) {
  const { OUTDOOR_CONTROL_TYPE, INDOOR_CONTROL_TYPE } = constants;
  if (type === OUTDOOR_CONTROL_TYPE) return (!isEntryLevel && outdoorUnitName(name)) || OUTDOOR_CONTROL_TYPE;
  if (type === INDOOR_CONTROL_TYPE) {
    return (!isEntryLevel && (equip_velmoraOstrel_idu[name ?? ''] ?? name)) || INDOOR_CONTROL_TYPE;
  }
  return isEntryLevel ? t('thermostat.name') : name;
}

function outdoorUnitName(code: string | null | undefined) {
  const { VELMORA, OSTREL } = constants.BRANDS;
  const brand = getAppName();
  if (brand === VELMORA) return equip_velmora_odu[code ?? ''] ?? code;
  if (brand === OSTREL) return equip_ostrel_odu[code ?? ''] ?? code;
  return code;
}
