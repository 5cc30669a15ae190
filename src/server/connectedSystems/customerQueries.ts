/**
 * Questions about customers: their homes and systems, alerts, and the dealer who serves them. The documents go out word
 * for word, odd spellings included.
 */
import type { Documents } from './documents';

/** One piece of equipment. The wall control's serial number addresses the whole system. */
export type ProductRecord = {
  name: string;
  modelNo: string;
  serialNo: string;
  firmware: string;
  /** "Wall Control", "Indoor Unit" or "Outdoor Unit". */
  type: string;
  /** Kind of system, one of `PRODUCT_TYPE` in the constants. */
  systemType: string;
  /** The text "true" for a unit that talks to the wall control. */
  isPlcEquipped: string;
  /** Addresses a thermostat of the kind "ECOBEE_NI" in place of its serial number. Some queries don't ask for it. */
  esn?: string;
  refrigerantType: string;
};

/**
 * A system as it stands in a customer's home or in the answer of `querySystemsByPropertyId`. The
 * optional members are those that some documents don't ask for: there they are undefined, while
 * null means that the server had nothing to send.
 */
export type SystemRecord = {
  systemId: string;
  systemName: string | null;
  wallControlName: string | null;
  /** What the homeowner allows: "true" or "false", in any letter case. */
  dataSharing: Partial<Record<keyof DataSharingInfo, string | null>> | null;
  modelEcosystem: string | null;
  /**
   * Part of the shared `system` selection, but `queryPropertyById` leaves it out, so systems from
   * that answer lack it.
   */
  dealerTDHID?: string | null;
  /** "MQTT" or "REST". */
  apiProtocol: string | null;
  /**
   * The client takes empty entries out of lists but leaves a missing list as null, so check for
   * null before going through it.
   */
  products: ProductRecord[] | null;
  /**
   * Only `querySystemsByPropertyId` asks for this and `vppActivity`. A system that came inside a
   * property has neither, which says nothing about its eligibility.
   */
  vppEligibility?: string | null;
  vppActivity?: string | null;
};

/** What the homeowner lets the dealer see and change. */
export type DataSharingInfo = { viewStatus: boolean; viewConfig: boolean; editConfig: boolean };

/** A customer's home. */
export type PropertyRecord = {
  id: string;
  propertyName: string | null;
  dealerTDHID: string | null;
  dealerName: string | null;
  customer: Record<'firstName' | 'lastName' | 'phone1' | 'phone2' | 'username', string | null> & {
    email?: string | null;
  };
  address: Record<'address1' | 'address2' | 'city' | 'state' | 'country' | 'zipCode', string | null>;
  systems: SystemRecord[] | null;
};

/**
 * Must name the same fields as the `alert` selection below. Nothing compares the two: a member
 * added only here compiles and is undefined at run time.
 */
export type AlertRecord = {
  dealerId: string | null;
  dateTime: string | null;
  id: string | null;
  source: string | null;
  occurrenceCount: number | null;
  error: {
    majorCode: string | null;
    minorCode: string | null;
    code: string | null;
    /** "Critical", "Moderate" or "Informational". */
    severity: string | null;
    description: string | null;
    type: string | null;
    troubleshootUri: string | null;
    /** The text "true" while the fault is there. */
    isActive: string | null;
  };
};

export type NotificationRecord = Record<'type' | 'code' | 'message' | 'dateTime', string | null>;

export type TestEquipmentRecord = { device: string; stageParam: string; numStages: number };

/** A text from the customer search, or one field with its exact value. */
export type SearchQueryParams = { searchTerm: string } | { filter: { field: string; value: string }[] };

type One<Item> = { data: Item | null };
/**
 * The totals are the server's own. Since the client drops empty entries from `data`, its length
 * can be lower than `totalCount` even when everything came in one answer.
 */
type List<Item> = { data: Item[] | null; totalPages: number | null; totalCount: number | null };

