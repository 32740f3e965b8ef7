import { runInAction } from 'mobx';
import { findPlace } from '@/services/geocoding';
import GlobalStore from './GlobalStore';
import { foundCities, usualPlace } from './places';

jest.mock('@/services/geocoding');

const home = { loc: '48.4,10.0', city: 'Ulm' };

test.each<[string, chosen: string, country: object | null, expected?: object]>([
  ['of the city that was chosen', 'Hamburg,Germany', home, { latitude: 53.6, city: 'Hamburg' }],
  ['of one that the list lacks', 'Husum,', home, { latitude: 54.5, city: 'Husum' }],
  ['of home, where nobody knows the city', 'Atlantis,', home, { latitude: 48.4, city: 'Ulm' }],
  ['of home, without a choice', '', home, { latitude: 48.4, city: 'Ulm' }],
  ['of nowhere', '', null, undefined],
])('uses the weather %s', async (_, weather_loc, country, expected) => {
  const find = jest.mocked(findPlace);
  find.mockImplementation(async (name) => (name === 'Husum' ? { lat: 54.5, lng: 9.1 } : undefined));
  runInAction(() => Object.assign(GlobalStore, { weather_loc, country }));
  const place = await usualPlace();
  expect(place).toEqual(expected && expect.objectContaining(expected));
  // A found city is cached.
  find.mockResolvedValue(undefined);
  expect(await usualPlace()).toEqual(place);
});

test('offers found cities in the list', async () => {
  expect((await foundCities()).map(({ name }) => name)).toEqual(['Husum']);
});
