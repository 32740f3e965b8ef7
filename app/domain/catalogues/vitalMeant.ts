import { displayName } from './displayName';
import { vitals, type Vital } from './vitals';

/** The built-in measurement that a person means by what they typed or chose: "bp", or its name in their language. */
export function vitalMeant(text: string): Vital | undefined {
  const said = text.trim().toLowerCase();
  return vitals.find(
    ({ name, typed }) => typed.length > 0 && [...typed, displayName(name).toLowerCase()].includes(said),
  );
}
