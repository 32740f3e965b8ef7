/*
 * Follows a local reminder id from a log entry into the request, and checks for each kind with a
 * reminder field that none of it is left after the replacement.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { logKindNames, logKindOf } from '../logKinds';
import { createEmptyRequest, logFromRequest, requestFromLog } from '../logs/logs';
import { firstLocalId } from './localIds';
import { replaceWaitingIds } from './savedIds';

const time = '2024-05-22 09:41:00';
const localId = firstLocalId + 7;

test.each(logKindNames.filter((name) => logKindOf(name).reminder))(
  'replaces the local id of the reminder that an unsent entry answers: %s',
  (name) => {
    const kind = logKindOf(name);
    const log = logFromRequest(createEmptyRequest({ stackId: 1, id: 2, time }));
    const entry = { ...kind.empty(time), id: 3, [kind.reminder!]: localId };
    let request = requestFromLog(kind.add(log, entry));
    // Holds a single request instead of a queue. The path matters: it selects the fields in which
    // ids are replaced.
    const changeAll = (next: (data: any, path: string) => any) =>
      void (request = next(request, apiEndpoints.CREATE_LOG_ENDPOINT));
    // Without this, the test would also pass if the request had never contained the id.
    expect(JSON.stringify(request)).toContain(`${localId}`);
    replaceWaitingIds({ changeAll, change: jest.fn(), noteIds: jest.fn() }, 'time', new Map([[localId, 5]]));
    expect(JSON.stringify(request)).not.toContain(`${localId}`);
  },
);
