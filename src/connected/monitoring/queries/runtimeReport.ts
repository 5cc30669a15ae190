/*
 * A typed document asks for the summary records of one system between two dates, so that
 * `useQuery` and its like can check the variables and the answer.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';
import type { RuntimeSummaryRecord } from '../runtimeReport/series';

/**
 * The answer, its `data` and the `dataSummary` can each be null, so all three need a check before
 * the records are read.
 */
export type ReportAnswer = { data: { dataSummary: RuntimeSummaryRecord[] | null } | null } | null;

/**
 * The query marks all four as required, so it can't be asked before the dealer and the system type
 * are known.
 */
export type ReportVariables = {
  id: string;
  dealerId: string;
  systemType: string;
  /** ISO 8601 in UTC. */
  params: { startDate: string; endDate: string };
};

/** The entry-level thermostat tells neither of stages nor of the humidity outside. */
export const queryELTRuntimeReportBySerialNo: TypedDocumentNode<
  { queryELTRuntimeReportBySerialNo: ReportAnswer },
  ReportVariables
> = gql`
  query queryELTRuntimeReportBySerialNo($id: String!, $dealerId: String!, $systemType: String!, $params: StartEndDateInput!) {
    queryELTRuntimeReportBySerialNo(id: $id, dealerId: $dealerId, systemType: $systemType, params: $params) {
      data {
        filepath
        dataSummary { coolToSetPoint dateTime heatToSetPoint indoorTemp outdoorTemp indoorHumidity }
      }
    }
  }
`;
