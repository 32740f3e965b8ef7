import { caregiverLabel, dependentLabel, groupedMembers, maySee, type SharedPart } from './careTeam';

const member = { id: 1, user_id: 100212, user: 'ben' };

test('who waits for an answer stands first, the newest on top', () => {
  const states = { anna: 2, ben: 0, clara: 1, david: '0' };
  const list = Object.entries(states).map(([user, accepted], id) => ({ id, user_id: id, user, accepted }));
  expect(
    groupedMembers(list).map(({ state, members }) => [state, ...members.map(({ user }) => user)]),
  ).toEqual([
    ['pending', 'david', 'ben'],
    ['approved', 'anna'],
    ['declined', 'clara'],
  ]);
});

test.each([
  [0, 'Family: waiting for an answer', 'Waiting for your answer'],
  [1, 'Declined', ''],
  [2, 'Family', ''],
])('what stands under the name at %s', (accepted, ofCaregiver, ofDependent) => {
  expect(caregiverLabel({ ...member, type: 'family', accepted })).toBe(ofCaregiver);
  expect(dependentLabel({ ...member, accepted })).toBe(ofDependent);
});

test.each<[string, object, SharedPart[]]>([
  ['a request', { accepted: 0, allow_view: 1, allow_adherence: 1 }, []],
  ['a refusal', { accepted: 1, allow_view: 1, allow_adherence: 1 }, []],
  ['a yes without a switch', { accepted: 2, allow_view: 0, allow_adherence: '0' }, []],
  ['a yes to the plans', { accepted: 2, allow_view: 1, allow_adherence: 0 }, ['carePlans', 'planNames']],
  ['a yes to the reports', { accepted: '2', allow_view: 0, allow_adherence: '1' }, ['reports', 'planNames']],
])('%s opens what it says', (_, relation, parts) => {
  const all: SharedPart[] = ['reports', 'carePlans', 'planNames'];
  expect(all.filter((part) => maySee({ ...member, ...relation }, part))).toEqual(parts);
});
