import { doseAmount, doseText } from '../doses';
import type { LogEntry } from '../records';
import { numberIn } from './answering';
import type { Holding, LogKind } from './types';
import { vitalFields, vitalNames } from './vitals';

/** A built-in measurement. The blood pressure has two values. */
interface VitalEntry {
  name: string;
  value: number | string | { top: number | string; bottom: number | string };
}

const vitals: Holding<VitalEntry> = {
  entriesIn: (log) =>
    vitalFields
      .filter((field) => doseAmount(log[field]) > 0)
      .map((field) => ({
        name: vitalNames[field],
        value: field === 'bp_top' ? { top: log.bp_top, bottom: log.bp_bottom } : log[field],
      })),
  add(log, { name, value }) {
    if (typeof value === 'object') return { ...log, bp_top: value.top, bp_bottom: value.bottom };
    const field = vitalFields.find((one) => vitalNames[one] === name);
    return field ? { ...log, [field]: doseAmount(value) } : log;
  },
  remove(log: LogEntry, isIt) {
    const gone = vitals
      .entriesIn(log)
      .filter(isIt)
      .map(({ name }) => name);
    const isGone = (name: string) => gone.includes(name);
    const fields = vitalFields.filter((field) => isGone(vitalNames[field])).map((field) => [field, 0]);
    return {
      ...log,
      ...Object.fromEntries(fields),
      ...(isGone(vitalNames.bp_top) && { bp_bottom: 0 }),
      // The check-in lists them among the plan's measurements as well.
      custom_fields: log.custom_fields.filter(({ name }) => !isGone(name)),
    };
  },
};

export const vital: LogKind<VitalEntry> = {
  ...vitals,
  name: ({ name }) => name,
  value: ({ value }) => (typeof value === 'object' ? `${value.top}/${value.bottom}` : doseText(value)),
  time: () => '',
  isNamed: true,
  foundAs: 'measurement',
  showsValue: true,

  empty: () => ({ name: '', value: 0 }),
  answer: ({ plan_name: name }, value) =>
    typeof value === 'object' && value
      ? { name, value: { top: numberIn(value.top), bottom: numberIn(value.bottom) } }
      : { name, value: numberIn(value) },
};
