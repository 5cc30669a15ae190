/** The rows that lead from a product's dashboard to its other screens. */
import { constants } from '@/core/constants';
import { type Destination, OrbisRoutes as Routes } from '@/core/navigation/routes';
import type { DataSharingInfo } from '@/server/connectedSystems/customerQueries';
import type { IconName } from '@/ui/Icon';

type Row = {
  /** The last part of its text's key. */
  text: string;
  icon: IconName;
  route: string;
  /** One of these permissions opens it. Without the list it is open to everybody. */
  needs?: (keyof DataSharingInfo)[];
};

/**
 * Shared by two rows that look alike and differ in their route.
 */
const configuration = { text: 'configuration', icon: 'Configuration' } as const;

/**
 * The literal types survive through "as const", so Id below is a union of these keys, while
 * "satisfies" checks each entry against Row. Where no permission is needed, needs is still written
 * out as undefined: without the property, taking needs from the union in isAllowed wouldn't
 * compile.
 */
const rows = {
  status: { text: 'status', icon: 'Status', route: Routes.ProductStatus, needs: ['viewStatus'] },
  systemInfo: { text: 'systeminfo', icon: 'SystemInformation', route: Routes.SystemInformation, needs: ['viewStatus'] },
  equipmentInfo: {
    text: 'equipmentinfo',
    icon: 'EquipmentInformation',
    route: Routes.SystemInformation,
    needs: ['viewStatus'],
  },
  configuration: { ...configuration, route: Routes.ConfigurationDetails, needs: ['viewConfig', 'editConfig'] },
  entryTierConfiguration: {
    ...configuration,
    route: Routes.EntryTierConfigurationDetails,
    needs: ['viewConfig', 'editConfig'],
  },
  notifications: { text: 'notification', icon: 'Notification', route: Routes.Notifications, needs: undefined },
  comfortProfiles: {
    text: 'comfortProfile',
    icon: 'ComfortProfile',
    route: Routes.ComfortProfile,
    needs: ['viewConfig'],
  },
  history: { text: 'historicaldata', icon: 'HistoricalData', route: Routes.HistoricalData, needs: ['viewStatus'] },
  runtimeReports: {
    text: 'runtimeReports',
    icon: 'RuntimeReport',
    route: Routes.RuntimeReportLanding,
    needs: ['viewStatus'],
  },
  energyEvents: { text: 'energyEvents', icon: 'EnergyEvents', route: Routes.EnergyEvents, needs: ['viewStatus'] },
} as const satisfies Record<string, Row>;

type Id = keyof typeof rows;
/**
 * The id travels with the row, so that a caller can tell rows apart that share text and icon.
 */
export type Feature = (typeof rows)[Id] & { id: Id };

/**
 * The order in these lists is the order of the rows that featuresOf returns.
 */
const WallControlList: Id[] = [
  'status',
  'systemInfo',
  'configuration',
  'notifications',
  'comfortProfiles',
  'energyEvents',
];
const WallControlListForELT: Id[] = [
  'status',
  'entryTierConfiguration',
  'runtimeReports',
  'comfortProfiles',
  'energyEvents',
];
const WallControlListforEcobee: Id[] = ['configuration', 'runtimeReports'];
const WallControlListforEcobeeNI: Id[] = ['runtimeReports'];
const IndoorOutdoorList: Id[] = ['status', 'equipmentInfo', 'configuration', 'history'];
const IndoorOutdoorListforEcobee: Id[] = ['status'];

type Product = {
  type: string;
  systemType: string;
  /** It takes part in demand response. */
  isEnrolled: boolean;
  /** It is connected, and its runtime reports are switched on. */
  hasReports: boolean;
};

/**
 * The product's type decides first, then the system's. A unit that isn't a wall control gets its
 * list whole, without a look at the two flags, so one in an ECOBEE system has just the status row.
 */
function listFor({ type, systemType, isEnrolled, hasReports }: Product) {
  const { ECOBEE, ECOBEE_NI, SOLVANE, VELMORA_ELT } = constants.PRODUCT_TYPE;
  if (type !== constants.WALL_CONTROL_TYPE)
    return systemType === ECOBEE ? IndoorOutdoorListforEcobee : IndoorOutdoorList;
  // Each of these two filters drops a single id and lets the others pass, so it does no harm on a
  // list that lacks that id.
  const byEvents = (id: Id) => isEnrolled || id !== 'energyEvents';
  const byReports = (id: Id) => hasReports || id !== 'runtimeReports';
  // This list keeps runtimeReports whatever hasReports says.
  if (systemType === VELMORA_ELT) return WallControlListForELT.filter(byEvents);
  if (systemType === ECOBEE) return WallControlListforEcobee.filter(byReports);
  if (systemType === ECOBEE_NI) return WallControlListforEcobeeNI.filter(byReports);
  // Enrolment counts here for SOLVANE alone. A system type that isn't named above keeps
  // energyEvents even when isEnrolled is false.
  return systemType === SOLVANE ? WallControlList.filter(byEvents) : WallControlList;
}

export const featuresOf = (product: Product): Feature[] => listFor(product).map((id) => ({ id, ...rows[id] }));

/**
 * One granted permission is enough: with editConfig alone, configuration opens through the second
 * entry of its list.
 */
export const isAllowed = ({ needs }: Feature, allowed: DataSharingInfo) =>
  !needs || needs.some((permission) => allowed[permission]);

/**
 * The parameters depend on the route: none for the energy events, the name as equipmentName for
 * the runtime reports, and type with productName for the others.
 */
export function destinationOf({ route }: Feature, type: string, productName: string): Destination {
  if (route === Routes.EnergyEvents) return [route];
  if (route === Routes.RuntimeReportLanding) return [route, { equipmentName: productName }];
  return [route, { type, productName }];
}
