/*
 * Checks the hook's text for two time zones, with the focus mocked as on.
 */
import { renderHook } from '@testing-library/react';
import { useMinute } from './useMinute';

jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));

test.each([
  ['Asia/Tokyo', '2024-05-23 07:30:00'],
  ['America/New_York', '2024-05-22 18:30:00'],
])('returns the time in %s for appointments there', (place, minute) => {
  // In Tokyo this is 07:30:40 on the next day, so the date must change too.
  jest.useFakeTimers({ now: new Date('2024-05-22T22:30:40Z') });
  expect(renderHook(() => useMinute(place)).result.current).toBe(minute);
  jest.useRealTimers();
});
