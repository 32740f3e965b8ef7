import { displayName } from '../displayName';
import { itemsOf } from '../planItems/itemViews';
import type { CustomField, Id, MeasurementValue } from '../records';
import { sameName } from '../same';
import { numberIn } from './answering';
import { listed } from './holding';
import { isScore, measured, measuredList } from './measurement';
import type { LogKind } from './types';
import { list } from './wording';

/** The score of a questionnaire. */
export const assessment: LogKind<MeasurementValue> = {
  ...listed<MeasurementValue>(measuredList, isScore),
  ...measured,
  foundAs: 'measurement',

  empty: (time) => ({ ...measured.empty(time), unit: 'score' }),
  answer(reminder, value, { tap, addItem }) {
    const { plan_name, stack_id } = reminder;
    const score = numberIn(value);
    const isIt = ({ name, is_active }: Partial<CustomField>) =>
      sameName(name, plan_name) && Number(is_active) === 1;
    // The plan gets its measurement of the score with the first one.
    const field =
      itemsOf(tap, 'measurement', stack_id).find(isIt) ??
      addItem('measurement', { stack_id, name: plan_name, unit: 'score' });
    // 0 passes for no value, and is a good result.
    return { id: field.id as Id, name: field.name, unit: field.unit, value: score || '0.001' };
  },

  step: {
    question: 'checkin_ask_assessment',
    ticks: true,
    line: (scores) => list(scores.map(({ name }) => displayName(name))),
  },
};
