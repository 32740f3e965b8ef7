import { storage } from '@/platform/storage';
import { writeStored } from './stored';

/** Methods that set a flag, and the name of the flag. */
const setters = {
  setAppSpinner: 'appSpinner',
  setLoadConfetti: 'loadConfetti',
  setUpdateLogs: 'updateLogs',
  setRefreshTab: 'refreshTab',
  setShowCheckInToast: 'showCheckInToast',
  setUpdateModal: 'showUpdateModal',
  setCaregiverShown: 'caregiverShown',
  setIsWidget: 'isWidget',
  setRouteLogs: 'routeLogs',
} as const;

/** Flags of the check-in, which a sign-out keeps. */
const checkInSetters = {
  updateCheckInPending: 'isCheckInPending',
} as const;

type Flags<Setters extends Record<string, string>> = Record<Setters[keyof Setters], boolean> &
  Record<keyof Setters, (isSet: boolean) => void>;

/**
 * Returns a class with a flag and a method that sets it for each row of a table: `{ setIsWidget: 'isWidget'
 * }` makes the flag `isWidget`, at first false.
 */
export function withFlags<Setters extends Record<string, string>>(
  setters: Setters,
): new () => Flags<Setters> {
  class FlagSetters {
    constructor() {
      for (const flag of Object.values(setters)) Object.assign(this, { [flag]: false });
    }
  }
  for (const [operation, flag] of Object.entries(setters)) {
    Object.assign(FlagSetters.prototype, {
      [operation](this: Record<string, boolean>, isSet: boolean) {
        this[flag] = isSet;
      },
    });
  }
  return FlagSetters as unknown as new () => Flags<Setters>;
}

export class CheckInFlags extends withFlags(checkInSetters) {}

interface ReportFilter {
  id: number | string;
  name: string;
  [field: string]: unknown;
}

/** Flags that one screen sets for another one. */
export class ScreenFlags extends withFlags(setters) {
  spinner = false;
  showUpdateModal = true;
  logEntryCreated = false;
  showRatingPopup = false;
  /** True if a caregiver may request this user's data. */
  allowAsyncForCaregiver = false;
  /** The range of the reports, in days. */
  reports_days_selected = 7;
  filterValue = '';
  filtersReportArray: ReportFilter[] = [];
  currentScreen = '';

  turnSpinnerOn() {
    this.spinner = true;
  }

  turnSpinnerOff() {
    this.spinner = false;
  }

  /** Sets and stores whether the user has saved a check-in. */
  updateLogEntryCreated(isCreated: boolean): Promise<void> {
    this.logEntryCreated = isCreated;
    return isCreated ? writeStored('logEntryCreated', true) : storage.remove(['logEntryCreated']);
  }

  setReportsDuration(days: number, _isChosenHere?: boolean) {
    this.reports_days_selected = days;
  }

  setFilterValue(value: string) {
    this.filterValue = value;
  }

  /** Adds a filter to those of the reports. */
  updateFiltersReportArray(filter: ReportFilter) {
    this.filtersReportArray = [...this.filtersReportArray, filter];
  }

  clearFiltersReportArray() {
    this.filtersReportArray = [];
  }

  updateCurrentScreen(route: string) {
    this.currentScreen = route;
  }
}
