/** Whether something that a device told before is missing now. Then a refresh has failed: the old values stay. */
export const hasLost = (before: object = {}, now: object = {}) => Object.keys(before).some((name) => !(name in now));
