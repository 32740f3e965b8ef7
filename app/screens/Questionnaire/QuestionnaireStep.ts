import { saveHere } from '@/components/checkIn/postCheckIn';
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
import { switchOn } from '@/store/openTracker';
import { records } from '@/store/records';

const defaultPlan = (): PlanListEntry | undefined =>
  findPlanOrFirst(GlobalStore.responses.planlist, GlobalStore.user_default_plan);

/** The scores of the check-in, one for each questionnaire that was answered. */
export class QuestionnaireStep extends TrackerStep<'assessment'> {
  /** Opened by itself, not from the check-in: the scores are saved at once. */
  readonly isBrowsing: boolean;
  /** The questionnaire that the person came here for. */
  readonly meant: Assessment | undefined;
  /** They came for the symptoms, which a lesson speaks of too. */
  readonly isForPack: boolean;

  constructor(params: QuestionnaireParams = {}) {
    const isNormal = Boolean(params.isNormal);
    super('assessment', isNormal ? { ...params, plan_id: defaultPlan()?.key } : params);
    this.isBrowsing = isNormal || this.isAlone;
    this.isForPack = Number(params.id) === symptomPackId;
    this.meant = assessmentById(params.id) ?? this.askedBy(params.item_id);
  }

  /** The one of the reminder, or of a measurement that keeps a score. */
  private askedBy(fieldId?: unknown): Assessment | undefined {
    for (const kind of ['assessment', 'measurement'] as const) {
      const isTime = (time: ItemRow) => sameId(time.id, this.reminder?.reminder_id);
      const isIt = (item: ItemRow) =>
        (kind === 'measurement' && sameId(item.id, fieldId)) || (item[formOf(kind).times] ?? []).some(isTime);
      const item: ItemRow | undefined = itemsOf(records, kind, this.plan?.key).find(isIt);
      const found = item && (findAssessment(recordName(item)) ?? assessmentById(item.type_id));
      if (found) return found;
    }
    return undefined;
  }

  /** How many questionnaires were answered; some give several scores. */
  get count(): number {
    return new Set(this.entries.map(({ name }) => findAssessment(name))).size;
  }

  /** What was scored in this check-in; outside of one, today. */
  scoresOf(assessment: Assessment): readonly MeasurementValue[] {
    const entered = this.entries.filter(({ name }) => findAssessment(name) === assessment);
    if (this.isBrowsing && entered.length === 0) {
      const last = assessment.parts.map(({ measurement }) => this.lastOf(measurement));
      return last.filter((score) => !!score).filter((score) => dayOf(score.start_time) === GlobalStore.today);
    }
    return entered;
  }

  /** Takes the scores in, in place of those of an earlier try. */
  take(assessment: Assessment, scores: readonly Score[]) {
    const others = this.entries.filter(({ name }) => findAssessment(name) !== assessment);
    const answers = assessment === this.meant ? this.reminder : null;
    const added = scores.map(({ measurement, value }) => ({
      ...blankEntry('assessment', this.now),
      name: measurement,
      unit: scoreUnit(assessment),
      value: toStoredValue(value),
      ...answers,
    }));
    this.setEntries([...others, ...added]);
  }

  /** Puts the scores into the check-in. Outside of one they are saved at once; false when that failed. */
  async save(assessment: Assessment, scores: readonly Score[]): Promise<boolean> {
    this.take(assessment, scores);
    if (!this.isBrowsing) return true;
    switchOn('assessment');
    return saveHere(this.checkIn, displayName(assessment.title));
  }

  /** The score before this one, in the journal of the plan. */
  lastOf(measurement: string): MeasurementValue | undefined {
    return findLastEntry(itemLogs(this.plan?.key), 'assessment', measurement) as MeasurementValue | undefined;
  }
}
