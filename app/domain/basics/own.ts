/** What a table says of a text that anybody may have written: "constructor" stands in none of them, though each would answer. */
export const own = <Value>(table: Readonly<Record<string, Value>>, key: string): Value | undefined =>
  Object.hasOwn(table, key) ? table[key] : undefined;
