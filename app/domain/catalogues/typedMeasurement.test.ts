/*
 * Checks how a typed measurement is read when its number, separator or unit can mean several
 * things. Tables pass typed text, a measurement and details about the person to the functions,
 * then compare the readings, joined into one string, so their order and number count as well as
 * their values. The direct readings come first, then the questions asked about unlikely values,
 * then goals, which build on both. The last tables cover splitting a name from its value and
 * offering signs for laboratory values. An empty expected string means that nothing is offered.
 */
import {
  findGoalInterpretations,
  findInterpretations,
  findPossibleMeanings,
  limitsOfGoal,
  splitNameAndValue,
  valuesWithSigns,
} from './typedMeasurement';

// The last two columns, country and previous value, are optional. No row sets isUser, so the usual
// adult ranges don't apply and these rows test the direct readings: "11 4" is 11 × 14 + 4 = 158
// lbs, or 71.7 kg. "9865" splits into 98 and 65 because the second pressure value needs at least
// two digits.
test.each([
  ['14.2', 'Hemoglobin', 'g/L', '14.2 g/dL: 14.2 g/dL, 14.2 mmol/L: 14.2 mmol/L'],
  ['5.4', 'HbA1c', 'mmol/mol', '5.4%: 5.4 %'],
  ['98', 'Blood Glucose', 'mmol/L', '98 mg/dL: 98 mg/dL'],
  ['98.6', 'Body Temperature', 'Celcius', '98.6 °F: 98.6 Fahrenheit'],
  ['2,45,000', 'Platelets', '×10³/µL', '245\u202f000 cells/µL: 245000 cells/µL'],
  // Weights in stones
  ['11 4', 'backend_weight', 'kg', '11 st 4 lb: 71.7 kg'],
  ['11 4', 'backend_weight', 'lbs', '11 st 4 lb: 158 lbs'],
  ['11st 4½', 'backend_weight', 'kg', ''],
  ['9st 12.5lb', 'backend_weight', 'kg', '9 st 12.5 lb: 62.8 kg'],
  ['12 stone', 'backend_weight', 'kg', '12 st 0 lb: 76.2 kg'],
  ['72 50', 'backend_weight', 'kg', ''],
  // Without a space on the keyboard. 11.4 kg are possible, and 70.5 kg are certain.
  ['11.4', 'backend_weight', 'kg', '11 st 4 lb: 71.7 kg', 'GB'],
  ['11.10', 'backend_weight', 'lbs', '11 st 10 lb: 164 lbs', 'GB'],
  ['70.5', 'backend_weight', 'kg', '', 'GB'],
  ['11.4', 'backend_weight', 'kg', '', 'DE'],
  ['11 4', 'Blood Glucose', 'mmol/L', ''],
  // Heights in feet and inches, and in metres
  ["5'4", 'Height', 'in', '5 ft 4 in: 64 in'],
  ['5’4”', 'Height', 'cm', '5 ft 4 in: 162.6 cm'],
  ['5ft4', 'Height', 'cm', '5 ft 4 in: 162.6 cm'],
  ['5 ft 4.5 in', 'Height', 'in', '5 ft 4.5 in: 64.5 in'],
  ['5 4', 'Height', 'in', '5 ft 4 in: 64 in'],
  ['5.11', 'Height', 'in', '5 ft 11 in: 71 in'],
  ['511', 'Height', 'in', '5 ft 11 in: 71 in'],
  ['6', 'Height', 'in', '6 ft 0 in: 72 in'],
  ['5 14', 'Height', 'in', ''],
  ['1,63', 'Height', 'cm', '1.63 m: 163 cm'],
  ['1.63m', 'Height', 'in', '1.63 m: 64.2 in'],
  ['163', 'Height', 'cm', ''],
  ["5'4", 'Waist Circumference', 'in', ''],
  ['5.4', 'Height', 'in', '5 ft 4 in: 64 in, 54 in: 54 in', 'US', '54'],
  // Both values of a blood pressure in one field
  ['13886', 'backend_bp', 'mmhg', '138/86: 138/86 mmhg'],
  ['138.86', 'backend_bp', 'mmhg', '138/86: 138/86 mmhg'],
  ['138 86', 'backend_bp', 'mmhg', '138/86: 138/86 mmhg'],
  ['9865', 'backend_bp', 'mmhg', '98/65: 98/65 mmhg'],
  ['1013', 'backend_bp', 'mmhg', ''],
  // In centimeters of mercury
  ['12/8', 'backend_bp', 'mmhg', '120/80: 120/80 mmhg'],
  ['13,5/8', 'backend_bp', 'mmhg', '135/80: 135/80 mmhg'],
  ['12,8', 'backend_bp', 'mmhg', '120/80: 120/80 mmhg'],
  ['8/12', 'backend_bp', 'mmhg', ''],
  ['12/8', 'Blood Glucose', 'mmol/L', ''],
  ['8060', 'backend_weight', 'kg', ''],
  ['', 'Hemoglobin', 'g/L', ''],
  ['142', 'Hemoglobin', 'g/L', ''],
])('reads %s of %s in %s also as “%s”', (typed, name, unit, expected, ...[country, last]) => {
  const readings = findInterpretations(typed, { name, unit }, { country, last });
  expect(readings.map((reading) => `${reading.text}: ${reading.value} ${reading.unit}`).join(', ')).toBe(
    expected,
  );
});

