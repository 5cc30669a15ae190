/** The two APIs of the shop, as far as the app selects from them. */

const lists = (...types: string[]) =>
  types
    .map(
      (type) => `
        type ${type}Edge { cursor: String!, node: ${type}! }
        type ${type}List { edges: [${type}Edge!]!, nodes: [${type}!]!, pageInfo: PageInfo!, totalCount: Int! }`,
    )
    .join('');

/**
 * The fields of Product that both APIs share, put into the type below. Variants and images demand
 * `first`, so a query without it is already refused by the schema and doesn't get as far as the
 * error in pageOf.
 */
const productFields = `
  id: ID!, title: String!, vendor: String!, productType: String!, description: String!, descriptionHtml: String!
  handle: String!, tags: [String!]!, publishedAt: String, totalInventory: Int, priceRange: PriceRange!
  metafield(key: String!, namespace: String): Metafield
  featuredImage: Image
  variants(first: Int!): ProductVariantList!
  images(first: Int!): ImageList!`;

/**
 * The ground both schemas build on. ProductVariant has no price here because its type differs
 * between the APIs, and each one adds its own with `extend`. The call of lists at the end defines
 * ProductList, ProductVariantList and ImageList, which the fields above refer to. A type may be
 * defined only once in a schema, so the additions below must not list these three names again.
 */
const common = `
  enum ProductSortKeys { ID TITLE VENDOR PRODUCT_TYPE CREATED_AT UPDATED_AT RELEVANCE }
  type PageInfo { hasNextPage: Boolean!, hasPreviousPage: Boolean!, startCursor: String, endCursor: String }
  type Money { amount: String!, currencyCode: String! }
  type PriceRange { minVariantPrice: Money!, maxVariantPrice: Money! }
  type Metafield { id: ID!, key: String!, namespace: String!, description: String, value: String!, type: String! }
  type Image { id: ID, src: String!, originalSrc: String!, width: Int, height: Int, altText: String }
  type Product { ${productFields} }
  type ProductVariant { id: ID!, sku: String, title: String!, metafield(key: String!, namespace: String): Metafield }
  type Query {
    products(query: String, sortKey: ProductSortKeys, first: Int, last: Int, after: String, before: String): ProductList!
  }
  ${lists('Product', 'ProductVariant', 'Image')}`;

/**
 * The price is a plain text here, so productAnswer needs a writePrice that gives a text. Since
 * product may be null, an unknown id can be answered without an error.
 */
export const adminSchema = `${common}
  extend type ProductVariant { price: String!, inventoryQuantity: Int, availableForSale: Boolean! }
  type Count { count: Int! }
  extend type Query { product(id: ID!): Product, productsCount(query: String): Count }`;

/**
 * Shared by the addresses of stores and of customers. All of these fields may be null, which is
 * why the pickup address in answers.ts can do without country, phone and coordinates.
 */
const addressFields = `
  address1: String, address2: String, city: String, country: String, countryCode: String, phone: String
  latitude: Float, longitude: Float, province: String, provinceCode: String, zip: String`;

/**
 * Prices are Money here, so writePrice has to give an amount with its currency, as dollars does.
 * The list `formatted` may be empty but not null, so the pickup address carries an empty one. Each
 * type used with the ending List needs its name in the call of lists, or the schema refers to an
 * undefined type; this works for the union SearchResult too. Fields of a union's members can only
 * be selected through fragments, even for Merchandise with its single member. A customer or cart
 * that isn't found can be answered with null.
 */
export const storefrontSchema = `${common}
  extend type ProductVariant { price: Money!, quantityAvailable: Int, storeAvailability(first: Int!): StoreAvailabilityList! }
  type StoreAvailability { available: Boolean!, pickUpTime: String!, location: Location! }
  type Location { address: LocationAddress! }
  type LocationAddress { ${addressFields}, formatted: [String!]! }

  type Collection { id: ID!, title: String!, description: String!, image: Image }
  type Metaobject { fields: [MetaobjectField!]! }
  type MetaobjectField { key: String!, type: String!, value: String }
  type Page { id: ID! }
  union SearchResult = Product | Page
  input ProductFilter { available: Boolean }

  type MailingAddress { ${addressFields}, company: String, countryCodeV2: String, firstName: String }
  type Order { id: ID!, fulfillmentStatus: String! }
  type Customer {
    id: ID!, displayName: String!, email: String, firstName: String, lastName: String
    addresses(first: Int!): MailingAddressList!
    orders(first: Int!): OrderList!
  }
  type CustomerAccessToken { accessToken: String!, expiresAt: String! }
  type CustomerUserError { code: String, field: [String!], message: String! }
  type MultipassPayload { customerAccessToken: CustomerAccessToken, customerUserErrors: [CustomerUserError!]! }

  type Attribute { key: String!, value: String }
  union Merchandise = ProductVariant
  type CartLine { id: ID!, quantity: Int!, merchandise: Merchandise!, attributes: [Attribute!]! }
  type CartCost { totalAmount: Money!, subtotalAmount: Money!, totalTaxAmount: Money, totalDutyAmount: Money }
  type BuyerIdentity { email: String, phone: String, customer: Customer, countryCode: String }
  type Cart {
    id: ID!, createdAt: String!, updatedAt: String!, checkoutUrl: String!
    lines(first: Int!): CartLineList!, attributes: [Attribute!]!, cost: CartCost!, buyerIdentity: BuyerIdentity!
  }
  ${lists('StoreAvailability', 'Collection', 'Metaobject', 'SearchResult', 'MailingAddress', 'Order', 'CartLine')}

  extend type Query {
    collections(first: Int, query: String): CollectionList!
    search(query: String!, first: Int, productFilters: [ProductFilter!]): SearchResultList!
    metaobjects(type: String!, first: Int): MetaobjectList!
    customer(customerAccessToken: String!): Customer
    cart(id: ID!): Cart
  }
  type Mutation { customerAccessTokenCreateWithMultipass(multipassToken: String!): MultipassPayload }`;
