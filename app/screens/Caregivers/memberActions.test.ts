import { sharing } from '@/platform/sharing';
import GlobalStore from '@/store/GlobalStore';
import { inviteDependent } from './memberActions';

test("asks dependents to add the user as a caregiver, without a link to the user's provider", async () => {
  Object.assign(GlobalStore, { user_id: 42, user_name: 'ben', referral_code: 'DRWEST' });
  const text = jest.spyOn(sharing, 'text').mockResolvedValue('cancelled');
  await inviteDependent();
  const { message } = text.mock.calls[0][0];
  expect(message).toContain('Add me as your caregiver: ben.');
  expect(message).toMatch(/share\?referral_id=42&source=sharecontact$/);
});