/**
 * Both keep their own journal, so a weight from 35 to below 200 kg counts as usual even without a
 * last value. Only the country lets "11.4" be read as stones.
 */
const [briton, user] = [{ country: 'GB', isUser: true }, { isUser: true }];
/**
 * Stands for a plan that already has a value near the typed one, whatever the limits. Readings
 * other than stones are then dropped.
 */
const hasMeasured = () => true;

// With no last value, only a tenth of the number is tried, and 84.5 kg is usual. This reading ends
// the search before other units are tried, so 845 lbs isn't offered.
test('reads a first weight of 845 kg as 84.5 kg, and not in pounds', () => {
  const readings = findInterpretations('845', { name: 'backend_weight', unit: 'kg' }, user);
  expect(readings.map(({ text }) => text)).toEqual(['84.5 kg']);
});

// After 212.4 lbs, likely values run from about 169.9 to 254.9. So 96 lbs is unlikely while 96 kg,
// or 211.6 lbs, fits, and both are offered with the typed one last. 150 lbs is outside that range
// too, but usual for an adult, and no other reading fits better, so nothing is asked.
test.each([
  ['backend_weight', '96', 'lbs', { ...user, last: '212.4' }, '96 kg = 211.6, 96 lbs = 96'],
  ['backend_weight', '212', 'kg', { ...user, last: '96.3' }, '212 lbs = 96.2, 212 kg = 212'],
  ['backend_weight', '11.4', 'kg', { ...briton, last: '71.9' }, '11 st 4 lb = 71.7, 11.4 kg = 11.4'],
  ['backend_weight', '١١٫٤', 'kg', { ...briton, last: '71.9' }, '11 st 4 lb = 71.7, 11.4 kg = 11.4'],
  ['backend_weight', '11', 'kg', briton, '11 st 0 lb = 69.9, 11 kg = 11'],
  ['backend_weight', '71.7', 'lbs', user, '71.7 kg = 158.1, 71.7 lbs = 71.7'],
  ['Waist Circumference', '34', 'cm', user, '34 in = 86.4, 34 cm = 34'],
  // A large loss of weight
  ['backend_weight', '150', 'lbs', { ...user, last: '212.4' }, ''],
  // A decimal separator that is missing or in the wrong place
  ['backend_weight', '8,4', 'kg', { ...user, last: '84.6' }, '84 kg = 84, 8.4 kg = 8.4'],
  ['backend_weight', '8.46', 'kg', { last: '84.2' }, '84.6 kg = 84.6, 8.46 kg = 8.46'],
  ['backend_weight', '86', 'kg', { isUser: false, last: '8.4' }, '8.6 kg = 8.6, 86 kg = 86'],
  // The value before was the wrong one, or a child's
  ['backend_weight', '84.6', 'kg', { ...user, last: '8.4' }, ''],
  ['backend_weight', '3.4', 'kg', { ...user, last: '68' }, ''],
  ['backend_weight', '6.9', 'kg', { ...user, last: '68', hasMeasured }, ''],
  // Two people's weights in one plan
  ['backend_weight', '110', 'lbs', { ...user, last: '212', hasMeasured }, ''],
  ['backend_weight', '60', 'kg', { ...user, last: '24', hasMeasured }, ''],
  // Stones, also if the plan has a small child's weight
  [
    'backend_weight',
    '11.4',
    'kg',
    { ...briton, last: '71.9', hasMeasured },
    '11 st 4 lb = 71.7, 11.4 kg = 11.4',
  ],
  ['backend_weight', '96', 'lbs', user, ''],
  // A small child
  ['backend_weight', '11.4', 'kg', { country: 'GB' }, ''],
  ['backend_weight', '11.4', 'kg', { ...briton, last: '11.2' }, ''],
  // A baby in America
  ['backend_weight', '8.9', 'lbs', { isUser: false }, '8 lb 9 oz = 8.56, 8.9 lbs = 8.9'],
  ['backend_weight', '8.12', 'lbs', { isUser: false, last: '8.56' }, '8 lb 12 oz = 8.75, 8.12 lbs = 8.12'],
  ['backend_weight', '9.3', 'lbs', { isUser: false, last: '8.9' }, ''],
  ['backend_weight', '8.75', 'lbs', { isUser: false }, ''],
  ['backend_weight', '8.0', 'lbs', { isUser: false }, ''],
  ['backend_weight', '8.9', 'kg', { isUser: false }, ''],
])('asks what %s of %s %s means, typed by %j: “%s”', (name, typed, unit, person, expected) => {
  const meanings = findPossibleMeanings(typed, { name, unit }, person);
  // The text names the unit as read, while the value is already converted to the measurement's
  // unit.
  expect(meanings.map(({ text, value }) => `${text} = ${value}`).join(', ')).toBe(expected);
});

