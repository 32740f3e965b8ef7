import { computedStruct, makeAutoObservable, runInAction } from 'mobx';
import { showToast } from '@/components/Toast';
import { apiEndpoints } from '@/config/apiEndpoints';
import { planCards, type PlanCard } from '@/domain/plans/planCards';
import {
  settingsMistakes,
  settingsOf,
  settingsRequest,
  type PlanSettings,
} from '@/domain/plans/planSettings';
import type { Id } from '@/domain/records';
import { sameId } from '@/domain/same';
import translations from '@/i18n/translations';
import { carePlans } from '@/services/carePlans';
import { offlineWrite } from '@/services/offlineWrite';
import { records } from '@/store/records';

/** The settings of one plan until they are saved. What somebody else changes meanwhile shows, unless it is edited here. */
export class PlanEditor {
  readonly planId: Id;
  private edits: Partial<PlanSettings> = {};
  /** A save was refused: from now on mistakes show. */
  isRefused = false;
  /** Deleted here: the screen is on its way out. */
  isRemoved = false;

  /** The id may come from the address, as text. */
  constructor(planId: Id | string) {
    this.planId = Number(planId);
    makeAutoObservable(this, { planId: false, stored: computedStruct }, { autoBind: true, deep: false });
  }

  get stored(): PlanSettings | undefined {
    return settingsOf(records, this.planId);
  }

  get settings(): PlanSettings | undefined {
    return this.stored && { ...this.stored, ...this.edits };
  }

  get request(): ReturnType<typeof settingsRequest> {
    return this.stored ? settingsRequest(this.stored, this.settings!) : {};
  }

  get canSave(): boolean {
    return Object.keys(this.request).length > 0;
  }

  get mistakes(): ReturnType<typeof settingsMistakes> {
    return this.isRefused && this.settings ? settingsMistakes(this.settings) : {};
  }

  /** What the plan holds, to name what goes with it. */
  get card(): PlanCard | undefined {
    return planCards(records)?.find(({ id }) => sameId(id, this.planId));
  }

  change(edits: Partial<PlanSettings>) {
    this.edits = { ...this.edits, ...edits };
  }

  /** False when something has to be put right first. */
  async save(): Promise<boolean> {
    if (!this.settings) return false;
    this.isRefused = Object.keys(settingsMistakes(this.settings)).length > 0;
    if (this.isRefused) return false;
    const data = { stack_id: this.planId, ...this.request };
    await offlineWrite({ request: { path: apiEndpoints.UPDATE_PLAN_INFO, data } });
    runInAction(() => (this.edits = {}));
    showToast(translations.edit_plan_success);
    return true;
  }

  async remove(): Promise<void> {
    this.isRemoved = true;
    await carePlans.remove(this.planId);
    showToast(translations.plan_deleted);
  }
}
