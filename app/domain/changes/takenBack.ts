import { dayIn, dayText } from '../basics/dates';
import { sameId } from '../basics/same';
import { trackers, type TrackerKind } from '../catalogues/trackers';
import { formOf, type ItemRow } from '../planItems/itemForms';
import { allWhere, findItem } from '../planItems/itemViews';
import { voidPastTime, mergePastTimes, withoutVoid } from '../planItems/pastTimes';
import type { PastTime, ReminderTime } from '../records/records';
import { answeredToday } from './answeredToday';
import { changePast } from './itemChanges';
import type { Tap } from './tap';

interface Held {
  kind: TrackerKind;
  item: ItemRow;
  forms: PastTime[];
}

/** The former reminder times that hold today because they were answered before they were changed. */
function heldToday(tap: Tap, today: string): Held[] {
  const ofToday = ({ past_times }: ItemRow): PastTime[] =>
    withoutVoid(past_times).filter(({ until }) => until === today);
  return trackers.flatMap(({ kind }) => {
    const isAnswered = answeredToday(tap, kind, today);
    return allWhere(tap, kind, (item) => ofToday(item).length > 0).flatMap((item) => {
      const forms = ofToday(item).filter(isAnswered);
      return forms.length > 0 ? { kind, item, forms } : [];
    });
  });
}

/** It was taken, so its first new day was left out (`tooSoon`): it is still to come today. */
const isNextLeftOut = (
  item: ItemRow | undefined,
  kind: TrackerKind,
  timeId: unknown,
  today: string,
): boolean =>
  (item?.[formOf(kind).times] ?? []).some(
    ({ id, timed_on }: ReminderTime) => sameId(id, timeId) && (dayIn(timed_on) ?? '') > today,
  );

/**
 * Changes logs. What was answered today keeps the hour and the amount that it had then, whatever becomes of its plan: when its
 * answer goes, it comes as the plan says by now.
 */
export function changingAnswers(tap: Tap, changeLogs: () => void, today = dayText()): void {
  const before = heldToday(tap, today);
  changeLogs();
  if (before.length === 0) return;
  const after = heldToday(tap, today).flatMap(({ forms }) => forms);
  for (const { kind, item, forms } of before) {
    const known = findItem(tap, kind, item[formOf(kind).id]);
    const open = forms.filter(
      ({ id }) => !after.some((form) => sameId(form.id, id)) && !isNextLeftOut(known, kind, id, today),
    );
    if (open.length === 0 || !known) continue;
    const past: PastTime[] = known.past_times ?? [];
    const ended = open.flatMap((form) => voidPastTime(today, form, past));
    changePast(tap, kind, known, mergePastTimes(past, ended));
  }
}
