/*
 * Answers for a furnace's primary control on the simulated bus: who it is, and the part numbers of
 * both controls. The readers encode from the plan's firmware objects at each read, so a version
 * changed in place shows in the next one.
 */
import { primaryControlTable7Block2, table4Block30 } from '@/equipment/bluetooth/records/blockDecoders';
import { type Blocks, identityBlock } from './blocks';
import type { IndoorPlan } from './modulePlans';

/** Who the two controls of a deluxe furnace are. The secondary one is read through the primary. */
export const indoorControlBlocks = ({ unit, firmware: { primaryControl, secondaryControl } }: IndoorPlan): Blocks => ({
  '1/4': identityBlock('Furnace Control', primaryControl, unit),
  '4/30': {
    // One text field carries both, part number first, joined by a hyphen.
    read: () =>
      table4Block30.encode({ softwarePartNumber: `${secondaryControl.partNumber}-${secondaryControl.version}` }),
  },
  '7/2': {
    read: () =>
      primaryControlTable7Block2.encode({
        primaryKsprNumber: primaryControl.partNumber,
        primarySwUpdateSupportedFlag: 1,
        primaryInstallationTimeout: 60,
        secondaryKsprNumber: secondaryControl.partNumber,
        secondarySwUpdateSupportedFlag: 1,
        secondaryInstallationTimeout: 30,
      }),
  },
});
