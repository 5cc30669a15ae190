import modelPrefixes from './modelPrefixes.json';

/**
 * The key under which the catalog files a model number: the first entry of the list that it begins with, not the
 * longest. The order of the list is the maker's and counts. A model number that fits nowhere is its own key.
 */
export const findModel = (modelNumber?: string) =>
  modelPrefixes.find((prefix) => modelNumber?.startsWith(prefix)) ?? modelNumber;

const coBrandedThermostats = [
  'nikeSmart',
  'aresSmart',
  'LV-LUMEN5KJQ-01',
  'LV-LUMEN5KJQ-02',
  'LV-LUMEN6WZX-01',
  'LV-LUMEN5KJQWZ-01',
  'LV-LUMEN6WZXQV-01',
  'LV-LUMEN6WZXQV-02',
];

/** Whether a model number is one of the co-branded smart thermostats. */
export const findEcobeeModel = (modelNumber?: string) =>
  modelNumber !== undefined && coBrandedThermostats.includes(modelNumber);
