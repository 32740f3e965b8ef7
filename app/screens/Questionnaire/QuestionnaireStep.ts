import { saveAndStay } from '@/components/checkIn/postCheckIn';
import { TrackerStep } from '@/components/checkIn/TrackerStep';
import type { QuestionnaireParams } from '@/domain/catalogues/route';
import { blankEntry } from '@/domain/checkIn/checkIn';
import { assessmentById, findAssessment, scoreUnit, type Assessment } from '@/domain/catalogues/assessments';
import type { Score } from '@/domain/catalogues/assessments/scores';
import { displayName } from '@/domain/catalogues/displayName';
import { toStoredValue } from '@/domain/catalogues/measurementValues';
import { symptomPackId } from '@/domain/plans/symptomPack';
import { findLastEntry } from '@/domain/logs/loggedLists';
import { formOf, type ItemRow } from '@/domain/planItems/itemForms';
import { itemsOf } from '@/domain/planItems/itemViews';
import { recordName } from '@/domain/planItems/listedItems';
import { findPlanOrFirst, type PlanListEntry } from '@/domain/plans/planList';
import type { MeasurementValue } from '@/domain/records/records';
import { dayOf } from '@/domain/basics/dates';
import { sameId } from '@/domain/basics/same';
import GlobalStore from '@/store/GlobalStore';
import { itemLogs } from '@/store/logsOf';
import { switchTrackerOn } from '@/store/openTracker';
import { records } from '@/store/records';

/** Returns the default plan, or else the first one. */
const findDefaultPlan = (): PlanListEntry | undefined =>
  findPlanOrFirst(GlobalStore.responses.planlist, GlobalStore.user_default_plan);

/** The check-in step for questionnaires, with an entry for each score. */
export class QuestionnaireStep extends TrackerStep<'assessment'> {
  /** True if the screen was opened outside a check-in. Scores are then saved at once. */
  readonly isBrowsing: boolean;
  /** The questionnaire that the route asks for, by its id, a reminder or a measurement. */
  readonly requested: Assessment | undefined;
  /** True if the route asks for the symptom pack instead, as a lesson does. */
  readonly opensSymptomPack: boolean;

  constructor(params: QuestionnaireParams = {}) {
    const isNormal = Boolean(params.isNormal);
    super('assessment', isNormal ? { ...params, plan_id: findDefaultPlan()?.key } : params);
    this.isBrowsing = isNormal || this.isStandalone;
    this.opensSymptomPack = Number(params.id) === symptomPackId;
    this.requested = assessmentById(params.id) ?? this.findRequested(params.item_id);
  }

  /**
   * Finds the questionnaire of the reminder that has opened the screen, or of the measurement with this
   * id.
   */
  private findRequested(measurementId?: unknown): Assessment | undefined {
    for (const kind of ['assessment', 'measurement'] as const) {
      const isReminderTime = (time: ItemRow) => sameId(time.id, this.reminder?.reminder_id);
      /** True for the measurement with this id, and for the item whose reminder has opened the screen. */
      const isRequestedItem = (item: ItemRow) =>
        (kind === 'measurement' && sameId(item.id, measurementId)) ||
        (item[formOf(kind).times] ?? []).some(isReminderTime);
      const item: ItemRow | undefined = itemsOf(records, kind, this.plan?.key).find(isRequestedItem);
      const found = item && (findAssessment(recordName(item)) ?? assessmentById(item.type_id));
      if (found) return found;
    }
    return undefined;
  }

  /** The number of answered questionnaires. Some have several scores. */
  get count(): number {
    return new Set(this.entries.map(({ name }) => findAssessment(name))).size;
  }

  /** Returns the questionnaire's scores in this check-in or, outside a check-in, today's. */
  scoresOf(assessment: Assessment): readonly MeasurementValue[] {
    const entered = this.entries.filter(({ name }) => findAssessment(name) === assessment);
    if (this.isBrowsing && entered.length === 0) {
      const lastScores = assessment.parts.map(({ measurement }) => this.findLastScore(measurement));
      return lastScores
        .filter((score) => !!score)
        .filter((score) => dayOf(score.start_time) === GlobalStore.today);
    }
    return entered;
  }

  /** Replaces the questionnaire's scores in the check-in, without saving it. */
  setScores(assessment: Assessment, scores: readonly Score[]) {
    const others = this.entries.filter(({ name }) => findAssessment(name) !== assessment);
    const reminderFields = assessment === this.requested ? this.reminder : null;
    const added = scores.map(({ measurement, value }) => ({
      ...blankEntry('assessment', this.now),
      name: measurement,
      unit: scoreUnit(assessment),
      value: toStoredValue(value),
      ...reminderFields,
    }));
    this.setEntries([...others, ...added]);
  }

  /** Sets the scores and, outside a check-in, saves them. Resolves to false if that fails. */
  async save(assessment: Assessment, scores: readonly Score[]): Promise<boolean> {
    this.setScores(assessment, scores);
    if (!this.isBrowsing) return true;
    switchTrackerOn('assessment');
    return saveAndStay(this.checkIn, displayName(assessment.title));
  }

  /** Returns the last saved score of a measurement in this plan, from any day. */
  findLastScore(measurement: string): MeasurementValue | undefined {
    return findLastEntry(itemLogs(this.plan?.key), 'assessment', measurement) as MeasurementValue | undefined;
  }
}
