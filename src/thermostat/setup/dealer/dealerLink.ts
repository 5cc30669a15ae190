/** Makes the signed-in technician's company the servicing dealer of the thermostat, in the cloud. */
import { getAppName } from '@/core/configuration/config';
import { constants } from '@/core/constants';
import { dispatch, getState } from '@/core/store/storeAccess';
import { graphqlClient } from '@/server/connectedSystems/client';
import { orbisMutations } from '@/server/connectedSystems/mutations';
import { orbisQueries } from '@/server/connectedSystems/queries';
import { ignore } from '../../link/waiting';
import { setDealerControlStatus } from '../../thermostatSlice';
import { readEach } from '../commands';

/** The states that the app tells apart. From any other it asks for the link. */
export const dealerLinkStatus = {
  linked: 'CONTROL_ALREADY_LINKED_TO_DEALER',
  linkedToOther: 'CONTROL_LINKED_TO_OTHER_DEALER',
  linkedToTechnician: 'CONTROL_LINKED_SERVICE_TECHNICIAN',
  notRegistered: 'CONTROL_NOT_REGISTERED',
};

export const linkError = { addDealer: 'ADD DEALER ERROR', email: 'SEND EMAIL ERROR' };

type Link = { dealerId: string; serialNoOrEsn: string };

const presentLink = (): Link => ({
  dealerId: getState().user.userDetails?.company?.id ?? '',
  serialNoOrEsn: getState().thermostat.thermostatSerialNumber,
});

const storedStatus = () => getState().thermostat.dealerControlStatus;

/** Asks the cloud, and stores its answer. None when it gives none. */
export async function getDealerControlStatus() {
  const params = presentLink();
  if (!params.dealerId || !params.serialNoOrEsn) return undefined;
  const situation = () => JSON.stringify([presentLink(), storedStatus()]);
  const before = situation();
  const answer = await graphqlClient
    .query({ query: orbisQueries.queryDealerControlStatus, variables: { params }, fetchPolicy: 'no-cache' })
    .catch(ignore);
  const status = answer?.data?.queryDealerControlStatus?.data?.status;
  // A late answer may be about the thermostat before, or older than a link that was made meanwhile.
  if (status && situation() === before) dispatch(setDealerControlStatus(status));
  return status;
}

async function requestLink(link: Link, controlState: string) {
  const answer = await graphqlClient
    .mutate({ mutation: orbisMutations.addDealerControl, variables: { params: { ...link, controlState } } })
    .catch(ignore);
  const isLinked = answer?.data?.addDealerControl?.code === 200;
  // After a failure the next attempt asks anew: the status may be out of date, or only the answer was lost.
  dispatch(setDealerControlStatus(isLinked ? dealerLinkStatus.linked : ''));
  if (!isLinked) throw new Error(linkError.addDealer);
}

async function fetchModelNumber() {
  const { VELMORA, OSTREL, ZUL } = constants.THERMOSTAT_NAME;
  const names: Record<string, string> = { [constants.BRANDS.VELMORA]: VELMORA, [constants.BRANDS.OSTREL]: OSTREL };
  const read = await readEach('model').catch(ignore);
  return read?.model ?? names[getAppName() ?? ''] ?? ZUL;
}

async function sendCustomerNotificiationBySerialNo({ dealerId, serialNoOrEsn: id }: Link, recipient: string) {
  const variables = { id, subject: 'Test Email', modelName: await fetchModelNumber(), recipient, dealerId };
  // The cloud's own error may quote the address, so it goes no further.
  const answer = await graphqlClient
    .query({ query: orbisQueries.sendCustomerNotificiationBySerialID, variables, fetchPolicy: 'no-cache' })
    .catch(ignore);
  const notice = answer?.data?.sendCustomerNotificiationBySerialID;
  if (notice?.statusCode !== '200') throw new Error(notice ? linkError.email : linkError.addDealer);
}

/** With an `email` the homeowner is told. Rejects with one of `linkError` as the message. */
export async function addDealerControl({ email }: { email: string }) {
  const link = presentLink();
  const status = link.dealerId && link.serialNoOrEsn && (storedStatus() || (await getDealerControlStatus()));
  if (!status) throw new Error(linkError.addDealer);
  if (status === dealerLinkStatus.notRegistered) return { isEmailSent: false };
  if (![dealerLinkStatus.linked, dealerLinkStatus.linkedToTechnician].includes(status)) await requestLink(link, status);
  if (email) await sendCustomerNotificiationBySerialNo(link, email);
  return { isEmailSent: email !== '' };
}
