/*
 * Checks what `sendHealthOfToday` hands to `requestHelpers.ask`, which is mocked so that nothing
 * is sent. Google is made the phone's store and its readings are fixed, first with only steps
 * switched on, then with weight too.
 */
import { initialSettings } from '@/domain/records/settings';
import { health } from '@/platform/health';
import type { HealthState } from './healthReadings';
import { sendHealthOfToday } from './healthToday';
import { requestHelpers } from './requestHelpers';

jest.mock('./requestHelpers', () => ({ requestHelpers: { ask: jest.fn() } }));

test('sends only today’s readings of kinds that are switched on', async () => {
  const fields = initialSettings();
  const here = { firstDay: '2026-01-01' };
  const state = {
    ...fields,
    isGoogleFitActive: true,
    isConnected: true,
    toggleFit: { ...fields.toggleFit, activity: true, walking: true },
    healthHere: { 'google steps': here, 'google weight': here },
    fitbit_token: null,
  } as HealthState;
  const now = new Date();
  jest.spyOn(health, 'store', 'get').mockReturnValue('google');
  const read = jest.spyOn(health, 'read').mockResolvedValue([{ from: now, to: now, value: 4200 }] as never);
  await sendHealthOfToday(7, state);
  const sent = () => jest.mocked(requestHelpers.ask).mock.lastCall![1] as Record<string, any>;
  expect(sent()).toMatchObject({ stack_id: 7, google_fit: { weight: null, walking: { value: 4200 } } });
  // Weight is agreed on this phone, but its switches are off, so the single read is the one for
  // steps.
  expect(read).toHaveBeenCalledTimes(1);

  read.mockResolvedValue([{ from: now, to: now, value: 70 }] as never);
  await sendHealthOfToday(7, { ...state, toggleFit: { ...state.toggleFit, body: true, weight: true } });
  // The reading of 70 kg has to arrive in pounds: 70 × 2.20462 ≈ 154.32.
  expect(sent().google_fit.weight.total_weight).toBeCloseTo(154.32, 2);
});
