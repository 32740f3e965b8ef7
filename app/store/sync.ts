import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText } from '@/domain/basics/dates';
import type { CaregiverRecord, LogDay } from '@/domain/records/records';
import { reminderRecords } from '@/domain/reminders/allReminders';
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

/** The traffic with the web service, and how the store keeps up with the cached records. */
export class Sync {
  /** Writes are being sent. */
  assyncInProgress = false;
  /** How many of them are left. */
  syncCount = 0;
  /** 1 while they are sent. */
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

  /** Fetches what changed on the web service since the last time. True when an answer came. */
  getUpdatedData(): Promise<boolean> {
    return sync.refresh();
  }

  /**
   * The logs of a range of days ("YYYY-MM-DD"), both included, from the web service; none when it can't be reached.
   * With `isKept` they also enter the journal.
   */
  async fetchLogEntriesFromServer(start: string, end: string, isKept = false): Promise<LogDay[]> {
    return (await sync.fetchLogs(start, end, isKept)) ?? [];
  }

  /** Brings up to date what the store derives from the records of these keys. */
  async followRecords(this: GlobalStore, keys: ReadonlySet<string>, source: ChangeSource): Promise<void> {
    const changed = <Key extends string>(key: Key) =>
      keys.has(key) ? CacheManager.getFromCache(key) : undefined;

    const haveItemsChanged = [...keys].some((key) => key.startsWith(apiEndpoints.GET_STACK_ALL_INFO));
    const settings = changed(apiEndpoints.GET_USER_SETTINGS)?.[0];
    if (source === 'server') {
      // New numbers come from the service alone, and a sign-out leaves nothing to store.
      const isOpenLog = this.checkIn.isEdit && keys.has(apiEndpoints.GET_LOG_DATA);
      if (haveItemsChanged || isOpenLog || keys.has(apiEndpoints.GET_PLAN_LIST_STACK))
        this.checkIn.followPlans();
      // Begun before the new plan shows, for that is when screens ask for the one before.
      this.followNewPlan(settings?.user_default_plan).catch(reportError);
      if (changed(apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT)?.length)
        this.updateFirebaseParams('symptom', 'Y');
      if (changed(apiEndpoints.GET_USER_MED_CONDITIONS)?.length) this.updateFirebaseParams('condition', 'Y');
    }
    // A setting changed here is in the store already.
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
    // What is due doesn't follow from the logs, only what is still open.
    else if (keys.has(apiEndpoints.GET_LOG_DATA)) void this.calculateTodaysTotalReminders();

    if (calendar.isAvailable && keys.has(apiEndpoints.GET_ALL_APPOINTMENTS)) void keepCalendar();

    const plans = changed(apiEndpoints.GET_PLAN_LIST_STACK);
    if (plans) await this.updatePlanList();
    if (plans || keys.has(apiEndpoints.GET_LOG_DATA)) await this.findDataExistence();
    if (haveItemsChanged) await this.followRefills();
  }

  /** Remembers that a care-team member had this person's data sent today. */
  async setFlagDateForAsyncCaregiver(this: GlobalStore): Promise<void> {
    const userId = this.user_id;
    if (userId === '') return;
    const dates = (await readStored<CaregiverSyncs>('flagDate')) ?? [];
    const others = dates.filter((entry) => String(entry.user_id) !== String(userId));
    await writeStored('flagDate', [...others, { user_id: userId, date: dayText() }]);
  }
}

/** A browser has none, and does without the code. */
const keepCalendar = () =>
  import('@/services/phoneCalendar').then((phone) => phone.keepCalendar()).catch(reportError);
