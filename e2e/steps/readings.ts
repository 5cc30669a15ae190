/*
 * Shortcuts to the dashboards from which readings are opened, all built on openDashboard.
 */
import type { Phone } from '../../tools/phone.ts';
import { openDashboard, type ProductType } from './customers.ts';

export const schedule = 'View System Condition Details';

/** The dashboards that the reading screens are opened from. */
export const coBranded = (phone: Phone, type?: ProductType) => openDashboard(phone, 'Holloway', type);
/**
 * Same customer as above, but with the system named instead of the first one taken.
 */
export const zoned = (phone: Phone, type?: ProductType) => openDashboard(phone, 'Holloway', type, 'Upstairs');
export const entryLevel = (phone: Phone, flat = 'Flat 3') => openDashboard(phone, 'Vasquez', 'Wall Control', flat);
