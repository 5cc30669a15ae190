/** Customers' homes with their systems, and the faults of these. */
import { findCompany } from '../data/companies.ts';
import type { Home, System } from '../data/customers/home.ts';
import { findEquipment, opened } from '../data/equipment/state.ts';
import { homes, homesFor } from '../data/homes.ts';
import type { GraphQlContext, GraphQlSubject } from '../graphql.ts';
import { typeOf } from '../sampleTypes.ts';
import { userOf } from '../tokens.ts';

/**
 * The permissions go out as the texts "true" and "false", not as booleans. Each product is copied
 * before the system's kind is added, so the stored product stays as it was.
 */
const systemRecord = (system: System, dealerId: string) => ({
  systemId: system.systemId,
  systemName: system.systemName,
  wallControlName: system.systemName,
  dataSharing: {
    editConfig: String(system.allows.editConfig),
    viewConfig: String(system.allows.viewConfig),
    viewStatus: String(system.allows.viewStatus),
  },
  modelEcosystem: system.kind === 'SOLVANE' ? 'communicating' : 'conventional',
  dealerTDHID: dealerId,
  apiProtocol: system.kind === 'SOLVANE' ? 'MQTT' : 'REST',
  products: system.products.map((product) => ({ ...product, systemType: system.kind })),
  vppEligibility: system.demandResponse[0],
  vppActivity: system.demandResponse[1],
});

/**
 * A dealer without a known company gets an empty name instead of an error. The email address is
 * made from the username.
 */
const propertyRecord = ({ id, dealerId, propertyName, customer, address, systems }: Home) => ({
  id,
  propertyName,
  dealerTDHID: dealerId,
  dealerName: findCompany(dealerId)?.companyName ?? '',
  customer: { ...customer, phone2: null, email: `${customer.username}@example.com` },
  address: { ...address, country: 'US' },
  systems: systems.map((system) => systemRecord(system, dealerId)),
});

/**
 * Taken once at the start: fault times are counted back from it, so they stay the same from one
 * request to the next.
 */
const started = Date.now();
const day = 86_400_000;

type Fault = System['faults'][number];

/**
 * An exact time in `at` comes before `days`; with neither the answer is null. If the start was at
 * 12:00 on the 10th, a fault with days 2 and code 31 falls at 11:29 on the 8th. Without `at`, the
 * code has to read as a number, or toISOString throws.
 */
function timeOf({ at, days, code }: Fault) {
  // Faults of one day stand minutes apart, at the same time in every list.
  const time = at ?? (days === undefined ? undefined : started - days * day - Number(code) * 60_000);
  return time === undefined ? null : new Date(time).toISOString();
}

/**
 * The id is made of type and code, so the same fault keeps its id across requests. A fault counts
 * as active when its `days` is exactly 0; one that has only `at` does not.
 */
const alertRecord = (
  { type, code, severity, description, days, times }: Fault,
  dateTime: string | null,
  host = '',
) => ({
  dealerId: null,
  dateTime,
  id: `${type}-${code}`,
  source: type,
  occurrenceCount: times,
  error: {
    majorCode: code,
    minorCode: '0',
    code,
    severity,
    description,
    type: 'Fault',
    troubleshootUri: `http://${host}/sites/www/faults/${code}`,
    isActive: String(days === 0),
  },
});

/**
 * A missing system gives an empty page with a count of 0, not an error. Without a type, the faults
 * of all the system's products are listed.
 */
const alertsOf = (system: System | undefined, host?: string, type?: string) => {
  const records =
    system?.faults
      .filter((fault) => !type || fault.type === type)
      .map((fault) => alertRecord(fault, timeOf(fault), host)) ?? [];
  return { data: records, totalPages: 1, totalCount: records.length, lastUpdated: new Date().toISOString() };
};

/**
 * The record types are derived from the first home as a sample when the module loads, so that home
 * has to be there, and a field added to a record function needs no edit here. MutationResponse is
 * not declared here but by another subject, so this text can't be built on its own.
 */
export const schema = `
  ${typeOf('Property', propertyRecord(homes[0] as Home))}
  ${typeOf('Alerts', alertsOf(homes[0]?.systems[0]))}
  type Properties { data: [Property] totalPages: Int totalCount: Int }
  type OneProperty { data: Property }
  type Systems { data: [Property_systems] }
  input SearchFilter { field: String! value: String! }
  input SearchQueryParams { searchTerm: String filter: [SearchFilter!] }
  extend type Query {
    queryPropertiesByDealerId(id: String!, params: SearchQueryParams): Properties
    queryPropertiesByDistributorId(id: String!, params: SearchQueryParams): Properties
    queryPropertiesForAdmin(params: SearchQueryParams): Properties
    queryPropertyById(id: String!, dealerId: String!): OneProperty
    querySystemsByPropertyId(id: String!): Systems
    queryAlertsBySerialNo(id: String!, type: String!, systemType: String): Alerts
    queryAlertsBySystemId(id: String!, systemType: String): Alerts
  }
  input ProductInputProps { modelNo: String! serialNo: String! unitType: String! }
  extend type Mutation {
    updateProductInfoBySystemId(systemId: String!, data: ProductInputProps!): MutationResponse
  }
`;

