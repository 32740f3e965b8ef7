import { StackActions, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useState } from 'react';
import type { StackNavigation } from '@/components/pages/navigation';
import { Button } from '@/components/buttons/Button';
import { hasScreen } from '@/components/pages/hasScreen';
import { NoPlanQuestion } from '@/components/choices/NoPlanQuestion';
import { PlanPicker } from '@/components/choices/PlanPicker';
import { showToast } from '@/components/sheets/Toast';
import { timeText } from '@/domain/basics/dates';
import type { Exercise } from '@/domain/records/catalogueRecords';
import { findExercise, findExerciseByTitle } from '@/domain/catalogues/exercises/library';
import type { LibraryOpener } from '@/domain/catalogues/route';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { listedItems, recordName } from '@/domain/planItems/listedItems';
import { sameId, sameName } from '@/domain/basics/same';
import type { Id } from '@/domain/records/records';
import translations from '@/i18n/translations';
import { measured } from '@/services/analytics';
import { planItems } from '@/services/planItems';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';

/** The check-in's step that leads to the library. */
const step = 'JournalActivity';

/** The plan's activity of that name, in any language. */
const itemOf = ({ id, title }: Exercise, planId: Id): ItemRow | undefined =>
  listedItems(records, 'activity', planId).find((item) => {
    const name = recordName(item);
    return sameName(name, title) || findExerciseByTitle(name)?.id === id;
  });

/** Makes the exercise an activity of a plan: of the one that the person came from, of their only one, or asks which. */
export const AddToPlan = observer(({ exercise, opener }: { exercise: Exercise; opener: LibraryOpener }) => {
  const navigation = useNavigation<StackNavigation>();
  const [asks, setAsks] = useState<'which' | 'none' | null>(null);
  const plans = GlobalStore.responses.planlist;
  const find = (id: unknown) => plans.find(({ key }) => sameId(key, id));

  /** The check-in's step ticks the item. After a reload the page that led here is made anew. */
  const leaveWith = ({ id }: ItemRow) => {
    const { opener: screen, plan_id } = opener;
    if (!screen || !hasScreen(screen)) return navigation.goBack();
    const { routes } = navigation.getState() as { routes: { name: string }[] };
    const isBehind = routes.some(({ name }) => name === screen);
    const params = { ...(!isBehind && { plan_id }), ...(screen === step && { chosen_id: id }) };
    navigation.dispatch(StackActions.popTo(screen, params, { merge: true }));
  };
  const addTo = async (planId: Id) => {
    const known = itemOf(exercise, planId);
    if (known && opener.opener === step) return leaveWith(known);
    if (known) return showToast(translations.exercise_already_added, { kind: 'info' });
    const now = timeText(new Date()).slice(11);
    const [added] = await measured('exercise_add_to_plan', () =>
      planItems.add('activity', [
        {
          stack_id: planId,
          type_name: findExercise(exercise.id)?.name ?? exercise.title,
          notes: '',
          time_start: now,
          time_end: now,
        },
      ]),
    );
    showToast(translations.exercise_added);
    leaveWith(added);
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
      <NoPlanQuestion visible={asks === 'none'} onClose={() => setAsks(null)} />
    </>
  );
});
