import { computed, makeObservable, observable } from 'mobx';
import { RecordDraft, type Problems } from '@/components/records/RecordDraft';
import { sameId } from '@/domain/basics/same';
import { displayName, hasSameMeaning } from '@/domain/catalogues/displayName';
import { isPartOfListedNames, findMatches, createSearchIndex } from '@/domain/catalogues/typeahead';
import { findPlanOrFirst, type PlanListEntry } from '@/domain/plans/planList';
import { healthRecordsIn } from '@/domain/records/healthRecords';
import type { Condition } from '@/domain/records/healthRecords/condition';
import type { Id } from '@/domain/records/records';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { refreshSuggestions } from '@/store/planSuggestions';
import { currentId, records } from '@/store/records';
import { listConditionChoices, findListedCondition } from './catalogue';

/** Returns the care plan of a condition; undefined if it was deleted or never chosen. */
export const planOfCondition = ({ stack_id }: Partial<Condition>): PlanListEntry | undefined =>
  GlobalStore.responses.planlist.find(
    ({ key }) => stack_id !== undefined && sameId(key, currentId(stack_id)),
  );

/** A condition while the user adds or edits it. */
export class ConditionDraft extends RecordDraft<'condition'> {
  /**
   * True if the user has chosen the name from the list, or added it as typed. Then it is complete, even
   * if longer names begin with it.
   */
  private isChosen = false;

  constructor({ id, plan_id }: { id?: Id | string; plan_id?: Id | string }) {
    const wantedPlanId = plan_id === undefined ? GlobalStore.user_default_plan : currentId(Number(plan_id));
    super('condition', id, {
      name: '',
      med_condition: '',
      get med_time() {
        return GlobalStore.today;
      },
      info: '',
      stack_id: findPlanOrFirst(GlobalStore.responses.planlist, wantedPlanId)?.key,
    });
    makeObservable<this, 'isChosen'>(this, { isChosen: observable, plan: computed });
    this.setPlan = this.setPlan.bind(this);
  }

  get plan(): PlanListEntry | undefined {
    return planOfCondition(this.record);
  }

  setPlan(stack_id: Id) {
    this.change({ stack_id });
  }

  /**
   * Sets the name. If the catalogue has it in any language, the condition gets the catalogue's name and
   * id. `isChosen` is true if the user has chosen it from the list, or added it as typed. Otherwise, a
   * name that is only a part of listed ones can't be saved.
   */
  setName(text: string, isChosen = false) {
    this.isChosen = isChosen;
    this.change(findListedCondition(text) ?? { name: text, med_condition: '' });
  }

  /**
   * True if the typed text is only a part of listed names or of their search words. The user may mean
   * any of these conditions.
   */
  get isNameAmbiguous(): boolean {
    const { name = '', med_condition } = this.record;
    if (this.isChosen || med_condition) return false;
    return isPartOfListedNames(
      name,
      findMatches(createSearchIndex(listConditionChoices(), 'condition'), name),
    );
  }

  /**
   * Returns the errors by field: a condition needs a care plan, and a new one also a name, see
   * `findNameProblem`.
   */
  protected problemsIn(record: Partial<Condition>): Problems<Condition> {
    const name = this.isNew ? this.findNameProblem(record.name?.trim() ?? '') : undefined;
    return {
      ...(name && { name }),
      ...(!planOfCondition(record) && { stack_id: translations.Select_Care_Plan }),
    };
  }

  /**
   * Returns why a new condition can't have this name: it is missing, taken, or only a part of listed
   * names.
   */
  private findNameProblem(name: string): string | undefined {
    if (!name) return translations.please_select_a_condition_starting_and_end_time;
    const sameCondition = healthRecordsIn(records, 'condition').find((other) =>
      hasSameMeaning(other.name, name),
    );
    if (sameCondition) return fill(translations.already_exist, { name: displayName(sameCondition.name) });
    return this.isNameAmbiguous ? fill(translations.item_name_open, { name }) : undefined;
  }

  /** Saves the condition. If it gets another plan, both plans get new suggestions in the background. */
  protected async store(changes: Partial<Condition>): Promise<Id> {
    const formerPlanId = this.saved?.stack_id;
    const id = await super.store(changes);
    if (this.isNew || changes.stack_id) refreshSuggestionsOf(formerPlanId, this.plan?.key);
    return id;
  }

  /** Deletes the condition. Its plan gets new suggestions in the background. */
  protected async erase(): Promise<unknown> {
    const { plan } = this;
    await super.erase();
    refreshSuggestionsOf(plan?.key);
    return undefined;
  }
}

/** Fetches the suggested items of these plans again, in the background. Ignores deleted plans. */
function refreshSuggestionsOf(...planIds: (Id | undefined)[]): void {
  const existingPlans = GlobalStore.responses.planlist.filter(({ key }) =>
    planIds.some((id) => sameId(id, key)),
  );
  for (const { key } of existingPlans) void refreshSuggestions(key);
}
