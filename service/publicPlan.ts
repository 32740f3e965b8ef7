import { addDays, dayIn, daysBetween, dayText } from '@/domain/basics/dates';
import { hasMissable } from '@/domain/planItems/endings';
import { withTimes } from '@/domain/planItems/itemForms';
import { comesFrom, kindOf, toCachedRow, toSentRow } from '@/domain/planItems/scheduleRows';
import { sameId } from '@/domain/basics/same';
import { readable } from '@/domain/records/readable';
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

/** Its last day has passed, or that of its last dose. */
function isOver(item: Item, today: string): boolean {
  const end = dayIn(item.end_date);
  const isTapered = hasMissable(item.kind, item) && !timesOf(item).some((time) => comesFrom(time, today));
  return isTapered || (end !== undefined && end < today);
}

interface Span {
  time: Row;
  start: string;
  end: string;
}

/** Later than every last day. */
const noEnd = '9999';

/**
 * Of times that follow one another, as those of a taper, the one of today, else the next one: without their dates, all of
 * them would come each day. It stands for those after it, too, and ends with the last of them.
 */
function timesAtOnce(item: Item, today: string): Span[] {
  const spans = timesOf(item)
    .filter((time) => comesFrom(time, today) && kindOf(time) !== 'one-time')
    .map((time) => ({
      time,
      start: dayIn(time.start_date) ?? '',
      end: dayIn(time.end_date) ?? dayIn(item.end_date) ?? noEnd,
    }));
  const chosen: Span[] = [];
  for (const span of [...spans].sort((a, b) => a.start.localeCompare(b.start)))
    if (chosen.every(({ start, end }) => span.start <= end && start <= span.end)) chosen.push(span);
  const lastOf = (first: Span) =>
    spans.reduce((last, { start, end }) => (start > first.end && end > last ? end : last), first.end);
  return spans.filter((span) => chosen.includes(span)).map((span) => ({ ...span, end: lastOf(span) }));
}

/** Times of the day and how they come round, as from today and for as long: the dates are of the owner's life. */
const publicTimes = (item: Item, today: string): Row[] =>
  timesAtOnce(item, today).map(({ time, start, end }) => {
    const dates = {
      start_date: today,
      end_date: end < noEnd ? addDays(today, daysBetween(start || today, end)) : null,
      reminder_date: null,
      one_time_date: null,
      cycle_date: null,
      timed_on: null,
    };
    return toCachedRow({ ...toSentRow(time), ...dates }, item.id);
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
    .filter((item) => sameId(item.stack_id, planId) && Number(item.archive ?? 0) !== 1)
    .filter((item) => !isOver(item, today));
  shown.fill('plans', [[plan.id, readable(onlyFields(plan, ofPlan))]]);
  shown.fill(
    'items',
    items.map((item) => [itemKey(item), readable(publicItem(item, today))]),
  );
  return shown;
}
