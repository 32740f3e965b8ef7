import type { TrackerKind } from '../catalogues/trackers';
import { canEnd, hasMissable } from './endings';
import type { ItemRow } from './itemForms';

const today = '2024-05-22';
const pill = { created_on: '2024-05-01 10:00:00', end_date: null, tracker_frequency: [{ id: 1 }] };

test.each<[name: string, kind: TrackerKind, more: ItemRow, is: boolean[]]>([
  ['a pill of some weeks', 'medication', {}, [true, true]],
  ['one that ends later', 'medication', { end_date: '2024-05-30' }, [true, true]],
  ['one that has ended', 'medication', { end_date: '2024-05-20 00:00:00' }, [true, false]],
  [
    'a finished taper',
    'medication',
    { tracker_frequency: [{ id: 1, end_date: '2024-05-20' }] },
    [true, false],
  ],
  ['one of today', 'medication', { created_on: `${today} 09:00:00` }, [true, true]],
  ['one that is taken when needed', 'medication', { tracker_frequency: [] }, [false, false]],
  [
    'one that is taken when needed by now',
    'medication',
    { as_needed: 1, tracker_frequency: [], past_times: [{ id: 1, until: '2024-05-20' }] },
    [true, true],
  ],
  ['a drink', 'fluid', { tracker_plan_frequency: [{ id: 1 }] }, [false, false]],
])('%s: whether missed doses go with it, and whether a last day would keep them', (_, kind, more, is) => {
  const item = { ...pill, ...more };
  expect([hasMissable(kind, item), canEnd(kind, item, today)]).toEqual(is);
});
