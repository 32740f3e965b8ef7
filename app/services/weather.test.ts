/*
 * Checks the weather calls against a stubbed `get`: first without a configured service, then with
 * an address and a token, and last with a failing request.
 */
import { outsideServices } from '@/config/outsideServices';
import { thirdPartyClient } from './httpClient';
import { currentWeather, fallbackWeather } from './weather';

test('returns the weather of a place, or an error message', async () => {
  outsideServices.weather = { address: '', token: '' };
  outsideServices.fallbackWeather = { address: '', key: '' };
  const get = jest.spyOn(thirdPartyClient, 'get').mockResolvedValue({ data: { currentWeather: {} } });
  expect([await currentWeather(1, 2), (await fallbackWeather(1, 2)).data]).toEqual([
    'No weather service is set',
    {},
  ]);
  expect(get).not.toHaveBeenCalled();

  // The slash at the end must be removed, or the path would start with two.
  outsideServices.weather = { address: 'https://weather.example/', token: 'abc' };
  expect(await currentWeather(41.8373, -87.6862)).toEqual({ data: { currentWeather: {} } });
  expect(get).toHaveBeenCalledWith(
    'https://weather.example/api/v1/weather/en_US/41.8373/-87.6862?dataSets=currentWeather,forecastDaily',
    { headers: { Authorization: 'Bearer abc' } },
  );
  // The error must come back as a text and not be thrown, since a caller tries the second service
  // after it.
  get.mockRejectedValue(new Error('Request failed with status code 401'));
  expect(await currentWeather(1, 2)).toBe('Request failed with status code 401');
});
