import { dayIn, dayText } from '@/domain/basics/dates';
import { withTimes } from '@/domain/planItems/itemForms';
import { kindOf, toCachedRow, toSentRow } from '@/domain/planItems/scheduleRows';
import { sameId } from '@/domain/basics/same';
import { Account, newAccountData, nobody, type Row } from './account';
import { onlyFields } from './fields';
import { timesOf, type Item, itemKey } from './views';

const ofPlan = ['id', 'name', 'desc', 'long_desc'];

const ofItems = [
  // What it is. The numbers only tell one from the other.
  ...['id', 'tracker_plan_id', 'tracker_id', 'users_med_symptoms_id', 'stack_id', 'item_pos', 'kind'],
  ...['type', 'type_id', 'type_name', 'name', 'med_id', 'med_name', 'el_id', 'ele_name', 'is_active'],
  // How much, when beside its reminder times, and how to take it
  ...['dose_q1', 'dose_u1', 'unit', 'calories', 'nutri_info'],
  ...['time_start', 'time_end', 'instr', 'instr_desc'],
  // How it looks
  ...['dose_form', 'dose_color', 'icon_type', 'icon_unicode', 'icon_name'],
];

/** A file of our own. Any other address would learn when somebody looks at the plan. */
const isOwnPicture = (name: unknown): boolean => /^[^/\\:]*$/.test(String(name ?? ''));

/**
 * Of times that follow one another, as those of a taper, the one of today, else the next one, else the last: without
 * their dates, all of them would come each day.
 */
function timesAtOnce(item: Item, today: string): Row[] {
  const spanOf = (time: Row) => ({
    time,
    start: dayIn(time.start_date) ?? '',
    end: dayIn(time.end_date) ?? '9999',
  });
  type Span = ReturnType<typeof spanOf>;
  const isOver = ({ end }: Span) => end < today;
  const byNearness = (a: Span, b: Span) =>
    Number(isOver(a)) - Number(isOver(b)) ||
    (isOver(a) ? b.end.localeCompare(a.end) : a.start.localeCompare(b.start));
  const times = timesOf(item);
  const chosen: Span[] = [];
  for (const span of times.map(spanOf).sort(byNearness))
    if (chosen.every(({ start, end }) => span.start <= end && start <= span.end)) chosen.push(span);
  return times.filter((time) => chosen.some((one) => one.time === time));
}

/** Times of the day and how they come round, as from today: the dates are of the owner's life. */
const publicTimes = (item: Item, today: string): Row[] =>
  timesAtOnce(item, today)
    .filter((time) => kindOf(time) !== 'one-time')
    .map((time) => {
      const undated = {
        end_date: null,
        reminder_date: null,
        one_time_date: null,
        cycle_date: null,
        timed_on: null,
      };
      return toCachedRow({ ...toSentRow(time), ...undated, start_date: today }, item.id);
    });

function publicItem(item: Item, today: string): Item {
  const shown = withTimes(item.kind, onlyFields(item, ofItems), publicTimes(item, today)) as Item;
  return isOwnPicture(item.icon_name) ? shown : { ...shown, icon_name: '', icon_type: 0 };
}

/**
 * All that a public plan tells of its owner, as an account that holds nothing else: whoever reads or copies the plan
 * does it there. What is not named above stays with the owner: notes, what is left, goals, whom the plan is for.
 */
export function publicPart(owner: Account, planId: unknown): Account {
  const shown = new Account(newAccountData(nobody, ''), owner.tools);
  const plan = owner.get('plans', planId)!;
  const today = dayText(owner.tools.now());
  const items = owner
    .rows<Item>('items')
    .filter((item) => sameId(item.stack_id, planId) && Number(item.archive ?? 0) !== 1);
  shown.fill('plans', [[plan.id, onlyFields(plan, ofPlan)]]);
  shown.fill(
    'items',
    items.map((item) => [itemKey(item), publicItem(item, today)]),
  );
  return shown;
}
