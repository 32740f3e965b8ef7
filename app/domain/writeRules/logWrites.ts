import { apiEndpoints } from '@/config/apiEndpoints';
import { findLogOf, logFromRequest, type LogMaker } from '../logs';
import type { CreateLogRequest, LogEntry } from '../records';
import type { WriteRule } from './types';

interface FactorUpdate {
  log_id: number;
  factorsArray: LogEntry['factorsArray'];
}

const createLog: WriteRule<CreateLogRequest> = {
  level: 3,
  kept: true,
  delivered: (answer) => entryIn(answer) !== undefined,
  touches: (log) => [`plan ${log.stack_id}`, `log ${log.cache_log_id}`],
  apply(records, { data, local }) {
    const known = findLogOf(records, data);
    const entry = logFromRequest(data, local as LogMaker);
    // The service may have the log already, though its answer never came: then it keeps the id it got there.
    records.logs.put(
      known ? { ...entry, log_id: known.log_id, name: entry.name || known.name } : entry,
      known,
    );
  },
  follow(records, { data }, answer, waiting) {
    const saved = entryIn(answer)!;
    records.logs.put(saved, findLogOf(records, data));
    // An edit made while the log was on its way belongs to the log that the service now has.
    waiting.change(apiEndpoints.CREATE_LOG_ENDPOINT, (other: CreateLogRequest) =>
      other.log_id === undefined && other.cache_log_id === data.cache_log_id
        ? { ...other, log_id: saved.log_id }
        : other,
    );
  },
};

function entryIn(answer: any): LogEntry | undefined {
  const entry = Array.isArray(answer?.entry) ? answer.entry[0] : answer?.entry;
  return entry?.log_id ? entry : undefined;
}

const updateFactors: WriteRule<{ update_list: FactorUpdate[] }> = {
  kept: true,
  apply(records, { data }) {
    for (const { log_id, factorsArray } of data.update_list ?? []) {
      const entry = records.logs.find(log_id);
      if (entry) records.logs.put({ ...entry, factorsArray });
    }
  },
};

export const logWrites = {
  [apiEndpoints.CREATE_LOG_ENDPOINT]: createLog,
  'api/logs/update_factors_in_log': updateFactors,
};
