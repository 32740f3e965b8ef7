import { runInAction } from 'mobx';
import { weightsFollow } from '@/domain/changes/weightUnit';
import { offlineWrite } from '@/services/offlineWrite';
import { storage } from '@/platform/storage';
import type { GlobalStore } from './GlobalStore';
import { writeStored } from './stored';

export type WeightUnit = 'kg' | 'lbs';

/** What a person chooses for this phone alone. Each operation changes the field and what is stored together. */
export class PhoneChoices {
  /** The person wants the app's reminders. */
  isLocalNotificationAllowFromWeb = true;
  /** A reminder rings again until it is answered. */
  isPersistNotification = false;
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

  /** The weights of all plans follow, with their goals. */
  async updateMeasurementUnit(this: GlobalStore, unit: WeightUnit): Promise<void> {
    this.unnamedWeightUnit ??= this.mesurementUnit;
    this.mesurementUnit = unit;
    const { unnamedWeightUnit: unnamed } = this;
    await storage.setMany({ measurementUnit: unit, unnamedWeightUnit: unnamed });
    if (this.user_id !== '') await offlineWrite({ patches: (tap) => weightsFollow(tap, unit, unnamed) });
  }

  /** Stored first: the lock reads that as soon as the field changes. */
  async updateUsePassword(isOn: boolean): Promise<void> {
    await writeStored('usePassword', isOn);
    runInAction(() => (this.usePassword = isOn));
  }
}
