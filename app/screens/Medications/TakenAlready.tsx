import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useState } from 'react';
import { MustAnswer } from '@/components/sheets/Question';
import { dayOf, dayText, timeOf } from '@/domain/basics/dates';
import { doseName } from '@/domain/checkIn/doseFor';
import type { FirstDose } from '@/domain/checkIn/firstTimes';
import { clockText } from '@/i18n/clock';
import translations, { fill } from '@/i18n/translations';
import { dayAhead } from '@/i18n/when';
import GlobalStore from '@/store/GlobalStore';
import type { MedicationStep } from './MedicationStep';

/** "Taken. Next dose: 8:00 PM", "Taken. Next dose: tomorrow" */
function textOf({ next }: FirstDose): string {
  if (!next) return translations.taken;
  const time = dayOf(next) === dayText() ? clockText(timeOf(next)) : dayAhead(dayOf(next));
  return fill(translations.medicine_taken_next, { time });
}

/** What is asked, and the answers. Another question has another key. */
function askedIn(step: MedicationStep) {
  const line = step.onlyAdded;
  if (!line) return undefined;
  const name = doseName(step.entries[line.place], step.planId, GlobalStore.knownDoses());
  const title = fill(translations.medicine_taken_already, { name });
  const ways = [
    // Whoever touches an answer unread is still asked for tonight's.
    { text: translations.medicine_not_yet, onPress: () => step.sayNotTaken(line) },
    ...step.firstDoses(line).map((dose) => ({
      text: textOf(dose),
      onPress: () => step.sayTaken(line, dose),
    })),
  ];
  return { key: [line.key, ...ways.map(({ text }) => text)].join(), title, ways };
}

/** Somebody has added a medication in the check-in that comes at another hour: have they taken it, and when does the next one come? */
export const TakenAlready = observer(function TakenAlready({ step }: { step: MedicationStep }) {
  const isInSight = useIsFocused();
  const asked = askedIn(step);
  /** It stays while the question goes down. */
  const [shown, setShown] = useState(asked);
  if (asked && asked.key !== shown?.key) setShown(asked);
  if (!shown) return null;
  const { key, title, ways } = asked ?? shown;
  return <MustAnswer key={key} visible={isInSight && asked !== undefined} title={title} ways={ways} />;
});
