/*
 * Checks what the system's share function receives: the caller's title goes only to the dialog,
 * while content and subject carry the app's name.
 */
import { Share } from 'react-native';
import { sharing } from '@/platform/sharing';

test('gives an e-mail the app’s name as its subject, not the title of the share dialog', async () => {
  const share = jest.spyOn(Share, 'share').mockResolvedValue({ action: 'sharedAction' });
  await sharing.text({ title: 'Share via', message: 'Have a look' });
  const [content, options] = share.mock.lastCall!;
  expect([content.title, options]).toEqual(['Ravelton', { dialogTitle: 'Share via', subject: 'Ravelton' }]);
});
