import { type CustomerQueries, customerQueries } from './customerQueries';
import { documents } from './documents';
import { type EquipmentQueries, equipmentQueries } from './equipmentQueries';

/** Every question to the connected-systems service, under its name there. */
export const orbisQueries = documents<CustomerQueries & EquipmentQueries>({ ...customerQueries, ...equipmentQueries });
