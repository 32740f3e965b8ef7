import { displayName } from '@/domain/catalogues/displayName';
import { findPlanPurpose } from '@/domain/plans/planPurposes';
import translations from '@/i18n/translations';
import { ChoiceSheet } from '../sheets/ChoiceSheet';

/** A care plan, an entry of `responses.planlist`, or a condition. */
export interface PickedPlan {
  id?: number | string;
  key?: number | string;
  name?: string;
  display_name?: string;
  /** The id of the plan's purpose. */
  type?: number | string | null;
  purpose_id?: number | string | null;
}

interface PlanPickerProps<Plan extends PickedPlan> {
  visible: boolean;
  close: () => void;
  data: readonly Plan[];
  /** The items are conditions instead of plans. */
  isCondition?: boolean;
  selectedPlan?: PickedPlan | '' | null;
  /** The owner has to set `visible` to false. */
  onValueChange: (plan: Plan) => void;
}

const idOf = (plan: PickedPlan) => String(plan.id ?? plan.key);

/** Names from the service may contain line breaks. */
const nameOf = (plan: PickedPlan) =>
  displayName(plan.display_name ?? plan.name)
    .replace(/\s*[\r\n]+\s*/g, ' ')
    .trim();

/** Lets the user choose a care plan or a condition. */
export function PlanPicker<Plan extends PickedPlan>(props: PlanPickerProps<Plan>) {
  const { visible, close, data, isCondition, selectedPlan, onValueChange } = props;
  const chosen = selectedPlan ? idOf(selectedPlan) : undefined;
  const picture = (plan: Plan) => (isCondition ? '🩺' : findPlanPurpose(plan.type ?? plan.purpose_id)?.emoji);
  return (
    <ChoiceSheet
      visible={visible}
      close={close}
      title={isCondition ? translations.select_condition : translations.SELECTCAREPLAN}
      items={data}
      keyOf={idOf}
      rowPropsOf={(plan) => ({ name: nameOf(plan), emoji: picture(plan), icon: 'plan' })}
      chosen={chosen}
      onChoose={onValueChange}
      empty={
        isCondition
          ? {
              title: translations.placeholder_condition_title1,
              subTitle: translations.no_conditions_yet_hint,
            }
          : { title: translations.no_plans_yet, subTitle: translations.no_plans_yet_hint }
      }
    />
  );
}
