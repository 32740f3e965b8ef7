type KeyOf<Part> = Part extends unknown ? keyof Part : never;

/**
 * Merges the texts of all files of a language. A single `Object.assign` is faster than spreading so many
 * texts, which would slow down each start.
 */
export const mergeTexts = <Parts extends object[]>(...parts: Parts): Record<KeyOf<Parts[number]>, string> =>
  Object.assign({}, ...parts);
