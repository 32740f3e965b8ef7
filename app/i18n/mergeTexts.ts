type KeyOf<Part> = Part extends unknown ? keyof Part : never;

/**
 * The texts of a language's files as one table. Put together by one call: spread into an object, so many texts would
 * hold up every start.
 */
export const mergeTexts = <Parts extends object[]>(...parts: Parts): Record<KeyOf<Parts[number]>, string> =>
  Object.assign({}, ...parts);
