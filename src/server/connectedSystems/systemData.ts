/**
 * What a customer's system reports. Each question takes its variables from what is selected, always asks the server, and
 * puts the answer into the shared state, where the screens read it.
 */
import type { TypedDocumentNode } from '@apollo/client';
import { constants } from '@/core/constants';
import { dispatch, getState } from '@/core/store/storeAccess';
import { graphqlClient } from './client';
import {
  type OrbisState,
  setAlertsBySystemId,
  setIndoorUnitAlertsBySerialNo,
  setOutdoorUnitAlertsBySerialNo,
  setProductsBySystemId,
  setSystemById,
  setVppInfo,
  setWallControlBySerialNo,
  setWallControlStatusBySerialNo,
  setWallControlZoningBySerialNo,
} from './connectedSystemsSlice';
import type { ProductRecord } from './customerQueries';
import { orbisQueries } from './queries';

export type Question<Answer, Variables extends { id: string }> = {
  document: TypedDocumentNode<Answer, Variables>;
  variables: (selected: OrbisState) => Variables;
  /** `selected` is what was selected when the question was asked. */
  keep: (answer: Answer, selected: OrbisState) => void;
};

const question = <Answer, Variables extends { id: string }>(given: Question<Answer, Variables>) => given;

const { PRODUCT_TYPE, INDOOR_TYPE, OUTDOOR_TYPE, WALL_CONTROL_TYPE } = constants;

export const wallControlAmong = (products: ProductRecord[] | null | undefined) =>
  products?.find(({ type }) => type === WALL_CONTROL_TYPE);

const isEcobeeNI = ({ systemType }: ProductRecord) => systemType === PRODUCT_TYPE.ECOBEE_NI;

/** One kind of thermostat goes by another number than its serial number. */
const address = (wallControl: ProductRecord) => ({
  id: (isEcobeeNI(wallControl) ? wallControl.esn : wallControl.serialNo) ?? '',
  systemType: wallControl.systemType,
});

/** That kind doesn't tell its units apart, either. */
const unitAddress = (wallControl: ProductRecord, type: string) => ({
  ...address(wallControl),
  type: isEcobeeNI(wallControl) ? '' : type,
});

export const questions = {
  systems: question({
    document: orbisQueries.querySystemsByPropertyId,
    variables: ({ propertiesById, propertyId }) => ({ id: propertiesById[propertyId]?.id ?? '' }),
    keep: ({ querySystemsByPropertyId: answer }) => {
      for (const system of answer?.data ?? []) {
        const { systemId, products, vppEligibility, vppActivity } = system;
        dispatch(setSystemById(system));
        dispatch(setProductsBySystemId({ systemId, products }));
        dispatch(setVppInfo({ systemId, vppInfo: { vppEligibility, vppActivity } }));
      }
    },
  }),
  wallControl: question({
    document: orbisQueries.queryWallControlBySerialNo,
    variables: ({ wallControl }) => address(wallControl),
    keep: ({ queryWallControlBySerialNo: answer }, { wallControl: { serialNo } }) => {
      if (answer) dispatch(setWallControlBySerialNo({ serialNo, wallControl: answer.data }));
    },
  }),
  wallControlStatus: question({
    document: orbisQueries.queryWallControlStatusBySerialNo,
    variables: ({ wallControl }) => address(wallControl),
    keep: ({ queryWallControlStatusBySerialNo: answer }, { wallControl: { serialNo } }) => {
      if (!answer?.data) return;
      const { isDisconnected, isRuntimeReportEnabled } = answer.data;
      const wallControlStatus = {
        ...answer.data,
        isDisconnected: (isDisconnected ?? 'true') === 'true',
        isRuntimeReportEnabled: isRuntimeReportEnabled === 'true',
      };
      dispatch(setWallControlStatusBySerialNo({ serialNo, wallControlStatus }));
    },
  }),
  wallControlZoning: question({
    document: orbisQueries.queryWallControlZoningBySerialNo,
    variables: ({ wallControl }) => ({ id: wallControl.serialNo }),
    keep: ({ queryWallControlZoningBySerialNo: answer }, { wallControl: { serialNo } }) => {
      if (answer?.data?.length) dispatch(setWallControlZoningBySerialNo({ serialNo, wallControlZoning: answer.data }));
    },
  }),
  systemAlerts: question({
    document: orbisQueries.queryAlertsBySystemId,
    // The wall control's kind goes along, so the question waits until it is known whether there is one.
    variables: ({ systemId, productsBySystemId, wallControl }) => {
      const products = productsBySystemId[systemId];
      const isKnown = wallControl.serialNo || products !== undefined;
      return { id: isKnown ? systemId : '', systemType: (wallControlAmong(products) ?? wallControl).systemType };
    },
    keep: ({ queryAlertsBySystemId: answer }, { systemId }) => {
      dispatch(setAlertsBySystemId({ systemId, alerts: answer?.data }));
    },
  }),
  indoorUnitAlerts: question({
    document: orbisQueries.queryAlertsBySerialNo,
    variables: ({ wallControl }) => unitAddress(wallControl, INDOOR_TYPE),
    keep: ({ queryAlertsBySerialNo: answer }, { wallControl: { serialNo } }) => {
      dispatch(setIndoorUnitAlertsBySerialNo({ serialNo, alerts: answer?.data }));
    },
  }),
  outdoorUnitAlerts: question({
    document: orbisQueries.queryAlertsBySerialNo,
    variables: ({ wallControl }) => unitAddress(wallControl, OUTDOOR_TYPE),
    keep: ({ queryAlertsBySerialNo: answer }, { wallControl: { serialNo } }) => {
      dispatch(setOutdoorUnitAlertsBySerialNo({ serialNo, alerts: answer?.data }));
    },
  }),
};

/** How many requests run for each question, whoever asked. */
const running = new Map<unknown, number>();
const watchers = new Set<() => void>();

function count(asked: unknown, change: number) {
  running.set(asked, (running.get(asked) ?? 0) + change);
  for (const tell of watchers) tell();
}

/** Requests are numbered as they go out; this holds the number of the last answer kept for each question and address. */
const lastKept = new Map<string, number>();
let requests = 0;

export const isRunning = (asked: unknown) => Boolean(running.get(asked));

export function watchRunning(tell: () => void) {
  watchers.add(tell);
  return () => void watchers.delete(tell);
}

/**
 * Rejects when the request fails; the state then stays as it was. While the selection has no id to ask with, nothing is
 * sent and there is no answer. A `fresh` answer is never that of a request which is already under way.
 */
export async function ask<Answer, Variables extends { id: string }>(
  asked: Question<Answer, Variables>,
  { fresh = false } = {},
): Promise<Answer | undefined> {
  const selected = getState().orbis;
  const variables = asked.variables(selected);
  if (!variables.id) return undefined;
  count(asked, 1);
  const number = ++requests;
  try {
    const { data } = await graphqlClient.query<Answer, Variables>({
      query: asked.document,
      variables,
      fetchPolicy: 'network-only',
      context: { queryDeduplication: !fresh },
    });
    if (!data) return undefined;
    // An answer that was overtaken would bring the old readings back.
    const key = JSON.stringify([Object.values<unknown>(questions).indexOf(asked), variables]);
    if (number > (lastKept.get(key) ?? 0)) {
      lastKept.set(key, number);
      asked.keep(data as Answer, selected);
    }
    return data as Answer;
  } finally {
    count(asked, -1);
  }
}
