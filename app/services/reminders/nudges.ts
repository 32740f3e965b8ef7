import dayjs, { type Dayjs } from 'dayjs';
import { flavourConstants } from '@/config/flavourConstants';
import { findLessonReminderTime, type LessonReminder as WholeReminder } from '@/domain/plans/lessons';
import translations, { fill, textsInFamily } from '@/i18n/translations';
import type { ScheduledNotification } from '@/platform/notifications.types';
import { notify, shouldHideNames } from './notify';

export const lessonNotificationId = '4000';

/**
 * A notification that invites the user back. Each visit schedules it anew, so only users who stay away get
 * it.
 */
interface Nudge {
  id: string;
  /** The screen that a press opens, see `domain/waysIn/notificationTargets`. */
  screen: string;
  at(now: Dayjs): Dayjs;
  words(): { title: string; body: string };
}

const after = (amount: number, unit: 'hour' | 'day' | 'week') => (now: Dayjs) => now.add(amount, unit);
/**
 * Returns a function that finds this hour, so many days after the given time. With 0 days, it is the
 * same day.
 */
const onDay = (daysAhead: number, hour: number) => (now: Dayjs) =>
  now.add(daysAhead, 'day').startOf('day').hour(hour);
/**
 * Returns a function that finds a random time between 18:00 and 22:00, so many days after the given
 * time.
 */
const onEvening = (daysAhead: number) => (now: Dayjs) =>
  onDay(daysAhead, 18)(now).add(Math.floor(Math.random() * 240), 'minute');

/** Picks a random title with its body. */
function pickRandom(titles: string[], bodies: string[]): { title: string; body: string } {
  const index = Math.floor(Math.random() * titles.length);
  return { title: titles[index], body: bodies[index] };
}

/** Returns a function that creates nudges to this screen. */
const nudgeTo =
  (screen: string, words: Nudge['words']) =>
  (id: number, at: Nudge['at']): Nudge => ({ id: String(id), screen, at, words });

const share = nudgeTo('shareApp', () =>
  pickRandom(textsInFamily('nudge_share_title'), textsInFamily('nudge_share_body')),
);
const checkIn = nudgeTo('Check-In', () =>
  pickRandom(textsInFamily('nudge_checkin_title'), textsInFamily('nudge_checkin_body')),
);
const weekAhead = nudgeTo('Reminders', () => ({
  title: translations.weeklyappTitle,
  body: `👩‍⚕️ ${translations.weeklyappMessage}`,
}));
const addReminder = nudgeTo('Addtreatment', () => ({
  title: `🔔 ${translations.not_added_any_reminder}`,
  body: translations.adding_reminders_will_help_you,
}));
const finishPlan = nudgeTo('CarePlanMake', () => ({
  title: translations.finish_plan_title,
  body: translations.finish_plan_message,
}));
const caregiver = nudgeTo('AddCaregiver', () => ({
  title: translations.AddaCaregiverTitle,
  body: translations.AddaCaregiverMessage,
}));
const caregiverAfterStart = nudgeTo('AddCaregiver', () => ({
  title: translations.improve_journey_title,
  body: translations.improve_journey_message,
}));

const download = nudgeTo('downloads', () => ({
  title: translations.infopop_download_title,
  body: translations.downloads_text,
}));

/** Nudges for a user who has left the sign-in or the sign-up screen. */
const returnNudges = (title: () => string, screen: 'SignUpScreen' | 'LoginScreen'): Nudge[] => {
  const body = screen === 'SignUpScreen' ? 'your_are_one_step_away' : 'we_know_you_can_get';
  const nudge = nudgeTo(screen, () => ({ title: title(), body: translations[body] }));
  return [nudge(0, after(3, 'hour')), nudge(1, onDay(1, 11)), nudge(2, onDay(2, 11))];
};
const howAreYou = () => translations.CheckInRecentlyTitle;
const appName = () => flavourConstants.APP_NAME;

