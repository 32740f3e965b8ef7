import { PermissionsAndroid, Platform } from 'react-native';

const { requireModule } = jest.requireActual('./shell');
const texts = { title: '', message: '', later: '', no: '', yes: '' };
const choose = async () => null;
afterEach(() => jest.restoreAllMocks());

test.each(['granted', 'denied'] as const)('picks a contact in the phone’s own list (%s)', async (answer) => {
  const contact = {
    name: 'Ruth Berger',
    phoneNumbers: [
      { number: '0151 555', label: 'Mobil' },
      { number: '0761 555', label: 'Arbeit' },
      { label: 'home' },
    ],
    addresses: [{ street: 'Talstraße 12', postalCode: '79102', city: 'Freiburg' }],
  };
  Object.assign(requireModule('ExpoContacts'), { presentContactPickerAsync: async () => contact });
  const request = jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue(answer);
  const { contacts } = await import('@/platform/contacts');
  const picked = await contacts.pick(texts, choose);
  // iPhones return only the chosen contact, so they need no permission.
  const isAndroid = Platform.OS === 'android';
  expect(request).toHaveBeenCalledTimes(isAndroid ? 1 : 0);
  if (isAndroid && answer === 'denied') return expect(picked).toEqual({ outcome: 'notAllowed' });
  expect(picked).toEqual({
    outcome: 'picked',
    contact: {
      name: 'Ruth Berger',
      phones: [
        { number: '0151 555', type: 'mobile' },
        { number: '0761 555', type: 'Arbeit' },
      ],
      postalAddresses: [{ street: 'Talstraße 12', city: '79102 Freiburg' }],
    },
  });
});

test('returns the picked contact when an iPhone can show a sheet again', async () => {
  jest.useFakeTimers();
  Object.assign(requireModule('ExpoContacts'), { presentContactPickerAsync: async () => null });
  const { contacts } = await import('@/platform/contacts');
  jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('granted');
  const handleResult = jest.fn();
  void contacts.pick(texts, choose).then(handleResult);
  await jest.advanceTimersByTimeAsync(500);
  expect(handleResult).toHaveBeenCalledTimes(Platform.OS === 'ios' ? 0 : 1);
  await jest.advanceTimersByTimeAsync(500);
  expect(handleResult).toHaveBeenCalledWith({ outcome: 'cancelled' });
  jest.useRealTimers();
});
