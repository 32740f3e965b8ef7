import { render } from '@testing-library/react';
import GlobalStore from '@/store/GlobalStore';
import TodayScreen from '../Today/TodayScreen';
import MoreMenu from './MoreMenu';

/** A tab's screen that is drawn when the person has come to it already. */
const navigation = {
  isFocused: () => true,
  addListener: () => () => undefined,
  navigate: jest.fn(),
  goBack: jest.fn(),
  reset: jest.fn(),
};

test('a tab that is opened for the first time knows what other screens have left for it', () => {
  GlobalStore.setSectionListIndexScroll(1);
  GlobalStore.setRefreshTab(true);
  render(<TodayScreen navigation={navigation} />);
  expect(GlobalStore.sectionListIndexScroll).toBeNull();
  render(<MoreMenu navigation={navigation} />);
  expect(navigation.navigate).toHaveBeenCalledWith('Reminders');
});
