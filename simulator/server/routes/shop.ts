/** The parts shop: its Admin and Storefront APIs, the service that issues multipass tokens, and the pictures. */
import { buildSchema, type GraphQLSchema, graphql } from 'graphql';
import { developmentValues } from '@/platform/buildConfiguration/developmentValues.ts';
import { addSwitches, faultForOperation } from '../control.ts';
import { emailOf, type Person, people } from '../data/people.ts';
import { dollars, imageAnswer, type Paging, paged, pageOf, productAnswer } from '../data/shop/answers.ts';
import { partPicture } from '../data/shop/pictures.ts';
import { collections, type ShopProduct, shopProducts } from '../data/shop/products.ts';
import { adminSchema, storefrontSchema } from '../data/shop/schemas.ts';
import { askedIn } from '../graphql.ts';
import { type Route, status } from '../http.ts';

/**
 * Answers two GraphQL APIs from sample data held in memory, beside a route for sign-in tokens and
 * one for pictures. Both APIs go through `apiRoute`, which checks the access header, the body and
 * a switched fault, in that order, before a query runs. Customers sign in by a chain:
 * `/shop/multipass` turns an email into a token, the storefront exchanges it for an access token,
 * and `customer` finds the person by that one. No token is stored, since each is computed from the
 * user id.
 */
const switches = addSwitches({
  shopStock: 'demo' as keyof typeof stocks,
  /** Which collections stand on the shop's home page. */
  shopCategories: JSON.stringify(collections.map(({ number }) => `gid://shopify/Collection/${number}`)),
  multipass: 'issues' as 'issues' | 'noToken' | 'staleToken',
});

/**
 * Functions, so that the stock is picked at each request by the switch. `large` builds its 200
 * products with 10 variants each anew on every call.
 */
const stocks = {
  demo: () => shopProducts,
  empty: () => [],
  large: () =>
    Array.from(
      { length: 200 },
      (_, place): ShopProduct => ({
        id: `gid://shopify/Product/${place}`,
        title: `Bracket ${place}`,
        descriptionHtml: '',
        pictures: [],
        variants: Array.from({ length: 10 }, (_, size) => {
          // Place and size together keep the SKU unique: place 12 and size 3 give `5500-12-3`,
          // which the variant's id repeats.
          const sku = `5500-${place}-${size}`;
          return { id: `gid://shopify/ProductVariant/${sku}`, sku, price: '6.00', title: `Size ${size}`, stock: 10 };
        }),
      }),
    ),
};

/**
 * Finds the text anywhere in a title or SKU, whatever the case; an empty query matches everything.
 * In the large stock, "bracket 19" finds 11 products: 19 and 190 to 199.
 */
const matching = (query = '') =>
  stocks[switches.shopStock]().filter(({ title, variants }) =>
    [title, ...variants.map(({ sku }) => sku)].some((name) => name.toLowerCase().includes(query.toLowerCase())),
  );

type Listing = Paging & { query?: string };

const admin = (host: string) => {
  const products = (query?: string) => matching(query).map((product) => productAnswer(product, host, String));
  return {
    products: (asked: Listing) => pageOf(products(asked.query), asked),
    // Counts before paging, so the number covers all matches and not just one page.
    productsCount: ({ query }: Listing) => ({ count: matching(query).length }),
    product: ({ id }: { id: string }) => products().find((product) => product.id === id),
  };
};

/**
 * The same person gets the same token each time, so a lookup can compute it again and compare.
 * `accessOf` works alike, with another prefix to keep the two kinds apart.
 */
const multipassOf = ({ userId }: Person) => `multipass-${btoa(userId)}`;
const accessOf = ({ userId }: Person) => `customer-access-${btoa(userId)}`;

/**
 * The total is not computed from the lines: whoever changes a cart's lines must change its total
 * too.
 */
const cartWith = (id: string, lines: object[], total: string) => ({
  id: `gid://shopify/Cart/${id}`,
  createdAt: '2025-03-03T09:00:00Z',
  updatedAt: '2025-03-03T09:00:00Z',
  checkoutUrl: 'https://www.example.com/checkout',
  lines: paged(lines),
  attributes: [],
  cost: { totalAmount: dollars(total), subtotalAmount: dollars(total) },
  buyerIdentity: { countryCode: 'US' },
});

const igniter = { __typename: 'ProductVariant', id: 'gid://shopify/ProductVariant/70020' };
const carts = [
  cartWith('empty', [], '0.00'),
  cartWith('filled', [{ id: 'gid://shopify/CartLine/1', quantity: 1, merchandise: igniter, attributes: [] }], '38.75'),
];

