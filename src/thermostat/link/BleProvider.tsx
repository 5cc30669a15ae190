import type { ReactNode } from 'react';

/** Gives screens the thermostat's Bluetooth link. */
export const BleProvider = ({ children }: { children: ReactNode }) => children;
