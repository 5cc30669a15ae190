/*
 * Keeps the stage of a pairing screen and runs the work behind a press as an attempt, which gets
 * one function for the work and one for its failure. A module that has a device name is paired and
 * the attempt finishes at the menu. One without a name has its unit read first, and `activate`
 * then carries that unit's serial and model to the activation route. Both `activate` and `giveUp`
 * let go of the attempt before the stage goes back to choosing.
 */
import { useState } from 'react';
import { BluetoothRoutes } from '@/core/navigation/routes';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import type { DiscoveredModule } from '@/platform/equipmentModule/types';
import { TRModule2 } from '../transport/TRModule2';
import type { Unit } from './initialLoad';
import { pair, readNewEquipment } from './pairing';
import { useAttempt } from './useAttempt';

type Stage =
  | { name: 'choosing' | 'pairing' | 'activationError' }
  | { name: 'cannotPair'; module: DiscoveredModule }
  /** `unit` is there once it has been read. */
  | { name: 'newEquipment'; module: DiscoveredModule; unit?: Unit };

/** From the press on "Pair" to the connect menu, or to the activation of a new module. */
export function usePairing() {
  const navigation = useAppNavigation();
  const attempt = useAttempt();
  const [stage, setStage] = useState<Stage>({ name: 'choosing' });

  const handleNewEquipment = (module: DiscoveredModule) =>
    attempt.start(
      async (signal) => {
        setStage({ name: 'newEquipment', module });
        const unit = await readNewEquipment(module.serialNumber, signal);
        // Reached only when the read has come through: a rejection skips this and the stage with
        // the unit.
        TRModule2.stopDiscovery();
        setStage({ name: 'newEquipment', module, unit });
      },
      () => setStage({ name: 'activationError' }),
    );

  const handleKnownEquipment = (module: DiscoveredModule) =>
    attempt.start(
      async (signal) => {
        setStage({ name: 'pairing' });
        await pair(module, signal);
        TRModule2.stopDiscovery();
        attempt.finishAtMenu();
      },
      () => setStage({ name: 'cannotPair', module }),
    );

  return {
    stage,
    // An empty device name counts as none, so such a module is treated as new equipment.
    handlePair: (module: DiscoveredModule) => (module.deviceName ? handleKnownEquipment : handleNewEquipment)(module),
    activate({ serialNumber }: DiscoveredModule, unit: Unit) {
      attempt.handOver();
      setStage({ name: 'choosing' });
      navigation.navigate(BluetoothRoutes.ActivateEquipment, {
        oduSerialNumber: unit.serial,
        oduModelNumber: unit.model,
        btmSerialNumber: serialNumber,
      });
    },
    giveUp() {
      attempt.end();
      setStage({ name: 'choosing' });
    },
  };
}
