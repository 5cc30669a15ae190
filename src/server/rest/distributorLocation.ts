/** A store as the locator shows it, and as the user state keeps a favourite. */
export type DistributorLocation = {
  companyId: string;
  companyName: string;
  storeNumber?: string;
  address1?: string;
  address2?: string;
  city?: string;
  flagForDC?: string;
  flagForPos?: string;
  email?: string;
  state?: string;
  postalCode?: string;
  country?: string;
  phone?: string;
  fax?: string;
  brands?: string[] | null;
  latitude?: string | number;
  longitude?: string | number;
  /** In miles. */
  distance?: string | number;
  locatorName?: string;
};
