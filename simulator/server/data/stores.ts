/** Distributor stores around three American cities and a Canadian one. */
const stores = [
  ['Northline Supply Downtown', '180 Foundry Street', 'Columbus OH 43215', 39.965, -83.001, 'Velmora;Ostrel'],
  ['Northline Supply East', '4410 Broad Street', 'Columbus OH 43213', 39.973, -82.868, 'Velmora;Ostrel;Drumlane'],
  ['Tri-County HVAC Parts', '12 Depot Road', 'Delaware OH 43015', 40.299, -83.068, 'Ostrel;Mork;Tennix'],
  ['Harbor Comfort Wholesale', '950 Summit Avenue', 'Newark OH 43055', 40.058, -82.401, 'Velmora'],
  ['Buckeye Furnace Supply', '63 Canal Street', 'Zanesville OH 43701', 39.94, -82.013, 'Velmora;Drumlane'],
  ['Northline Supply Dayton', '2001 Wright Avenue', 'Dayton OH 45402', 39.759, -84.192, 'Velmora;Ostrel;Quenby'],
  ['Ridgeway Climate Parts', '5 Orchard Lane', 'Mansfield OH 44902', 40.758, -82.515, 'Ostrel;Brisol'],
  ['Valley Sheet Metal', '71 Bridge Street', 'Chillicothe OH 45601', 39.333, -82.982, 'Velmora;Mork'],
  ['Lima Heating Wholesale', '360 Elm Street', 'Lima OH 45801', 40.742, -84.105, 'Ostrel;Tennix;Brisol'],
  ['Stillwater Air Parts', '18 Main Street', 'Marion OH 43302', 40.589, -83.129, 'Drumlane;Quenby'],

  ['Lone Star Comfort Supply', '2200 Congress Row', 'Austin TX 78701', 30.271, -97.742, 'Velmora;Ostrel;Brisol'],
  ['Hill Country HVAC', '415 Cedar Bend', 'Austin TX 78758', 30.388, -97.707, 'Velmora;Tennix'],
  ['South Lamar Cooling Parts', '3009 Lamar Court', 'Austin TX 78704', 30.243, -97.769, 'Ostrel;Drumlane'],
  ['Round Rock Air Wholesale', '77 Quarry Lane', 'Round Rock TX 78664', 30.508, -97.678, 'Velmora;Ostrel'],
  ['San Marcos Supply', '6 River Road', 'San Marcos TX 78666', 29.883, -97.941, 'Velmora;Mork;Brantle'],
  ['Georgetown Furnace & Air', '101 Square Street', 'Georgetown TX 78626', 30.633, -97.677, 'Velmora;Ebb & Flow'],
  ['Alamo Climate Wholesale', '5500 Mission Road', 'San Antonio TX 78205', 29.424, -98.489, 'Velmora;Ostrel;Quenby'],
  ['Temple Duct & Pipe', '44 Rail Avenue', 'Temple TX 76501', 31.098, -97.343, 'Ostrel;Tennix;Mork'],
  ['Bastrop Heating Parts', '9 Pine Street', 'Bastrop TX 78602', 30.11, -97.315, 'Velmora;Drumlane'],
  ['Lakeway Comfort Center', '120 Harbor Drive', 'Lakeway TX 78734', 30.364, -97.98, 'Velmora;Brisol'],

  ['Northside HVAC Supply', '1420 Quarry Avenue', 'Minneapolis MN 55413', 44.998, -93.255, 'Velmora;Mork'],
  ['Twin River Distribution', '88 Dock Street', 'Rochester MN 55901', 44.05, -92.489, 'Velmora;Ostrel'],
  ['Prairie Heating Parts', '2205 Mill Road', 'Rochester MN 55904', 44.009, -92.405, 'Velmora;Tennix'],
  ['Saint Paul Furnace Depot', '300 Summit Lane', 'Saint Paul MN 55102', 44.936, -93.121, 'Ostrel;Drumlane'],
  ['Lake Street Wholesale', '2718 Lake Street', 'Minneapolis MN 55408', 44.948, -93.286, 'Velmora;Ostrel;Brisol'],
  ['Stearns Comfort Supply', '16 Granite Way', 'Saint Cloud MN 56301', 45.541, -94.181, 'Velmora;Quenby'],
  ['Mankato Air Parts', '540 Front Street', 'Mankato MN 56001', 44.164, -94.0, 'Ostrel;Mork'],
  ['Bloomington Sheet Metal', '9001 Penn Court', 'Bloomington MN 55431', 44.829, -93.309, 'Velmora;Brantle'],
  ['Northfield Heating', '7 College Street', 'Northfield MN 55057', 44.458, -93.161, 'Velmora;Drumlane'],
  ['Duluth Harbor Supply', '1 Superior Street', 'Duluth MN 55802', 46.782, -92.094, 'Velmora;Ostrel;Tennix'],

  ['Queen Street Climate', '210 Queen Street', 'Toronto ON M5H 2N2', 43.656, -79.385, 'Velmora;Ostrel'],
  ['Maple Wholesale Heating', '55 Harbour Road', 'Toronto ON M5J 2L7', 43.641, -79.378, 'Velmora;Tennix;Ebb & Flow'],
  ['Etobicoke Air Supply', '1300 Islington Row', 'Toronto ON M8X 1Y9', 43.65, -79.515, 'Ostrel;Mork'],
  ['Mississauga Comfort Parts', '4000 Credit Lane', 'Mississauga ON L5B 3C1', 43.593, -79.642, 'Velmora;Brisol'],
  ['Markham Furnace Centre', '18 Steel Street', 'Markham ON L3R 5G2', 43.849, -79.339, 'Velmora;Drumlane'],
  ['Oshawa Heating Supply', '62 King Lane', 'Oshawa ON L1H 1B6', 43.898, -78.862, 'Ostrel;Quenby'],
  ['Hamilton Steel & Air', '901 Barton Road', 'Hamilton ON L8L 2Y4', 43.259, -79.843, 'Velmora;Ostrel;Brantle'],
  ['Barrie Bay Climate', '27 Bayfield Court', 'Barrie ON L4M 3B1', 44.389, -79.69, 'Velmora;Mork'],
  ['Guelph Duct Works', '11 Stone Road', 'Guelph ON N1G 4W1', 43.531, -80.227, 'Velmora;Tennix'],
  ['Niagara Comfort Wholesale', '5 Falls Avenue', 'St. Catharines ON L2R 3M3', 43.159, -79.247, 'Ostrel;Brisol'],
] as const;

