import { useEffect } from 'react';
import { featureConstants, isFeatureIncluded } from '@/core/configuration/features';
import { useAppSelector } from '@/core/store/hooks';
import { dispatch } from '@/core/store/storeAccess';
import { getUserDetailsSelector } from '@/server/user/userSlice';
import { shopifyStorefrontApi } from '../api/storefrontApi';
import { setCustomerId } from '../shopMarloSlice';
import { getMultipassToken } from './multipassToken';

let signIns = 0;

/** Both tokens are used once; only the customer's id is kept. Rejects when the token service fails. */
export async function signInToShop(email: string) {
  const { customerAccessTokenCreateWithMultipass: exchange, getCustomer } = shopifyStorefrontApi.endpoints;
  // The stored customer, and the one of a sign-in that is still on its way, may be another user's.
  const signIn = ++signIns;
  dispatch(setCustomerId(undefined));

  const multipassToken = await getMultipassToken(email);
  const { data } = await dispatch(exchange.initiate({ multipassToken }, { track: false }));
  const customerAccessToken = data?.customerAccessTokenCreateWithMultipass?.customerAccessToken?.accessToken ?? '';

  const question = dispatch(getCustomer.initiate({ customerAccessToken }, { forceRefetch: true }));
  const answer = await question;
  question.unsubscribe();
  if (signIn === signIns && !answer.isError) dispatch(setCustomerId(answer.data?.customer?.id));
}

/** Finds the shop's customer for whoever is signed in, without a word to the user. */
export function useShopMarloCustomer() {
  const email = useAppSelector(getUserDetailsSelector)?.email;

  useEffect(() => {
    if (email && isFeatureIncluded(featureConstants.SHOP_MARLO)) signInToShop(email).catch(() => {});
  }, [email]);
}
