/** Customers with connected systems: their homes, the systems in them, the equipment and its faults. */
import { furnaces } from '../../devices/furnaces.ts';
import { companyOf, findPerson } from './people.ts';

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

const wallControl = (name: string, modelNo: string, serialNo: string, firmware: string, esn = ''): Product => ({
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

const indoor = (...given: [name: string, modelNo: string, serialNo: string, hasPlc?: boolean]) =>
  unit('Indoor Unit', ...given);
const outdoor = (...given: [name: string, modelNo: string, serialNo: string, hasPlc?: boolean]) =>
  unit('Outdoor Unit', ...given);

type Fault = { type: ProductType; code: string; severity: string; description: string; days: number; times: number };

const fault = (type: ProductType, code: string, severity: string, description: string, days: number, times = 1) => ({
  type,
  code,
  severity,
  description,
  days,
  times,
});

/** `days` tells how long ago a fault was last seen; one of today is still there. */
const furnaceFaults: Fault[] = [
  fault('Indoor Unit', '33', 'Critical', 'Limit circuit open - check filter and blower', 0, 4),
  fault('Indoor Unit', '14', 'Moderate', 'Ignition lockout after four tries', 12, 2),
  fault('Indoor Unit', '45', 'Informational', 'Control circuitry lockout, reset by power', 88),
];
const outdoorFaults: Fault[] = [
  fault('Outdoor Unit', '32', 'Critical', 'Low pressure switch open', 0, 7),
  fault('Outdoor Unit', '74', 'Moderate', 'Compressor does not reach its speed', 31),
];
const controlFaults: Fault[] = [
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
};

const usual = {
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

const home = (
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

export const homes: Home[] = [
  home(
    'hm-0201',
    '104233',
    ['June', 'Holloway'],
    ['18 Orchard Lane', 'Columbus', 'OH', '43215'],
    [
      {
        ...usual,
        systemId: 'sys-0201a',
        systemName: 'Main Floor',
        kind: 'ECOBEE',
        faults: [...furnaceFaults, ...outdoorFaults, ...controlFaults],
        products: [
          wallControl('Smart Thermostat', 'LV-LUMEN5KJQ-01', '521738820461', '4.8.7.244'),
          indoor('furnace2stg', furnaces.twoStage.model, furnaces.twoStage.serial),
          outdoor('ac2stgkiruna', '92KVV436A003', '4521V10093'),
        ],
      },
      {
        ...usual,
        systemId: 'sys-0201b',
        systemName: 'Upstairs',
        kind: 'SOLVANE',
        zones: ['Bedrooms', 'Bath', 'Attic'],
        faults: controlFaults,
        demandResponse: ['Enrolled', 'Scheduled'],
        products: [
          wallControl('Solvane Wall Control', 'KZ139-W', '2419W004417', '14.02'),
          indoor('fancoilelectric', 'QVB4024L', '2419A33172'),
          outdoor('vireflowhp', '94KJ24A003', '2419E08834'),
        ],
      },
    ],
  ),
  home(
    'hm-0202',
    '104233',
    ['Mateo', 'Rivera'],
    ['4 Maple Court', 'Westerville', 'OH', '43081'],
    [
      {
        ...usual,
        systemId: 'sys-0202',
        systemName: 'House',
        kind: 'ECOBEE_NI',
        products: [
          wallControl('Smart Thermostat', 'aresSmart', '511893300275', '4.8.7.244', 'E511893300275'),
          indoor('furnace', '', '', false),
          outdoor('ac1stgnoncomm', '', '', false),
        ],
      },
    ],
  ),
  home(
    'hm-0203',
    '104233',
    ['Astrid', 'Lindgren-Moss'],
    ['77 Ferry Road', 'Dublin', 'OH', '43017'],
    [
      {
        ...usual,
        systemId: 'sys-0203',
        systemName: 'Cottage',
        kind: 'VELMORA_ELT',
        demandResponse: ['Eligible', 'Inactive'],
        products: [
          wallControl('Velmora Smart Thermostat', 'VT-ELT100', '3223T01045', '1.9.2'),
          indoor('fancoil', 'QVB4036L', '3223A11806', false),
          outdoor('hp1stg', '94KJ36A003', '3223E20411', false),
        ],
      },
    ],
  ),
  home(
    'hm-0204',
    '104233',
    ['Chidi', 'Okafor'],
    ['2201 Summit Street', 'Columbus', 'OH', '43201'],
    [
      {
        ...usual,
        systemId: 'sys-0204',
        systemName: 'Main Floor',
        kind: 'ECOBEE',
        isDisconnected: true,
        faults: furnaceFaults.slice(1),
        products: [
          wallControl('Smart Thermostat', 'nikeSmart', '521738826030', '4.7.30.17'),
          indoor('furnace2stg', '73QZK-B060-14L1A', '1722A40961'),
          outdoor('ac1stgkiruna', '83V224A003', '1722E31790'),
        ],
      },
    ],
  ),
  home(
    'hm-0205',
    '104233',
    ['Vera', 'Novak'],
    ['9 Chapel Street', 'Worthington', 'OH', '43085'],
    [
      {
        ...usual,
        systemId: 'sys-0205',
        systemName: 'House',
        kind: 'SOLVANE',
        allows: { viewStatus: false, viewConfig: false, editConfig: false },
        products: [
          wallControl('Solvane Wall Control', 'KZ139-B', '3820W010228', '13.11'),
          indoor('furnacemidulatin', '78WJK-B060-16N1B', '3820A15553'),
          outdoor('varcapac', '92KVV448A003', '3820E27046'),
        ],
      },
    ],
  ),
  home(
    'hm-0206',
    '104233',
    ['Paul', 'Baptiste'],
    ['310 Canal Row', 'Grove City', 'OH', '43123'],
    [
      {
        ...usual,
        systemId: 'sys-0206',
        systemName: 'Bakery',
        kind: 'ECOBEE',
        products: [
          wallControl('Smart Thermostat', 'LV-LUMEN6WZX-01', '541120077318', '4.8.7.244'),
          indoor('furnace2stg', '74JQW6B080-14N3B', '0623A18837'),
        ],
        unlearned: [outdoor('hp2stgkiruna', '94KJ48A003', '2226E00512')],
      },
    ],
    'Baptiste Bakery',
  ),
  home(
    'hm-0301',
    '118940',
    ['Ines', 'Duarte'],
    ['1620 Harbor Avenue', 'Toledo', 'OH', '43604'],
    [
      {
        ...usual,
        systemId: 'sys-0301',
        systemName: 'House',
        kind: 'SOLVANE',
        products: [
          wallControl('Solvane Wall Control', 'KZ139-W', '1121W007750', '14.02'),
          indoor('furnace2stg', '73QZK-A040-10L1B', '1121A26654'),
          outdoor('ac2stgkiruna', '92KVV424A003', '1121E19907'),
        ],
      },
    ],
  ),
];

export const wallControlOf = ({ products }: System) => {
  const found = products.find(({ type }) => type === 'Wall Control');
  if (!found) throw new Error('A connected system needs a wall control');
  return found;
};

export const connectedProducts = homes.flatMap(({ systems }) => systems.flatMap(({ products }) => products));

/** A dealer sees the own customers; distributors and the maker see everybody's. */
export function homesFor(username: string | undefined) {
  const person = findPerson(username);
  const company = person && companyOf(person);
  if (!company) return [];
  return company.type === 'DCR' ? homes.filter(({ dealerId }) => dealerId === company.id) : homes;
}
