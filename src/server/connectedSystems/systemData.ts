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
import { addressNumber } from './selectors';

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

const address = (wallControl: ProductRecord) => ({
  id: addressNumber(wallControl),
  systemType: wallControl.systemType,
});

/** One kind of thermostat doesn't tell its units apart: the indoor unit's question brings the alerts of both. */
const hasCommonAlerts = ({ systemType }: ProductRecord) => systemType === PRODUCT_TYPE.ECOBEE_NI;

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
    keep: ({ queryWallControlBySerialNo: answer }, { wallControl }) => {
      if (answer)
        dispatch(setWallControlBySerialNo({ serialNo: addressNumber(wallControl), wallControl: answer.data }));
    },
  }),
  wallControlStatus: question({
    document: orbisQueries.queryWallControlStatusBySerialNo,
    variables: ({ wallControl }) => address(wallControl),
    keep: ({ queryWallControlStatusBySerialNo: answer }, { wallControl }) => {
      if (!answer?.data) return;
      const serialNo = addressNumber(wallControl);
      const { isDisconnected, isRuntimeReportEnabled } = answer.data;
      const wallControlStatus = {
        ...answer.data,
        isDisconnected: (isDisconnected ?? 'true') === 'true',
        isRuntimeReportEnabled: isRuntimeReportEnabled === 'true',
      };
      const before = getState().orbis.wallControlsStatusBySerialNo[serialNo];
      dispatch(setWallControlStatusBySerialNo({ serialNo, wallControlStatus }));
      if (before && before.tempUnitFormat !== answer.data.tempUnitFormat) readConditionsAnew(serialNo);
    },
  }),
  wallControlZoning: question({
    document: orbisQueries.queryWallControlZoningBySerialNo,
    variables: ({ wallControl }) => ({ id: wallControl.serialNo ?? '' }),
    keep: ({ queryWallControlZoningBySerialNo: answer }, { wallControl }) => {
      const serialNo = addressNumber(wallControl);
      if (answer?.data?.length) dispatch(setWallControlZoningBySerialNo({ serialNo, wallControlZoning: answer.data }));
    },
  }),
  systemAlerts: question({
    document: orbisQueries.queryAlertsBySystemId,
    // The wall control's kind goes along, so the question waits until it is known whether there is one.
    variables: ({ systemId, productsBySystemId, wallControl }) => {
      const products = productsBySystemId[systemId];
      const isKnown = addressNumber(wallControl) || products !== undefined;
      return { id: isKnown ? systemId : '', systemType: (wallControlAmong(products) ?? wallControl).systemType };
    },
    keep: ({ queryAlertsBySystemId: answer }, { systemId }) => {
      dispatch(setAlertsBySystemId({ systemId, alerts: answer?.data }));
    },
  }),
  indoorUnitAlerts: question({
    document: orbisQueries.queryAlertsBySerialNo,
    variables: ({ wallControl }) => ({
      ...address(wallControl),
      type: hasCommonAlerts(wallControl) ? '' : INDOOR_TYPE,
    }),
    keep: ({ queryAlertsBySerialNo: answer }, { wallControl }) => {
      const entry = { serialNo: addressNumber(wallControl), alerts: answer?.data };
      dispatch(setIndoorUnitAlertsBySerialNo(entry));
      if (hasCommonAlerts(wallControl)) dispatch(setOutdoorUnitAlertsBySerialNo(entry));
    },
  }),
  outdoorUnitAlerts: question({
    document: orbisQueries.queryAlertsBySerialNo,
    variables: ({ wallControl }) => ({
      ...address(wallControl),
      ...(hasCommonAlerts(wallControl) && { id: '' }),
      type: OUTDOOR_TYPE,
    }),
    keep: ({ queryAlertsBySerialNo: answer }, { wallControl }) => {
      dispatch(setOutdoorUnitAlertsBySerialNo({ serialNo: addressNumber(wallControl), alerts: answer?.data }));
    },
  }),
};

/** The homeowner has changed the temperature unit: the conditions that were read are in the old one. */
function readConditionsAnew(serialNo: string) {
  dispatch(setWallControlBySerialNo({ serialNo, wallControl: null }));
  ask(questions.wallControl).catch(() => {}); // without an answer there are none
}

/** Requests are numbered as they go out. These hold, for each question, the newest one sent and the newest one ended. */
const newestSent = new Map<unknown, number>();
const newestEnded = new Map<unknown, number>();
const watchers = new Set<() => void>();
let requests = 0;

function note(newest: Map<unknown, number>, asked: unknown, number: number) {
  newest.set(asked, Math.max(newest.get(asked) ?? 0, number));
  for (const tell of watchers) tell();
}

/** The number of the last answer kept for each question and address. */
const lastKept = new Map<string, number>();

/** Whoever asked. A request that was overtaken is waited for no longer. */
export const isRunning = (asked: unknown) => (newestSent.get(asked) ?? 0) > (newestEnded.get(asked) ?? 0);

export function watchRunning(tell: () => void) {
  watchers.add(tell);
  return () => void watchers.delete(tell);
}

/**
 * Rejects when the request fails; the state then stays as it was. While the selection has no id to ask with, nothing is
 * sent and there is no answer.
 */
export async function ask<Answer, Variables extends { id: string }>(
  asked: Question<Answer, Variables>,
): Promise<Answer | undefined> {
  const selected = getState().orbis;
  const variables = asked.variables(selected);
  if (!variables.id) {
    note(newestEnded, asked, requests); // what was asked for another selection is waited for no longer
    return undefined;
  }
  const number = ++requests;
  note(newestSent, asked, number);
  try {
    const { data } = await graphqlClient.query<Answer, Variables>({
      query: asked.document,
      variables,
      fetchPolicy: 'no-cache', // The shared state has them, and hundreds of faults take long to file twice.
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
    note(newestEnded, asked, number);
  }
}
