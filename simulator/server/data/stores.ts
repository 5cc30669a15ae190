/** Distributor stores, with their distance from wherever one searches. */
const stores = [
  [
    '301',
    'Northline Supply Downtown',
    '180 Foundry Street',
    'Columbus',
    '43215',
    2.4,
    'Velmora;Ostrel',
    '(555) 010-0301',
  ],
  [
    '302',
    'Northline Supply East',
    '4410 Broad Street',
    'Columbus',
    '43213',
    6.9,
    'Velmora;Ostrel;Drumlane',
    '(555) 010-0302',
  ],
  ['307', 'Tri-County HVAC Parts', '12 Depot Road', 'Delaware', '43015', 18.2, 'Ostrel;Mork;Tennix', '(555) 010-0307'],
  ['311', 'Harbor Comfort Wholesale', '950 Summit Avenue', 'Newark', '43055', 31.5, 'Velmora', '(555) 010-0311'],
  [
    '314',
    'Buckeye Furnace Supply',
    '63 Canal Street',
    'Zanesville',
    '43701',
    54.7,
    'Velmora;Drumlane',
    '(555) 010-0314',
  ],
  [
    '320',
    'Northline Supply Dayton',
    '2001 Wright Avenue',
    'Dayton',
    '45402',
    66.1,
    'Velmora;Ostrel;Quenby',
    '(555) 010-0320',
  ],
  ['325', 'Ridgeway Climate Parts', '5 Orchard Lane', 'Mansfield', '44902', 71.8, 'Ostrel;Brisol', '(555) 010-0325'],
  [
    '333',
    'Lakefront Heating Wholesale',
    '720 Erie Street',
    'Toledo',
    '43604',
    94.3,
    'Velmora;Ostrel;Mork',
    '(555) 010-0333',
  ],
] as const;

/** No store is near a code that begins with 00. */
const within = (zip: string, miles: number) =>
  zip.startsWith('00') ? [] : stores.filter(([, , , , , distance]) => distance <= miles);

/** As the locator of most brands answers. */
export const locatorEntries = (zip: string, miles: number) =>
  within(zip, miles).map(([number, name, address1, city, zipCode, distance, brands, phone]) => ({
    HVACCompanyID: `7${number}`,
    'Locator Name': name,
    'Store Number': number,
    address1,
    address2: '',
    city,
    state: 'OH',
    zip: zipCode,
    country: 'US',
    phone,
    fax: '',
    Brands: brands,
    'Flag for DC': 'N',
    'Flag for POS': 'Y',
    Latitude: '39.96',
    Longitude: '-82.99',
    distance,
  }));

/** As the Zul family's locator answers. */
export const zulStores = (zip: string, miles: number) => ({
  distributorLocations: within(zip, miles).map(
    ([number, name, address1, city, postalCode, distance, brands, phone]) => ({
      companyId: `7${number}`,
      companyName: name,
      storeNumber: number,
      address1,
      address2: '',
      city,
      state: 'OH',
      postalCode,
      country: 'US',
      phone,
      brands: brands.split(';'),
      distance: String(distance),
    }),
  ),
});

/** A part's stock in the branches of the user's distributor. */
export const branchStock = (partNumber: string) =>
  stores.slice(0, 5).map(([number, branch, addressLine1, city, postalCode], index) => ({
    branch,
    branch_number: number,
    address: { addressLine1, city, regionCode: 'OH', postalCode },
    available_quantity: (partNumber.charCodeAt(partNumber.length - 1) * (index + 3)) % 9,
  }));
