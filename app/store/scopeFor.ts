import type { ReportParams } from '@/domain/catalogues/route';
import { othersReports } from './othersReports';
import { ownRecords, ReportScope } from './ReportScope';

/**
 * Creates the scope for a report from its route parameters. Without them, it has the usual days and the
 * user's own data. `daysBefore` is the number of days before the range that the report also needs.
 */
export function scopeFor({ from, to, plan_id, user_id }: ReportParams = {}, daysBefore = 0): ReportScope {
  const source = user_id == null ? ownRecords : othersReports(user_id);
  const scope = new ReportScope(undefined, source, daysBefore);
  if (plan_id != null) scope.preferPlan(Number(plan_id));
  if (from && to) scope.setRange({ from, to });
  return scope;
}
