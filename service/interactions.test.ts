/*
 * Checks through `findInteractions` which medication names, as printed on labels in English or
 * German, lead to a warning. Each row runs as one test with a pair of names.
 */
import { findInteractions } from './interactions';

// The first column only words the test's title. "gel caps" must count as swallowed, while "1% gel"
// must not; "ear pain" names no ear drops.
test.each([
  ['finds', 'hydrocodone-acetaminophen 5-325', 'Acetaminophen', 1],
  ['finds', 'oxycodone 5 mg and acetaminophen 325 mg', 'Acetaminophen', 1],
  ['finds', 'ibuprofen and paracetamol', 'Warfarin', 1],
  ['finds', 'sumatriptan/naproxen', 'Lisinopril', 1],
  ['finds', 'lithium 300 mg', 'Ibuprofen', 1],
  ['finds', 'naproxen 220 mg liquid gel caps', 'Lisinopril', 1],
  ['finds', 'ibuprofen 200 mg soft gel', 'Lisinopril', 1],
  ['finds', 'ibuprofen 200 mg gel caps', 'Lisinopril', 1],
  ['finds', 'ibuprofen 400 mg for ear pain', 'Warfarin', 1],
  ['finds', 'Ibuprofen bei Ohrenschmerzen', 'Phenprocoumon', 1],
  ['finds no', 'ibuprofen and paracetamol', 'Paracetamol / ibuprofen 500/200', 0],
  ['finds no', 'diclofenac 1% gel', 'Lisinopril', 0],
  ['finds no', 'Diclofenac Schmerzgel', 'Ramipril', 0],
  ['finds no', 'dexamethasone 0.1% eye-drops', 'Ibuprofen', 0],
  ['finds no', 'Dexamethason Augentropfen', 'Ibuprofen', 0],
  ['finds no', 'ciprofloxacin-dexamethasone otic', 'Ibuprofen', 0],
])('%s interaction of “%s”, as on its label, with %s', (_, first, second, count) => {
  // Both belong to the plan itself, so they form at most one pair.
  const medications = [first, second].map((name) => ({ name }));
  expect(findInteractions(medications, [], 'en')).toHaveLength(count);
});
