import { useState } from 'react';
import { doseOfTime, withAmounts } from '@/domain/basics/doseOfTime';
import { isSame } from '@/domain/basics/same';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { firstDayOf, lastDayOf, scheduleKindOf } from '@/domain/planItems/scheduleRows';
import { findSteps } from '@/domain/planItems/steps';
import type { ReminderTime } from '@/domain/records/records';
import {
  applyScheduleChange,
  findResumableDoses,
  findStepToContinue,
} from '@/domain/reminders/applyScheduleChange';
import type { ScheduleChange } from '@/domain/reminders/findReplacement';
import {
  findChoicesForMovedDose,
  findReplacementChoices,
  withHourOfReplaced,
  type ReplacementChoice,
} from '@/domain/reminders/replacementChoices';
import { showLinkedTimesToast } from './showLinkedTimesToast';
import { showPreviousDoseToast } from './showPreviousDoseToast';
import { showReplacementToast } from './showReplacementToast';
import { useLastAddedDose, type AddedDose } from './useLastAddedDose';

/** An item's schedule, as the editor shows it. */
interface EditedSchedule {
  rows: readonly ReminderTime[];
  onChange: (rows: ReminderTime[]) => void;
  medication?: ItemRow;
  /** The medication as it is saved: its doses are taken until a changed one begins. */
  saved?: ItemRow;
}

/** A reminder time that the user has entered, with the schedule that it changes. */
interface TimeEdit {
  requested: ReminderTime;
  /** The edited time; undefined for a new one. */
  original?: ReminderTime;
  rows: readonly ReminderTime[];
  medication?: ItemRow;
  /** See `onComplete` of `ReminderSheet`. */
  hasSuggestedHour: boolean;
}

/**
 * Takes an edit from the sheet to the schedule. An edit takes up to three steps: "Take it instead, or as well?"
 * (`completeEdit`), "And then?" (`applyEdit`), and `onChange` (`applyChange`). `openIndex` is the index of the reminder time
 * that the sheet shows.
 */
export function useScheduleEdits({ rows, onChange, medication, saved }: EditedSchedule, openIndex: number) {
  const [lastAdded, setLastAdded] = useLastAddedDose(rows);
  /** Set while the sheet shows the dose that was added last. Editing this dose corrects a slip. */
  const openAddedDose = openIndex === rows.length - 1 ? lastAdded : undefined;
  /** Set while the app asks whether the edited dose replaces others. */
  const [replaceQuestion, setReplaceQuestion] = useState<{
    edit: TimeEdit;
    choices: readonly ReplacementChoice[];
  }>();
  /** Set while the app asks which doses follow the edited one. */
  const [nextDoseQuestion, setNextDoseQuestion] = useState<{
    change: ScheduleChange;
    resumable: readonly ReminderTime[];
    rows: readonly ReminderTime[];
  }>();

  /** Applies a change to `rowsBefore`, and tells what else changes with it. */
  const applyChange = (change: ScheduleChange, rowsBefore: readonly ReminderTime[]) => {
    const times = applyScheduleChange(rowsBefore, change, new Date());
    setLastAdded(findAddedDose(change, rowsBefore, times));
    onChange(times);
    showReplacementToast(change, times);
    showLinkedTimesToast(change, rowsBefore, times, onChange);
    showPreviousDoseToast(change, rowsBefore, times, onChange);
  };

  /** Applies an edit, or first asks which doses follow. `choice` is the answer to `replaceQuestion`. */
  const applyEdit = (edit: TimeEdit, choice?: ReplacementChoice) => {
    const change = { ...createChange(edit, choice), saved };
    const resumable = change.resumesPrevious ? [] : findResumableDoses(edit.rows, change, new Date());
    if (resumable.length > 0) setNextDoseQuestion({ change, resumable, rows: edit.rows });
    else applyChange(change, edit.rows);
  };

  /** Called with the reminder time from the sheet. Applies it, or first asks whether it replaces other doses. */
  const completeEdit = (requested: ReminderTime, hasSuggestedHour: boolean) => {
    const edited = rows.at(openIndex);
    const isNew = medication && !saved?.tracker_frequency?.length;
    if (edited && isNew && isNextStep(requested, edited, medication)) {
      applyEdit({ rows, medication, requested, hasSuggestedHour }, { replaces: [edited] });
      // Offers "No dose" for the days before, in case the user has only corrected the new time.
      const change = { requested, medication, saved };
      const times = applyScheduleChange(rows, { ...change, replaces: [edited] }, new Date());
      showPreviousDoseToast({ ...change, original: edited }, rows, times, onChange);
      return;
    }
    const edit: TimeEdit =
      openAddedDose && shouldAddAnew(openAddedDose, requested)
        ? { rows: openAddedDose.rows, medication: openAddedDose.medication, requested, hasSuggestedHour }
        : { rows, medication, original: rows.at(openIndex), requested, hasSuggestedHour };
    const choices = findChoices(edit);
    if (choices.length > 0) setReplaceQuestion({ edit, choices });
    else applyEdit(edit);
  };

  /** Deletes the reminder time that the sheet shows, or first asks whether the step before it goes on. */
  const deleteOpenTime = () => {
    const change = { original: rows[openIndex], medication, saved };
    const continuedStep = findStepToContinue(rows, change, new Date());
    if (continuedStep) setNextDoseQuestion({ change, resumable: [continuedStep], rows });
    else applyChange(change, rows);
  };

  /** Asks again whether a dose replaces another one that comes at the same time: "As well" may have been a slip. */
  const askToReplace = (requested: ReminderTime) => {
    const others = rows.filter((row) => !findSteps(requested, rows).includes(row));
    const choices = findReplacementChoices({ requested, medication: medication! }, others, new Date());
    const edit = { rows, medication, original: requested, requested, hasSuggestedHour: false };
    setReplaceQuestion({ edit, choices });
  };

  return {
    completeEdit,
    deleteOpenTime,
    askToReplace,
    /** The reminder times before the dose in the sheet was added, if that was the last change. */
    rowsBeforeAdding: openAddedDose?.rows,
    replaceQuestion: replaceQuestion && {
      requested: replaceQuestion.edit.requested,
      choices: replaceQuestion.choices,
      onChoose: (choice: ReplacementChoice) => applyEdit(replaceQuestion.edit, choice),
      onClose: () => setReplaceQuestion(undefined),
    },
    nextDoseQuestion: nextDoseQuestion && {
      requested: nextDoseQuestion.change.requested ?? nextDoseQuestion.resumable[0],
      resumable: nextDoseQuestion.resumable,
      onAnswer: (resumesPrevious: boolean) =>
        applyChange({ ...nextDoseQuestion.change, resumesPrevious }, nextDoseQuestion.rows),
      onClose: () => setNextDoseQuestion(undefined),
    },
  };
}

