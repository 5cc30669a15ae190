/** Requests and replies on the equipment's bus have one layout: head, table and block, data, CRC. */
import type { Bytes } from '../../bytes/codecs';
import { crcBytes } from '../../bytes/crc16';
import { uint8, uint16 } from '../../bytes/section';
import { getKeyByValue } from '../getKeyByValue';
import { record } from '../records/record';
import { BUS_ADDRESSES, type BusName } from './busAddresses';
import { BUS_OPCODES } from './busOpcodes';
import { BUS_SUB_ADDRESSES } from './busSubAddresses';

export type EquipmentCommand = {
  destination: BusName;
  source: BusName;
  command: keyof typeof BUS_OPCODES;
  table: number;
  block: number;
  data?: Bytes;
};

export type EquipmentFrame = number[];

const head = record({
  destination: { at: 0, as: uint8 },
  destinationSub: { at: 1, as: uint8 },
  source: { at: 2, as: uint8 },
  sourceSub: { at: 3, as: uint8 },
  /** Of the body: what stands between head and CRC. */
  length: { at: 4, as: uint8 },
  opcode: { at: 7, as: uint8 },
});
const place = record({ table: { at: 0, as: uint16 }, block: { at: 2, as: uint8 } });
const crcSize = 2;

const opcodeOf = (frame: Bytes) => head.decode(frame).opcode;

export const readCommand = (destination: BusName, table: number, block: number): EquipmentCommand => ({
  destination,
  source: 'mobileDevice',
  command: 'read',
  table,
  block,
});

export const writeCommand = (destination: BusName, table: number, block: number, data: Bytes): EquipmentCommand => ({
  ...readCommand(destination, table, block),
  command: 'write',
  data,
});

/** A frame around any body. That of a refusal names no table and block. */
export function frameAround(
  { destination, source, command }: Pick<EquipmentCommand, 'destination' | 'source' | 'command'>,
  body: Bytes,
): EquipmentFrame {
  if (!Object.hasOwn(BUS_ADDRESSES, destination)) throw 'TRModule: Invalid commandFor destination';
  if (!Object.hasOwn(BUS_ADDRESSES, source)) throw 'Invalid source';
  if (!Object.hasOwn(BUS_OPCODES, command)) throw 'TRModule: Invalid commandFor command';
  const start = head.encode({
    destination: BUS_ADDRESSES[destination],
    destinationSub: BUS_SUB_ADDRESSES[destination],
    source: BUS_ADDRESSES[source],
    sourceSub: BUS_SUB_ADDRESSES[source],
    length: body.length,
    opcode: BUS_OPCODES[command],
  });
  const guarded = [...start, ...body];
  return [...guarded, ...crcBytes(guarded)];
}

export const commandFor = ({ table, block, data = [], ...route }: EquipmentCommand) =>
  frameAround(route, [...place.encode({ table, block }), ...data]);

/** How many bytes the frame has that begins so; 0 when it has no body or doesn't tell. */
export function frameSize(beginning: Bytes) {
  const { length } = head.decode(beginning);
  return length && head.size + length + crcSize;
}

/** Whether both name the same route, length, table and block. */
export function beginsAlike(frame: Bytes, other: Bytes) {
  const beginning = (it: Bytes) => `${it.slice(0, head.size + place.size)}`;
  return beginning(frame) === beginning(other);
}

export const isRefusal = (frame: Bytes) => opcodeOf(frame) === BUS_OPCODES.nack;
export const isWrite = (frame: Bytes) => opcodeOf(frame) === BUS_OPCODES.write;

const bodyOf = (frame: Bytes) => frame.slice(head.size, head.size + head.decode(frame).length);

/** The data behind table and block; the whole body when it is too short to name them. */
export function payloadOf(frame: Bytes) {
  const body = bodyOf(frame);
  return body.length < place.size ? body : body.slice(place.size);
}

/** A frame as the device that gets it sees it; nothing when it is damaged. */
export function readFrame(frame: Bytes): Required<EquipmentCommand> | undefined {
  const fields = head.decode(frame);
  const destination = getKeyByValue(BUS_ADDRESSES, fields.destination);
  const source = getKeyByValue(BUS_ADDRESSES, fields.source);
  const command = getKeyByValue(BUS_OPCODES, fields.opcode);
  const isWhole =
    frame.length === frameSize(frame) && `${frame.slice(-crcSize)}` === `${crcBytes(frame.slice(0, -crcSize))}`;
  if (!isWhole || !destination || !source || !command) return undefined;
  return { destination, source, command, ...place.decode(bodyOf(frame)), data: payloadOf(frame) };
}
