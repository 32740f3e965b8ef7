import { PermissionsAndroid, Platform } from 'react-native';

const { required } = jest.requireActual('./shell');
const wish = { title: '', message: '', later: '', no: '', yes: '' };
const choose = async () => null;
afterEach(() => jest.restoreAllMocks());

test.each(['granted', 'denied'] as const)(
  'a contact is chosen in the phone’s own list (%s)',
  async (answer) => {
    const found = {
      name: 'Ruth Berger',
      phoneNumbers: [
        { number: '0151 555', label: 'Mobil' },
        { number: '0761 555', label: 'Arbeit' },
        { label: 'home' },
      ],
      addresses: [{ street: 'Talstraße 12', postalCode: '79102', city: 'Freiburg' }],
    };
    Object.assign(required('ExpoContacts'), { presentContactPickerAsync: async () => found });
    const request = jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue(answer);
    const { contacts } = await import('@/platform/contacts');
    const picked = await contacts.pick(wish, choose);
    // An iPhone hands over the chosen one only, and asks nobody.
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
  },
);
