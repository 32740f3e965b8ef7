/*
 * Checks how the `accepted` value of an invitation decides a member's group, the labels on both
 * sides and what a caregiver can see. The values come as numbers or as text, and both must give
 * the same result.
 */
import { caregiverLabel, dependentLabel, groupMembers, canSeePart, type SharedPart } from './careTeam';

const member = { id: 1, user_id: 100212, user: 'ben' };

test('shows pending members first, with the newest on top', () => {
  const states = { anna: 2, ben: 0, clara: 1, david: '0' };
  // Later entries count as newer, so david, at index 3, comes before ben, at index 1; his '0' is
  // pending just like 0.
  const list = Object.entries(states).map(([user, accepted], id) => ({ id, user_id: id, user, accepted }));
  expect(groupMembers(list).map(({ state, members }) => [state, ...members.map(({ user }) => user)])).toEqual(
    [
      ['pending', 'david', 'ben'],
      ['approved', 'anna'],
      ['declined', 'clara'],
    ],
  );
});

test.each([
  [0, 'Family: waiting for an answer', 'Waiting for your answer'],
  [1, 'Declined', ''],
  [2, 'Family', ''],
])('describes the invitation state %s', (accepted, ofCaregiver, ofDependent) => {
  expect(caregiverLabel({ ...member, type: 'family', accepted })).toBe(ofCaregiver);
  expect(dependentLabel({ ...member, accepted })).toBe(ofDependent);
});

test.each<[string, object, SharedPart[]]>([
  ['nothing while invited', { accepted: 0, allow_view: 1, allow_adherence: 1 }, []],
  ['nothing after declining', { accepted: 1, allow_view: 1, allow_adherence: 1 }, []],
  ['nothing if no part is shared', { accepted: 2, allow_view: 0, allow_adherence: '0' }, []],
  ['shared plans', { accepted: 2, allow_view: 1, allow_adherence: 0 }, ['carePlans', 'planNames']],
  ['shared reports', { accepted: '2', allow_view: 0, allow_adherence: '1' }, ['reports', 'planNames']],
])('lets a caregiver see the parts that are shared: %s', (_, relation, parts) => {
  // The result keeps this order, so 'planNames' is expected last; either of the two switches is
  // enough for it.
  const all: SharedPart[] = ['reports', 'carePlans', 'planNames'];
  expect(all.filter((part) => canSeePart({ ...member, ...relation }, part))).toEqual(parts);
});
