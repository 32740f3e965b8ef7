import { timeOf } from '@/domain/basics/dates';
import { displayName } from '@/domain/catalogues/displayName';
import { dependentName } from '@/domain/records/careTeam';
import { dateText } from '@/i18n/dates';
import { commaText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { whenText } from '@/i18n/when';
import type { ReportScope } from '@/store/ReportScope';

/** What stands above a shared picture: the screen's title and its days are no part of what is taken. */
export interface PictureWords {
  title: string;
  details: string;
}

/** "All plans", where they leave out those for other persons: "All your own plans", "Karl’s care plans". */
export function ownPlansText({ leavesOutOthers, source }: ReportScope): string | undefined {
  if (!leavesOutOthers) return undefined;
  const { person } = source;
  return person
    ? fill(translations.others_plans, { name: dependentName(person) })
    : translations.reports_own_plans;
}

/** The plan that a report looks at, as its screens call it. Several for somebody else go by their names. */
export function planText(scope: ReportScope): string {
  const { plan, plans } = scope;
  if (plan || plans.length === 1)
    return commaText(plans.map(({ name }) => displayName(name) || translations.default_plan_name));
  return ownPlansText(scope) ?? translations.reports_all_plans;
}

/** "Updated yesterday, 19:05": how new somebody else's reports are, by the clocks by which all in them is told. */
export function lastSentOf({ source }: Pick<ReportScope, 'source'>): string {
  const told = source.syncedUntil?.();
  return told ? fill(translations.others_new, { time: whenText(timeOf(told), timeOf(source.today())) }) : '';
}

/** Where nothing is shown, `text` says so; of days that their phone has still to send, nobody knows it. */
export const nothingThere = (scope: ReportScope, text: string): string =>
  scope.isAwaitingSync ? lastSentOf(scope) : text;

/** Of what and of when a picture of a report is. Whoever gets it may look at it next year. */
export function pictureOf(title: string, report: ReportScope, days?: string): PictureWords {
  const { from, to } = report.range;
  const range = [...new Set([from, to])].map((day) => dateText(day)).join(' – ');
  return { title, details: [days ?? range, planText(report)].join(' · ') };
}
