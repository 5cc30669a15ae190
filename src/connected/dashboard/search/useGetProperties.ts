import { useEffect, useState } from 'react';
import { featureConstants, isFeatureIncluded } from '@/core/configuration/features';
import { constants } from '@/core/constants';
import type { PropertyRecord } from '@/server/connectedSystems/customerQueries';
import { findProperties } from '@/server/connectedSystems/findProperties';

/** Each submit makes a new one, so the same term can be searched again. */
export type Search = { searchTerm: string };

/** Leaves out the homes that have nothing but entry-level equipment. */
const getFilteredCustomers = (properties: PropertyRecord[]) =>
  properties.filter(({ systems }) =>
    systems?.some(({ products }) =>
      products?.some(({ systemType }) => systemType !== constants.PRODUCT_TYPE.VELMORA_ELT),
    ),
  );

function listed(properties: PropertyRecord[]) {
  const named = properties.filter((property) => property?.customer);
  return isFeatureIncluded(featureConstants.ELT_CUSTOMER_SEARCH) ? named : getFilteredCustomers(named);
}

/** The outcome always belongs to the search that is given now. Without one nothing is sent. */
export function useGetProperties(companyType: string | null | undefined, search: Search | undefined) {
  const [outcome, setOutcome] = useState<{ search: Search; found?: PropertyRecord[] }>();

  useEffect(() => {
    if (!search) return;
    let isWanted = true;
    void findProperties(companyType, search)
      .then(listed)
      .catch(() => undefined)
      .then((found) => isWanted && setOutcome({ search, found }));
    return () => {
      isWanted = false;
    };
  }, [companyType, search]);

  const own = outcome?.search === search ? outcome : undefined;
  return { searchResults: own?.found ?? [], loading: Boolean(search && !own), error: Boolean(own && !own.found) };
}