/**
 * Store numbers and the suites come from a row's place in the list, so moving a row changes both
 * for the stores behind it.
 */
const records = stores.map(([companyName, address1, place, latitude, longitude, brands], index) => {
  // The city is matched as briefly as possible, up to the first two capitals that stand between
  // spaces. "Round Rock TX 78664" gives "Round Rock", "TX" and "78664", and a Canadian code keeps
  // its inner space, as in "M5H 2N2". Text that doesn't match leaves all three empty instead of
  // failing.
  const [, city = '', state = '', postalCode = ''] = /^(.+?) ([A-Z]{2}) (.+)$/.exec(place) ?? [];
  const storeNumber = String(301 + index);
  // Every sixth store from the fourth on has a second address line: indexes 3, 9, 15 and so on.
  // For the others it is an empty text, not a missing field.
  const address2 = index % 6 === 3 ? 'Suite 5' : '';
  // Fits store numbers of three digits: 301 gives (555) 010-0301.
  const phone = `(555) 010-0${storeNumber}`;
  return { storeNumber, companyName, address1, address2, city, state, postalCode, latitude, longitude, phone, brands };
});
type Store = (typeof records)[number];

/**
 * Makes codes comparable however they were typed: "m5h 2n2" becomes "M5H2N2". The capitals have to
 * come first, because the pattern would drop small letters.
 */
const bare = (code: string) => code.toUpperCase().replace(/[^A-Z\d]/g, '');