/** All nudges with their fixed ids. Families with the same ids replace each other. */
export const nudges = {
  share: [
    share(1994, after(1, 'hour')),
    share(1995, after(2, 'week')),
    share(1996, onEvening(1)),
    share(1997, onEvening(3)),
    share(1998, onEvening(5)),
  ],
  checkInToday: [checkIn(2000, onDay(0, 14))],
  checkIn: [
    checkIn(2001, onDay(1, 14)),
    checkIn(2002, onDay(2, 14)),
    checkIn(2003, onDay(4, 14)),
    checkIn(2004, onDay(7, 14)),
    checkIn(2005, onDay(11, 14)),
    weekAhead(1999, onDay(6, 9)),
  ],
  addReminders: [addReminder(2200, after(3, 'hour')), addReminder(2201, after(1, 'day'))],
  finishPlan: [
    finishPlan(2300, after(1, 'hour')),
    finishPlan(2301, onDay(1, 11)),
    finishPlan(2302, onDay(2, 11)),
  ],
  finishPlanAfterStart: [
    finishPlan(2300, after(3, 'hour')),
    finishPlan(2301, onDay(1, 11)),
    finishPlan(2302, onDay(2, 11)),
  ],
  caregiver: [caregiver(2400, after(1, 'day'))],
  caregiverAfterStart: [caregiverAfterStart(2400, after(1, 'day'))],
  firstLogin: returnNudges(howAreYou, 'SignUpScreen'),
  login: returnNudges(howAreYou, 'LoginScreen'),
  firstSignUp: returnNudges(appName, 'SignUpScreen'),
  signUp: returnNudges(appName, 'LoginScreen'),
  backup: [download(5000, after(1, 'hour'))],
} satisfies Record<string, Nudge[]>;

export type NudgeFamily = keyof typeof nudges;

const allNudges: readonly Nudge[] = Object.values(nudges).flat();

export const nudgeIdsOf = (family: NudgeFamily): string[] => nudges[family].map(({ id }) => id);

/** Moves a time at night into the day: from 22:00 on by 13 hours, and before 11:00 by 10 hours. */
function moveToDaytime(time: Dayjs): Dayjs {
  if (time.hour() >= 22) return time.add(13, 'hour');
  return time.hour() <= 10 ? time.add(10, 'hour') : time;
}

/** Schedules a nudge. `time` is in milliseconds since the epoch; a time at night is moved into the day. */
export const scheduleNudge = (
  id: string,
  title: string,
  body: string,
  time: number,
  screen: string,
): Promise<void> =>
  notify({ id, title, body, at: moveToDaytime(dayjs(time)).valueOf(), data: { type: 'nudge', screen } });

/**
 * Schedules all nudges of a family, with their times counted from now. Leaves out those whose time has
 * passed.
 */
export async function scheduleNudges(family: NudgeFamily): Promise<void> {
  const now = dayjs();
  for (const { id, screen, at, words } of nudges[family]) {
    const time = at(now);
    const { title, body } = words();
    if (time.isAfter(now)) await scheduleNudge(id, title, body, time.valueOf(), screen);
  }
}

/** Updates the pending nudges to the current sound and language. */
export async function updateNudgeTexts(pending: readonly ScheduledNotification[]): Promise<void> {
  for (const { id, title, body, time, data } of pending) {
    if (data.type !== 'nudge') continue;
    const lesson: LessonReminder | undefined = data.screen === 'lesson' ? JSON.parse(data.data) : undefined;
    const known = allNudges.find((candidate) => candidate.id === id && candidate.screen === data.screen);
    const words = lesson ? lessonWords(lesson) : (known?.words() ?? { title, body });
    await notify({ id, ...words, at: time, data, picture: lesson?.url });
  }
}

/** The next lesson of a guided plan. Notifications of earlier app versions lack some of its fields. */
export type LessonReminder = Pick<WholeReminder, 'name'> & Partial<WholeReminder>;

/** Returns the text of a lesson's notification. The lesson's name may contain a symptom. */
const lessonWords = ({ lesson_number, name }: LessonReminder) => ({
  title: translations.lesson_ready_title,
  body: shouldHideNames()
    ? translations.is_generic_message
    : fill(translations.lesson_ready_message, { day: lesson_number ?? 1, name }),
});

/**
 * Schedules the notification of the next lesson, and replaces a pending one. It comes in a day or, with
 * `isSoon`, in five minutes, as for a plan's first lesson.
 */
export const announceLesson = (lesson: LessonReminder, isSoon: boolean): Promise<void> =>
  notify({
    id: lessonNotificationId,
    ...lessonWords(lesson),
    at: findLessonReminderTime(dayjs(), isSoon).valueOf(),
    data: { type: 'nudge', screen: 'lesson', data: JSON.stringify(lesson) },
    picture: lesson.url,
  });
