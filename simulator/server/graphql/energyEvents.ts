/** When the utility turns down the systems that take part in demand response. */
import { localTime } from '../data/equipment/schedules.ts';
import { findEquipment } from '../data/equipment/state.ts';
import type { GraphQlSubject } from '../graphql.ts';
import { userOf } from '../tokens.ts';

/**
 * `days` counts from today at the equipment, `minutes` is the length. The second event starts at
 * 22:30 and runs 165 minutes, so it ends at 01:15 on the following day.
 */
const events = [
  { description: 'morning peak', days: 1, hour: 7, minute: 0, minutes: 120 },
  { description: 'cold snap reserve', days: 2, hour: 22, minute: 30, minutes: 165 },
  { description: 'evening peak', days: 6, hour: 17, minute: 0, minutes: 180 },
];

export const schema = `
  type VppEvent { startTime: String endTime: String description: String }
  type VppEvents { data: [VppEvent] totalCount: Int totalPages: Int lastUpdated: String filepath: String }
  extend type Query { queryScheduledVppEventsBySerialNo(serialNumber: String!, dealerId: String!): VppEvents }
`;

export const resolvers: GraphQlSubject['resolvers'] = {
  queryScheduledVppEventsBySerialNo({ serialNumber }: { serialNumber: string }, { request }) {
    const equipment = findEquipment(userOf(request), serialNumber);
    // Equipment that isn't found ends here as well, so it gets the same empty answer as a system
    // that doesn't take part.
    if (equipment?.system.demandResponse[0] !== 'Enrolled') return { data: [], totalCount: 0, totalPages: 0 };
    const data = events.map(({ description, days, hour, minute, minutes }) => {
      // Reckoned anew for each request in the equipment's local time. As `days` is at least 1, the
      // events always lie ahead. Going to the start of the day first clears the seconds, and
      // setting the hour after adding the days keeps it right across a change of clocks.
      const start = localTime(equipment).startOf('day').plus({ days }).set({ hour, minute });
      return { description, startTime: start.toISO(), endTime: start.plus({ minutes }).toISO() };
    });
    return { data, totalCount: data.length, totalPages: 1 };
  },
};