type Search = { searchTerm?: string; filter?: { field: string; value: string }[] };

const serialsOf = ({ systems }: Home) => systems.flatMap(({ products }) => products.map(({ serialNo }) => serialNo));

/**
 * The trimmed search term has to occur in one of the texts, whatever its case: " oak " finds "12
 * Oak Street". A term that runs from the street into the city finds nothing, as the texts are
 * searched one by one. An empty term fits every home. Filters must all hold too: a serial number
 * has to match exactly, and a filter on another field or with an empty value leaves no home.
 */
function fits(home: Home, { searchTerm = '', filter = [] }: Search) {
  const { customer, address, propertyName } = home;
  const name = `${customer.firstName} ${customer.lastName}`;
  const texts = [name, propertyName, address.address1, address.city, address.zipCode, ...serialsOf(home)];
  return (
    texts.some((text) => text.toLowerCase().includes(searchTerm.trim().toLowerCase())) &&
    filter.every(
      ({ field, value }) => field === 'systems.products.serialNo' && value && serialsOf(home).includes(value),
    )
  );
}

/**
 * The count is taken after the search, so it is the number of homes found and not of those the
 * user may see.
 */
function search(found: Home[], params: Search | undefined) {
  const data = found.filter((home) => fits(home, params ?? {})).map(propertyRecord);
  return { data, totalPages: 1, totalCount: data.length };
}

type Correction = { systemId: string; data: { modelNo: string; serialNo: string; unitType: string } };

/**
 * The questions about homes and their systems start from this list, so what a user may see is
 * settled in one place.
 */
const seenBy = ({ request }: GraphQlContext) => homesFor(userOf(request));

/**
 * Gives nothing back, which lets it stand after `??` where a home or system is expected. GraphQL
 * puts the error into the answer's `errors`. An unknown id and one that the user may not see get
 * the same message.
 */
function refuse(id: string): never {
  throw new Error(id ? `Not authorized to access ${id}` : 'The id is empty');
}

const homeSeenBy = (context: GraphQlContext, id: string) =>
  seenBy(context).find((home) => home.id === id) ?? refuse(id);

const systemSeenBy = (context: GraphQlContext, id: string) =>
  seenBy(context)
    .flatMap(({ systems }) => systems)
    .find(({ systemId }) => systemId === id) ?? refuse(id);

export const resolvers: GraphQlSubject['resolvers'] = {
  // An empty id is an error, while an id that no visible home has gives an empty list.
  queryPropertiesByDealerId: ({ id, params }: { id: string; params?: Search }, context) =>
    search(id ? seenBy(context).filter(({ dealerId }) => dealerId === id) : refuse(id), params),
  queryPropertiesByDistributorId: ({ params }: { params?: Search }, context) => search(seenBy(context), params),
  queryPropertiesForAdmin: ({ params }: { params?: Search }, context) => search(seenBy(context), params),
  queryPropertyById: ({ id }: { id: string }, context) => ({
    data: propertyRecord(homeSeenBy(context, id)),
  }),
  querySystemsByPropertyId: ({ id }: { id: string }, context) => ({
    data: propertyRecord(homeSeenBy(context, id)).systems,
  }),
  // Unknown equipment gives an empty list here, whereas the question by system id below is
  // refused.
  queryAlertsBySerialNo: (asked: { id: string; type: string; systemType?: string }, { request }) =>
    alertsOf(findEquipment(userOf(request), asked.id, asked.systemType)?.system, request.headers.host, asked.type),
  queryAlertsBySystemId: ({ id }: { id: string }, context) => {
    // Kept in the shared `opened` object only once the lookup has succeeded; a refused id leaves
    // the earlier system in place.
    opened.system = systemSeenBy(context, id);
    return alertsOf(opened.system, context.request.headers.host);
  },
  // The stored type is put in lower case but the sent one is not, so "furnace" finds "Furnace". A
  // system out of the user's sight throws; a missing product is answered with code 503. Model and
  // serial number are written into the product that was found.
  updateProductInfoBySystemId: ({ systemId, data: { unitType, ...numbers } }: Correction, context) => {
    const product = systemSeenBy(context, systemId).products.find(({ type }) => type.toLowerCase() === unitType);
    if (!product) return { code: 503, message: 'Service Unavailable', data: [] };
    Object.assign(product, numbers);
    return { code: 200, message: 'Success', data: [] };
  },
};
