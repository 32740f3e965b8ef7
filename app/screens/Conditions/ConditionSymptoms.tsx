/*
 * Lists the symptoms of a condition and lets the user limit them to one care plan. The plan shown
 * is worked out at each render from the user's choice, the condition's own plan and the list of
 * plans; the heading, the list and the picker's selection all follow from it. A tap on a symptom
 * opens its edit screen.
 */
import { observer } from 'mobx-react';
import { useState } from 'react';
import { PlanPicker, type PickedPlan } from '@/components/choices/PlanPicker';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { Card } from '@/components/look/Card';
import { AppText } from '@/components/look/texts';
import type { Navigation } from '@/components/pages/navigation';
import { ItemTile } from '@/components/pictures/ItemTile';
import { dayIn } from '@/domain/basics/dates';
import { sameId } from '@/domain/basics/same';
import { displayName } from '@/domain/catalogues/displayName';
import { planName } from '@/domain/plans/planList';
import type { Condition } from '@/domain/records/healthRecords/condition';
import { dateText } from '@/i18n/dates';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { planOfCondition } from './ConditionDraft';
import { symptomsOfCondition } from './symptomsOfCondition';

interface ConditionSymptomsProps {
  condition: Partial<Condition>;
  navigation: Pick<Navigation, 'navigate'>;
}

/**
 * Stands in for a plan's id in the picker. It must not equal the key of a plan, or that plan would
 * be shown instead of all.
 */
const allPlans = 'all';

/** Lists the symptoms of the condition, in one of the plans or in all of them. */
export const ConditionSymptoms = observer(({ condition, navigation }: ConditionSymptomsProps) => {
  const [isChoosing, setChoosing] = useState(false);
  // Undefined until the user picks something. Picking all plans stores `allPlans`, so that it also
  // wins over the condition's own plan.
  const [chosenPlanId, setChosen] = useState<number | string>();
  const plans = GlobalStore.responses.planlist;
  // Undefined if the condition has no plan or its plan was deleted. The list then starts with all
  // plans.
  const ownPlanId = planOfCondition(condition)?.key;
  // The condition may have moved to another plan without its symptoms.
  const hasOwnSymptoms = ownPlanId !== undefined && symptomsOfCondition(condition, ownPlanId).length > 0;
  // If a condition moved from plan 1 to plan 2 and its symptoms stayed in plan 1, its own plan has
  // none to show. All plans are shown then, so the symptoms don't seem lost.
  const shownPlanId = chosenPlanId ?? (hasOwnSymptoms ? ownPlanId : allPlans);
  // Finds nothing for `allPlans`, nor for a chosen plan that has been deleted since. Both cases
  // then show all plans.
  const plan = plans.find(({ key }) => sameId(key, shownPlanId));
  const shownName = plan ? planName(plan) : translations.show_all_care_plans;
  const choices: PickedPlan[] = [{ key: allPlans, name: translations.show_all_care_plans }, ...plans];
  // An undefined key means no limit to a plan.
  const symptoms = symptomsOfCondition(condition, plan?.key);
  return (
    <>
      <Section
        title={translations.associated_symptom}
        action={
          plans.length > 1
            ? {
                text: shownName,
                label: `${shownName}. ${translations.SELECTCAREPLAN}`,
                // Offered only with two or more plans, as there is nothing to choose between
                // otherwise.
                onPress: () => setChoosing(true),
              }
            : undefined
        }
      />
      <Card padded={symptoms.length === 0}>
        {symptoms.length === 0 && (
          <AppText type="body" color="label">
            {translations.no_associated_symptom}
          </AppText>
        )}
        {symptoms.map((symptom) => {
          // A symptom without a day gets a row without a date.
          const since = dayIn(symptom.med_time);
          return (
            <Row
              key={symptom.users_med_symptoms_id}
              name={displayName(symptom.name)}
              state={since && dateText(since)}
              tile={<ItemTile kind="symptom" item={symptom} />}
              onPress={() =>
                navigation.navigate('EditSymptoms', {
                  plan_id: symptom.stack_id,
                  tracker_id: symptom.users_med_symptoms_id!,
                })
              }
            />
          );
        })}
      </Card>
      <PlanPicker
        visible={isChoosing}
        close={() => setChoosing(false)}
        data={choices}
        selectedPlan={{ key: plan?.key ?? allPlans }}
        onValueChange={({ key }) => {
          setChoosing(false);
          setChosen(key);
        }}
      />
    </>
  );
});
