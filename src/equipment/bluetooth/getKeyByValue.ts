/** The first key of a table that has the value. */
export const getKeyByValue = <Table extends object>(table: Table, value: unknown) =>
  (Object.keys(table) as (keyof Table)[]).find((key) => table[key] === value);
