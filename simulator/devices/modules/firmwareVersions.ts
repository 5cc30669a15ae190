import { equipmentConstants } from '@/core/constants/equipmentConstants';

/** The version has two digits on each side of the point. */
export type BoardFirmware = { partNumber: string; version: string };

/** The newest firmware of each kind of board. */
export const latestFirmware = {
  btm: { partNumber: 'KSPR410120', version: '03.05' },
  pcm: { partNumber: 'KSPR410133', version: '04.02' },
  vfd: { partNumber: 'KSPR410148', version: '02.11' },
  wallControl: { partNumber: 'KSPR410090', version: '05.00' },
  indoorBtm: { partNumber: equipmentConstants.DELUXE_BTM_PART_NUMBER, version: '01.08' },
  primaryControl: { partNumber: 'KSPR410281', version: '02.04' },
  secondaryControl: { partNumber: 'KSPR410296', version: '01.03' },
} satisfies Record<string, BoardFirmware>;
