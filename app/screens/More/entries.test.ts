import { registerScreens } from '@/components/pages/hasScreen';
import { apiEndpoints } from '@/config/apiEndpoints';
import { newAccountModules } from '@/domain/catalogues/modules';
import type { CaregiverRecord, ReminderTime } from '@/domain/records/records';
import type { UserSettingsRecord } from '@/domain/records/settings';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { isShown, moreGroups } from './entries';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

jest.mock('@/platform/secureStorage', () => ({ secureStorage: { get: async () => null } }));

const entries = moreGroups.flatMap((group) => group.entries);
const shown = () => entries.filter(isShown).map(({ name }) => name);
const entry = (name: string) => entries.find((one) => one.name === name)!;

beforeAll(async () => {
  await journal.load();
  GlobalStore.updateUserId(7);
  registerScreens(entries.flatMap(({ route }) => (route ? [{ name: route }] : [])));
});
beforeEach(() => journal.clear());

const have = (settings: UserSettingsRecord, more: Record<string, unknown> = {}) => {
  void journal.change('server', (tap) => {
    for (const [key, value] of Object.entries(more)) tap.set(key, value);
  });
  GlobalStore.updateUserSettings(settings);
};

test('a newcomer finds what everybody uses', () => {
  have(newAccountModules());
  expect(shown()).toEqual([
    'myreminder', 'notifications', 'trackers_and_modules', 'careteam', 'settings', 'more_help',
    'mygoals', 'appointments', 'find_provider',
    'more_pathways', 'medical_library', 'exerciselibrary', 'assesment',
    'connected_apps', 'infopop_download_title', 'more_share', 'followus', 'Terms_of_Service', 'privacypolicy',
  ]); // prettier-ignore
  expect([entry('myreminder').state!(), entry('careteam').state!()]).toEqual(['None yet', 'Nobody yet']);
});

test('after a stay in hospital, the reminders that are still off are not called missing', async () => {
  have({}, { [apiEndpoints.GET_PLAN_LIST_STACK]: [{ id: 5, name: 'Heart' }] });
  const texts: unknown[] = [];
  for (const send_reminders of [1, 0] as const) {
    const tracker_frequency = [{ id: 1, plan_time: '08:00:00' }] as ReminderTime[];
    const pill = { id: 1, stack_id: 5, ele_name: 'Zinc', send_reminders, tracker_frequency };
    await GlobalStore.reloadReminders({ plan_reminders: [], supp_reminders: [pill], stack_reminders: [] });
    texts.push(entry('myreminder').state!());
  }
  expect(texts).toEqual(['All your reminders are off', '1 reminder']);
});

test('accounts from before modules could be switched keep what they use, until they switch it off', () => {
  have({}, { [apiEndpoints.GET_ALL_LABS]: [{ id: 1 }] });
  expect(shown()).toEqual(expect.arrayContaining(['mygoals', 'labs_header', 'medical_library']));
  expect(shown()).not.toContain('immunizations');
  have({ isLab: false, showGoals: false });
  expect(shown()).not.toEqual(expect.arrayContaining(['labs_header']));
  expect(shown()).not.toContain('mygoals');
});

test('who waits for an answer shows though the care team is off, and the plans without their tab', () => {
  const off = { ...newAccountModules(), showMyCareTeam: false, showMyCarePlans: false };
  have(off);
  expect(shown()).not.toContain('careteam');
  const asks = (accepted: number) => ({ accepted }) as unknown as CaregiverRecord;
  const team = { caregivers: [asks(0), asks(0), asks(2), asks(1)], dependents: [asks(0), asks(2)] };
  have({ ...off, isPlanTab: false }, { [apiEndpoints.GET_CAREGIVERS_ENDPOINT]: team });
  expect(shown()).toEqual(expect.arrayContaining(['careteam', 'mycareplans']));
  expect([entry('careteam').waiting!(), entry('careteam').state!()]).toEqual([3, '2 people']);
});
