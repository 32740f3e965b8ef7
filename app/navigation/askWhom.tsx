import { PlanPersons } from '@/components/choices/PlanPerson';
import type { Id } from '@/domain/records/records';
import translations from '@/i18n/translations';
import { questions } from './questions';

/** Whom a plan is for that a link brings, where no page of it stands before the person. */
export const askWhom = (planName: string): Promise<Id | null | undefined> =>
  questions.choose<Id | null>(translations.selectdependent, planName, (onChoose) => (
    <PlanPersons onChoose={onChoose} />
  ));
