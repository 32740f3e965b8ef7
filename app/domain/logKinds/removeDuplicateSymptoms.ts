import type { Id } from '../records/records';

interface SymptomReport {
  /** The symptom, if the reports are about several. */
  key?: string;
  /** "YYYY-MM-DD HH:mm:ss" */
  time?: string;
  logId?: Id;
}

/**
 * Removes symptoms that were logged twice, for example for two plans: reports of the same minute in different
 * logs are the same headache, and the strongest one stays. Reports of the same minute in one log are
 * different ones.
 */
export function removeDuplicateSymptoms<Report extends SymptomReport>(
  reports: readonly Report[],
  strengthOf: (report: Report) => number = () => 0,
): Report[] {
  const countsInLogs = new Map<string, number>();
  const unique = new Map<string, Report>();
  for (const report of [...reports].sort((a, b) => strengthOf(b) - strengthOf(a))) {
    const minute = `${report.key} ${report.time?.slice(0, 16)}`;
    const keyInLog = `${report.logId} ${minute}`;
    const occurrence = (countsInLogs.get(keyInLog) ?? 0) + 1;
    countsInLogs.set(keyInLog, occurrence);
    const key = `${minute} ${occurrence}`;
    if (!unique.has(key)) unique.set(key, report);
  }
  const kept = new Set(unique.values());
  return reports.filter((report) => kept.has(report));
}
