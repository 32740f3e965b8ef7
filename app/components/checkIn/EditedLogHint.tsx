/*
 * Builds a hint with the date of the saved log opened in a check-in, and renders nothing while
 * none is open.
 */
import { observer } from 'mobx-react';
import { Hint } from '../lists/Hint';
import { parseTime } from '@/domain/basics/dates';
import { hasNoTimeOfDay } from '@/domain/checkIn/checkIn';
import { fromLogDate } from '@/domain/logs/logs';
import { clockText } from '@/i18n/clock';
import { weekdayDateText } from '@/i18n/dates';
import { dayAndTimeText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import type { OpenCheckIn } from '@/store/OpenCheckIn';

/** Tells the user which saved log they are changing. */
export const EditedLogHint = observer(function EditedLogHint({ checkIn }: { checkIn: OpenCheckIn }) {
  const { opened } = checkIn.state;
  if (!opened) return null;
  const time = parseTime(fromLogDate(opened.log_date));
  const day = weekdayDateText(time);
  // A log without a time of day is named by its day alone, since a clock time would claim a
  // precision it lacks.
  const date = hasNoTimeOfDay(opened) ? day : dayAndTimeText(day, clockText(time));
  return <Hint icon="edit" text={fill(translations.checkin_changes, { date })} />;
});