/**
 * Each member is written as a function from the variables to the answer, and `Documents` turns it
 * into a typed document. For `queryDealerById` the result is `{ queryDealerById: { data: { id,
 * ecobeePin } | null } | null }`, so a caller has two nulls to get past before reaching the pin.
 */
export type CustomerQueries = Documents<{
  queryAlertsBySerialNo: (sent: { id: string; type: string; systemType?: string | null }) => List<AlertRecord>;
  queryAlertsBySystemId: (sent: {
    id: string;
    systemType?: string | null;
  }) => List<AlertRecord> & { lastUpdated: string | null };
  queryDealerById: (sent: { id: string }) => One<{ id: string; ecobeePin: string }>;
  /**
   * The variables are wrapped in `params`, because the document declares one input object and not
   * two separate arguments.
   */
  queryDealerControlStatus: (sent: { params: { dealerId: string; serialNoOrEsn: string } }) => One<{ status: string }>;
  queryDiagnosticTestEquipmentBySerialNo: (sent: { id: string }) => { data: TestEquipmentRecord[] | null };
  queryNotificationsBySerialNo: (sent: { id: string }) => List<NotificationRecord>;
  /**
   * Its document asks for neither `isPlcEquipped` nor `esn`, hence the `Omit`: this answer can't
   * stand in for a full `ProductRecord`.
   */
  queryProductBySerialNo: (sent: { id: string }) => One<Omit<ProductRecord, 'isPlcEquipped' | 'esn'>>;
  queryPropertiesByDealerId: (sent: { id: string; params?: SearchQueryParams }) => List<PropertyRecord>;
  /**
   * Unlike the dealer's query, this one and the admin's don't ask for `esn`, so products found
   * through them have it undefined.
   */
  queryPropertiesByDistributorId: (sent: { id: string; params?: SearchQueryParams }) => List<PropertyRecord>;
  queryPropertiesForAdmin: (sent: { params?: SearchQueryParams }) => List<PropertyRecord>;
  /**
   * Its document spells out the selection instead of using `property`, and is the one that asks
   * for the customer's `email`. A field added to `property` or `system` therefore doesn't arrive
   * here by itself.
   */
  queryPropertyById: (sent: { id: string; dealerId: string }) => One<PropertyRecord>;
  querySystemsByPropertyId: (sent: { id: string }) => { data: SystemRecord[] | null };
  /** Sends a mail, although it is a query. */
  sendCustomerNotificiationBySerialID: (
    sent: Record<'id' | 'subject' | 'modelName' | 'recipient' | 'dealerId', string>,
  ) => { body: string | null; statusCode: string | null };
}>;

/**
 * Pasted as text into both alert queries, so a change here alters the two of them alike. It is no
 * GraphQL fragment and needs no name or type.
 */
const alert = `
  dealerId dateTime id source occurrenceCount
  error { majorCode minorCode code severity description type troubleshootUri isActive }
`;

/**
 * `esn` is either the field's name or nothing. `property('esn')` hands it on to `system` and then
 * to this function, giving `isPlcEquipped esn refrigerantType`; without it only a wider gap is
 * left, which GraphQL ignores.
 */
const product = (esn = '') => `name modelNo serialNo firmware type systemType isPlcEquipped ${esn} refrigerantType`;

const system = (esn = '') => `
  systemId systemName wallControlName
  dataSharing { editConfig viewConfig viewStatus }
  modelEcosystem dealerTDHID apiProtocol
  products { ${product(esn)} }
`;

const property = (esn = '') => `
  id propertyName dealerTDHID dealerName
  customer { firstName lastName phone1 phone2 username }
  address { address1 address2 city state country zipCode }
  systems { ${system(esn)} }
`;

/**
 * Kept as plain text, the form that `documents` takes and parses on demand. The `Record` type
 * makes the compiler refuse a missing or unknown name, but it doesn't look into the texts. The
 * field asked for at the top of each document must equal its key, since the typed answer is read
 * under that name.
 */
