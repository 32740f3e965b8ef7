import { apiEndpoints } from '@/config/apiEndpoints';
import { findLogOfRequest, logFromRequest, type LogDetails } from '../logs/logs';
import type { CachedRecords } from '../records/cachedRecords';
import { updateStock } from '../logs/stock';
import { getAnswerKeys } from '../logs/loggedLists';
import { mergeEdit, pairWithLog } from '../logs/logEdits';
import type { CreateLogRequest, Id, LogEntry } from '../records/records';
import { anyStock, stockResources, resourceKey } from '../records/rows';
import type { Write, WriteRule } from '../records/writes';

interface FactorUpdate {
  log_id: number;
  factorsArray: LogEntry['factorsArray'];
}

const updateFactorsPath = 'api/logs/update_factors_in_log';

const saveLog: WriteRule<CreateLogRequest> = {
  level: 3,
  kept: true,
  delivered: (answer) => findSavedLog(answer) !== undefined,
  touches: (log) => [
    ...[log.cache_log_id, log.log_id].flatMap((id) => (id ? [resourceKey('log', id)] : [])),
    ...getAnswerKeys(logFromRequest(log)),
  ],
  // Doses change the stock of their medication, so their log waits for changes of the stock.
  needs: ({ adherence = [] }, local) => [
    ...adherence.flatMap(({ med_id, el_id }) => stockResources(med_id, el_id)),
    ...(adherence.length > 0 || local?.hadDoses ? [anyStock] : []),
    // A removed answer is sent before the next one to the same reminder. Otherwise other phones would remove
    // one as a duplicate.
    ...(local?.answered ?? []),
  ],
  pairWithCached(records, data) {
    const known = findLogOfRequest(records, data);
    return known ? pairWithLog(data, known) : [[data, undefined]];
  },
  apply(records, { data, local, changed }) {
    const known = findLogOfRequest(records, data);
    // Ignore edits of deleted logs.
    if (!known && data.log_id !== undefined) return;
    const isNew = !changed && data.log_id === undefined;
    if (isNew && known?.isOnService) return;
    const merged = known ? mergeEdit(known, data, changed) : data;
    // The service may already have the log although its answer was lost. Until an answer arrives, the log
    // keeps the phone's id.
    const log_id = data.log_id ?? (changed ? known?.log_id : data.cache_log_id);
    const entry = logFromRequest({ ...merged, log_id }, local as LogDetails);
    if (isNew) entry.isFromHere = true;
    if (local?.answered?.length) entry.answered = local.answered;
    if (!known) return records.logs.put(entry);
    // Keep what only the service knows of a log until it answers.
    const { name, created_on } = known;
    const kept = { name: entry.name || name, created_on: local?.createdOn ?? created_on };
    records.logs.put({ ...known, ...entry, ...kept }, known);
  },
  follow(records, { data }, answer, waiting) {
    const saved = findSavedLog(answer)!;
    const known = findLogOfRequest(records, data);
    // If the log is gone, its plan was deleted while the log was being sent.
    if (known) records.logs.put(saved, known);
    // An open check-in may still use the phone's id, even after the log has moved to another day.
    if (data.log_id === undefined) waiting.noteIds(new Map([[data.cache_log_id, saved.log_id]]));
    // Edits that were made while the log was being sent now apply to the service's log.
    const isEdit = ({ log_id, cache_log_id }: CreateLogRequest) =>
      log_id === undefined ? cache_log_id === data.cache_log_id : log_id === saved.log_id;
    waiting.change(apiEndpoints.CREATE_LOG_ENDPOINT, (other: CreateLogRequest) =>
      isEdit(other) ? { ...other, log_id: saved.log_id } : other,
    );
    waiting.change(updateFactorsPath, (other: { update_list: FactorUpdate[] }) => {
      const isMatch = ({ log_id }: FactorUpdate) => log_id === data.cache_log_id;
      if (!other.update_list?.some(isMatch)) return other;
      const update_list = other.update_list.map((update) =>
        isMatch(update) ? { ...update, log_id: saved.log_id } : update,
      );
      return { ...other, update_list };
    });
  },
};

/**
 * Subtracts the doses of a new log from the stock. If `isUndone` is set, adds them again. Does nothing
 * for edits and other writes.
 */
export function countDosesOfNewLog(
  records: CachedRecords,
  { path, data, changed }: Write,
  isUndone = false,
): void {
  if (path !== apiEndpoints.CREATE_LOG_ENDPOINT || changed || !data.adherence?.length) return;
  const { adherence } = logFromRequest(data as CreateLogRequest);
  updateStock(records, data.stack_id, isUndone ? adherence : [], isUndone ? [] : adherence);
}

/** Finds the saved log in the service's answer; undefined if the service hasn't saved it. */
function findSavedLog(answer: any): LogEntry | undefined {
  const entry = Array.isArray(answer?.entry) ? answer.entry[0] : answer?.entry;
  return entry?.log_id ? entry : undefined;
}

const updateFactors: WriteRule<{ update_list: FactorUpdate[] }> = {
  kept: true,
  touches: (data) => (data.update_list ?? []).map(({ log_id }) => resourceKey('log', log_id)),
  apply(records, { data }) {
    for (const { log_id, factorsArray } of data.update_list ?? []) {
      const entry = records.logs.find(log_id);
      if (entry) records.logs.put({ ...entry, factorsArray });
    }
  },
};

/**
 * Marks a whole plan as taken. The service logs all open items of the plan, so waiting changes to the plan
 * must be sent first.
 */
const markPlanTaken: WriteRule<{ stack_id: Id }> = {
  needs: (_, local) => local?.waiting ?? [],
};

export const logWrites = {
  [apiEndpoints.CREATE_LOG_ENDPOINT]: saveLog,
  [updateFactorsPath]: updateFactors,
  [apiEndpoints.MARK_STACK_AS_TAKEN_ENDPOINT]: markPlanTaken,
};
