/** The shop's data in the shapes of its two APIs. */
import type { ShopProduct } from './products.ts';

export type Paging = { first?: number; after?: string };

/**
 * The number in a cursor is the place where the next page starts: the first item, at place 0, gets
 * the base64 of "after:1". Nothing here decodes a cursor, pageOf only compares it with freshly
 * made ones.
 */
const cursorAt = (place: number) => btoa(`after:${place + 1}`);

/** One page of a list, both as `edges` and as `nodes`. */
export function pageOf<Node>(all: Node[], { first, after }: Paging) {
  // Exactly 250 is still accepted, and 0 gives an empty page.
  if (first === undefined || first > 250) throw new Error('first must be given, and be 250 at most');
  // An unknown cursor makes findIndex give -1 and so a start of 0, while a known one gives at
  // least 1. That is how the next check tells a bad cursor from a first page.
  const start = after ? all.findIndex((_, place) => cursorAt(place) === after) + 1 : 0;
  if (after && start === 0) throw new Error('Invalid cursor');
  const nodes = all.slice(start, start + first);
  // The place counts within the page, so start is added. With a start of 2 the first cursor holds
  // 3.
  const edges = nodes.map((node, place) => ({ node, cursor: cursorAt(start + place) }));
  const pageInfo = {
    hasNextPage: start + first < all.length,
    hasPreviousPage: start > 0,
    startCursor: edges[0]?.cursor,
    endCursor: edges.at(-1)?.cursor,
  };
  return { nodes, edges, pageInfo, totalCount: all.length };
}

/**
 * Keeps the list until the paging arguments are known, so the errors of pageOf come up only when
 * the returned function is called.
 */
export const paged =
  <Node>(all: Node[]) =>
  (paging: Paging) =>
    pageOf(all, paging);

export const dollars = (amount: string | number) => ({ amount: String(amount), currencyCode: 'USD' });

export function imageAnswer(name: string, altText: string, host: string) {
  const src = `http://${host}/shop-pictures/${name}`;
  return { id: `gid://shopify/Image/${name}`, src, originalSrc: src, width: 600, height: 600, altText };
}

const address = { address1: '180 Foundry Street', city: 'Columbus', provinceCode: 'OH', zip: '43215', formatted: [] };

/** A variant's price is a text in the Admin API, and money in the Storefront API. */
export function productAnswer(product: ShopProduct, host: string, writePrice: (amount: string) => unknown) {
  const { title, variants, pictures } = product;
  // Each product needs a variant: without prices the lowest would be Infinity.
  const prices = variants.map(({ price }) => Number(price));
  const images = pictures.map((name) => imageAnswer(name, `Photo: ${title}`, host));
  // The product is spread first so that the paged images and variants below replace its raw
  // fields.
  return {
    ...product,
    __typename: 'Product',
    vendor: 'Factory Parts',
    productType: 'Service part',
    description: `Factory replacement: ${title}.`,
    handle: title.toLowerCase().replace(/\W+/g, '-'),
    tags: [],
    publishedAt: '2025-03-03T09:00:00Z',
    totalInventory: variants.reduce((sum, { stock }) => sum + stock, 0),
    priceRange: { minVariantPrice: dollars(Math.min(...prices)), maxVariantPrice: dollars(Math.max(...prices)) },
    featuredImage: images[0],
    images: paged(images),
    variants: paged(
      variants.map(({ price, stock, ...variant }) => ({
        ...variant,
        price: writePrice(price),
        inventoryQuantity: stock,
        quantityAvailable: stock,
        availableForSale: stock > 0,
        storeAvailability: paged([{ available: stock > 0, pickUpTime: 'Ready in 2 hours', location: { address } }]),
      })),
    ),
  };
}
