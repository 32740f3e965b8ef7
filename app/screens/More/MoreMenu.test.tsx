import { render } from '@testing-library/react';
import GlobalStore from '@/store/GlobalStore';
import TodayScreen from '../Today/TodayScreen';
import MoreMenu from './MoreMenu';

/** The navigation of a tab that was focused before its first render. */
const navigation = {
  isFocused: () => true,
  addListener: () => () => undefined,
  navigate: jest.fn(),
  goBack: jest.fn(),
  reset: jest.fn(),
};

test('handles what other screens have left for a tab when it first opens', () => {
  GlobalStore.setSectionListIndexScroll(1);
  GlobalStore.setRefreshTab(true);
  render(<TodayScreen navigation={navigation} />);
  expect(GlobalStore.sectionListIndexScroll).toBeNull();
  render(<MoreMenu navigation={navigation} />);
  expect(navigation.navigate).toHaveBeenCalledWith('Reminders');
});
