import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { Question } from '../sheets/Question';
import { dayOf, daysBetween, weekdayOf } from '@/domain/basics/dates';
import { shortDateText, weekdayName } from '@/i18n/dates';
import translations, { fill } from '@/i18n/translations';
import type { OpenCheckIn } from '@/store/OpenCheckIn';
import GlobalStore from '@/store/GlobalStore';
import { saveHere } from './postCheckIn';

/** "Sunday"; a day from more than a week ago by its date. */
function dayName(day: string): string {
  return daysBetween(day, GlobalStore.today) < 7 ? weekdayName(weekdayOf(day)) : shortDateText(day);
}

interface DayQuestionProps {
  checkIn: OpenCheckIn;
  /** Without it, the person stays where they are. */
  onSave?: () => unknown;
}

/** Whoever comes back to a check-in on another day says for which day it goes on. */
export const DayQuestion = observer(function DayQuestion({ checkIn, onSave }: DayQuestionProps) {
  const isInSight = useIsFocused();
  const day = dayName(dayOf(checkIn.time));
  return (
    <Question
      mustAnswer
      visible={isInSight && checkIn.isFromEarlierDay && !checkIn.doseQuestions.openQuestion}
      title={fill(translations.checkin_other_day, { day })}
      text={fill(translations.checkin_other_day_text, { day })}
      no={translations.checkin_go_on}
      yes={translations.save}
      onNo={checkIn.confirmDay}
      onYes={onSave ?? (() => saveHere(checkIn, translations.checkin))}
      onClose={() => undefined}
    />
  );
});
