/** A branch of the user's distributor, with its stock of one part. */
export type BranchStock = {
  branch?: string;
  branch_number?: string;
  address?: {
    addressLine1?: string;
    addressLine2?: string;
    city?: string;
    regionCode?: string;
    postalCode?: string;
  };
  /** Some distributors send it as a text, or not at all. */
  available_quantity?: number | string | null;
};