export const customerQueries: Record<keyof CustomerQueries, string> = {
  queryAlertsBySerialNo: `
    query queryAlertsBySerialNo($id: String!, $type: String!, $systemType: String) {
      queryAlertsBySerialNo(id: $id, type: $type, systemType: $systemType) {
        data { ${alert} }
        totalPages
        totalCount
      }
    }
  `,
  queryAlertsBySystemId: `
    query queryAlertsBySystemId($id: String!, $systemType: String) {
      queryAlertsBySystemId(id: $id, systemType: $systemType) {
        data { ${alert} }
        lastUpdated
        totalPages
        totalCount
      }
    }
  `,
  queryDealerById: `
    query queryDealerById($id: String!) {
      queryDealerById(id: $id) {
        data { id ecobeePin }
      }
    }
  `,
  queryDealerControlStatus: `
    query queryDealerControlStatus($params: DealerControlInput!) {
      queryDealerControlStatus(params: $params) {
        data { status }
      }
    }
  `,
  queryDiagnosticTestEquipmentBySerialNo: `
    query queryDiagnosticTestEquipmentBySerialNo($id: String!) {
      queryDiagnosticTestEquipmentBySerialNo(id: $id) {
        data { device stageParam numStages }
      }
    }
  `,
  queryNotificationsBySerialNo: `
    query queryNotificationsBySerialNo($id: String!) {
      queryNotificationsBySerialNo(id: $id) {
        data { type code message dateTime }
        totalCount
        totalPages
      }
    }
  `,
  queryProductBySerialNo: `
    query queryProductBySerialNo($id: String!) {
      queryProductBySerialNo(id: $id) {
        data { name serialNo modelNo type firmware systemType refrigerantType }
      }
    }
  `,
  queryPropertiesByDealerId: `
    query queryPropertiesByDealerId($id: String!, $params: SearchQueryParams) {
      queryPropertiesByDealerId(id: $id, params: $params) {
        data { ${property('esn')} }
        totalPages
        totalCount
      }
    }
  `,
  queryPropertiesByDistributorId: `
    query queryPropertiesByDistributorId($id: String!, $params: SearchQueryParams) {
      queryPropertiesByDistributorId(id: $id, params: $params) {
        data { ${property()} }
        totalPages
        totalCount
      }
    }
  `,
  queryPropertiesForAdmin: `
    query queryPropertiesForAdmin($params: SearchQueryParams) {
      queryPropertiesForAdmin(params: $params) {
        data { ${property()} }
        totalPages
        totalCount
      }
    }
  `,
  queryPropertyById: `
    query queryPropertyById($id: String!, $dealerId: String!) {
      queryPropertyById(id: $id, dealerId: $dealerId) {
        data {
          address { address1 address2 city country state zipCode }
          id
          propertyName
          dealerTDHID
          dealerName
          customer { email firstName lastName phone1 phone2 username }
          systems {
            systemId
            systemName
            wallControlName
            dataSharing { editConfig viewConfig viewStatus }
            modelEcosystem
            apiProtocol
            products { ${product()} }
          }
        }
      }
    }
  `,
  querySystemsByPropertyId: `
    query querySystemsByPropertyId($id: String!) {
      querySystemsByPropertyId(id: $id) {
        data { ${system('esn')} vppEligibility vppActivity }
      }
    }
  `,
  sendCustomerNotificiationBySerialID: `
    query sendCustomerNotificiationBySerialID(
      $id: String!
      $subject: String!
      $modelName: String!
      $recipient: String!
      $dealerId: String!
    ) {
      sendCustomerNotificiationBySerialID(
        id: $id
        subject: $subject
        modelName: $modelName
        recipient: $recipient
        dealerId: $dealerId
      ) {
        body
        statusCode
      }
    }
  `,
};
