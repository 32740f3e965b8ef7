import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { Question } from '../sheets/Question';
import { displayName } from '@/domain/catalogues/displayName';
import type { TakenSince } from '@/domain/checkIn/takenSince';
import { inLine } from '@/i18n/dates';
import { clockText } from '@/i18n/clock';
import { titled } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { reportError } from '@/services/analytics';
import type { OpenCheckIn } from '@/store/checkIn';
import { sayNotSaved } from './postCheckIn';

/** "Metformin: taken at 8:02 PM" */
const line = ({ dose, time }: TakenSince): string =>
  titled(displayName(dose.name), inLine(fill(translations.taken_at, { time: clockText(time.slice(11)) })));

/** Doses that were taken since they were ticked: nobody logs one twice without knowing. */
export const DoseQuestion = observer(function DoseQuestion({ checkIn }: { checkIn: OpenCheckIn }) {
  const isInSight = useIsFocused();
  const { takenSince } = checkIn;
  const leaveOut = () =>
    checkIn.leaveOut(takenSince).catch((error) => {
      reportError(error);
      sayNotSaved();
    });
  return (
    <Question
      visible={isInSight && checkIn.asksAboutDoses}
      title={translations.dose_one_more}
      text={takenSince.map(line).join('\n')}
      // What most people mean: a press in passing makes no second dose.
      yes={translations.dose_same}
      no={translations.medication_again}
      onYes={leaveOut}
      onNo={() => checkIn.takeFurther(takenSince)}
      onClose={checkIn.closeDoses}
    />
  );
});
