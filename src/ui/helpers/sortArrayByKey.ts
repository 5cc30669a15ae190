/**
 * Sorts the list itself by each record's value under the key and gives the same list back.
 * Values that are neither less nor greater count as equal and keep their order. Lists of the store are frozen: give it
 * a copy of those.
 */
export function sortArrayByKey<T extends object>(list: T[], key: keyof T, isAscending: boolean) {
  const direction = isAscending ? 1 : -1;
  return list.sort((a, b) => {
    if (a[key] < b[key]) return -direction;
    return a[key] > b[key] ? direction : 0;
  });
}
