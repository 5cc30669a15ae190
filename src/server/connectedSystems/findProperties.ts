import { constants } from '@/core/constants';
import { dispatch, getState } from '@/core/store/storeAccess';
import { graphqlClient } from './client';
import { setPropertyById, setPropertyId, setSystemId } from './connectedSystemsSlice';
import type { PropertyRecord, SearchQueryParams } from './customerQueries';
import { orbisQueries } from './queries';

const fetchPolicy = 'no-cache';

async function search(companyType: string | null | undefined, params: SearchQueryParams) {
  if (companyType === constants.COMPANY_CODE.INT) {
    const query = orbisQueries.queryPropertiesForAdmin;
    return (await graphqlClient.query({ query, variables: { params }, fetchPolicy })).data?.queryPropertiesForAdmin;
  }
  const variables = { id: getState().user.userDetails?.company?.id ?? '', params };
  if (companyType === constants.COMPANY_CODE.DDT) {
    const query = orbisQueries.queryPropertiesByDistributorId;
    return (await graphqlClient.query({ query, variables, fetchPolicy })).data?.queryPropertiesByDistributorId;
  }
  const query = orbisQueries.queryPropertiesByDealerId;
  return (await graphqlClient.query({ query, variables, fetchPolicy })).data?.queryPropertiesByDealerId;
}

/**
 * The customers' homes that the user's company may see; an unknown type of company counts as a dealer. Always asks the
 * server, and rejects when that fails.
 */
export const findProperties = async (companyType: string | null | undefined, params: SearchQueryParams) =>
  (await search(companyType, params))?.data ?? [];

/** Makes a home the one that the customer's screens show, with its first system unless another is named. */
export function selectProperty(property: PropertyRecord, systemId = property.systems?.[0]?.systemId ?? '') {
  dispatch(setPropertyById(property));
  dispatch(setPropertyId(property.id));
  dispatch(setSystemId(systemId));
}
