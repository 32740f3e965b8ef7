import { Linking } from 'react-native';
import { appStore } from '@/platform/appStore';
import { openStore } from '@/store/ownApp';

test('leaves the app for the store, whose page could not open above a closing question', async () => {
  const page = 'https://apps.example.com/app/id1';
  jest.spyOn(appStore, 'page').mockReturnValue(page);
  const leaveFor = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  expect(await openStore()).toBe(true);
  expect(leaveFor).toHaveBeenCalledWith(page);
});
