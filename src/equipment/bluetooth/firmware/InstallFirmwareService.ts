import { pcmTable7Block2, table7Block10 } from '../records/table7';
import { installerFor } from './installation';

/** Installs on an outdoor unit. */
export const InstallFirmwareService = installerFor<'pcm' | 'vfd'>({
  boards: [
    { id: 'pcm', field: 'pcm', name: 'PCM' },
    { id: 'vfd', field: 'vfd', name: 'VFD' },
  ],
  control: 'pcm',
  capabilities: pcmTable7Block2,
  statuses: table7Block10,
  watchdogFactor: 1.35,
  witness: 'bluetoothModule',
});
