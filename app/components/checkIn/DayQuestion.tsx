import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { Question } from '../sheets/Question';
import { dayOf, daysBetween, weekdayOf } from '@/domain/basics/dates';
import { dateWithoutNearYear, weekdayName } from '@/i18n/dates';
import translations, { fill } from '@/i18n/translations';
import type { OpenCheckIn } from '@/store/OpenCheckIn';
import GlobalStore from '@/store/GlobalStore';
import { saveAndStay } from './postCheckIn';

/** Returns the weekday, or the date if the day was a week ago or earlier. */
function dayName(day: string): string {
  return daysBetween(day, GlobalStore.today) < 7 ? weekdayName(weekdayOf(day)) : dateWithoutNearYear(day);
}

interface DayQuestionProps {
  checkIn: OpenCheckIn;
  /** Replaces the default, which saves the check-in and stays on the screen. */
  onSave?: () => unknown;
}

/** Asks whether an unfinished check-in of an earlier day continues today or is saved for its day. */
export const DayQuestion = observer(function DayQuestion({ checkIn, onSave }: DayQuestionProps) {
  const isFocused = useIsFocused();
  const day = dayName(dayOf(checkIn.time));
  return (
    <Question
      mustAnswer
      visible={isFocused && checkIn.isFromEarlierDay && !checkIn.doseQuestions.openQuestion}
      title={fill(translations.checkin_other_day, { day })}
      text={fill(translations.checkin_other_day_text, { day })}
      no={translations.checkin_go_on}
      yes={translations.save}
      onNo={checkIn.confirmDay}
      onYes={onSave ?? (() => saveAndStay(checkIn, translations.checkin))}
      onClose={() => undefined}
    />
  );
});
