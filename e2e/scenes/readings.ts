/*
 * Opens a dashboard for each readings screen and taps on from there.
 */
import type { Phone } from '../../tools/phone.ts';
import type { Scenes } from '../../tools/scenes.ts';
import { coBranded, entryLevel, schedule, zoned } from '../steps/readings.ts';

/**
 * Builds a scene from a dashboard and the texts to tap on it, in order: `from(entryLevel, 'Comfort
 * Profiles', 'Away')` opens the dashboard, then the profiles, then "Away".
 */
const from = (dashboard: (phone: Phone) => Promise<void>, ...taps: string[]) => ({
  async prepare(phone: Phone) {
    await dashboard(phone);
    for (const text of taps) await phone.tap(text);
  },
});

export const scenes: Scenes = {
  ProductStatus: from((phone) => coBranded(phone, 'Indoor Unit'), 'Status'),
  HistoricalData: from((phone) => zoned(phone, 'Outdoor Unit'), 'Historical Data'),
  SystemInformation: from(zoned, 'System Information'),
  Notifications: from(zoned, 'Notifications'),
  EnergyEvents: from(zoned, 'Energy Events'),
  ComfortProfile: from(entryLevel, 'Comfort Profiles', 'Away'),
  SystemCondition: from(zoned, schedule, 'Zone3'),
  SystemConditionVelmoraELT: from(entryLevel, schedule, 'Monday'),
};
