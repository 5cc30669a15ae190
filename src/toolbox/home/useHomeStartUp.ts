import { useEffect } from 'react';
import { useAppSelector } from '@/core/store/hooks';
import { dispatch, getState } from '@/core/store/storeAccess';
import { graphqlClient } from '@/server/connectedSystems/client';
import { orbisQueries } from '@/server/connectedSystems/queries';
import { readCompanyType } from '@/server/signIn/tokenClaims';
import {
  getUserDetailsSelector,
  getUserIdTokenSelector,
  setEcobeeId,
  setOnboarded,
  setTdhId,
  setUserCompanyType,
} from '@/server/user/userSlice';
import { useShopMarloCustomer } from '@/shop/customer/useShopCustomer';
import { useBluetoothSetup } from './useBluetoothSetup';

const signedInCompany = () => getState().user.userDetails?.company?.id;

async function loadDealer(companyId: string) {
  const { data } = await graphqlClient.query({ query: orbisQueries.queryDealerById, variables: { id: companyId } });
  const dealer = data?.queryDealerById?.data;
  // Whoever signed in meanwhile must not see these.
  if (!dealer || signedInCompany() !== companyId) return;
  dispatch(setTdhId(dealer.id));
  dispatch(setEcobeeId(dealer.ecobeePin));
}

/** What follows a sign-in, without a word to the user: other screens read its results. Gives the company type. */
export function useHomeStartUp() {
  const companyId = useAppSelector(getUserDetailsSelector)?.company?.id;
  const companyType = readCompanyType(useAppSelector(getUserIdTokenSelector));

  useShopMarloCustomer();
  useBluetoothSetup();

  // Whoever gets here, by whichever way, has accepted the documents.
  useEffect(() => void dispatch(setOnboarded()), []);

  useEffect(() => {
    dispatch(setUserCompanyType(companyType));
  }, [companyType]);

  useEffect(() => {
    if (!companyId) return;
    // The first screen comes first: the question is only put together after it. Unanswered, the stored values stay.
    Promise.resolve(companyId)
      .then(loadDealer)
      .catch(() => {});
  }, [companyId]);

  return companyType;
}
