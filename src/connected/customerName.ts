/*
 * Joins the names that are there; a missing one leaves no stray space.
 */
import type { PropertyRecord } from '@/server/connectedSystems/customerQueries';

export const customerNameOf = ({ customer }: PropertyRecord) =>
  [customer?.firstName, customer?.lastName].filter(Boolean).join(' ');
