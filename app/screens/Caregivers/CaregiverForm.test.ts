import type { CaregiverRecord } from '@/domain/records/records';
import translations, { fill } from '@/i18n/translations';
import { requestHelpers } from '@/services/requestHelpers';
import { changeCaregiver } from '@/store/careTeam';
import { CaregiverForm } from './CaregiverForm';

jest.mock('@/store/careTeam', () => ({ changeCaregiver: jest.fn(async () => undefined) }));

const request = jest.spyOn(requestHelpers, 'ask');
const getSentData = () => request.mock.calls[0][1];
const mockAnswer = (data: object) => request.mockResolvedValue({ outcome: 'answered', data });
beforeEach(() => {
  jest.clearAllMocks();
  mockAnswer({ success: true });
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

test('saves a contact without an account with a placeholder address and no permissions', async () => {
  const phone = { number: '0761 555', type: 'home' };
  const contact = { name: 'Dr. Vogel', postalAddresses: [{ city: 'Freiburg' }] };
  const form = new CaregiverForm(undefined, contact, phone);
  expect(await form.save()).toBe(true);
  expect(getSentData()).toMatchObject({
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
])('shows at the field why %s can’t be invited, and keeps the text', async (username, refusal, text) => {
  mockAnswer({ success: false, ...refusal });
  const form = new CaregiverForm();
  form.change({ fullname: 'Ben', username });
  expect(await form.save()).toBe(false);
  expect([form.errorOf('username'), form.fields.username, form.canSave]).toEqual([text, username, true]);
  form.change({ username: 'ben' });
  expect(form.errorOf('username')).toBeUndefined();
});

test('offers to share an invitation to the app without a username, and for an unknown one', async () => {
  const form = new CaregiverForm();
  form.change({ fullname: 'Ben' });
  expect(form.canShareInvitation).toBe(true);
  form.change({ username: 'ben' });
  expect(form.canShareInvitation).toBe(false);
  mockAnswer({ success: false, reason: 'unknown' });
  await form.save();
  expect(form.canShareInvitation).toBe(true);
});

test('invites an unknown username after its owner has signed up', async () => {
  const form = new CaregiverForm();
  form.change({ fullname: 'Ben', username: 'ben' });
  mockAnswer({ success: false, reason: 'unknown' });
  expect(await form.save()).toBe(false);
  mockAnswer({ success: true });
  expect(await form.save()).toBe(true);
});

test('keeps the input without a connection, and says why it wasn’t sent', async () => {
  request.mockResolvedValue({ outcome: 'offline' });
  const form = new CaregiverForm();
  form.change({ fullname: 'Ben', username: 'ben' });
  expect(await form.save()).toBe(false);
  expect([form.problem, form.fields.username]).toEqual([translations.invite_offline, 'ben']);
});

test.each([
  [{ caregiver_type: 'other' }, { caregiver_type: 'other' }],
  [{ allow_adherence: false }, { allow_adherence: 0 }],
  [{ allow_view: true }, { allow_view: 1 }],
])('sends only the change %j for an existing member, also offline', async (change, expected) => {
  const form = new CaregiverForm(tom);
  expect(form.fields).toMatchObject({ allow_view: false, allow_adherence: true, mphone: '49151' });
  expect(form.canSave).toBe(false);
  form.change(change);
  expect(await form.save()).toBe(true);
  expect(jest.mocked(changeCaregiver).mock.calls).toEqual([[tom, expected]]);
  expect(request).not.toHaveBeenCalled();
});

test('requires a name for a contact without an account', async () => {
  const form = new CaregiverForm({ ...tom, user: '', user_id: 0, email: 'noreply0@example.com' });
  form.change({ fullname: ' ' });
  expect(await form.save()).toBe(false);
  expect(form.errorOf('fullname')).toBe(translations.invite_name_missing);
});
