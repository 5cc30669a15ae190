const stars = (text: string) => '*'.repeat(text.length);

/** Enough of a name to recognise it, too little to learn it: "SMITH, JOHN" is "S****,***N". */
export const updateValueWithAsterisk = (owner: string) =>
  owner
    .replace(' ', '')
    .split(',')
    .map((part, place) =>
      place === 0 ? part.slice(0, 1) + stars(part.slice(1)) : stars(part.slice(0, -1)) + part.slice(-1),
    )
    .join(',');
