/** What a system's equipment reports. */
import { conditions, zoning } from '../data/equipment/conditions.ts';
import * as information from '../data/equipment/information.ts';
import { weekProfiles } from '../data/equipment/schedules.ts';
import { indoorStatus, outdoorStatus, wallControlStatus } from '../data/equipment/status.ts';
import { equipmentSubject } from '../equipmentSubject.ts';

/**
 * Each query name is paired with the function that works out its answer from the equipment, and
 * `with` declares the arguments a query takes. Only the product query is answered in place: it
 * copies the fields of `control` and adds the system's kind as `systemType`. That field stands
 * after the spread, so it wins if `control` has one of the same name. Put before it, the kind
 * could be overwritten.
 */
export const { schema, resolvers } = equipmentSubject({
  questions: {
    queryWallControlBySerialNo: { with: 'systemType: String', answer: conditions },
    queryWallControlStatusBySerialNo: { with: 'systemType: String', answer: wallControlStatus },
    queryWallControlZoningBySerialNo: { answer: zoning },
    queryWallControlSystemInfoBySerialNo: { answer: information.systemInfo },
    queryWallControlHumidAndVentBySerialNo: { answer: information.comfortProfiles },
    queryVelmoraELTComfortProfile: { answer: weekProfiles },
    queryIduStatusBySerialNo: { with: 'systemType: String', answer: indoorStatus },
    queryIduInfoBySerialNo: { answer: information.indoorInfo },
    queryIduHistoricalDataBySerialNo: { answer: information.indoorHistory },
    queryOduStatusResponseBySerialNo: { with: 'systemType: String', answer: outdoorStatus },
    queryOduInfoBySerialNo: { answer: information.outdoorInfo },
    queryOduHistoricalDataBySerialNo: { answer: information.outdoorHistory },
    queryProductBySerialNo: { answer: ({ system, control }) => ({ ...control, systemType: system.kind }) },
    queryNotificationsBySerialNo: { answer: information.notifications },
  },
});
