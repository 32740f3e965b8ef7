import { PlanPersonList } from '@/components/choices/PlanPersonRow';
import { PersonNameField } from '@/components/choices/PersonNameField';
import type { Id } from '@/domain/records/records';
import translations, { fill } from '@/i18n/translations';
import { questions } from './questions';

/**
 * Asks for whom a plan is, if it comes from a link and no page can ask. Returns the plan's
 * `dependent_id`: null for the user themselves, undefined if they close the sheet.
 */
export const askPlanPerson = (planName: string): Promise<Id | null | undefined> =>
  questions.choose<Id | null>(translations.selectdependent, planName, (onChoose) => (
    <PlanPersonList onChoose={onChoose} />
  ));

/**
 * Asks for the name of the person, to tell two plans with the same name apart. Returns undefined if the
 * user closes the sheet.
 */
export const askPersonName = (planName: string): Promise<string | undefined> =>
  questions.choose<string>(
    translations.plan_their_name,
    fill(translations.plan_their_name_hint, { name: planName }),
    (onChoose) => <PersonNameField onSubmit={onChoose} />,
  );
