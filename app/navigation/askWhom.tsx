import { PlanPersonList } from '@/components/choices/PlanPersonRow';
import { PersonNameField } from '@/components/choices/PersonNameField';
import type { Id } from '@/domain/records/records';
import translations, { fill } from '@/i18n/translations';
import { questions } from './questions';

/** Whom a plan is for that a link brings, where no page of it stands before the person. */
export const askWhom = (planName: string): Promise<Id | null | undefined> =>
  questions.choose<Id | null>(translations.selectdependent, planName, (onChoose) => (
    <PlanPersonList onChoose={onChoose} />
  ));

export const askTheirName = (planName: string): Promise<string | undefined> =>
  questions.choose<string>(
    translations.plan_their_name,
    fill(translations.plan_their_name_hint, { name: planName }),
    (onChoose) => <PersonNameField onSay={onChoose} />,
  );
