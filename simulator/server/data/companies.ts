/** Dealer companies that a new account can belong to. `brands` are the maker's codes. */
const companies = [
  ['104233', 'Whitfield Heating & Air', '412 Alder Street', 'Columbus', 'OH', '43215', ['VMJ', 'OSJ', 'DLJ']],
  ['104871', 'Copper Kettle Mechanical', '77 Mill Road', 'Columbus', 'OH', '43201', ['VMJ', 'OSV']],
  ['118940', 'Ortega Comfort Services', '1509 Harbor Avenue', 'Toledo', 'OH', '43604', ['VMJ', 'MKJ']],
  ['121306', 'Evergreen Air', '9 Station Square', 'Dayton', 'OH', '45402', ['OSJ', 'TNJ']],
  ['133518', 'Baxter & Daughters Heating', '2280 Ridge Lane', 'Akron', 'OH', '44308', ['DLJ', 'MKJ', 'QBJ']],
  ['140062', 'Lakeshore Furnace Repair', '36 Pier Street', 'Cleveland', 'OH', '44114', ['VMJ', 'OSJ']],
] as const;

const brandNames: Record<string, string> = {
  VMJ: 'Velmora',
  OSJ: 'Ostrel',
  OSV: 'Ostrel',
  DLJ: 'Drumlane',
  MKJ: 'Mork',
  TNJ: 'Tennix',
  QBJ: 'Quenby',
};

export function findCompany(id: string | undefined) {
  const found = companies.find(([companyId]) => companyId === id?.trim());
  if (!found) return undefined;
  const [, companyName, address1, city, state, postalCode, brands] = found;
  return { companyName, address1, city, state, postalCode, brands: brands.map((catalogValue) => ({ catalogValue })) };
}

/** Companies whose ZIP code begins like the given one. */
export const companiesNear = (zip: string) =>
  companies
    .filter(([, , , , , postalCode]) => postalCode.startsWith(zip.trim().slice(0, 2)))
    .map(([HVACCompanyID, companyName, companyAddress, city, state, postalCode, brands]) => ({
      HVACCompanyID,
      companyName,
      companyAddress,
      city,
      state,
      postalCode,
      brands: brands.map((code) => ({ brandName: brandNames[code] })),
    }));
