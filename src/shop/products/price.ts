/*
 * Checks the shop's decimal texts and formats them for the product list.
 */
import type { ListedProduct } from '../api/shopTypes';

/**
 * Blank text is ruled out first, since Number would read it as 0.
 */
export const isAmount = (price: string | null | undefined): price is string =>
  Boolean(price?.trim()) && Number.isFinite(Number(price));

/** The first variant's price, written the American way whatever the phone's language: "$1,840.00". */
export function listedPrice({ variants, priceRangeV2 }: Pick<ListedProduct, 'variants' | 'priceRangeV2'>) {
  const amount = variants.edges[0]?.node.price;
  const currency = priceRangeV2?.maxVariantPrice?.currencyCode;
  if (!isAmount(amount)) return undefined;
  if (!currency) return amount;
  try {
    return Number(amount).toLocaleString('en-US', { style: 'currency', currency });
  } catch {
    // A malformed currency code makes toLocaleString throw; the bare amount is shown then.
    return amount;
  }
}
