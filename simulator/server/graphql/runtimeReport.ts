import { runtimeReport } from '../data/equipment/runtimeReport.ts';
import { equipmentSubject } from '../equipmentSubject.ts';

export const { schema, resolvers } = equipmentSubject({
  types: 'input StartEndDateInput { startDate: String! endDate: String! }',
  questions: {
    queryRuntimeReportBySerialNo: {
      with: 'systemType: String! params: StartEndDateInput!',
      answer: (equipment, { params }) => runtimeReport(equipment, params?.startDate ?? '', params?.endDate ?? ''),
    },
  },
});
