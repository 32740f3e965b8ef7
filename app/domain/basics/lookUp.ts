/**
 * Returns the value of a key that may be any text. `table[key]` would return a function for "constructor".
 */
export const lookUp = <Value>(table: Readonly<Record<string, Value>>, key: string): Value | undefined =>
  Object.hasOwn(table, key) ? table[key] : undefined;
