import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Platform } from 'react-native';
import { sheetFlow } from '@/components/sheets/SheetFlow';
import { outsideServices } from '@/config/outsideServices';
import { health } from '@/platform/health';
import { openFitbitSignIn } from '@/services/fitbit/signIn';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { SourceCard } from './SourceCard';

jest.mock('@/services/fitbit/signIn', () => ({ openFitbitSignIn: jest.fn() }));

test.each([
  ['ios', 'once the question has gone', false],
  ['web', 'during the tap', true],
] as const)(
  'opens Fitbit’s sign-in in place of the phone’s data on %s %s',
  async (system, _when, isAsking) => {
    await journal.load();
    outsideServices.fitbit.address = 'https://band.example';
    jest.spyOn(health, 'store', 'get').mockReturnValue('apple');
    await GlobalStore.switchSourceOn('apple');
    await GlobalStore.connectHealth(['steps'], { source: 'apple', group: 'activity' });
    GlobalStore.updateInternetStatus(true);
    const openSheets: boolean[] = [];
    jest.mocked(openFitbitSignIn).mockImplementation(async () => {
      openSheets.push(!sheetFlow.isEmpty);
      return false;
    });
    render(<SourceCard source="fitbit" navigation={{} as never} />);
    fireEvent.click(screen.getByRole('switch'));
    const yes = await screen.findByRole('button', { name: /^Use / });
    jest.replaceProperty(Platform, 'OS', system);
    fireEvent.click(yes);
    await waitFor(() => expect(openSheets).toEqual([isAsking]));
    jest.restoreAllMocks();
  },
);
