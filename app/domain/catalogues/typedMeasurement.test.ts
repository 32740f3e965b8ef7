import { otherReadings, withSigns } from './typedMeasurement';

test.each([
  ['14.2', 'Hemoglobin', 'g/L', '14.2 g/dL: 14.2 g/dL, 14.2 mmol/L: 14.2 mmol/L'],
  ['5.4', 'HbA1c', 'mmol/mol', '5.4%: 5.4 %'],
  ['98', 'Blood Glucose', 'mmol/L', '98 mg/dL: 98 mg/dL'],
  ['98.6', 'Body Temperature', 'Celcius', '98.6 °F: 98.6 Fahrenheit'],
  // Stones, as a British person says them.
  ['11 4', 'backend_weight', 'kg', '11 st 4 lb: 71.7 kg'],
  ['11 4', 'backend_weight', 'lbs', '11 st 4 lb: 158 lbs'],
  ['11st 4½', 'backend_weight', 'kg', ''],
  ['9st 12.5lb', 'backend_weight', 'kg', '9 st 12.5 lb: 62.8 kg'],
  ['12 stone', 'backend_weight', 'kg', '12 st 0 lb: 76.2 kg'],
  ['72 50', 'backend_weight', 'kg', ''],
  // A phone's keys have no blank: 11.4 kg are taken, and so are 70.5.
  ['11.4', 'backend_weight', 'kg', '11 st 4 lb: 71.7 kg', 'GB'],
  ['11.10', 'backend_weight', 'lbs', '11 st 10 lb: 164 lbs', 'GB'],
  ['70.5', 'backend_weight', 'kg', '', 'GB'],
  ['11.4', 'backend_weight', 'kg', '', 'DE'],
  ['11 4', 'Blood Glucose', 'mmol/L', ''],
  // Both values in one field.
  ['13886', 'backend_bp', 'mmhg', '138/86: 138/86 mmhg'],
  ['138.86', 'backend_bp', 'mmhg', '138/86: 138/86 mmhg'],
  ['138 86', 'backend_bp', 'mmhg', '138/86: 138/86 mmhg'],
  ['9865', 'backend_bp', 'mmhg', '98/65: 98/65 mmhg'],
  ['1013', 'backend_bp', 'mmhg', ''],
  ['8060', 'backend_weight', 'kg', ''],
  ['', 'Hemoglobin', 'g/L', ''],
  ['142', 'Hemoglobin', 'g/L', ''],
])('%s of %s, asked for in %s, may also be “%s”', (typed, name, unit, said, ...[country]) => {
  const readings = otherReadings(typed, { name, unit }, { country });
  expect(readings.map((one) => `${one.words}: ${one.value} ${one.unit}`).join(', ')).toBe(said);
});

test.each([
  ['96', 'lbs', '212.4', '96 kg: 211.6 lbs'],
  ['212', 'kg', '96.3', '212 lbs: 96.2 kg'],
  // Somebody has taken off a lot, or it is a slip.
  ['180', 'lbs', '212.4', ''],
  ['21', 'lbs', '212.4', ''],
  ['96', 'lbs', undefined, ''],
])('a weight of %s %s, after %s, may also be “%s”', (typed, unit, last, said) => {
  const readings = otherReadings(typed, { name: 'backend_weight', unit }, { last });
  expect(readings.map((one) => `${one.words}: ${one.value} ${one.unit}`).join(', ')).toBe(said);
});

test.each([
  ['0.1', 'mU/L', '<0.1 >0.1'],
  ['90', 'mL/min', '<90 >90'],
  ['6.2', '×10⁹/L', '<6.2 >6.2'],
  ['<0.1', 'mU/L', ''],
  ['', 'mU/L', ''],
  ['72', 'bpm', ''],
  ['71.7', 'kg', ''],
])('“%s %s” may be %s in a letter', (value, unit, said) => {
  expect(withSigns(value, { name: '', unit }).join(' ')).toBe(said);
});
