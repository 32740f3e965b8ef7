/*
 * Checks that a picture can be cropped without gestures, by the accessibility actions of its
 * edges. Capturing, file addresses and image sizes are mocked, so no real picture is needed.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { shareScreen } from '@/components/pages/shareScreen';
import { AboveScreens } from '@/components/sheets/AboveScreens';
import * as capture from '@/platform/capture';
import { files } from '@/platform/files';

test('lets a screen reader crop a picture before it is shared', async () => {
  jest.spyOn(capture, 'captureView').mockResolvedValue('file:///picture.png');
  jest.spyOn(files, 'address').mockResolvedValue('file:///picture.png');
  jest
    .spyOn(Image, 'getSize')
    .mockImplementation(((_uri: string, report: (...size: number[]) => void) =>
      report(780, 1600)) as typeof Image.getSize);
  // Must be rendered before shareScreen is called, as the controls for cropping appear in it.
  render(<AboveScreens />);
  // The empty ref is enough because captureView is mocked. The promise has to resolve before
  // anybody has moved an edge, or the test would stop here.
  await act(() => shareScreen({ current: null }, 'charts'));
  const upperEdge = await screen.findByRole('adjustable', { name: 'Upper edge' });
  fireEvent(upperEdge, 'accessibilityAction', { nativeEvent: { actionName: 'increment' } });
  expect(upperEdge.props.accessibilityValue).toEqual({ text: '5%' });
});
