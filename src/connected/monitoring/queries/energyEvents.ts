/*
 * One query asks for the scheduled events of a system by serial number and dealer, both of them
 * required.
 */
import { type Documents, documents } from '@/server/connectedSystems/documents';

/**
 * A reader has to cope with an event that lacks its start, end or description.
 */
export type EnergyEvent = Record<'startTime' | 'endTime' | 'description', string | null>;

export const energyEventQueries = documents<
  Documents<{
    /**
     * Only `data` is typed. The totals and the other fields requested beside it have to be added
     * here before typed code can read them.
     */
    queryScheduledVppEventsBySerialNo: (sent: { serialNumber: string; dealerId: string }) => {
      data: EnergyEvent[] | null;
    };
  }>
>({
  queryScheduledVppEventsBySerialNo: `
    query queryScheduledVppEventsBySerialNo($serialNumber: String!, $dealerId: String!) {
      queryScheduledVppEventsBySerialNo(serialNumber: $serialNumber, dealerId: $dealerId) {
        data { startTime endTime description }
        totalCount totalPages lastUpdated filepath
      }
    }
  `,
});
