import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText } from '@/domain/basics/dates';
import type { CaregiverRecord, LogDay } from '@/domain/records/records';
import { reminderRecords } from '@/domain/reminders/collectReminders';
import { calendar } from '@/platform/calendar';
import { reportError } from '@/services/analytics';
import { CacheManager } from '@/services/CacheManager';
import { sync } from '@/services/data';
import type { ChangeSource } from '@/services/journal/Journal';
import { logBook } from '@/services/logBook';
import type { GlobalStore } from './GlobalStore';
import { record } from './records';
import { readStored, writeStored } from './stored';

type CaregiverSyncs = { user_id: number; date: string }[];

/** The state of the synchronization, and the updates that a change of the records triggers in the store. */
export class Sync {
  /** True while writes are being sent. */
  assyncInProgress = false;
  /** The number of writes that are left to send. */
  syncCount = 0;
  /** 1 while writes are being sent. */
  syncProgress: 0 | 1 = 0;

  get caregivers(): CaregiverRecord[] {
    return record(apiEndpoints.GET_CAREGIVERS_ENDPOINT)?.caregivers ?? [];
  }

  get dependents(): CaregiverRecord[] {
    return record(apiEndpoints.GET_CAREGIVERS_ENDPOINT)?.dependents ?? [];
  }

  setAssyncInProgress(isRunning: boolean) {
    this.assyncInProgress = isRunning;
  }

  setSyncCount(count: number) {
    this.syncCount = count;
  }

  setSyncProgress(progress: 0 | 1) {
    this.syncProgress = progress;
  }

  /** Fetches changes from the service. Resolves to true if an answer came. */
  getUpdatedData(): Promise<boolean> {
    return sync.refresh();
  }

  /**
   * Fetches the logs from `start` to `end` ("YYYY-MM-DD"), both included. Resolves to an empty list if the
   * service can't be reached. If `isKept` is true, adds them to the journal.
   */
  async fetchLogEntriesFromServer(start: string, end: string, isKept = false): Promise<LogDay[]> {
    return (await sync.fetchLogs(start, end, isKept)) ?? [];
  }

  /**
   * Updates the store after the records of these keys have changed: settings, reminders, streaks, plans and
   * refill warnings. `source` says who has changed them. Settings that were changed on this phone are in the
   * store already.
   */
  async followRecords(this: GlobalStore, keys: ReadonlySet<string>, source: ChangeSource): Promise<void> {
    const changed = <Key extends string>(key: Key) =>
      keys.has(key) ? CacheManager.getFromCache(key) : undefined;

    const haveItemsChanged = [...keys].some((key) => key.startsWith(apiEndpoints.GET_STACK_ALL_INFO));
    const settings = changed(apiEndpoints.GET_USER_SETTINGS)?.[0];
    if (source === 'server') {
      // Only an answer of the service replaces local ids.
      const isOpenLog = this.checkIn.isEdit && keys.has(apiEndpoints.GET_LOG_DATA);
      if (haveItemsChanged || isOpenLog || keys.has(apiEndpoints.GET_PLAN_LIST_STACK))
        this.checkIn.replaceLocalIds();
      if (keys.has(apiEndpoints.GET_LOG_DATA)) this.checkIn.discardIfSaved();
      // Start this before screens show the new default plan: they still need the former one.
      this.followNewPlan(settings?.user_default_plan).catch(reportError);
      if (changed(apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT)?.length)
        this.updateFirebaseParams('symptom', 'Y');
      if (changed(apiEndpoints.GET_USER_MED_CONDITIONS)?.length) this.updateFirebaseParams('condition', 'Y');
    }
    // Settings that were changed on this phone are in the store already.
    if (source !== 'local') this.updateUserSettings(settings);
    const reminders = changed(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT);
    if (reminders) this.updateRemindersData(reminders);
    if (keys.has(apiEndpoints.GET_LOG_DATA)) {
      this.logsVersion = logBook.version;
      this.setUpdateLogs(true);
      void this.findLeastLogsDate();
      void this.calculateStreak();
    }

    if (reminderRecords.some((key) => keys.has(key))) void this.reloadReminders();
    // Logs don't change which reminders are due, only which are still open.
    else if (keys.has(apiEndpoints.GET_LOG_DATA)) void this.calculateTodaysTotalReminders();

    if (calendar.isAvailable && keys.has(apiEndpoints.GET_ALL_APPOINTMENTS)) void keepCalendar();

    const plans = changed(apiEndpoints.GET_PLAN_LIST_STACK);
    if (plans) await this.updatePlanList();
    if (plans || keys.has(apiEndpoints.GET_LOG_DATA)) await this.findDataExistence();
    if (haveItemsChanged) await this.followRefills();
  }

  /** Stores that a caregiver has requested this user's data today. */
  async setFlagDateForAsyncCaregiver(this: GlobalStore): Promise<void> {
    const userId = this.user_id;
    if (userId === '') return;
    const dates = (await readStored<CaregiverSyncs>('flagDate')) ?? [];
    const others = dates.filter((entry) => String(entry.user_id) !== String(userId));
    await writeStored('flagDate', [...others, { user_id: userId, date: dayText() }]);
  }
}

/** Updates the phone's calendar. Imported on demand, as browsers don't need it. */
const keepCalendar = () =>
  import('@/services/phoneCalendar').then((phone) => phone.updateCalendar()).catch(reportError);
