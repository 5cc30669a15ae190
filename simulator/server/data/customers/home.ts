/** What a customer's home is put together from: systems, their equipment and its faults. */
export type Kind = 'ECOBEE' | 'ECOBEE_NI' | 'SOLVANE' | 'VELMORA_ELT';
type ProductType = 'Wall Control' | 'Indoor Unit' | 'Outdoor Unit';

type Product = {
  name: string;
  modelNo: string;
  serialNo: string;
  firmware: string;
  type: ProductType;
  isPlcEquipped: string;
  esn: string;
  refrigerantType: string;
};

export const wallControl = (name: string, modelNo: string, serialNo: string, firmware: string, esn = ''): Product => ({
  name,
  modelNo,
  serialNo,
  firmware,
  type: 'Wall Control',
  isPlcEquipped: 'true',
  esn,
  refrigerantType: '',
});

/** Units are called by a code for their kind. Without a PLC the thermostat can't tell what it is connected to. */
const unit = (type: ProductType, name: string, modelNo: string, serialNo: string, hasPlc = true): Product => ({
  name,
  modelNo,
  serialNo,
  firmware: hasPlc ? '02.14' : '',
  type,
  isPlcEquipped: String(hasPlc),
  esn: '',
  refrigerantType: type === 'Outdoor Unit' ? 'R-454B' : '',
});

export const indoor = (...given: [name: string, modelNo: string, serialNo: string, hasPlc?: boolean]) =>
  unit('Indoor Unit', ...given);
export const outdoor = (...given: [name: string, modelNo: string, serialNo: string, hasPlc?: boolean]) =>
  unit('Outdoor Unit', ...given);

/** `days` tells how long ago a fault was last seen; one of today is still there. Without it the fault has no date. */
type Fault = {
  type: ProductType;
  code: string;
  severity: string;
  description: string;
  days?: number;
  times: number;
  /** The moment of one that was raised while the simulator runs. */
  at?: number;
};

export const fault = (
  type: ProductType,
  code: string,
  severity: string,
  description: string,
  days?: number,
  times = 1,
): Fault => ({
  type,
  code,
  severity,
  description,
  days,
  times,
});

export const furnaceFaults: Fault[] = [
  fault('Indoor Unit', '33', 'Critical', 'Limit circuit open - check filter and blower', 0, 4),
  fault('Indoor Unit', '14', 'Moderate', 'Ignition lockout after four tries', 12, 2),
  fault('Indoor Unit', '45', 'Informational', 'Control circuitry lockout, reset by power', 88),
];
export const outdoorFaults: Fault[] = [
  fault('Outdoor Unit', '32', 'Critical', 'Low pressure switch open', 0, 7),
  fault('Outdoor Unit', '74', 'Moderate', 'Compressor does not reach its speed', 31),
];
export const controlFaults: Fault[] = [
  fault('Wall Control', '178', 'Moderate', 'Indoor unit does not answer', 0, 1),
  fault('Wall Control', '181', 'Informational', 'Filter has reached its age', 20, 3),
];

export type System = {
  systemId: string;
  systemName: string;
  kind: Kind;
  products: Product[];
  /** Equipment that was exchanged and that the thermostat first has to learn. */
  unlearned?: Product[];
  /** Names of the zones; a system without any has one. */
  zones: string[];
  faults: Fault[];
  allows: { viewStatus: boolean; viewConfig: boolean; editConfig: boolean };
  demandResponse: [eligibility: string, activity: string];
  isDisconnected?: boolean;
  /** The sensor in the return air reads what can't be. */
  hasBrokenSensor?: boolean;
  hasNoSchedule?: boolean;
  /** Where the wall control is set otherwise than others of its kind. */
  settings?: Record<string, string>;
};

export const usual = {
  zones: ['Home'],
  faults: [] as Fault[],
  allows: { viewStatus: true, viewConfig: true, editConfig: true },
  demandResponse: ['Not Eligible', 'None'] as [string, string],
};

export type Home = {
  id: string;
  dealerId: string;
  propertyName: string;
  customer: { firstName: string; lastName: string; phone1: string; username: string };
  address: { address1: string; address2: string; city: string; state: string; zipCode: string };
  systems: System[];
};

export const home = (
  id: string,
  dealerId: string,
  [firstName, lastName]: [string, string],
  [address1, city, state, zipCode]: [string, string, string, string],
  systems: System[],
  propertyName = `${lastName} Residence`,
): Home => ({
  id,
  dealerId,
  propertyName,
  customer: {
    firstName,
    lastName,
    phone1: `(555) 010-${id.slice(-4)}`,
    username: `${firstName}${lastName}`.toLowerCase(),
  },
  address: { address1, address2: '', city, state, zipCode },
  systems,
});
