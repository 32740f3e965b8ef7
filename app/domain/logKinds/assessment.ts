/*
 * Logs the score of a questionnaire as a measurement, in the same list as other measurements. Most
 * behaviour comes from sharedMeasurementRules; answer adds the link to the plan, and describe adds
 * a note to each score.
 */
import { findAssessment, scoreUnit } from '../catalogues/assessments';
import { displayName } from '../catalogues/displayName';
import { toStoredValue } from '../catalogues/measurementValues';
import { joinWithCommas } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import type { Id, MeasurementValue } from '../records/records';
import { requireNumber } from './answerValues';
import { createAnswerListAccess } from './entryAccess';
import { isScore, sharedMeasurementRules, measurementList } from './sharedMeasurementRules';
import type { LogKind } from './types';

/** The score of a questionnaire. */
export const assessment: LogKind<MeasurementValue> = {
  ...createAnswerListAccess<MeasurementValue>(measurementList, isScore),
  ...sharedMeasurementRules,
  indexedAs: 'measurement',
  needsOwnScreen: true,

  // The unit has to follow the spread, or a shared one would replace it.
  empty: (time) => ({ ...sharedMeasurementRules.empty(time), unit: 'score' }),
  /** Logs the score. The first one also adds its measurement to the plan. */
  answer({ plan_name, stack_id }, value, { addItem }) {
    // Parsed before addItem runs, so an empty or non-numeric answer throws while the plan is still
    // unchanged.
    const score = requireNumber(value);
    const questionnaire = findAssessment(plan_name);
    // Uses the first part's measurement name, or the plan's own name if the questionnaire is
    // unknown.
    const name = questionnaire?.parts[0].measurement ?? plan_name;
    const field = addItem('measurement', {
      stack_id: stack_id ?? undefined,
      name,
      unit: questionnaire ? scoreUnit(questionnaire) : 'score',
    });
    // Id, name and unit come from the returned field, so the entry matches the plan's measurement.
    return { id: field.id as Id, name: field.name, unit: field.unit, value: toStoredValue(score) };
  },

  // Without this note, a doctor could take the score for that of the official test.
  describe: (score, log, units) => ({
    ...sharedMeasurementRules.describe(score, log, units),
    details: [{ text: translations.assessment_not_official }],
  }),

  step: {
    event: 's_pathways_assessments',
    question: 'checkin_ask_assessment',
    showsTick: true,
    rowText: (scores) => joinWithCommas(scores.map(({ name }) => displayName(name))),
  },
};
