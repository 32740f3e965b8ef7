/*
 * Renders the diary page and takes a photo twice, to check when the camera opens in relation to
 * the question about replacing the first one. The mocked picker records whether a sheet is still
 * open at the moment it is called.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Platform } from 'react-native';
import type { ScreenProps } from '@/components/pages/navigation';
import { sheetFlow } from '@/components/sheets/SheetFlow';
import { pickPhoto } from '@/platform/photos';
import GlobalStore from '@/store/GlobalStore';
import JournalDaily from './JournalDaily';

// The page is rendered without a navigator, so the hooks that need one are replaced.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useNavigation: () => ({}),
  usePreventRemove: () => undefined,
}));
jest.mock('@/platform/photos', () => ({ pickPhoto: jest.fn() }));

test.each([
  ['ios', 'once the question whether to replace the photo has gone', false],
  ['web', 'during the tap', true],
] as const)('opens the camera on %s %s', async (system, _when, isAsking) => {
  GlobalStore.checkIn.discard();
  const openSheets: boolean[] = [];
  jest.mocked(pickPhoto).mockImplementation(async () => {
    openSheets.push(!sheetFlow.isEmpty);
    return { outcome: 'picked', picture: 'data:image/jpeg;base64,AAAA' };
  });
  const props = { route: { params: {} } } as ScreenProps<'JournalDaily'>;
  await act(async () => void render(<JournalDaily {...props} />));
  const takePhoto = () => screen.getAllByRole('button', { name: 'Take a photo' });
  await act(async () => void fireEvent.click(takePhoto()[0]));
  await waitFor(() => screen.getByLabelText('Add a caption'));
  await act(async () => void fireEvent.click(takePhoto()[0]));
  await waitFor(() => screen.getByText('Replace this photo?'));
  // The system changes only now, so just the confirmation runs as iOS or web.
  jest.replaceProperty(Platform, 'OS', system);
  // The question's confirm button has the same name as the toolbar's button, and is the last
  // match.
  await act(async () => void fireEvent.click(takePhoto().at(-1)!));
  // The first photo needs no question, so its entry is false in both cases.
  await waitFor(() => expect(openSheets).toEqual([false, isAsking]));
  jest.restoreAllMocks();
});
