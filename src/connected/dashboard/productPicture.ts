/** Which picture shows a product. The catalog's own comes before those that the app carries. */
import type { ImageSourcePropType } from 'react-native';
import { constants } from '@/core/constants';
import type { CatalogProduct } from '@/server/rest/modelApi';
import type { Identity } from '../useCatalogEntry';

const { PRODUCT_TYPE, INDOOR_TYPE, OUTDOOR_TYPE } = constants;

type Entry = { key?: string; record?: CatalogProduct };
type Picture = ImageSourcePropType | undefined;

const coBrandedThermostat = require('@/shared/assets/images/common/thermostat_cobranded.png');
const unbrandedThermostat = require('@/shared/assets/images/common/thermostat_unbranded.png');
/**
 * Keyed by product type. A type without an entry gives undefined, which the value type makes
 * callers reckon with.
 */
const placeholders: Record<string, Picture> = {
  [INDOOR_TYPE]: require('@/shared/assets/images/common/agnostisc_idu_placeholder.png'),
  [OUTDOOR_TYPE]: require('@/shared/assets/images/common/agnostic_odu_placeholder.png'),
};

function ownPicture({ systemType }: Identity, { key, record }: Entry): Picture {
  if (systemType === PRODUCT_TYPE.ECOBEE && key === constants.ECOBEE_NIKESMART) return coBrandedThermostat;
  // The family's picture wins over the product's own, and only the first one of the size 500x500
  // is looked at. A link missing on the way gives undefined, and so no picture from the catalog.
  const uri = record?.familyProductOf?.media?.['500x500']?.[0]?.url ?? record?.media?.['500x500']?.[0]?.url;
  return uri ? { uri } : undefined;
}

/**
 * The product's type goes first: an indoor unit in a VELMORA_ELT system gets the indoor
 * placeholder, not the thermostat.
 */
const standIn = ({ type, systemType }: Identity): Picture =>
  placeholders[type] ?? (systemType === PRODUCT_TYPE.VELMORA_ELT ? unbrandedThermostat : undefined);

/**
 * Unlike on the dashboard, indoor and outdoor units get their placeholder here whatever their
 * system type.
 */
export const cardPicture = (product: Identity, entry: Entry) => ownPicture(product, entry) ?? standIn(product);

/** Only an entry-level system has a stand-in there. */
export const dashboardPicture = (product: Identity, entry: Entry) =>
  ownPicture(product, entry) ?? (product.systemType === PRODUCT_TYPE.VELMORA_ELT ? standIn(product) : undefined);
