import { StackActions, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useState } from 'react';
import { Button } from '@/components/Button';
import { PlanPicker } from '@/components/PlanPicker';
import { Question } from '@/components/Question';
import { showToast } from '@/components/Toast';
import { timeText } from '@/domain/dates';
import { findByTitle, type Exercise } from '@/domain/exercises/library';
import { listedItems, recordName } from '@/domain/planItems/listedItems';
import { sameId, sameName } from '@/domain/same';
import type { Id } from '@/domain/records';
import translations from '@/i18n/translations';
import { planItems } from '@/services/planItems';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';
import type { LibraryOpener } from './groups';

/** Whether the plan has it, by its name in any language. */
function isInPlan({ id, title }: Exercise, planId: Id): boolean {
  const names = listedItems(records, 'activity', planId).map(recordName);
  return names.some((name) => sameName(name, title) || findByTitle(name)?.id === id);
}

/** Makes the exercise an activity of a plan: of the one that the person came from, of their only one, or asks which. */
export const AddToPlan = observer(({ exercise, opener }: { exercise: Exercise; opener: LibraryOpener }) => {
  const navigation = useNavigation<any>();
  const [asks, setAsks] = useState<'which' | 'none' | null>(null);
  const plans = GlobalStore.responses.planlist;
  const find = (id: unknown) => plans.find(({ key }) => sameId(key, id));

  const leave = () => {
    const isBehind = navigation
      .getState()
      .routes.some(({ name }: { name: string }) => name === opener.opener);
    if (isBehind) navigation.dispatch(StackActions.popTo(opener.opener!));
    else navigation.goBack();
  };
  const addTo = async (planId: Id) => {
    if (isInPlan(exercise, planId)) return showToast(translations.exercise_already_added, { kind: 'info' });
    const now = timeText(new Date()).slice(11);
    await planItems.add('activity', [
      { stack_id: planId, type_name: exercise.title, notes: '', time_start: now, time_end: now },
    ]);
    showToast(translations.exercise_added);
    leave();
  };
  const add = () => {
    const plan = find(opener.plan_id) ?? (plans.length === 1 ? plans[0] : undefined);
    if (plan) return addTo(plan.key);
    setAsks(plans.length > 0 ? 'which' : 'none');
  };
  return (
    <>
      <Button icon="plus" text={translations.add_to_care_plan1} onPress={add} />
      <PlanPicker
        visible={asks === 'which'}
        close={() => setAsks(null)}
        data={plans}
        selectedPlan={find(GlobalStore.user_default_plan)}
        onValueChange={({ key }) => {
          setAsks(null);
          void addTo(key);
        }}
      />
      <Question
        visible={asks === 'none'}
        title={translations.placeholder_planlist_title}
        text={translations.placeholder_planlist_subtitle}
        no={translations.cancel}
        yes={translations.placeholder_planlist_btnText}
        onYes={() => navigation.navigate('CarePlanMake', { isNew: true })}
        onClose={() => setAsks(null)}
      />
    </>
  );
});