/**
 * True if an edit of the dose that was just added replaces it: the dose is then added anew to the
 * schedule as it was before. False if the dose had a last day, and only that changes: the new day may be
 * meant for the other times, too.
 */
function shouldAddAnew(added: AddedDose, requested: ReminderTime): boolean {
  const [now, before] = [requested, added.requested].map((time) => ({ ...time, end_date: null }));
  return !(lastDayOf(added.requested) && isSame(now, before));
}

/**
 * True if the edited dose gets another amount from a later day on. "1 pill", then "2 pills from tomorrow", is a
 * planned rise and not a correction: the 1 pill is still due today. A one-time dose is no step.
 */
const isNextStep = (requested: ReminderTime, edited: ReminderTime, medication: ItemRow): boolean =>
  scheduleKindOf(requested) !== 'one-time' &&
  firstDayOf(requested) > firstDayOf(edited) &&
  !isSame(doseOfTime(requested, medication), doseOfTime(edited, medication));

/** Returns the doses that the edited one may replace, as answers to "Take it instead, or as well?". */
function findChoices({ requested, rows, medication, original }: TimeEdit): readonly ReplacementChoice[] {
  if (!medication) return [];
  const change = { requested, medication };
  return original
    ? findChoicesForMovedDose(original, change, rows, new Date())
    : findReplacementChoices(change, rows, new Date());
}

/** Returns the change that an edit makes, with the chosen answer. */
function createChange(
  { requested: row, hasSuggestedHour, rows, medication, original }: TimeEdit,
  choice?: ReplacementChoice,
): ScheduleChange {
  const requested =
    medication && hasSuggestedHour ? withHourOfReplaced({ requested: row, medication }, rows, choice) : row;
  // After a one-time dose, the replaced dose always comes again: no need to ask.
  const resumesPrevious = choice && scheduleKindOf(requested) === 'one-time';
  return { original, requested, ...choice, resumesPrevious, medication };
}

/**
 * Returns the dose that a change has added, with the schedule before. If the user edits this dose next,
 * it is a correction: see `shouldAddAnew`. Undefined if the change edits or deletes a time, or if the
 * new dose isn't the last one in `times`.
 */
function findAddedDose(
  { original, requested, medication }: ScheduleChange,
  rowsBefore: readonly ReminderTime[],
  times: readonly ReminderTime[],
): AddedDose | undefined {
  if (!medication || !requested || original) return undefined;
  if (firstDayOf(times.at(-1)!) !== firstDayOf(requested)) return undefined;
  // Keep the current amounts, because the dose of the medication may change before this dose is added anew.
  const { tracker_frequency } = withAmounts({ ...medication, tracker_frequency: [...rowsBefore] });
  return { requested, medication, rows: tracker_frequency };
}
