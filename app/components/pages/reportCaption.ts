import type { DateRange } from '@/domain/basics/dateRange';
import { parseTime } from '@/domain/basics/dates';
import { displayName } from '@/domain/catalogues/displayName';
import { dependentName } from '@/domain/records/careTeam';
import { dateText } from '@/i18n/dates';
import { joinWithCommas } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { relativeTimeText } from '@/i18n/relativeTimes';
import type { ReportScope } from '@/store/ReportScope';

/** The caption of a shared picture, which contains neither the screen's title nor its dates. */
export interface PictureCaption {
  title: string;
  details: string;
}

/**
 * Returns the label for all plans if it has to exclude those for other people: "All your own plans" or
 * "Karl’s care plans".
 */
export function ownPlansText({ leavesOutOthers, source }: ReportScope): string | undefined {
  if (!leavesOutOthers) return undefined;
  const { person } = source;
  return person
    ? fill(translations.others_plans, { name: dependentName(person) })
    : translations.reports_own_plans;
}

/** Returns the names of the plans in a report, or a text such as "All plans". */
export function planText(scope: ReportScope): string {
  const { plan, plans, isOwn, isOfOneself } = scope;
  // The user may only have plans for their father, which aren't their “own plans”.
  if (plan || plans.length === 1 || (isOwn && !isOfOneself))
    return joinWithCommas(plans.map(({ name }) => displayName(name) || translations.default_plan_name));
  return ownPlansText(scope) ?? translations.reports_all_plans;
}

/**
 * Returns whom a report is about: the name of the journal's owner, or of their plan for somebody else, such as a child.
 * Empty for the user's own reports.
 */
export function subjectText(scope: ReportScope): string {
  const { isOfOneself, person, source } = scope;
  if (isOfOneself) return '';
  return source.person && person === '' ? dependentName(source.person) : planText(scope);
}

/**
 * Returns how recent another person's reports are, in their local time: "Updated yesterday, 19:05".
 * Empty for the user's own reports.
 */
export function lastUpdateText({ source }: Pick<ReportScope, 'source'>): string {
  const lastSync = source.syncedUntil?.();
  return lastSync
    ? fill(translations.others_new, {
        time: relativeTimeText(parseTime(lastSync), parseTime(source.today())),
      })
    : '';
}

/**
 * Returns the text for an empty chart. If the person's phone hasn't sent these days yet, returns the time of
 * their last update instead.
 */
export const emptyChartText = (scope: ReportScope, text: string): string =>
  scope.isAwaitingSync ? lastUpdateText(scope) : text;

/** Returns the first and the last day, always with their years. */
export const datesText = ({ from, to }: DateRange): string =>
  [...new Set([from, to])].map((day) => dateText(day)).join(' – ');

/**
 * True if pictures and files have to name the plan, because the report leaves out other plans or is about
 * another person. Otherwise they don't: the name may reveal an illness.
 */
export const mustNamePlan = ({ plans, source, isOfOneself }: ReportScope): boolean =>
  plans.length < source.plans.length || !isOfOneself;

/** Returns the caption of a report's picture, with its dates: the recipient may look at it next year. */
export const reportCaption = (
  title: string,
  report: ReportScope,
  days = datesText(report.range),
): PictureCaption => ({ title, details: mustNamePlan(report) ? `${days} · ${planText(report)}` : days });
