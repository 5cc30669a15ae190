/*
 * Takes a frame as bytes, finds the addressed device and its block, and wraps the block's data or
 * a refusal in a frame back to the sender. The blocks are built once around one copy of the plan,
 * so a change that one block makes there can show in what another reads. The bench is asked about
 * refusals and the wall control's plug at each frame, so both can change while a module runs.
 */
import { BUS_ADDRESSES, type BusName } from '@/equipment/bluetooth/bus/busAddresses';
import { commandFor, frameAround, readFrame } from '@/equipment/bluetooth/bus/frames';
import { btmTable7Block2, table8Block11 } from '@/equipment/bluetooth/records/blockDecoders';
import type { Bytes } from '@/equipment/bytes/codecs';
import { type Blocks, identityBlock } from './blocks';
import { deluxeBoardBlocks } from './deluxeBoard';
import { firmwareUpdateBlocks } from './firmwareUpdate';
import { indoorControlBlocks } from './indoorControl';
import type { ModulePlan } from './modulePlans';
import { outdoorControlBlocks, wallControlBlocks } from './outdoorUnit';
import type { Surroundings } from './surroundings';

/**
 * The byte in each nack, whatever the reason: a missing block, one that can't be read or written,
 * or a command that the bench refuses.
 */
const noSuchBlock = 4;

const ownBlocks = ({ type, firmware }: ModulePlan): Blocks => ({
  '1/4': identityBlock('Bluetooth Module', firmware.btm),
  '7/2': {
    read: () =>
      btmTable7Block2.encode({
        btmKsprNumber: firmware.btm.partNumber,
        btmSwUpdateSupportedFlag: 1,
        btmInstallationTimeout: 90,
      }),
  },
  '8/11': {
    // The wall control's address is given even where there is none; a frame sent there then gets
    // no reply.
    read: () =>
      table8Block11.encode({
        btmAPIVersion: 1,
        btmQLNAddress: BUS_ADDRESSES[type],
        controlBoardQLNAddress: BUS_ADDRESSES[type === 'bluetoothModule' ? 'pcm' : 'indoorControl'],
        wallControlQLNAddress: BUS_ADDRESSES.wallControl,
      }),
  },
});

/** A Bluetooth module and the bus behind it. It takes and gives real frames. */
export function simulatedModule(firstPlan: ModulePlan, surroundings: Surroundings) {
  /** Blocks read from it and may change it: a board's `firmware.version`, a list of faults. */
  const plan: ModulePlan = JSON.parse(JSON.stringify(firstPlan));

  const own = { ...ownBlocks(plan), ...firmwareUpdateBlocks(plan, surroundings) };
  // An indoor module answers to both module addresses with the same blocks, so state changed
  // through one address shows at the other. A device left undefined is silent.
  const devices: Partial<Record<BusName, Blocks>> =
    plan.type === 'bluetoothModule'
      ? {
          bluetoothModule: own,
          pcm: outdoorControlBlocks(plan),
          wallControl: plan.hasWallControl ? wallControlBlocks : undefined,
        }
      : {
          bluetoothModule: own,
          indoorBluetoothModule: own,
          indoorControl: { ...indoorControlBlocks(plan), ...deluxeBoardBlocks(plan, surroundings) },
        };

  return {
    plan,
    devices,

    // Without a device name the model is empty too, until `activate` gives the name.
    advertisement: () => ({
      serialNumber: plan.serialNumber,
      deviceName: plan.deviceName,
      model: plan.deviceName && plan.unit.model,
    }),

    activate(deviceName: string) {
      plan.deviceName = deviceName;
    },

    /** No reply comes to a damaged frame, nor from a device that isn't there. `command` is for logs. */
    exchange(frame: Bytes): { command: string; reply?: number[] } {
      const request = readFrame(frame);
      if (!request) return { command: 'damaged' };
      const { destination, source, table, block } = request;
      const command = `${request.command} ${destination} ${table}/${block}`;
      const isUnplugged = destination === 'wallControl' && surroundings.isWallControlUnplugged();
      const blocks = devices[destination];
      if (!blocks || isUnplugged) return { command };

      // The whole text must match. A refused command gets no reader or writer, so a refused write
      // has no effect.
      const isRefused = command === surroundings.refusedCommand();
      const { read, write } = (!isRefused && blocks[`${table}/${block}`]) || {};
      // A writer that returns nothing still counts as success: the empty list is truthy and leads
      // to an ack without data. A missing reader or writer leaves undefined, which leads to the
      // nack.
      const data = request.command === 'read' ? read?.() : write && (write(request.data) ?? []);
      const back = { destination: source, source: destination };
      const reply = data
        ? commandFor({ ...back, command: 'ack', table, block, data })
        : frameAround({ ...back, command: 'nack' }, [noSuchBlock]);
      return { command, reply };
    },
  };
}

export type SimulatedModule = ReturnType<typeof simulatedModule>;