/** A code lies beside the first store whose own begins with the same five, three or two characters. */
function positionOf(code: string) {
  const wanted = bare(code);
  // The longest match wins, and among equally long ones the first store in the list, not the
  // nearest. "43299" has no match with five characters, but "432" leads to the store at 43215.
  // "90210" fails at all three lengths and has no position. A code of a single character finds
  // nothing either, since it is compared with two characters or more of each store's code.
  const beside = [5, 3, 2]
    .map((length) => records.find(({ postalCode }) => bare(postalCode).slice(0, length) === wanted.slice(0, length)))
    .find(Boolean);
  // The shift of 0.01 degrees to the north is about 0.7 miles, so the matched store itself lies a
  // little way off, not at distance 0.
  return beside && { latitude: beside.latitude + 0.01, longitude: beside.longitude };
}

/** A search here finds 2,000 stores. */
const crowdedCode = '10001';
/**
 * Copies the first store 2,000 times, with numbers from 10000 to 11999 and one address for all. An
 * empty list gives no copies, so the cast below holds. Since 7 and 2000 share no factor, each
 * distance from 0 to 79.96 in steps of 0.04 occurs exactly once, but jumbled: index 285 has 79.8
 * and index 286 has 0.08.
 */
const crowd = ([first]: Store[]) =>
  Array.from({ length: first ? 2000 : 0 }, (_, index) => ({
    ...(first as Store),
    storeNumber: String(10_000 + index),
    companyName: `Big City Supply ${index + 1}`,
    distance: ((index * 7) % 2000) / 25,
  }));

/** In no order, as the locators answer. */
function within(code: string, miles: number) {
  // Compared as typed, before any clean-up, and the wanted radius is ignored.
  if (code === crowdedCode) return crowd(records);
  const here = positionOf(code);
  // A code without a position gives an empty list, not an error.
  if (!here) return [];
  return records
    .map((store) => {
      // A degree of latitude is about 69 miles anywhere.
      const north = (store.latitude - here.latitude) * 69;
      // Degrees of longitude get narrower away from the equator, by the cosine of the latitude,
      // which Math.cos wants in radians. Near Columbus a degree is about 53 miles, so the store at
      // 43213 is 0.133 × 53, roughly 7 miles, from a search for 43215.
      const east = (store.longitude - here.longitude) * 69 * Math.cos((here.latitude * Math.PI) / 180);
      // Treats the ground as flat, which is close enough over the distances of a store search. The
      // signs of north and east don't matter to the result.
      return { ...store, distance: Math.hypot(north, east) };
    })
    .filter(({ distance }) => distance <= miles);
}

/** As the locator of most brands answers. */
export const locatorEntries = (code: string, miles: number) =>
  within(code, miles).map((store) => ({
    HVACCompanyID: `7${store.storeNumber}`,
    'Locator Name': store.companyName,
    'Store Number': store.storeNumber,
    address1: store.address1,
    address2: store.address2,
    city: store.city,
    state: store.state,
    zip: store.postalCode,
    country: store.state === 'ON' ? 'CA' : 'US',
    phone: store.phone,
    fax: '',
    Brands: store.brands,
    'Flag for DC': 'N',
    'Flag for POS': 'Y',
    Latitude: String(store.latitude),
    Longitude: String(store.longitude),
    distance: store.distance,
  }));

/** As the Zul family's locator answers, for the wanted brands. */
export const zulStores = (code: string, miles: number, wanted: string[] = []) => ({
  distributorLocations: within(code, miles)
    .map(({ brands, distance, ...store }) => ({
      ...store,
      companyId: `7${store.storeNumber}`,
      country: store.state === 'ON' ? 'CA' : 'US',
      brands: brands.split(';'),
      distance: String(distance),
    }))
    .filter(({ brands }) => !wanted.length || brands.some((brand) => wanted.includes(brand.toLowerCase()))),
});

/** A part's stock in the branches of the user's distributor. */
export const branchStock = (partNumber: string) =>
  records.slice(0, 5).map(({ storeNumber, companyName, address1, city, state, postalCode }, index) => ({
    branch: companyName,
    branch_number: storeNumber,
    address: { addressLine1: address1, city, regionCode: state, postalCode },
    // The last branch doesn't report its stock, and the one before sends texts.
    available_quantity: [2 + (partNumber.charCodeAt(partNumber.length - 1) % 9), 0, 1, '14', undefined][index],
  }));
