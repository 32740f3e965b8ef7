import { notifications } from '@/platform/notifications';
import { pushMessages } from '@/platform/pushMessages';
import { hasTimeZoneChanged } from '@/platform/timeZone';
import { onWakeUp } from '@/platform/wakeUps';
import { reportError } from '@/services/analytics';
import { journal, sync } from '@/services/data';
import { sendDueNow } from '@/services/sendSoon';
import { sendForCareTeam } from './careTeam';
import { loadJournal, startStore } from './startApp';

/**
 * Registers handlers for events that start the app in the background: the care team asks for the latest
 * entries, the user answers a reminder on its notification, or the phone wakes the app to schedule
 * notifications. Call it while the entry module loads, because no screen may ever render.
 */
export function handleBackgroundEvents(): void {
  pushMessages.handleInBackground(async ({ data }) => {
    if (data.subtype !== 'caregiver/force_sync') return;
    await loadJournal();
    await sendForCareTeam({ showSpinner: false });
  });
  notifications.handleInBackground(async (press) => {
    // An answer changes the next notifications, which depend on the user's settings. So load the whole store.
    const store = await startStore();
    await store.answerPress(press);
    await sendDueNow();
  });
  // Phones keep only a few pending notifications. Schedule those of the next days, for users who don't open
  // the app.
  onWakeUp(async () => {
    const store = await startStore();
    // The time zone has changed, and only a new process knows it. Restart the app. On Android, that only
    // works if the app has a screen; without one, Android code ends the process before this
    // (`scripts/androidReminders`).
    if (hasTimeZoneChanged()) return void store.restartForZone().catch(reportError);
    // Widgets and the watch also show old logs.
    await journal.load();
    const updateRemindersAndNotifications = async () => {
      // The process may be days old: the user may have allowed notifications, and the reminders are those of
      // an earlier day.
      await store.readNotificationPermission();
      await store.reloadReminders();
      await store.keepNotifications();
    };
    // Schedule known reminders first, because the service may respond slowly. Then schedule again if another
    // device has changed something, such as a dose.
    await updateRemindersAndNotifications();
    if (store.hasRecords() && (await sync.poll())) await updateRemindersAndNotifications();
    await sendDueNow();
  });
}
