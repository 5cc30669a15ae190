import { primaryControlTable7Block2, table7Block10Deluxe } from '../records/table7';
import { installerFor } from './installation';

/** Installs on a deluxe furnace. */
export const DeluxeInstallFirmwareService = installerFor<'primary' | 'secondary'>({
  boards: [
    { id: 'primaryControl', field: 'primary', name: 'PCM' },
    { id: 'secondaryControl', field: 'secondary', name: 'secondary control module' },
  ],
  control: 'indoorControl',
  capabilities: primaryControlTable7Block2,
  statuses: table7Block10Deluxe,
  watchdogFactor: 4.35,
  witness: 'indoorControl',
});
