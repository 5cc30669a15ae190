/*
 * Looks up the stores near a ZIP code and gives them in one form, whichever of two services the
 * build asks. The build's brand is read once, when the module loads, and decides on the address,
 * the reader of the answer and the sifting by brand. One service's entries are read, sifted and
 * then renamed by `toLocation`; the other's already have the right names and only get defaults.
 */
import { createApi } from '@reduxjs/toolkit/query/react';
import { config, getAppName } from '@/core/configuration/config';
import { constants } from '@/core/constants';
import { baseQueryWithReauth, isAnswer } from './baseQueries';
import type { DistributorLocation } from './distributorLocation';
import { listOf, record, type Sound, text, texts } from './soundAnswer';

/**
 * No field is needed and each is read as a text, so a ZIP code sent as the number 43213 becomes
 * "43213".
 */
const locatorEntry = record({
  ...texts('HVACCompanyID', 'Locator Name', 'Store Number', 'Flag for DC', 'Flag for POS', 'Brands'),
  ...texts('address1', 'address2', 'city', 'state', 'zip', 'country', 'phone', 'fax'),
  ...texts('Latitude', 'Longitude', 'distance'),
});
type LocatorEntry = Sound<typeof locatorEntry>;

/**
 * Brands come as one text with semicolons: "Velmora;Ostrel" becomes Ostrel, Velmora.
 */
const toLocation = (entry: LocatorEntry): DistributorLocation => ({
  companyId: entry.HVACCompanyID ?? '',
  companyName: entry['Locator Name'] ?? '',
  storeNumber: entry['Store Number'],
  address1: entry.address1,
  address2: entry.address2,
  city: entry.city,
  flagForDC: entry['Flag for DC'],
  flagForPos: entry['Flag for POS'],
  email: 'null',
  state: entry.state,
  postalCode: entry.zip,
  country: entry.country,
  phone: entry.phone,
  fax: entry.fax,
  brands: entry.Brands?.split(';').sort(),
  latitude: entry.Latitude,
  longitude: entry.Longitude,
  distance: entry.distance,
  locatorName: entry['Locator Name'],
});

/** The Zul family's locator gives the stores as they are kept. */
const zulStore = record({
  ...texts('companyId', 'companyName', 'storeNumber', 'flagForDC', 'flagForPos', 'locatorName'),
  ...texts('address1', 'address2', 'city', 'state', 'postalCode', 'country', 'phone', 'fax', 'email'),
  ...texts('latitude', 'longitude', 'distance'),
  brands: listOf(text),
});
const zulAnswer = record({ distributorLocations: listOf(zulStore) });

/**
 * `sellsBrand` lowers only the entry's side before it compares, so this name has to be in lower
 * case to be found.
 */
const brand = getAppName() ?? '';
const isZul = brand === constants.BRANDS.ZUL;

/** Daxo stores sell several brands, so that build shows them all. */
const sellsBrand = ({ Brands }: LocatorEntry) =>
  brand === constants.BRANDS.DAXO || Brands?.toLowerCase().includes(brand);

type StoreSearch = { brand: string[]; zipcode: string; distance?: number };
export type Stores = { distributorLocations?: DistributorLocation[] };

export const storeLocatorAPI = createApi({
  reducerPath: 'storeLocatorAPI',
  baseQuery: baseQueryWithReauth({ baseUrl: config.API_HOST }),
  endpoints: (build) => ({
    getStoresByZipcode: build.query<Stores, StoreSearch>({
      // Each brand is encoded by itself, so the commas between them stay separators. Only the Zul
      // address carries the brands; for the other service they are sifted from the answer.
      query: ({ brand: brands, zipcode, distance = 100 }) => {
        const zip = encodeURIComponent(zipcode);
        const keys = brands.map(encodeURIComponent).join(',');
        return {
          url: isZul
            ? `${config.API_ENDPOINTS.STORE_LOCATOR}/zipcode?brand=${keys}&zipCode=${zip}&distance=${distance}&brandFamily=1`
            : `/apps/hvac/distributor/locator/zip?arg_zip=${zip}&arg_radius=${distance}&arg_family=2&pagesize=2000`,
          // The locator says "not found" when there is no store near.
          validateStatus: (response, answer) => isAnswer(response, answer) || response.status === 404,
        };
      },
      // The body of an accepted 404 comes through here as well. Where it holds no usable store,
      // the list is undefined. A list whose stores were all sifted out stays an empty list.
      transformResponse: (answer: unknown): Stores => {
        const stores = isZul
          ? zulAnswer(answer)?.distributorLocations?.map((store) => ({ companyId: '', companyName: '', ...store }))
          : listOf(locatorEntry)(answer)?.filter(sellsBrand).map(toLocation);
        return { distributorLocations: stores };
      },
      // Asks again only while no list is held. An empty list counts as an answer and is reused.
      forceRefetch: ({ endpointState }) => !(endpointState?.data as Stores | undefined)?.distributorLocations,
    }),
  }),
});

export const { useGetStoresByZipcodeQuery } = storeLocatorAPI;
