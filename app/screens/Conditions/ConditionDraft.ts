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
import { conditionChoices, listedCondition } from './catalogue';

/** The care plan that a condition belongs to; nothing when that was deleted, or never chosen. */
export const planOfCondition = ({ stack_id }: Partial<Condition>): PlanListEntry | undefined =>
  GlobalStore.responses.planlist.find(
    ({ key }) => stack_id !== undefined && sameId(key, currentId(stack_id)),
  );

/** A condition while it is made or changed. */
export class ConditionDraft extends RecordDraft<'condition'> {
  /** The name is whole: it was chosen, though others may begin alike. */
  private isChosen = false;

  constructor({ id, plan_id }: { id?: Id | string; plan_id?: Id | string }) {
    const wanted = plan_id === undefined ? GlobalStore.user_default_plan : currentId(Number(plan_id));
    super('condition', id, {
      name: '',
      med_condition: '',
      get med_time() {
        return GlobalStore.today;
      },
      info: '',
      stack_id: findPlanOrFirst(GlobalStore.responses.planlist, wanted)?.key,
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

  /** Another text forgets what was chosen before. */
  setName(text: string, isChosen = false) {
    this.isChosen = isChosen;
    this.change(listedCondition(text) ?? { name: text, med_condition: '' });
  }

  /** Listed ones hold the text, in their names or in what is said of them: it may mean any of them. */
  get isOpen(): boolean {
    const { name = '', med_condition } = this.record;
    if (this.isChosen || med_condition) return false;
    return isPartOfListedNames(name, findMatches(createSearchIndex(conditionChoices(), 'condition'), name));
  }

  protected problemsIn(record: Partial<Condition>): Problems<Condition> {
    const name = this.isNew ? this.nameProblem(record.name?.trim() ?? '') : undefined;
    return {
      ...(name && { name }),
      ...(!planOfCondition(record) && { stack_id: translations.Select_Care_Plan }),
    };
  }

  private nameProblem(name: string): string | undefined {
    if (!name) return translations.please_select_a_condition_starting_and_end_time;
    const taken = healthRecordsIn(records, 'condition').find((other) => hasSameMeaning(other.name, name));
    if (taken) return fill(translations.already_exist, { name: displayName(taken.name) });
    return this.isOpen ? fill(translations.item_name_open, { name }) : undefined;
  }

  /** The plans that win or lose the condition get other suggestions. Nobody has to wait for them. */
  protected async store(changes: Partial<Condition>): Promise<Id> {
    const before = this.saved?.stack_id;
    const id = await super.store(changes);
    if (this.isNew || changes.stack_id) suggestAnew(before, this.plan?.key);
    return id;
  }

  protected async erase(): Promise<unknown> {
    const { plan } = this;
    await super.erase();
    suggestAnew(plan?.key);
    return undefined;
  }
}

function suggestAnew(...plans: (Id | undefined)[]): void {
  const known = GlobalStore.responses.planlist.filter(({ key }) => plans.some((id) => sameId(id, key)));
  for (const { key } of known) void refreshSuggestions(key);
}
