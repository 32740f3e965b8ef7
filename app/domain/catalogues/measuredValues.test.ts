import { limitsOf, unitText, valueText } from './measuredValues';

test.each([
  ['12', 'Unit(s)', '12 units', 'units'],
  ['1', 'Einheit(en)', '1 unit', 'units'],
  ['36.6', 'Celcius', '36.6 °C', '°C'],
  ['31.5', 'Inches', '31.5 in', 'in'],
  ['5.5', 'feet', '5.5 ft', 'ft'],
  ['4', 'scale', '4/10', '/10'],
  ['Yes', 'Ja/Nein', 'Yes', ''],
])('%s in "%s" reads "%s"', (value, unit, text, sign) => {
  expect([valueText(value, unit), unitText(unit)]).toEqual([text, sign]);
});

test('a blood glucose in mmol/l is none in mg/dl, nor the other way round', () => {
  const isIn = (unit: string, value: number) => {
    const [from, to] = limitsOf({ name: 'Blood Glucose', unit })!;
    return value >= from && value < to;
  };
  expect([12.5, 52].map((value) => isIn('mg/dL', value))).toEqual([false, true]);
  expect([12.5, 145].map((value) => isIn('mmol/L', value))).toEqual([true, false]);
});
