/** The shop doesn't sell yet. Until it does, every product has this pickup place and this stock. */
export const fixedOffer = { distributorName: 'Ziri Dudizozo', inventoryQuantity: 10 };

/** What is wrong with a typed quantity, by the name of its message. */
export function quantityFault(typed: string) {
  const text = typed.trim();
  if (text === '') return 'required';
  if (!/^[+-]?(\d+\.?\d*|\.\d+)$/.test(text)) return 'invalidQuantity';
  if (Number(text) < 1) return 'minQuantity';
  return Number(text) > fixedOffer.inventoryQuantity ? 'maxQuantity' : undefined;
}
