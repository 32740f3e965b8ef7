import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { ChoiceSheet } from '../sheets/ChoiceSheet';
import { Question } from '../sheets/Question';
import { amountText, doseAmount } from '@/domain/basics/doses';
import { unitsFor } from '@/domain/basics/whichUnit';
import { doseName, itemOfDose, type CheckInDose } from '@/domain/checkIn/doseFor';
import type { TakenSince } from '@/domain/checkIn/takenSince';
import { inLine } from '@/i18n/dates';
import { clockText } from '@/i18n/clock';
import { titled } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { reportError } from '@/services/analytics';
import type { OpenCheckIn } from '@/store/OpenCheckIn';
import { catalogueUnit } from '@/store/catalogues';
import GlobalStore from '@/store/GlobalStore';
import { showNotSaved } from './postCheckIn';

const nameIn = ({ planId }: OpenCheckIn, dose: CheckInDose): string =>
  doseName(dose, planId, GlobalStore.knownDoses());

/** Returns "Metformin: taken at 8:02 PM". */
const line = (name: string, { time }: TakenSince): string =>
  titled(name, inLine(fill(translations.taken_at, { time: clockText(time.slice(11)) })));

/**
 * Asks for the unit if the amount was entered without one and doesn't tell it: 12.5 may be milligrams, but
 * hardly tablets.
 */
const UnitQuestion = observer(function UnitQuestion({ checkIn }: { checkIn: OpenCheckIn }) {
  const isInSight = useIsFocused();
  const { openQuestion, doseWithoutUnit, close, answerUnit } = checkIn.doseQuestions;
  const { dose, unit, typed, dose_from: form } = doseWithoutUnit ?? {};
  const amount = typed ?? dose;
  // An item that has just joined the plan still has the catalogue's suggested dose, which the user hasn't
  // confirmed.
  const isKnown = doseWithoutUnit && !doseWithoutUnit.joined;
  const before = isKnown ? itemOfDose(doseWithoutUnit, checkIn.planId, GlobalStore.knownDoses()) : undefined;
  return (
    <ChoiceSheet
      visible={isInSight && openQuestion === 'unit'}
      close={close}
      title={translations.dose_which_unit}
      text={doseWithoutUnit ? nameIn(checkIn, doseWithoutUnit) : ''}
      items={unitsFor(
        doseAmount(amount),
        form,
        [unit, doseWithoutUnit && catalogueUnit(doseWithoutUnit.name)],
        before,
      )}
      keyOf={String}
      rowPropsOf={(one) => ({ name: amountText(amount, one, form) })}
      chosen={typed ? undefined : unit}
      onChoose={(chosen) => answerUnit(chosen, GlobalStore.knownDoses())}
    />
  );
});

/**
 * Warns that doses have been logged elsewhere since they were ticked here, so that none is logged twice by
 * mistake.
 */
const TakenQuestion = observer(function TakenQuestion({ checkIn }: { checkIn: OpenCheckIn }) {
  const isInSight = useIsFocused();
  const { openQuestion, takenSince, close, dropLoggedDoses, keepAsFurtherDoses } = checkIn.doseQuestions;
  const leaveThemOut = () =>
    dropLoggedDoses().catch((error) => {
      reportError(error);
      showNotSaved();
    });
  return (
    <Question
      visible={isInSight && openQuestion === 'taken'}
      title={translations.dose_one_more}
      text={takenSince.map((one) => line(nameIn(checkIn, one.dose), one)).join('\n')}
      // The most likely answer. A careless tap doesn't log a second dose.
      yes={translations.dose_same}
      no={translations.medication_again}
      onYes={leaveThemOut}
      onNo={keepAsFurtherDoses}
      onClose={close}
    />
  );
});

/** The questions about doses before they are saved. */
export const DoseQuestion = (props: { checkIn: OpenCheckIn }) => (
  <>
    <UnitQuestion {...props} />
    <TakenQuestion {...props} />
  </>
);
