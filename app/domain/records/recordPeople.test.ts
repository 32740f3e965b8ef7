/*
 * Checks how a record's patient and helper are found in a care team, and which option is marked as
 * chosen. Both tests share one team and cover people who are no longer in it.
 */
import { helperOptions, patientName, patientOptions, type Helper, type Patient } from './recordPeople';

const me = 3;
const member = { accepted: 2, allow_view: 1 };
/**
 * Two dependents share the name "karl", so only the id can tell them apart: patient 12 must be
 * option 2, after the user and the first "karl". Lena at 3 shows that "mia", with `accepted` 0,
 * takes no place before her.
 */
const team = {
  dependents: [
    { ...member, id: 1, user_id: 11, user: 'karl' },
    { ...member, id: 2, user_id: 12, user: 'karl' },
    { ...member, id: 4, user_id: 14, user: 'mia', accepted: 0 },
  ],
  caregivers: [{ ...member, id: 5, user_id: me, caregiver_user_id: 15, user: 'tom', fullname: 'Tom Brandt' }],
};

test.each<[Patient, string | undefined, number]>([
  // The record, its patient, and the index of the chosen option.
  [{}, undefined, 0],
  [{ patient_id: 3, patient_name: 'My Self' }, undefined, 0],
  [{ patient_id: 0, patient_name: 'Myself' }, undefined, 0],
  [{ patient_id: 12, patient_name: 'karl' }, 'karl', 2],
  // Has left the care team.
  [{ patient_id: 99, patient_name: 'Lena' }, 'Lena', 3],
])('finds the patient of a record by id: %j', (record, name, place) => {
  expect(patientName(record, me, team)).toBe(name);
  const options = patientOptions(record, me, team);
  expect(options.map(({ isChosen }) => isChosen).indexOf(true)).toBe(place);
  // `indexOf` only finds the first chosen option, so this makes sure that there is no second one.
  expect(options.filter(({ isChosen }) => isChosen)).toHaveLength(1);
});

test.each<[Helper, string, Helper]>([
  [{}, 'Nobody', { caregiver_id: '', caregiver_name: '' }],
  [{ caregiver_id: 15, caregiver_name: 'tom' }, 'Tom Brandt', { caregiver_id: 15, caregiver_name: 'tom' }],
  // Deleted and added again.
  [{ caregiver_id: 98, caregiver_name: 'tom' }, 'Tom Brandt', { caregiver_id: 15, caregiver_name: 'tom' }],
  // Typed, or no longer in the care team. Choosing them again changes nothing.
  [
    { caregiver_id: '', caregiver_name: 'Dr. West' },
    'Dr. West',
    { caregiver_id: '', caregiver_name: 'Dr. West' },
  ],
  [{ caregiver_id: 99, caregiver_name: 'eva' }, 'eva', { caregiver_id: 99, caregiver_name: 'eva' }],
])('finds the helper of a record: %j', (record, name, fields) => {
  const chosen = helperOptions(record, team).filter(({ isChosen }) => isChosen);
  // The array must match in length too, so exactly one option may be chosen. Other properties of
  // the option are ignored.
  expect(chosen).toMatchObject([{ name, fields }]);
});
