import type { MapsApp } from './types';

/** An extension is dialled after a pause, which the dialer writes as a comma. */
export const phoneAddress = (phone: string) =>
  `tel:${phone
    .replace(/\s*(?:ext(?:ension|\.)?|x)\s*(?=\d)/i, ',')
    .replace(/[^\d+*#,]/g, '')
    .replaceAll('#', '%23')}`;

export const directionsAddress = (destination: string, app: MapsApp = 'google') =>
  (app === 'apple' ? 'https://maps.apple.com/?daddr=' : 'https://www.google.com/maps/dir/?api=1&destination=') +
  encodeURIComponent(destination);
