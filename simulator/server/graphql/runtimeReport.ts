/*
 * Answers two queries for a system's runtime report through one shared function, which passes on
 * the equipment and the two dates. The queries differ in their declared arguments alone: one also
 * demands a `dealerId`, which the function doesn't read.
 */
import { runtimeReport } from '../data/equipment/runtimeReport.ts';
import type { Equipment } from '../data/equipment/state.ts';
import { equipmentSubject } from '../equipmentSubject.ts';

const answer = (equipment: Equipment, { params }: { params?: { startDate: string; endDate: string } }) =>
  runtimeReport(equipment, params?.startDate ?? '', params?.endDate ?? '');

export const { schema, resolvers } = equipmentSubject({
  types: 'input StartEndDateInput { startDate: String! endDate: String! }',
  questions: {
    queryELTRuntimeReportBySerialNo: {
      with: 'dealerId: String! systemType: String! params: StartEndDateInput!',
      answer,
    },
    queryRuntimeReportBySerialNo: {
      with: 'systemType: String! params: StartEndDateInput!',
      answer,
    },
  },
});
