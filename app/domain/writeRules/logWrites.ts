import { apiEndpoints } from '@/config/apiEndpoints';
import { findLogOf, logFromRequest, type LogMaker } from '../logs/logs';
import type { CachedRecords } from '../records/cachedRecords';
import { countDoses } from '../logs/dosesLeft';
import { answersIn } from '../logs/loggedLists';
import { joinedEdit, saidOfLog } from '../logs/logEdits';
import type { CreateLogRequest, Id, LogEntry } from '../records/records';
import { anyStock, stockOf, thing } from '../records/rows';
import type { Write, WriteRule } from '../records/writes';

interface FactorUpdate {
  log_id: number;
  factorsArray: LogEntry['factorsArray'];
}

const updateFactorsPath = 'api/logs/update_factors_in_log';

const createLog: WriteRule<CreateLogRequest> = {
  level: 3,
  kept: true,
  delivered: (answer) => entryIn(answer) !== undefined,
  touches: (log) => [
    ...[log.cache_log_id, log.log_id].flatMap((id) => (id ? [thing('log', id)] : [])),
    ...answersIn(logFromRequest(log)),
  ],
  // Doses lower what is left of a medication, and those taken back raise it.
  needs: ({ adherence = [] }, local) => [
    ...adherence.flatMap(({ med_id, el_id }) => stockOf(med_id, el_id)),
    ...(adherence.length > 0 || local?.hadDoses ? [anyStock] : []),
    // A tick that was taken back goes before the next one of the same time: other phones would take that for a double.
    ...(local?.answered ?? []),
  ],
  saidBefore(records, data) {
    const known = findLogOf(records, data);
    return known ? saidOfLog(data, known) : [[data, undefined]];
  },
  apply(records, { data, local, changed }) {
    const known = findLogOf(records, data);
    // An edit of one that is gone brings nothing back.
    if (!known && data.log_id !== undefined) return;
    const isNew = !changed && data.log_id === undefined;
    if (isNew && known?.isOnService) return;
    const said = known ? joinedEdit(known, data, changed) : data;
    // The service may have the log already, though its answer never came: until then it goes by the phone's number.
    const log_id = data.log_id ?? (changed ? known?.log_id : data.cache_log_id);
    const entry = logFromRequest({ ...said, log_id }, local as LogMaker);
    if (isNew) entry.isFromHere = true;
    if (local?.answered?.length) entry.answered = local.answered;
    if (!known) return records.logs.put(entry);
    // What only the service says of a log stays until it answers.
    const { name, created_on } = known;
    const kept = { name: entry.name || name, created_on: local?.createdOn ?? created_on };
    records.logs.put({ ...known, ...entry, ...kept }, known);
  },
  follow(records, { data }, answer, waiting) {
    const saved = entryIn(answer)!;
    const known = findLogOf(records, data);
    // One that is gone went with its plan while it was on its way.
    if (known) records.logs.put(saved, known);
    // An open check-in may still hold the phone's number, and the log move to another day meanwhile.
    if (data.log_id === undefined) waiting.rename(new Map([[data.cache_log_id, saved.log_id]]));
    // An edit made while the log was on its way belongs to the log that the service now has, and still shows.
    const isEdit = ({ log_id, cache_log_id }: CreateLogRequest) =>
      log_id === undefined ? cache_log_id === data.cache_log_id : log_id === saved.log_id;
    waiting.change(apiEndpoints.CREATE_LOG_ENDPOINT, (other: CreateLogRequest) =>
      isEdit(other) ? { ...other, log_id: saved.log_id } : other,
    );
    waiting.change(updateFactorsPath, (other: { update_list: FactorUpdate[] }) => {
      const isIt = ({ log_id }: FactorUpdate) => log_id === data.cache_log_id;
      if (!other.update_list?.some(isIt)) return other;
      const update_list = other.update_list.map((one) =>
        isIt(one) ? { ...one, log_id: saved.log_id } : one,
      );
      return { ...other, update_list };
    });
  },
};

/** Counts the doses of a log that is still to be made, or puts them back. */
export function countNewDoses(records: CachedRecords, { path, data, changed }: Write, isBack = false): void {
  if (path !== apiEndpoints.CREATE_LOG_ENDPOINT || changed || !data.adherence?.length) return;
  const { adherence } = logFromRequest(data as CreateLogRequest);
  countDoses(records, data.stack_id, isBack ? adherence : [], isBack ? [] : adherence);
}

function entryIn(answer: any): LogEntry | undefined {
  const entry = Array.isArray(answer?.entry) ? answer.entry[0] : answer?.entry;
  return entry?.log_id ? entry : undefined;
}

const updateFactors: WriteRule<{ update_list: FactorUpdate[] }> = {
  kept: true,
  touches: (data) => (data.update_list ?? []).map(({ log_id }) => thing('log', log_id)),
  apply(records, { data }) {
    for (const { log_id, factorsArray } of data.update_list ?? []) {
      const entry = records.logs.find(log_id);
      if (entry) records.logs.put({ ...entry, factorsArray });
    }
  },
};

/**
 * Marks all of a plan as taken. The service logs what the plan has by then and nobody has logged: whatever waited when the
 * person marked it goes before.
 */
const markPlanTaken: WriteRule<{ stack_id: Id }> = {
  needs: (_, local) => local?.waiting ?? [],
};

export const logWrites = {
  [apiEndpoints.CREATE_LOG_ENDPOINT]: createLog,
  [updateFactorsPath]: updateFactors,
  [apiEndpoints.MARK_STACK_AS_TAKEN_ENDPOINT]: markPlanTaken,
};
