import { customerQueries } from './customerQueries';
import { equipmentQueries } from './equipmentQueries';

/** Every question to the connected-systems service, under its name there. */
export const orbisQueries = { ...customerQueries, ...equipmentQueries };
