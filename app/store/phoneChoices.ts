import { runInAction } from 'mobx';
import { vitalOf } from '@/domain/catalogues/vitals';
import { convertWeights } from '@/domain/changes/personUnits';
import { findDaysWithItem } from '@/domain/logs/logIndex';
import { settingsPath, type UserSettingsRecord } from '@/domain/records/settings';
import { reportError } from '@/services/analytics';
import { logBook } from '@/services/logBook';
import { offlineWrite } from '@/services/offlineWrite';
import { storage } from '@/platform/storage';
import type { GlobalStore } from './GlobalStore';
import { writeStored } from './stored';

export type WeightUnit = 'kg' | 'lbs';

/** What the phone remembers of the person's choices; all but the units are for this one alone. Each operation changes the field and what is stored together. */
export class PhoneChoices {
  /** The person wants the app's reminders. */
  isLocalNotificationAllowFromWeb = true;
  /** A reminder rings again until it is answered. */
  isPersistNotification = false;
  /** The check-in looks up the night that nobody has logged. What comes in by itself has switches of its own. */
  fillsInSleep = true;
  /** Goes with the person, once they have chosen. Until then, each phone has the one of its country. */
  mesurementUnit: WeightUnit = 'kg';
  /** The unit that held before any was chosen: weights that name none are in it. */
  unnamedWeightUnit: WeightUnit | null = null;
  /** The app asks who opens it. It goes with the person at a sign-out. */
  usePassword = false;

  changeLocalNotificationFromApp(isAllowed: boolean): Promise<void> {
    this.isLocalNotificationAllowFromWeb = isAllowed;
    return writeStored('allowNotification', isAllowed);
  }

  updatePersistReminder(isOn: boolean): Promise<void> {
    this.isPersistNotification = isOn;
    return writeStored('persistReminder', isOn);
  }

  updateFillsInSleep(isOn: boolean): Promise<void> {
    this.fillsInSleep = isOn;
    return writeStored('fillsInSleep', isOn);
  }

  /**
   * The weights of all plans follow, with their goals. Whoever has never logged one sees their unit for the first time: what
   * they are typing is meant in the one that they choose.
   */
  async updateMeasurementUnit(this: GlobalStore, unit: WeightUnit): Promise<void> {
    const [lastWeighed] = findDaysWithItem(logBook, 'measurement', vitalOf('weight').name);
    if (!lastWeighed) this.checkIn.followWeightUnit(unit);
    const isKept = this.keepUnit(unit);
    const unnamed = this.unnamedWeightUnit!;
    const request = { path: settingsPath, data: { metric_unit: unit === 'kg' ? 2 : 1 } };
    if (this.user_id !== '')
      await offlineWrite({ request, patches: (tap) => convertWeights(tap, unit, unnamed) });
    await isKept;
  }

  /** The weights have followed already, where the person chose. */
  followUnit(this: GlobalStore, { metric_unit }: UserSettingsRecord = {}): void {
    const unit = metric_unit && (Number(metric_unit) === 1 ? 'lbs' : 'kg');
    if (unit && unit !== this.mesurementUnit) this.keepUnit(unit).catch(reportError);
  }

  private keepUnit(unit: WeightUnit): Promise<void> {
    this.unnamedWeightUnit ??= this.mesurementUnit;
    this.mesurementUnit = unit;
    return storage.setMany({ measurementUnit: unit, unnamedWeightUnit: this.unnamedWeightUnit });
  }

  /** Stored first: the lock reads that as soon as the field changes. */
  async updateUsePassword(isOn: boolean): Promise<void> {
    await writeStored('usePassword', isOn);
    runInAction(() => (this.usePassword = isOn));
  }
}
