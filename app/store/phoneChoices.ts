import { runInAction } from 'mobx';
import { vitalOf } from '@/domain/catalogues/vitals';
import { convertWeights } from '@/domain/changes/personUnits';
import { findDaysWithItem } from '@/domain/logs/logIndex';
import { settingsPath, type UserSettingsRecord } from '@/domain/records/settings';
import { logBook } from '@/services/logBook';
import { offlineWrite, warnOfFullStorage } from '@/services/offlineWrite';
import { biometrics } from '@/platform/biometrics';
import { storage } from '@/platform/storage';
import type { GlobalStore } from './GlobalStore';
import { readStored, storeChoice, writeStored } from './stored';

export type WeightUnit = 'kg' | 'lbs';

/** Settings that are stored on this phone. All but the units apply to this phone only. */
export class PhoneChoices {
  /** True if the user wants reminders on this phone. */
  isLocalNotificationAllowFromWeb = true;
  /** True if reminders repeat until they are answered. */
  isPersistNotification = false;
  /** True if the user has dismissed the hint on Today that notifications are off. */
  isSilentHintClosed = false;
  /**
   * True if the check-in fills in last night's sleep from the phone's health data. The import of health data
   * has its own switches.
   */
  fillsInSleep = true;
  /**
   * The unit of weights. Synchronized once the user has chosen it, and until then the usual one of the
   * phone's country.
   */
  mesurementUnit: WeightUnit = 'kg';
  /** The unit before the user's first choice. Weights that were logged without a unit are in this one. */
  unnamedWeightUnit: WeightUnit | null = null;
  /** True if the app is locked by a password. A sign-out switches it off until the user's next sign-in. */
  usePassword = false;

  /** Stores whether the user wants reminders on this phone. */
  changeLocalNotificationFromApp(isAllowed: boolean): Promise<void> {
    this.isLocalNotificationAllowFromWeb = isAllowed;
    return storeChoice('allowNotification', isAllowed);
  }

  /** Stores whether reminders repeat until they are answered. */
  updatePersistReminder(isOn: boolean): Promise<void> {
    this.isPersistNotification = isOn;
    return storeChoice('persistReminder', isOn);
  }

  /** Dismisses the hint on Today that notifications are off, until they have been on again. */
  closeSilentHint(): void {
    this.isSilentHintClosed = true;
    void writeStored('silentHintClosed', true);
  }

  /**
   * Call it while notifications are on. The hint then appears when they are off again: Android switches them off if the
   * app isn't used for months.
   */
  renewSilentHint(): void {
    if (!this.isSilentHintClosed) return;
    this.isSilentHintClosed = false;
    void writeStored('silentHintClosed', false);
  }

  /** Stores whether the check-in fills in last night's sleep. */
  updateFillsInSleep(isOn: boolean): Promise<void> {
    this.fillsInSleep = isOn;
    return storeChoice('fillsInSleep', isOn);
  }

  /**
   * Changes the unit of weights, and converts the goals of all plans. Logged weights keep their unit. If
   * the user has never logged a weight, the number that is being typed stays, and gets the new unit.
   */
  async updateMeasurementUnit(this: GlobalStore, unit: WeightUnit): Promise<void> {
    const [lastWeighed] = findDaysWithItem(logBook, 'measurement', vitalOf('weight').name);
    if (!lastWeighed) this.checkIn.changeWeightUnit(unit);
    const isKept = this.storeUnit(unit);
    const unnamed = this.unnamedWeightUnit!;
    const request = { path: settingsPath, data: { metric_unit: unit === 'kg' ? 2 : 1 } };
    if (this.user_id !== '')
      await offlineWrite({ request, patches: (tx) => convertWeights(tx, unit, unnamed) });
    await isKept;
  }

  /** Takes over the unit that the user chose on another phone, which has already changed the plans. */
  followUnit(this: GlobalStore, { metric_unit }: UserSettingsRecord = {}): void {
    const unit = metric_unit && (Number(metric_unit) === 1 ? 'lbs' : 'kg');
    if (unit && unit !== this.mesurementUnit) void this.storeUnit(unit);
  }

  /**
   * Sets and stores the unit of weights. The first change also notes the former unit, see
   * `unnamedWeightUnit`.
   */
  private storeUnit(unit: WeightUnit): Promise<void> {
    this.unnamedWeightUnit ??= this.mesurementUnit;
    this.mesurementUnit = unit;
    return storage
      .setMany({ measurementUnit: unit, unnamedWeightUnit: this.unnamedWeightUnit })
      .catch(warnOfFullStorage);
  }

  /**
   * Switches the lock on or off. Stores it first, because the lock reads the stored value as soon as the
   * field changes. Rejects if storage is full: the lock then stays as it was.
   */
  async updateUsePassword(isOn: boolean): Promise<void> {
    await storage.setMany({ usePassword: JSON.stringify(isOn) });
    runInAction(() => (this.usePassword = isOn));
  }

  /**
   * Restores the lock that the user had before their last sign-out. Switches it off if the phone can't unlock the
   * app any more.
   */
  async restoreLock(): Promise<void> {
    if (!(await readStored<boolean>('usePassword'))) return;
    const canUnlock = await biometrics.available().catch(() => true);
    await this.updateUsePassword(canUnlock).catch(warnOfFullStorage);
  }
}
