import { displayName } from './displayName';
import { vitals, type Vital } from './vitals';

/**
 * Finds the built-in measurement for a typed or chosen name: "bp", or its name in the user's language.
 * Never finds focus and clarity, which only plans of early users have.
 */
export function findTypedVital(text: string): Vital | undefined {
  const typedName = text.trim().toLowerCase();
  return vitals.find(
    ({ name, typed }) => typed.length > 0 && [...typed, displayName(name).toLowerCase()].includes(typedName),
  );
}
