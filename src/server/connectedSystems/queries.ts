import { type CustomerQueries, customerQueries } from './customerQueries';
import { documents } from './documents';
import { type EquipmentQueries, equipmentQueries } from './equipmentQueries';

/** Every question of this folder, under its name in the connected-systems service. */
export const orbisQueries = documents<CustomerQueries & EquipmentQueries>({ ...customerQueries, ...equipmentQueries });
