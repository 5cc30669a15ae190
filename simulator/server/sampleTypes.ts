/** The type of a sample answer in GraphQL's schema language, with those of the records in it. Null stands for a text. */
export function typeOf(name: string, sample: object): string {
  const inside: string[] = [];
  const kindOf = (field: string, value: unknown): string => {
    if (Array.isArray(value)) return `[${kindOf(field, value[0])}]`;
    if (typeof value === 'number') return 'Float';
    if (typeof value === 'boolean') return 'Boolean';
    if (typeof value !== 'object' || value === null) return 'String';
    const own = `${name}_${field}`;
    inside.push(typeOf(own, value));
    return own;
  };
  const fields = Object.entries(sample).map(([field, value]) => `${field}: ${kindOf(field, value)}`);
  return [`type ${name} { ${fields.join(' ')} }`, ...inside].join('\n');
}
