import type { Id } from '../records/records';

interface Told {
  /** Of which symptom, where several are told. */
  key?: string;
  /** "YYYY-MM-DD HH:mm:ss" */
  time?: string;
  logId?: Id;
}

/**
 * Each time that a symptom was felt. One log tells of as many as it names, also where "It came back" leaves the hour as it is.
 * What another log tells of the same minute, as for a second plan, is the same headache: as strong as somebody has said.
 */
export function timesFelt<One extends Told>(
  told: readonly One[],
  strengthOf: (one: One) => number = () => 0,
): One[] {
  const toldInLog = new Map<string, number>();
  const times = new Map<string, One>();
  for (const one of [...told].sort((a, b) => strengthOf(b) - strengthOf(a))) {
    const minute = `${one.key} ${one.time?.slice(0, 16)}`;
    const inLog = `${one.logId} ${minute}`;
    const place = (toldInLog.get(inLog) ?? 0) + 1;
    toldInLog.set(inLog, place);
    const time = `${minute} ${place}`;
    if (!times.has(time)) times.set(time, one);
  }
  const counted = new Set(times.values());
  return told.filter((one) => counted.has(one));
}
