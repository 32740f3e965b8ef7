/*
 * Checks that a distance reads the same in the log history and as the last value, and which other
 * units are suggested for an unlikely amount.
 */
import { activity } from '../logKinds/activity';
import { createEmptyRequest, logFromRequest } from './logs';
import { findLikelyUnits, formatActivity } from './activities';

const time = '2024-05-20 10:00:00';
const log = logFromRequest(createEmptyRequest({ stackId: 1, id: 1, time }));

// Metres follow the weight unit, so 2900 m is 1.8 mi with "lbs". Kilometres stay kilometres even
// then.
test.each([
  [2900, 'm', 'kg', '2.9 km'],
  [2900, 'm', 'lbs', '1.8 mi'],
  [1550, 'm', 'kg', '1.55 km'],
  [400, 'm', 'kg', '400 m'],
  [5.72, 'km', 'lbs', '5.72 km'],
])(
  'formats %d %s alike as the last value and in the log history',
  (quantity, distance_unit, weight, text) => {
    const walk = { ...activity.empty(time), exercise: 'Walking', quantity, distance_unit };
    const said = activity.describe!(walk, log, { isCelsius: true, weight });
    expect(said).toMatchObject({ details: [{ value: text }] });
    // The formatted text may hold a non-breaking space, which would not equal the plain one in
    // `text`.
    expect(formatActivity(walk, weight === 'lbs').replace('\u00a0', ' ')).toBe(text);
  },
);

// Suggestions are expected in the order of `units`; an empty text means none.
test.each([
  ['Walking', 30, 'steps', 'min'],
  ['Walking', 5, 'steps', 'km mi'],
  ['Walking', 5000, 'min', 'steps m'],
  ['Swimming', 1000, 'km', 'm yd'],
  ['Walking', 400, 'steps', ''],
  ['Bicycling', 160, 'km', ''],
])('%s: %d %s may be meant in: %s', (name, amount, unit, expected) => {
  const units = [name === 'Walking' ? 'steps' : 'km', 'm', 'km', 'yd', 'mi', 'min'];
  expect(findLikelyUnits(name, amount, unit, units).join(' ')).toBe(expected);
});
