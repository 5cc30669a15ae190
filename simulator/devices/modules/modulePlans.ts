/** The Bluetooth modules that stand around the bench, each with the equipment behind it. */
import type { BoardName } from '../boards';
import { firmwareReleases } from '../firmwareReleases';
import { furnaces } from '../furnaces';
import type { BoardFirmware } from './blocks';

/** Code and expansion code, the type (1 event, 2 fault, 3 malfunction, 4 local) and when it came. */
export type PlannedFault = [code: number, expansion: number, type: number, time: string];

type Plan = {
  serialNumber: string;
  /** Empty until the module is activated. */
  deviceName: string;
  /** As the unit's control board tells it. */
  unit: { model: string; serial: string };
};

export type OutdoorPlan = Plan & {
  type: 'bluetoothModule';
  firmware: Record<'btm' | 'pcm' | 'vfd', BoardFirmware>;
  kind: 'heatPump' | 'airConditioner';
  tons: number;
  hasWallControl: boolean;
  activeFaults: PlannedFault[];
  faultHistory: PlannedFault[];
};

export type IndoorPlan = Plan & {
  type: 'indoorBluetoothModule';
  firmware: Record<'btm' | 'primaryControl' | 'secondaryControl', BoardFirmware>;
  /** The control board of the bench that runs this furnace. */
  board: BoardName;
};

export type ModulePlan = OutdoorPlan | IndoorPlan;

const running = (age: 'latest' | 'older') => (board: keyof typeof firmwareReleases) => ({
  partNumber: firmwareReleases[board].kspr,
  version: firmwareReleases[board][age],
});
const latest = running('latest');
const older = running('older');

const outdoor = {
  type: 'bluetoothModule',
  firmware: { btm: latest('btm'), pcm: latest('pcm'), vfd: latest('vfd') },
  kind: 'heatPump',
  tons: 3,
  hasWallControl: true,
  activeFaults: [],
  faultHistory: [],
} satisfies Partial<OutdoorPlan>;

const indoor = {
  type: 'indoorBluetoothModule',
  firmware: {
    btm: latest('indoorBtm'),
    primaryControl: latest('primaryControl'),
    secondaryControl: latest('secondaryControl'),
  },
} satisfies Partial<IndoorPlan>;

/** By name, as the bench chooses them. */
export const modulePlans = {
  /** Drive and module are a version behind. */
  heatPump: {
    ...outdoor,
    serialNumber: 'BT24100731',
    deviceName: '2224E10457',
    unit: { model: '94KJ60A003', serial: '2224E10457' },
    firmware: { btm: older('btm'), pcm: latest('pcm'), vfd: older('vfd') },
    tons: 5,
    activeFaults: [
      [32, 59, 3, '2026-12-21T06:42'],
      [57, 43, 2, '2026-12-20T22:15'],
    ],
    faultHistory: [
      [41, 13, 1, '2026-12-14T05:08'],
      [34, 58, 2, '2026-12-02T17:31'],
      [96, 13, 4, '2026-11-19T09:12'],
      [38, 53, 2, '2026-11-19T09:10'],
      [81, 58, 1, '2026-08-03T15:07'],
      [31, 19, 3, '2026-07-28T14:46'],
    ],
  },
  airConditioner: {
    ...outdoor,
    serialNumber: 'BT24100958',
    deviceName: '1824E20933',
    unit: { model: '92KVV436A003', serial: '1824E20933' },
    kind: 'airConditioner',
    hasWallControl: false,
  },
  /** Its primary control is a version behind. */
  deluxeFurnace: {
    ...indoor,
    serialNumber: 'BT24300112',
    deviceName: furnaces.modulating.serial,
    unit: furnaces.modulating,
    firmware: { ...indoor.firmware, primaryControl: older('primaryControl') },
    board: 'modulating',
  },
  secondFurnace: {
    ...indoor,
    serialNumber: 'BT24300245',
    deviceName: furnaces.twoStageDeluxe.serial,
    unit: furnaces.twoStageDeluxe,
    board: 'twoStageDeluxe',
  },
  /** Its control board was replaced, and still has the factory's placeholder for a serial number. */
  newWithoutSerial: {
    ...outdoor,
    serialNumber: 'BT26500019',
    deviceName: '',
    unit: { model: '94KJ36A003', serial: '0000X00000' },
  },
  newWithSerial: {
    ...outdoor,
    serialNumber: 'BT26500027',
    deviceName: '',
    unit: { model: '94KJ48A003', serial: '4526E30218' },
    tons: 4,
  },
  newFurnace: {
    ...indoor,
    serialNumber: 'BT26500034',
    deviceName: '',
    unit: furnaces.lowNoxDeluxe,
    board: 'lowNoxDeluxe',
  },
} satisfies Record<string, ModulePlan>;

export type ModuleName = keyof typeof modulePlans;
