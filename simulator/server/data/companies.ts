/** Dealer companies that a new account can belong to. `brands` are the maker's codes. */
const companies = [
  ['104233', 'Whitfield Heating & Air', '412 Alder Street', 'Columbus', 'OH', '43215-1806', ['VMJ', 'OSJ', 'DLJ']],
  ['104871', 'Copper Kettle Mechanical', '77 Mill Road', 'Columbus', 'OH', '43201', ['VMJ', 'OSV']],
  ['118940', 'Ortega Comfort Services', '1509 Harbor Avenue', 'Toledo', 'OH', '43604', ['VMJ', 'MKJ']],
  ['121306', 'Evergreen Air', '9 Station Square', 'Dayton', 'OH', '45402', ['OSJ', 'TNJ']],
  ['133518', 'Baxter & Daughters Heating', '2280 Ridge Lane', 'Akron', 'OH', '44308', ['DLJ', 'MKJ', 'QBJ']],
  ['140062', 'Lakeshore Furnace Repair', '36 Pier Street', 'Cleveland', 'OH', '44114', ['VMJ', 'OSJ']],
  // The register has lost this one's code.
  ['', 'Old Town Heating', '5 Chapel Street', 'Columbus', 'OH', '43206', ['VMJ', 'OSJ', 'TNJ']],
  ['151177', 'Parvex Factory Service', '800 Plant Road', 'Columbus', 'OH', '43207', ['PXV']],
  [
    '160420',
    'Lone Oak Air Conditioning',
    '2101 Live Oak Street',
    'Austin',
    'TX',
    '78701',
    ['VMJ', 'OSJ', 'BRJ', 'TNJ'],
  ],
  ['160988', 'Sunday Creek Cooling', '14 Barton Lane', 'Austin', 'TX', '78704', ['VMJ']],
  ['172305', 'North Star Furnace Company', '330 Hennepin Row', 'Minneapolis', 'MN', '55401', ['OSJ', 'MKJ']],
  ['180016', 'Maple Leaf Climate', '61 Harbour Road', 'Toronto', 'ON', 'M5H 2N2', ['VMJ', 'OSJ', 'EFJ']],
] as const;

/**
 * Each code used in `companies` needs an entry here, since a missing one would send a brand
 * without a name. Two codes may share a name: OSJ and OSV both read Ostrel.
 */
const brandNames: Record<string, string> = {
  VMJ: 'Velmora',
  OSJ: 'Ostrel',
  OSV: 'Ostrel',
  DLJ: 'Drumlane',
  MKJ: 'Mork',
  TNJ: 'Tennix',
  QBJ: 'Quenby',
  BRJ: 'Brisol',
  EFJ: 'Ebb & Flow',
  PXV: 'Parvex',
};

/**
 * Compares whole codes: ' 104233 ' finds the first company once it is trimmed, '1042' finds none.
 * Brands go out as bare codes under `catalogValue`, while `companiesNear` sends their names.
 */
export function findCompany(id: string | undefined) {
  // The first test keeps the company without a code out of reach, as its empty code would
  // otherwise equal a blank input. A missing `id` stays undefined and equals no code.
  const found = companies.find(([companyId]) => companyId && companyId === id?.trim());
  if (!found) return undefined;
  // Taken apart by position, so a column put in before the last one shifts the fields here and in
  // `companiesNear`.
  const [, companyName, address1, city, state, postalCode, brands] = found;
  return { companyName, address1, city, state, postalCode, brands: brands.map((catalogValue) => ({ catalogValue })) };
}

/** Companies whose ZIP code begins like the given one. */
export const companiesNear = (zip: string) =>
  companies
    .filter(([, , , , , postalCode]) => postalCode.startsWith(zip.trim().slice(0, 2)))
    .map(([id, companyName, companyAddress, city, state, postalCode, brands]) => ({
      ...(id && { HVACCompanyID: id }),
      companyName,
      companyAddress,
      city,
      state,
      postalCode,
      brands: brands.map((code) => ({ brandName: brandNames[code] })),
    }));
