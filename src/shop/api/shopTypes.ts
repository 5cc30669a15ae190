/** The shop's answers, as far as the app reads them. Amounts are decimal texts: "1840.00". */

export type Edges<Node> = { edges: { node: Node }[] };
export type Nodes<Node> = { nodes: Node[] };

export type ListingVariables = {
  query?: string;
  sortKey?: string;
  first?: number;
  last?: number;
  after?: string;
  before?: string;
};

type Picture = { originalSrc: string | null; altText: string | null };
type Variant = { id: string; title: string; price: string | null };

export type ListedProduct = {
  id: string;
  title: string;
  priceRangeV2: { maxVariantPrice: { currencyCode: string | null } | null } | null;
  variants: Edges<Variant & { sku: string | null }>;
  images: Edges<Picture>;
};

export type ProductPage = {
  products: Edges<ListedProduct> & { pageInfo: { hasNextPage: boolean; endCursor: string | null } };
  productsCount: { count: number } | null;
};

export type Product = {
  id: string;
  title: string;
  descriptionHtml: string | null;
  variants: Nodes<Variant & { modelNo: string | null }>;
  images: Nodes<Picture>;
};

export type Collection = { id: string; title: string; image: { src: string | null; altText: string | null } | null };

/** What is found may also be a page or an article, which comes without any field. */
export type SearchResult = { search: Edges<{ title?: string; variants?: Edges<{ sku: string | null }> }> };

export type MetaObjects = { metaobjects: Nodes<{ fields: { value: string | null }[] }> };

export type CustomerAccess = {
  customerAccessTokenCreateWithMultipass: { customerAccessToken: { accessToken: string } | null } | null;
};
