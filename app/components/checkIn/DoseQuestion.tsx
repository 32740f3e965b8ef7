import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { ChoiceSheet } from '../sheets/ChoiceSheet';
import { Question } from '../sheets/Question';
import { amountText, parseAmount } from '@/domain/basics/doses';
import { rankUnits } from '@/domain/basics/guessUnit';
import { doseName, findItemOfDose, type CheckInDose } from '@/domain/checkIn/assignDoses';
import type { DuplicateDose } from '@/domain/checkIn/duplicateDoses';
import { uncapitalize } from '@/i18n/dates';
import { clockText } from '@/i18n/clock';
import { titleAndText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { reportError } from '@/services/analytics';
import type { OpenCheckIn } from '@/store/OpenCheckIn';
import { findUsualDose } from '@/store/catalogues';
import GlobalStore from '@/store/GlobalStore';
import { showNotSaved } from './postCheckIn';

const nameIn = ({ planId }: OpenCheckIn, dose: CheckInDose): string =>
  doseName(dose, planId, GlobalStore.knownDoses());

/** Returns "Metformin: taken at 8:02 PM". */
const takenText = (name: string, { time }: DuplicateDose): string =>
  titleAndText(name, uncapitalize(fill(translations.taken_at, { time: clockText(time.slice(11)) })));

/** Returns the possible units of a typed amount, the likeliest first. */
export function findDoseUnits({ planId }: OpenCheckIn, dose: CheckInDose): readonly string[] {
  // An item that has just joined the plan has no previous dose.
  const planItem = dose.joined ? undefined : findItemOfDose(dose, planId, GlobalStore.knownDoses());
  const amount = parseAmount(dose.typed ?? dose.dose);
  return rankUnits(amount, dose.dose_from, dose.unit, planItem, findUsualDose(dose.name));
}

/**
 * Asks for the unit if the amount was entered without one and doesn't tell it: 12.5 may be milligrams, but
 * hardly tablets.
 */
const UnitQuestion = observer(function UnitQuestion({ checkIn }: { checkIn: OpenCheckIn }) {
  const isFocused = useIsFocused();
  const { openQuestion, doseWithoutUnit, close, answerUnit } = checkIn.doseQuestions;
  const { dose, unit, typed, dose_from: form } = doseWithoutUnit ?? {};
  const amount = typed ?? dose;
  return (
    <ChoiceSheet
      visible={isFocused && openQuestion === 'unit'}
      close={close}
      title={translations.dose_which_unit}
      text={doseWithoutUnit ? nameIn(checkIn, doseWithoutUnit) : ''}
      items={doseWithoutUnit ? findDoseUnits(checkIn, doseWithoutUnit) : []}
      keyOf={String}
      rowPropsOf={(choice) => ({ name: amountText(amount, choice, form) })}
      chosen={typed ? undefined : unit}
      onChoose={(chosen) => answerUnit(chosen, GlobalStore.knownDoses())}
    />
  );
});

/** Asks about ticked doses that may be in the journal already, so that none is logged twice by mistake. */
const DuplicateDoseQuestion = observer(function DuplicateDoseQuestion({ checkIn }: { checkIn: OpenCheckIn }) {
  const isFocused = useIsFocused();
  const { openQuestion, duplicates, close, dropLoggedDoses, keepAsFurtherDoses } = checkIn.doseQuestions;
  const dropDuplicates = () =>
    dropLoggedDoses().catch((error) => {
      reportError(error);
      showNotSaved();
    });
  return (
    <Question
      visible={isFocused && openQuestion === 'taken'}
      title={translations.dose_one_more}
      text={duplicates.map((duplicate) => takenText(nameIn(checkIn, duplicate.dose), duplicate)).join('\n')}
      // The primary button gives the most likely answer, so that a careless tap doesn't log a second dose.
      yes={translations.dose_same}
      no={translations.medication_again}
      onYes={dropDuplicates}
      onNo={keepAsFurtherDoses}
      onClose={close}
    />
  );
});

/** The questions about doses before they are saved. */
export const DoseQuestion = (props: { checkIn: OpenCheckIn }) => (
  <>
    <UnitQuestion {...props} />
    <DuplicateDoseQuestion {...props} />
  </>
);
