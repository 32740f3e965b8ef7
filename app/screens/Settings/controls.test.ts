import { readFileSync } from 'node:fs';
import path from 'node:path';
import { storage } from '@/platform/storage';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { currentValue, customizationChoices, saveChoice, notificationChoices, type Choice } from './choices';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

/** All settings of both pages: their name, where they are stored, and which file reads them. */
const controls: [name: string, storageKey: string, reader: string][] = [
  ['app_nudge', 'showNudge', 'store/nudges.ts'],
  ['pending_checkin', 'checkin_pending_notif', 'store/checkIn.ts'],
  // The service reads it, too, to find the correlations.
  ['correlations', 'allowCorrelation', 'store/checkIn.ts'],
  ['reminder_1', 'phone: allowNotification', 'store/phone.ts'],
  ['persistentreminders', 'phone: persistReminder', 'store/reminders.ts'],
  ['genericreminders', 'isGenericNotification', 'store/notifications.ts'],
  ['open_app_on', 'initialRoute', 'navigation/startApp.ts'],
  ['date_format', 'isUSDate', 'navigation/startApp.ts'],
  ['show_plan_tab', 'isPlanTab', 'navigation/Navigator.tsx'],
  ['measurement_unit', 'phone: measurementUnit', 'store/units.ts'],
  ['show_lessons', 'showLesson', 'screens/Lessons/TodayLessons.tsx'],
  ['show_quote', 'isQuote', 'screens/Today/TodayScreen.tsx'],
  ['show_dependents', 'today_dependent', 'screens/Caregivers/TodayDependents.tsx'],
  ['show_streak', 'showStreak', 'screens/CheckIn/CheckInHeader.tsx'],
  ['swipe_checkin', 'swipeCheckin', 'components/checkIn/StepFrame.tsx'],
  ['ask_before_adding', 'isCheckinAdd', 'components/checkIn/ItemSearch.ts'],
  ['vibrate_on_save', 'isVibrate', 'store/checkIn.ts'],
  ['sleep_counted', 'sleep_stage', 'services/healthImport.ts'],
  ['open_reports_on', 'isLog', 'screens/Reports/ReportView.ts'],
  ['keep_chart_range', 'chart_duration', 'store/ReportScope.ts'],
  ['hidden_charts', 'isHiddenCharts', 'screens/Reports/charts/ShownChart.ts'],
];

const allChoices: Choice[] = [notificationChoices, customizationChoices].flatMap((page) =>
  Object.values(page).flat(),
);

beforeAll(async () => {
  await journal.load();
  GlobalStore.updateUserId(7);
});

test('lists all settings of both pages', () => {
  expect(allChoices.map(({ name }) => name).sort()).toEqual(controls.map(([name]) => name).sort());
});

test.each(controls)('%s changes %s, which %s reads', async (name, storageKey, reader) => {
  const choice = allChoices.find((choice) => choice.name === name)!;
  const before = currentValue(choice);
  const newValue = choice.answers ? choice.answers.find(({ value }) => value !== before)!.value : !before;
  await saveChoice(choice, newValue);
  expect(currentValue(choice)).toBe(newValue);

  const [, key] = storageKey.split('phone: ');
  const sent = Object.assign({}, ...journal.queue.all().map(({ data }) => data));
  if (key) expect(JSON.stringify(await storage.get(key))).toContain(String(newValue));
  else expect(Boolean(sent[storageKey])).toBe(Boolean(newValue));
  const field = String(choice.phone?.field ?? choice.setting);
  expect(readFileSync(path.join('app', reader), 'utf8')).toContain(field);
});

test('restores the number of days when charts remember their range again', async () => {
  const range = allChoices.find(({ name }) => name === 'keep_chart_range')!;
  const answers = [];
  for (const [days, isOn] of [[30, true], [30, false], [0, true]] as const) {
    await GlobalStore.updateEnableModule('chart_duration', days);
    await saveChoice(range, isOn);
    answers.push(GlobalStore.chart_duration);
  }
  expect(answers).toEqual([30, 0, 7]);
}); // prettier-ignore
