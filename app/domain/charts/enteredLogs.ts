import { logKindOf, type LogKindName } from '../logKinds';
import { emptyLog, logFromRequest, requestFromLog } from '../logKinds/logs';
import { itemKey } from '../logKinds/logIndex';
import type { LogEntry } from '../records';
import type { Line } from './plainCount';
import type { ChartLogs } from './types';

/** What the check-in makes of a line. */
const entries: Record<string, (line: Line, time: string) => object> = {
  symptom: ({ name, amount }) => ({ name, scale: amount }),
};

/** The lines as the phone keeps them once they are saved, without any answer of the service. */
export function enteredLogs(lines: readonly Line[]): ChartLogs {
  const logs = new Map<string, LogEntry>();
  for (const line of lines) {
    const time = `${line.day} ${line.time}:00`;
    const key = [line.day, line.plan, line.save].join(' ');
    const log =
      logs.get(key) ?? logFromRequest(emptyLog({ stackId: line.plan, id: 1_900_000_000 + logs.size, time }));
    const kind = logKindOf(line.kind as LogKindName);
    logs.set(key, kind.add(log, { ...kind.empty(time), ...entries[line.kind](line, time) }));
  }
  const saved = [...logs.values()].map((log) => logFromRequest(requestFromLog(log)));
  return {
    entriesOn: (day) => saved.filter(({ date_time }) => date_time.startsWith(day)),
    namesOf: (kind) =>
      saved.flatMap((log) =>
        logKindOf(kind)
          .entriesIn(log)
          .map((entry) => itemKey(kind, logKindOf(kind).name(entry)).split('|')[1]),
      ),
  };
}
