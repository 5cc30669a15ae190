import { accountConstants } from './accountConstants';
import { brandAnimations } from './brandAnimations';
import { connectedConstants } from './connectedConstants';
import { equipmentConstants } from './equipmentConstants';
import { thermostatConstants } from './thermostatConstants';

/** Values that more than one screen or service compares, sends or shows. They are compared exactly as written. */
export const constants = {
  ...accountConstants,
  ...equipmentConstants,
  ...thermostatConstants,
  ...connectedConstants,
  ...brandAnimations,
};
