import type { TrackerKind } from '../catalogues/trackers';
import { canBeEnded, hasMissableDoses } from './endings';
import type { ItemRow } from './itemForms';

const today = '2024-05-22';
const pill = { created_on: '2024-05-01 10:00:00', end_date: null, tracker_frequency: [{ id: 1 }] };

test.each<[name: string, kind: TrackerKind, more: ItemRow, is: boolean[]]>([
  ['a medication that was added weeks ago', 'medication', {}, [true, true]],
  ['a medication with a last day in the future', 'medication', { end_date: '2024-05-30' }, [true, true]],
  ['a medication that has ended', 'medication', { end_date: '2024-05-20 00:00:00' }, [true, false]],
  [
    'a finished taper',
    'medication',
    { tracker_frequency: [{ id: 1, end_date: '2024-05-20' }] },
    [true, false],
  ],
  ['a medication that was added today', 'medication', { created_on: `${today} 09:00:00` }, [true, true]],
  ['a medication that is taken as needed', 'medication', { tracker_frequency: [] }, [false, false]],
  [
    'a medication that is taken as needed, but had reminders before',
    'medication',
    { as_needed: 1, tracker_frequency: [], past_times: [{ id: 1, until: '2024-05-20' }] },
    [true, true],
  ],
  ['a drink', 'fluid', { tracker_plan_frequency: [{ id: 1 }] }, [false, false]],
])(
  'tells whether missed doses would be lost with an item, and whether it can be ended instead: %s',
  (_, kind, fields, expected) => {
    const item = { ...pill, ...fields };
    expect([hasMissableDoses(kind, item), canBeEnded(kind, item, today)]).toEqual(expected);
  },
);
