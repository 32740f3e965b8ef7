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
const findShownNames = () => entries.filter(isShown).map(({ name }) => name);
const findEntry = (name: string) => entries.find((entry) => entry.name === name)!;

beforeAll(async () => {
  await journal.load();
  GlobalStore.updateUserId(7);
  registerScreens(entries.flatMap(({ route }) => (route ? [{ name: route }] : [])));
});
beforeEach(() => journal.clear());

const setUp = (settings: UserSettingsRecord, more: Record<string, unknown> = {}) => {
  void journal.change('server', (tx) => {
    for (const [key, value] of Object.entries(more)) tx.set(key, value);
  });
  GlobalStore.updateUserSettings(settings);
};

test('lists the common screens for new users', () => {
  setUp(newAccountModules());
  expect(findShownNames()).toEqual([
    'myreminder', 'notifications', 'trackers_and_modules', 'careteam', 'settings', 'more_help',
    'mygoals', 'appointments', 'find_provider',
    'more_pathways', 'medical_library', 'exerciselibrary', 'assesment',
    'connected_apps', 'infopop_download_title', 'more_share', 'followus', 'Terms_of_Service', 'privacypolicy',
  ]); // prettier-ignore
  expect([findEntry('myreminder').state!(), findEntry('careteam').state!()]).toEqual([
    'None yet',
    'Nobody yet',
  ]);
});

test('tells that reminders are off instead of missing', async () => {
  setUp({}, { [apiEndpoints.GET_PLAN_LIST_STACK]: [{ id: 5, name: 'Heart' }] });
  const texts: unknown[] = [];
  for (const send_reminders of [1, 0] as const) {
    const tracker_frequency = [{ id: 1, plan_time: '08:00:00' }] as ReminderTime[];
    const pill = { id: 1, stack_id: 5, ele_name: 'Zinc', send_reminders, tracker_frequency };
    await GlobalStore.reloadReminders({ plan_reminders: [], supp_reminders: [pill], stack_reminders: [] });
    texts.push(findEntry('myreminder').state!());
  }
  expect(texts).toEqual(['All your reminders are off', '1 reminder']);
});

test('lists used modules of old accounts until they are switched off', () => {
  setUp({}, { [apiEndpoints.GET_ALL_LABS]: [{ id: 1 }] });
  expect(findShownNames()).toEqual(expect.arrayContaining(['mygoals', 'labs_header', 'medical_library']));
  expect(findShownNames()).not.toContain('immunizations');
  setUp({ isLab: false, showGoals: false });
  expect(findShownNames()).not.toEqual(expect.arrayContaining(['labs_header']));
  expect(findShownNames()).not.toContain('mygoals');
});

test('lists the care team with open requests and plans without their tab, although their modules are off', () => {
  const off = { ...newAccountModules(), showMyCareTeam: false, showMyCarePlans: false };
  setUp(off);
  expect(findShownNames()).not.toContain('careteam');
  const createMember = (accepted: number) => ({ accepted }) as unknown as CaregiverRecord;
  const team = {
    caregivers: [createMember(0), createMember(0), createMember(2), createMember(1)],
    dependents: [createMember(0), createMember(2)],
  };
  setUp({ ...off, isPlanTab: false }, { [apiEndpoints.GET_CAREGIVERS_ENDPOINT]: team });
  expect(findShownNames()).toEqual(expect.arrayContaining(['careteam', 'mycareplans']));
  expect([findEntry('careteam').countWaiting!(), findEntry('careteam').state!()]).toEqual([3, '2 people']);
});
