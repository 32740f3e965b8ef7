import { apiEndpoints } from '@/config/apiEndpoints';
import { blankEntry } from '@/domain/checkIn/checkIn';
import { dayText } from '@/domain/basics/dates';
import { storage } from '@/platform/storage';
import { journal } from '@/services/data';
import { OpenCheckIn } from '@/store/OpenCheckIn';
import GlobalStore from '@/store/GlobalStore';
import { registerScreens } from '../pages/hasScreen';
import { postCheckIn } from './postCheckIn';

const now = `${dayText()} 08:15:00`;
const logs = () => journal.logs.allDays().flatMap(({ entries }) => entries);

test('moves on before the check-in is saved and returns to it only if that fails', async () => {
  registerScreens([{ name: 'Reports' }]);
  await journal.load();
  await journal.change('server', (tx) =>
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: 1_000_001, name: 'Heart' }]),
  );
  const tabs: string[] = [];
  const post = (checkIn?: OpenCheckIn) => postCheckIn(({ screen }) => tabs.push(screen), checkIn);

  GlobalStore.checkIn.onSelect('stool', [{ ...blankEntry('stool', now), s_type: 4 }]);
  const alone = new OpenCheckIn(undefined, GlobalStore.checkIn);
  alone.onSelect('mood', [{ ...blankEntry('mood', now), value: 8 }]);
  jest.spyOn(journal, 'change').mockRejectedValueOnce(new Error('Earlier logs can’t be read'));
  await post(alone);
  expect(tabs).toEqual(['Reports', 'Check-In']);
  expect(GlobalStore.checkIn.entriesOf('mood')).toMatchObject([{ value: 8 }]);
  expect(GlobalStore.posted).toBeNull();

  await post();
  expect(logs()).toMatchObject([{ stool_data: [{ s_type: 4 }], mood: { value: 8 } }]);

  GlobalStore.checkIn.onSelect('mood', [{ ...blankEntry('mood', now), value: 3 }]);
  jest.spyOn(storage, 'setMany').mockRejectedValueOnce(new Error('The phone is full'));
  await post();
  expect(tabs).toEqual(['Reports', 'Check-In', 'Reports', 'Reports']);
  expect(logs()).toHaveLength(2);
});
