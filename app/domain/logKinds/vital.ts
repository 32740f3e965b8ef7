import { doseAmount, doseText } from '../doses';
import type { LogEntry } from '../records';
import { vitalNamed, vitals } from '../vitals';
import { numberIn } from './answering';
import type { Holding, LogKind } from './types';

/** A built-in measurement. The blood pressure has two values. */
interface VitalEntry {
  name: string;
  value: number | string | { top: number | string; bottom: number | string };
}

const held: Holding<VitalEntry> = {
  entriesIn: (log) =>
    vitals
      .filter(({ field }) => doseAmount(log[field]) > 0)
      .map(({ field, name }) => ({
        name,
        value: field === 'bp_top' ? { top: log.bp_top, bottom: log.bp_bottom } : log[field],
      })),
  add(log, { name, value }) {
    if (typeof value === 'object') return { ...log, bp_top: value.top, bp_bottom: value.bottom };
    const vital = vitalNamed(name);
    return vital ? { ...log, [vital.field]: doseAmount(value) } : log;
  },
  remove(log: LogEntry, isIt) {
    const gone = held
      .entriesIn(log)
      .filter(isIt)
      .map(({ name }) => vitalNamed(name)!);
    return {
      ...log,
      ...Object.fromEntries(gone.map(({ field }) => [field, 0])),
      ...(gone.some(({ measure }) => measure === 'pressure') && { bp_bottom: 0 }),
      // The check-in lists them among the plan's measurements as well.
      custom_fields: log.custom_fields.filter((value) => !gone.some(({ name }) => name === value.name)),
    };
  },
};

export const vital: LogKind<VitalEntry> = {
  ...held,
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
