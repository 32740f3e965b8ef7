import { notifications } from '@/platform/notifications';
import { pushMessages } from '@/platform/pushMessages';
import { hasTimeZoneChanged } from '@/platform/timeZone';
import { onWakeUp } from '@/platform/wakeUps';
import { reportError } from '@/services/analytics';
import { journal, sync } from '@/services/data';
import { sendNow } from '@/services/sendSoon';
import { forceSync } from './careTeam';
import { loadJournal, startStore } from './startApp';

/**
 * What the phone wakes the app for without showing it: the care team wants the latest, a reminder was answered on its
 * notification, or the coming days' reminders are to be announced. To be called while the entry module loads, since no screen may ever come.
 */
export function workInBackground(): void {
  pushMessages.handleInBackground(async ({ data }) => {
    if (data.subtype !== 'caregiver/force_sync') return;
    await loadJournal();
    await forceSync({ showSpinner: false });
  });
  notifications.handleInBackground(async (press) => {
    // Answering changes what is announced next, which rests on the person's choices.
    const store = await startStore();
    await store.answerPress(press);
    await sendNow();
  });
  // Phones keep few waiting notifications. Somebody who does not open the app needs those of later days too.
  onWakeUp(async () => {
    const store = await startStore();
    // The person has flown: only an app that begins anew knows the clocks of the place, and plans by them. Android can do
    // so only where a screen is left; where none is, it ends the app before this (`scripts/androidReminders`).
    if (hasTimeZoneChanged()) return void store.takeClockOfPlace().catch(reportError);
    // Widgets and the watch show what was logged weeks ago, too.
    await journal.load();
    const plan = async () => {
      // The app may have been put aside days ago: widgets and notifications count from today.
      await store.reloadReminders();
      await store.keepNotifications();
    };
    // What is known rings, however long the service takes. Then a dose that was lowered on a computer rings as that says.
    await plan();
    if (store.hasRecords() && (await sync.poll())) await plan();
    await sendNow();
  });
}
