/*
 * Holds the GraphQL texts that storefrontApi sends, put together once when the module loads. Two
 * kinds of dollar sign meet here: a name in braces is filled in by JavaScript at load, while a
 * bare one such as $first stays in the text and takes its value from the variables of each
 * request. Several documents select more fields than shopTypes declares.
 */
import { fullSpecifications, listingArguments, listingVariables, picture } from './selections';

/**
 * Brings its own braces, so it stands straight after the name of a field that holds an amount.
 */
const money = '{ amount currencyCode }';

/**
 * The alias hands out each variant's sku under the name modelNo.
 */
export const GetProductsDocument = `query getProducts(${listingVariables}) {
  products(${listingArguments}) {
    edges {
      cursor
      node {
        id title vendor productType description totalInventory
        ${fullSpecifications}
        handle tags publishedAt
        priceRange { minVariantPrice ${money} maxVariantPrice ${money} }
        variants(first: 10) {
          nodes {
            modelNo: sku
            id title quantityAvailable
            price ${money}
            ${fullSpecifications}
          }
        }
        images(first: 10) { nodes ${picture} }
      }
    }
  }
}`;

/**
 * The default of 50 counts only when `first` is left out, as the home categories do; an explicit
 * null would override it.
 */
export const GetCollectionsDocument = `query getCollections($first: Int = 50, $query: String) {
  collections(first: $first, query: $query) {
    nodes { id title description image { altText src width height } }
  }
}`;

/**
 * A hit that isn't a product matches no fragment and comes as an empty object, which is why
 * SearchResult has its title and variants optional. Up to ten variants come with each product, and
 * each may become a suggestion of its own.
 */
export const SearchProductsDocument = `query SearchProducts($query: String!, $available: Boolean, $first: Int) {
  search(query: $query, first: $first, productFilters: [{ available: $available }]) {
    edges {
      node {
        ... on Product {
          id
          featuredImage { src originalSrc id }
          description title
          variants(first: 10) {
            edges {
              node {
                id
                price ${money}
                sku title
                storeAvailability(first: 10) {
                  edges {
                    node {
                      available pickUpTime
                      location {
                        address {
                          address1 address2 city country countryCode formatted
                          latitude longitude phone province provinceCode zip
                        }
                      }
                    }
                  }
                }
              }
            }
          }
        }
      }
    }
    pageInfo { endCursor hasNextPage hasPreviousPage startCursor }
  }
}`;

/**
 * A refusal listed in customerUserErrors stands inside `data`, so shopRequest, which looks at the
 * top-level errors alone, hands it on as a success with a null token.
 */
export const CustomerAccessTokenCreateWithMultipassDocument = `mutation customerAccessTokenCreateWithMultipass($multipassToken: String!) {
  customerAccessTokenCreateWithMultipass(multipassToken: $multipassToken) {
    customerAccessToken { accessToken expiresAt }
    customerUserErrors { code field message }
  }
}`;

export const GetCustomerDocument = `query getCustomer($customerAccessToken: String!) {
  customer(customerAccessToken: $customerAccessToken) {
    addresses(first: 10) {
      nodes {
        address1 address2 city company country countryCode countryCodeV2 firstName
        latitude longitude province provinceCode zip phone
      }
    }
    displayName email firstName id lastName
    orders(first: 10) { totalCount nodes { fulfillmentStatus id } }
  }
}`;

/**
 * Brings ten lines at most: of a cart with twelve, two stay out.
 */
export const CartQueryDocument = `query cartQuery($cartId: ID!) {
  cart(id: $cartId) {
    id createdAt updatedAt checkoutUrl
    lines(first: 10) {
      edges { node { id quantity merchandise { ... on ProductVariant { id } } attributes { key value } } }
    }
    attributes { key value }
    cost {
      totalAmount ${money}
      subtotalAmount ${money}
      totalTaxAmount ${money}
      totalDutyAmount ${money}
    }
    buyerIdentity { email phone customer { id } countryCode }
  }
}`;

/**
 * The home categories read the first field of the first node by its place, not by its key, so the
 * order in which the shop returns them matters.
 */
export const GetMetaObjectsDocument = `query GetMetaObjects($type: String!, $first: Int = 200) {
  metaobjects(type: $type, first: $first) {
    nodes { fields { key type value } }
  }
}`;
