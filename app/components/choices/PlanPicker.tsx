import { displayName } from '@/domain/catalogues/displayName';
import { planPurpose } from '@/domain/plans/planPurposes';
import translations from '@/i18n/translations';
import { ChoiceSheet } from '../sheets/ChoiceSheet';

/** A care plan, an entry of `responses.planlist`, or a medical condition. */
export interface PickedPlan {
  id?: number | string;
  key?: number | string;
  name?: string;
  display_name?: string;
  /** The plan's purpose. */
  type?: number | string | null;
  purpose_id?: number | string | null;
}

interface PlanPickerProps<Plan extends PickedPlan> {
  visible: boolean;
  close: () => void;
  data: readonly Plan[];
  /** Conditions in place of plans. */
  isCondition?: boolean;
  selectedPlan?: PickedPlan | '' | null;
  /** The owner sets `visible` to false here too. */
  onValueChange: (plan: Plan) => void;
}

const idOf = (plan: PickedPlan) => String(plan.id ?? plan.key);

/** Names may hold line breaks from the service. */
const nameOf = (plan: PickedPlan) =>
  displayName(plan.display_name ?? plan.name)
    .replace(/\s*[\r\n]+\s*/g, ' ')
    .trim();

/** Asks for one care plan, or one condition. */
export function PlanPicker<Plan extends PickedPlan>(props: PlanPickerProps<Plan>) {
  const { visible, close, data, isCondition, selectedPlan, onValueChange } = props;
  const chosen = selectedPlan ? idOf(selectedPlan) : undefined;
  const picture = (plan: Plan) => (isCondition ? '🩺' : planPurpose(plan.type ?? plan.purpose_id)?.emoji);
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
