import { apiEndpoints } from '@/config/apiEndpoints';
import { displayName } from '@/domain/catalogues/displayName';
import { historyKindNames, historyKinds } from '@/domain/logHistory/historyKinds';
import { findItems } from '@/domain/logHistory/history';
import type { HistoryUnits } from '@/domain/logKinds/entryDescription';
import { logFromRequest } from '@/domain/logs/logs';
import type { CreateLogRequest } from '@/domain/records/records';
import { settingsPath } from '@/domain/records/settings';
import type { Write } from '@/domain/records/writes';
import { longDateText } from '@/i18n/dates';
import { plural } from '@/i18n/plural';
import { joinWithCommas } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';

const maxNames = 8;

/** The fields in which requests have the name of their item. */
const nameFields =
  /"(?:plan_name|ele_name|med_name|symptom|cond|name|new_name|appt_title|i_name|label|title)":"([^"\\]+)"/;

/** Returns a log's entries as "Back pain 5, Ramipril 5 mg, 2 November", or undefined for an empty log. */
function describeLog(data: CreateLogRequest, units: HistoryUnits): string | undefined {
  const log = logFromRequest(data);
  const entries = historyKindNames
    .flatMap((kind) => findItems(log, kind, units))
    .map(({ kind, name, value }) => {
      const { label, title } = historyKinds[kind];
      return [name || translations[label ?? title], value].filter(Boolean).join(' ');
    });
  return entries.length > 0 ? joinWithCommas([...entries, longDateText(log.date_time)]) : undefined;
}

/** Returns a name for what a write changes, for the user to read; undefined if it has none. */
function nameOf({ path, data, local }: Write, units: HistoryUnits): string | undefined {
  if (path === apiEndpoints.CREATE_LOG_ENDPOINT) return describeLog(data, units);
  if (path === settingsPath) return translations.settings;
  const name = nameFields.exec(JSON.stringify(data) ?? '')?.[1] ?? local?.about;
  return name && displayName(name);
}

/** Joins the first names, and adds how many more there are. */
function joinNames(names: readonly string[], between: string): string {
  const left = names.length - maxNames;
  const shown = names.slice(0, maxNames);
  return [...shown, ...(left > 0 ? [plural('and_more', left)] : [])].join(between);
}

/** Returns the names of what these writes change, for the user to read. */
export function namesOf(writes: readonly Write[], units: HistoryUnits): string {
  const names = writes.map((write) => nameOf(write, units) ?? translations.not_accepted_change);
  return joinNames([...new Set(names)], '; ');
}

/** Returns the message about writes that the service refused. */
export const refusalText = (writes: readonly Write[], units: HistoryUnits): string =>
  fill(translations.not_accepted, { names: namesOf(writes, units) });

/**
 * Returns the names of new items and logs that were lost with their plan. Edits of items that were deleted
 * with it don't count.
 */
function lostNames(writes: readonly Write[], units: HistoryUnits): string[] {
  const logs = new Map<unknown, string | undefined>();
  const others: (string | undefined)[] = [];
  for (const write of writes) {
    if (write.path === apiEndpoints.CREATE_LOG_ENDPOINT)
      logs.set(write.data.cache_log_id, nameOf(write, units));
    else if (!write.changed) others.push(nameOf(write, units));
  }
  return [...new Set([...logs.values(), ...others])].filter((name) => name !== undefined);
}

/**
 * Returns the message about unsent entries of a plan that another phone deleted, or undefined if nothing was
 * lost.
 */
export function lostText(writes: readonly Write[], units: HistoryUnits): string | undefined {
  const names = lostNames(writes, units);
  if (names.length === 0) return undefined;
  return names.length === 1
    ? fill(translations.lost_with_plan, { name: names[0] })
    : `${translations.lost_with_plan_all}\n\n${joinNames(names, '\n')}`;
}
