/**
 * The byte in a frame's head that tells its kind.
 */
export const BUS_OPCODES = { read: 11, write: 12, ack: 6, nack: 21 } as const;