// The lower limit is the smallest start of the likely ranges, rounded down: 35 kg are 77.2 lbs, so
// 77. After 165 lbs, a goal of 15 is below that and becomes 165 − 15 or 165 + 15. Without a last
// value there is nothing to add it to.
test.each([
  ['15', 'backend_weight', 'lbs', { ...user, last: '165' }, '77 to 1000', '150 lbs = 150, 180 lbs = 180'],
  ['15', 'backend_weight', 'lbs', user, '77 to 1000', ''],
  ['150', 'backend_weight', 'lbs', { ...user, last: '165' }, '77 to 1000', ''],
  ['71.7', 'backend_weight', 'lbs', user, '77 to 1000', '71.7 kg = 158.1'],
  ['11.4', 'backend_weight', 'kg', briton, '35 to 450', '11 st 4 lb = 71.7'],
  // A person who weighs less or more than most
  ['33', 'backend_weight', 'kg', { ...user, last: '30' }, '24 to 450', ''],
  ['210', 'backend_weight', 'kg', { ...user, last: '240' }, '35 to 450', '210 lbs = 95.3, 210 kg = 210'],
  // A small child
  ['12', 'backend_weight', 'kg', { last: '11' }, '1 to 450', ''],
  ['6.2', 'Blood Glucose', 'mg/dL', user, '20 to 900', ''],
])(
  'limits a goal of %s for %s in %s, set by %j, to %s, and offers “%s”',
  (typed, name, unit, person, limits, expected) => {
    expect(limitsOfGoal({ name, unit }, person)?.join(' to ')).toBe(limits);
    // The last value serves only for the limits and for such changes. It is left out when the goal
    // is read in other units, since a goal may be far from it.
    const goals = findGoalInterpretations(typed, { name, unit }, person);
    expect(goals.map(({ text, value }) => `${text} = ${value}`).join(', ')).toBe(expected);
  },
);

// The value keeps its unit, comma and quotation marks as typed, but other digits become Latin
// ones.
test.each([
  ["height 5'4", "5'4"],
  ['height 5’4”', '5’4”'],
  ['sugar 5,6 mmol/l', '5,6 mmol/l'],
  ['sugar ١٠٥', '105'],
])('finds the value in “%s”', (typed, value) => {
  expect(splitNameAndValue(typed).value).toBe(value);
});

test.each([
  ['0.1', 'mU/L', '<0.1 >0.1'],
  ['90', 'mL/min', '<90 >90'],
  ['6.2', '×10⁹/L', '<6.2 >6.2'],
  ['<0.1', 'mU/L', ''],
  ['', 'mU/L', ''],
  ['72', 'bpm', ''],
  ['71.7', 'kg', ''],
])('suggests for “%s %s” the signs of laboratories: %s', (value, unit, expected) => {
  // The name is empty because only the unit decides whether signs are offered. A value that
  // already has a sign gets none.
  expect(valuesWithSigns(value, { name: '', unit }).join(' ')).toBe(expected);
});
