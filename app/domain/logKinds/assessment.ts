import { assessmentNamed, unitOf } from '../catalogues/assessments';
import { displayName } from '../catalogues/displayName';
import { keptValue } from '../catalogues/measuredValues';
import { commaText } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import type { Id, MeasurementValue } from '../records/records';
import { numberIn } from './answering';
import { listed } from './holding';
import { isScore, measured, measuredList } from './measured';
import type { LogKind } from './types';

/** The score of a questionnaire. */
export const assessment: LogKind<MeasurementValue> = {
  ...listed<MeasurementValue>(measuredList, isScore),
  ...measured,
  foundAs: 'measurement',
  needsOwnScreen: true,

  empty: (time) => ({ ...measured.empty(time), unit: 'score' }),
  answer({ plan_name, stack_id }, value, { addItem }) {
    const score = numberIn(value);
    const asked = assessmentNamed(plan_name);
    const name = asked?.parts[0].measurement ?? plan_name;
    // The plan gets its measurement of the score with the first one.
    const field = addItem('measurement', {
      stack_id: stack_id ?? undefined,
      name,
      unit: asked ? unitOf(asked) : 'score',
    });
    return { id: field.id as Id, name: field.name, unit: field.unit, value: keptValue(score) };
  },

  // Under the name of a published test, a doctor would take it for the official score.
  words: (score, log, units) => ({
    ...measured.words(score, log, units),
    details: [{ text: translations.assessment_not_official }],
  }),

  step: {
    event: 's_pathways_assessments',
    question: 'checkin_ask_assessment',
    ticks: true,
    line: (scores) => commaText(scores.map(({ name }) => displayName(name))),
  },
};
