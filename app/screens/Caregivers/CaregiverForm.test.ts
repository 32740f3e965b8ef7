import type { CaregiverRecord } from '@/domain/records/records';
import translations, { fill } from '@/i18n/translations';
import { requestHelpers } from '@/services/requestHelpers';
import { changeCaregiver } from '@/store/careTeam';
import { CaregiverForm } from './CaregiverForm';

jest.mock('@/store/careTeam', () => ({ changeCaregiver: jest.fn(async () => undefined) }));

const ask = jest.spyOn(requestHelpers, 'ask');
const sent = () => ask.mock.calls[0][1];
const answer = (data: object) => ask.mockResolvedValue({ outcome: 'answered', data });
beforeEach(() => {
  jest.clearAllMocks();
  answer({ success: true });
});

const tom: CaregiverRecord = {
  id: 7,
  user_id: 100212,
  user: 'tom',
  fullname: 'Tom',
  type: 'family',
  accepted: 2,
  allow_view: 0,
  allow_adherence: 1,
  mphone: 49151,
};

test('a contact without an account gets an address that is nobody’s, and sees nothing', async () => {
  const phone = { number: '0761 555', type: 'home' };
  const contact = { name: 'Dr. Vogel', postalAddresses: [{ city: 'Freiburg' }] };
  const form = new CaregiverForm(undefined, contact, phone);
  expect(await form.save()).toBe(true);
  expect(sent()).toMatchObject({
    fullname: 'Dr. Vogel',
    address: 'Freiburg',
    ophone: '0761 555',
    mphone: '',
    username: 'noreply0@example.com',
    email: 'noreply0@example.com',
    avatar: 0,
    caregiver_type: 'caregiver',
    allow_view: 0,
    allow_adherence: 0,
  });
  expect(form.canSave).toBe(false);
});

test.each([
  ['ben@example', {}, translations.fill_user_field],
  ['nobody', { message: 'The specified user does not exist' }, translations.invite_unknown],
  [
    'ben@example.com',
    { reason: 'unproven' },
    fill(translations.invite_unproven, { more: translations.more }),
  ],
  ['anna', { reason: 'oneself' }, translations.invite_oneself],
  ['tom', { reason: 'known' }, translations.invite_known],
])('%s is answered beside the field, and stays there', async (username, refusal, text) => {
  answer({ success: false, ...refusal });
  const form = new CaregiverForm();
  form.change({ fullname: 'Ben', username });
  expect(await form.save()).toBe(false);
  expect([form.errorOf('username'), form.fields.username, form.canSave]).toEqual([text, username, true]);
  form.change({ username: 'ben' });
  expect(form.errorOf('username')).toBeUndefined();
});

test('whoever had no account is invited as soon as they have signed up', async () => {
  const form = new CaregiverForm();
  form.change({ fullname: 'Ben', username: 'ben' });
  answer({ success: false, reason: 'unknown' });
  expect(await form.save()).toBe(false);
  answer({ success: true });
  expect(await form.save()).toBe(true);
});

test('without a connection nothing is lost, and the form says why', async () => {
  ask.mockResolvedValue({ outcome: 'offline' });
  const form = new CaregiverForm();
  form.change({ fullname: 'Ben', username: 'ben' });
  expect(await form.save()).toBe(false);
  expect([form.problem, form.fields.username]).toEqual([translations.invite_offline, 'ben']);
});

test.each([
  [{ caregiver_type: 'other' }, { caregiver_type: 'other' }],
  [{ allow_adherence: false }, { allow_adherence: 0 }],
  [{ allow_view: true }, { allow_view: 1 }],
])('a change of somebody known says no more than %j, and needs no connection', async (change, said) => {
  const form = new CaregiverForm(tom);
  expect(form.fields).toMatchObject({ allow_view: false, allow_adherence: true, mphone: '49151' });
  expect(form.canSave).toBe(false);
  form.change(change);
  expect(await form.save()).toBe(true);
  expect(jest.mocked(changeCaregiver).mock.calls).toEqual([[tom, said]]);
  expect(ask).not.toHaveBeenCalled();
});

test('a contact without an account keeps a name', async () => {
  const form = new CaregiverForm({ ...tom, user: '', user_id: 0, email: 'noreply0@example.com' });
  form.change({ fullname: ' ' });
  expect(await form.save()).toBe(false);
  expect(form.errorOf('fullname')).toBe(translations.invite_name_missing);
});