const storefront = (host: string) => {
  const products = (query?: string) => matching(query).map((product) => productAnswer(product, host, dollars));
  return {
    products: (asked: Listing) => pageOf(products(asked.query), asked),
    search: (asked: Listing & { productFilters?: { available?: boolean }[] }) => {
      // Just the first filter is read. Left out, it keeps all products; `false` keeps those that
      // are sold out.
      const available = asked.productFilters?.[0]?.available;
      // `>` binds tighter than `===`, so the wish is compared with whether there is any stock.
      const found = products(asked.query).filter(
        ({ totalInventory }) => available === undefined || available === totalInventory > 0,
      );
      // The page follows the products even when none is found, so a search can return something
      // that is not a product.
      return pageOf([...found, { __typename: 'Page', id: 'gid://shopify/Page/1' }], asked);
    },
    collections: (asked: Listing) => {
      // Compares whole numbers: "12 OR 15" keeps collections 12 and 15, but not 1. Without a
      // query, `?? true` keeps them all.
      const found = collections.filter(({ number }) => asked.query?.split(' OR ').includes(`${number}`) ?? true);
      const answers = found.map(({ number, title, picture }) => ({
        id: `gid://shopify/Collection/${number}`,
        title,
        description: '',
        image: picture && imageAnswer(picture, title, host),
      }));
      return pageOf(answers, asked);
    },
    metaobjects: (asked: Paging & { type: string }) => {
      // The value is a JSON list written as text, not a list.
      const fields = [{ key: 'collections', type: 'list.collection_reference', value: switches.shopCategories }];
      return pageOf(asked.type === 'home_category' ? [{ fields }] : [], asked);
    },
    customerAccessTokenCreateWithMultipass: ({ multipassToken }: { multipassToken: string }) => {
      // The switch's `multipass-stale` fits nobody, so it ends in the user error below, inside a
      // normal GraphQL answer.
      const person = people.find((each) => multipassOf(each) === multipassToken);
      const expiresAt = new Date(Date.now() + 86_400_000).toISOString();
      return person
        ? { customerAccessToken: { accessToken: accessOf(person), expiresAt }, customerUserErrors: [] }
        : {
            customerUserErrors: [{ code: 'INVALID_MULTIPASS_REQUEST', field: ['multipassToken'], message: 'Invalid' }],
          };
    },
    customer: ({ customerAccessToken }: { customerAccessToken: string }) => {
      const person = people.find((each) => accessOf(each) === customerAccessToken);
      if (!person) return null;
      const { firstName, lastName } = person;
      // Counts from 501 by place in `people`, so a person inserted earlier in that list shifts the
      // ids after it.
      const id = `gid://shopify/Customer/${501 + people.indexOf(person)}`;
      const displayName = `${firstName} ${lastName}`;
      return { id, displayName, firstName, lastName, email: emailOf(person), addresses: paged([]), orders: paged([]) };
    },
    cart: ({ id }: { id: string }) => carts.find((cart) => cart.id === id),
  };
};

type Api = { types: string; header: string; token?: string; resolvers: (host: string) => object };

/**
 * `header` must be in lower case, because Node gives the names of incoming headers that way.
 */
function apiRoute(path: string, { types, header, token, resolvers }: Api): Route {
  let schema: GraphQLSchema | undefined;
  return {
    method: 'POST',
    path,
    answer: async ({ headers, json }) => {
      if (headers[header] !== token) return status(401, { errors: 'Invalid access token' });
      const { query: source, variables } = (json ?? {}) as { query?: string; variables?: Record<string, unknown> };
      // The content type must match exactly: with a charset added, it gets a 400.
      if (!source || headers['content-type'] !== 'application/json') return status(400);
      const asked = askedIn(source);
      const fault = faultForOperation(asked[0] ?? '', asked);
      // Leaves before the query runs, so a faulty mutation has no effect.
      if (fault) return fault;
      // Built at the first request that gets this far, then kept. The resolvers are made anew each
      // time, since they depend on the host.
      schema ??= buildSchema(types);
      const rootValue = resolvers(headers.host ?? '');
      return { json: await graphql({ schema, source, rootValue, variableValues: variables }) };
    },
  };
}

export const routes: Route[] = [
  apiRoute('/shop/admin/graphql', {
    types: adminSchema,
    header: 'x-shopify-access-token',
    token: developmentValues.SHOP_MARLO_ADMIN_ACCESS_TOKEN,
    resolvers: admin,
  }),
  apiRoute('/shop/storefront/graphql', {
    types: storefrontSchema,
    header: 'x-shopify-storefront-access-token',
    token: developmentValues.SHOP_MARLO_STOREFRONT_ACCESS_TOKEN,
    resolvers: storefront,
  }),
  {
    method: 'POST',
    path: '/shop/multipass',
    answer: ({ json }) => {
      const person = people.find((each) => emailOf(each) === (json as { email?: string } | undefined)?.email);
      if (!person) return status(403);
      // With `noToken` the key vanishes in JSON: the answer is `{}` with status 200.
      const tokens = { issues: multipassOf(person), staleToken: 'multipass-stale', noToken: undefined };
      return { json: { token: tokens[switches.multipass] } };
    },
  },
  {
    method: 'GET',
    path: '/shop-pictures/:name',
    answer: ({ params }) => {
      const text = partPicture(params.name ?? '');
      return text ? { text, headers: { 'content-type': 'image/svg+xml' } } : status(404);
    },
  },
];
