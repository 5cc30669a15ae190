/*
 * Looks up which customer's home holds a unit, by searching the properties for its serial number.
 * The answer is stored with the question it belongs to, and is handed out only while that question
 * is still the current one. Without approval, customers in this build or a serial number, nothing
 * is asked.
 */
import { useEffect, useState } from 'react';
import { getAppName } from '@/core/configuration/config';
import { featureConstants, isFeatureIncluded } from '@/core/configuration/features';
import { constants } from '@/core/constants';
import { useAppSelector } from '@/core/store/hooks';
import type { PropertyRecord } from '@/server/connectedSystems/customerQueries';
import { findProperties } from '@/server/connectedSystems/findProperties';
import { useIsApproved } from '@/server/signIn/useAuth';
import { getUserCompanyTypeSelector, getUserDetailsSelector } from '@/server/user/userSlice';

export type Customer = { home: PropertyRecord; systemId?: string };

const hasCustomers = isFeatureIncluded(featureConstants.ORBIS) && getAppName() !== constants.BRANDS.ZUL;

/** The home among the user's customers in which this unit stands, and its system there. */
export function useGetPropertyBySerialNumber(serial: string): Customer | undefined {
  // The hook stands first so that it runs on every render, whatever the constant says.
  const maySearch = useIsApproved() && hasCustomers;
  const companyType = useAppSelector(getUserCompanyTypeSelector);
  const userId = useAppSelector(getUserDetailsSelector)?.userId;
  const question = maySearch && serial ? `${userId} ${serial}` : undefined;
  const [found, setFound] = useState<{ question: string; home?: PropertyRecord }>();

  useEffect(() => {
    if (!question) return;
    let isWanted = true;
    findProperties(companyType, { filter: [{ field: 'systems.products.serialNo', value: serial }] }).then(
      ([home]) => isWanted && setFound({ question, home }),
      () => {}, // The product is of use without its customer.
    );
    return () => {
      isWanted = false;
    };
  }, [question, companyType, serial]);

  // After a change of serial number the old home is still in state until the next answer;
  // comparing the questions hides it at once.
  const home = found?.question === question ? found?.home : undefined;
  const system = home?.systems?.find(({ products }) => products?.some(({ serialNo }) => serialNo === serial));
  return home && { home, systemId: system?.systemId };
}
