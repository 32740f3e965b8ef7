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

/** The check-in step from which the library can be opened. */
const checkInScreen = 'JournalActivity';

/** Finds the exercise among the plan's activities, by its name in any language. */
const findPlanItem = ({ id, title }: Exercise, planId: Id): ItemRow | undefined =>
  listedItems(records, 'activity', planId).find((item) => {
    const name = recordName(item);
    return sameName(name, title) || findExerciseByTitle(name)?.id === id;
  });

/**
 * Adds the exercise to a plan: the one from which the library was opened, or the only one. Otherwise
 * asks for the plan.
 */
export const AddToPlanButton = observer(
  ({ exercise, opener }: { exercise: Exercise; opener: LibraryOpener }) => {
    const navigation = useNavigation<StackNavigation>();
    const [question, setQuestion] = useState<'which' | 'none' | null>(null);
    const plans = GlobalStore.responses.planlist;
    const findPlan = (id: unknown) => plans.find(({ key }) => sameId(key, id));

    /**
     * Returns to the screen that opened the library. The check-in step then ticks the item. After a reload
     * of the page, the screen is no longer open and needs the plan's id.
     */
    const returnToOpener = ({ id }: ItemRow) => {
      const { opener: screen, plan_id } = opener;
      if (!screen || !hasScreen(screen)) return navigation.goBack();
      const { routes } = navigation.getState() as { routes: { name: string }[] };
      const isOpenerOpen = routes.some(({ name }) => name === screen);
      const params = {
        ...(!isOpenerOpen && { plan_id }),
        ...(screen === checkInScreen && { chosen_id: id }),
      };
      navigation.dispatch(StackActions.popTo(screen, params, { merge: true }));
    };
    const addToPlanAndReturn = async (planId: Id) => {
      const existingItem = findPlanItem(exercise, planId);
      if (existingItem && opener.opener === checkInScreen) return returnToOpener(existingItem);
      if (existingItem) return showToast(translations.exercise_already_added, { kind: 'info' });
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
      returnToOpener(added);
    };
    const handlePress = () => {
      const plan = findPlan(opener.plan_id) ?? (plans.length === 1 ? plans[0] : undefined);
      if (plan) return addToPlanAndReturn(plan.key);
      setQuestion(plans.length > 0 ? 'which' : 'none');
    };
    return (
      <>
        <Button icon="plus" text={translations.add_to_care_plan1} onPress={handlePress} />
        <PlanPicker
          visible={question === 'which'}
          close={() => setQuestion(null)}
          data={plans}
          selectedPlan={findPlan(GlobalStore.user_default_plan)}
          onValueChange={({ key }) => {
            setQuestion(null);
            void addToPlanAndReturn(key);
          }}
        />
        <NoPlanQuestion visible={question === 'none'} onClose={() => setQuestion(null)} />
      </>
    );
  },
);
