import type { PropertyRecord } from '@/server/connectedSystems/customerQueries';

type Text = string | null | undefined;

/** A street says little without its town, so it stands only together with city and state. */
export function getAddressString(address1: Text, city: Text, state: Text) {
  if (city && state) return [address1, city, state].filter(Boolean).join(', ');
  return city || state || undefined;
}

export const addressOf = ({ address }: PropertyRecord) =>
  getAddressString(address?.address1, address?.city, address?.state);
