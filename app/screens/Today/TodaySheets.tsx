import { observer } from 'mobx-react';
import { use, useEffect, useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { Chip } from '@/components/buttons/Chip';
import { Mistakes, MistakesContext } from '@/components/fields/mistakes';
import { SelfHarmHelp } from '@/components/lists/SelfHarmHelp';
import { Calendar } from '@/components/times/Calendar';
import { ReminderValueInput } from '@/components/schedule/ReminderValueInput';
import { Question } from '@/components/sheets/Question';
import { Sheet } from '@/components/sheets/Sheet';
import { SnoozeSheet } from '@/components/times/SnoozeSheet';
import { ScrollAreaContext } from '@/components/look/Scroller';
import { AppText } from '@/components/look/texts';
import translations from '@/i18n/translations';
import type { EarlyTickPrompt } from './EarlyTickPrompt';
import type { TodayModel } from './TodayModel';
import type { ValueEntry } from './ValueEntry';

/** Asks for the value of a symptom or a measurement. */
export const ValueSheet = observer(({ entry }: { entry: ValueEntry }) => {
  const [mistakes] = useState(() => new Mistakes());
  const save = () => void (mistakes.showFirst(save) || entry.save());
  return (
    <Sheet
      visible={entry.isOpen}
      onClose={entry.close}
      title={entry.title}
      text={entry.subtitle}
      action={<Button text={translations.save} onPress={save} />}
    >
      {entry.showsSelfHarmHelp && <SelfHarmHelpOnTop />}
      {entry.reminder && (
        <MistakesContext value={mistakes}>
          <ReminderValueInput
            reminder={entry.reminder}
            entered={entry.entered}
            problem={entry.problem ? translations[entry.problem] : undefined}
            onChange={entry.enter}
            onUnit={entry.changeUnit}
            onSubmit={save}
          />
        </MistakesContext>
      )}
      <PreviousValue entry={entry} />
    </Sheet>
  );
});

/**
 * Stands above the scale, so that the scale doesn't move under the user's finger. Scrolls to the top, in case an enlarged
 * page has no room for both.
 */
function SelfHarmHelpOnTop() {
  const scrolling = use(ScrollAreaContext);
  useEffect(() => scrolling?.list.current?.scrollTo({ y: 0, animated: false }), [scrolling]);
  return <SelfHarmHelp />;
}

/** The last value as a note, or today's value of another plan as a chip that saves it for this one, too. */
const PreviousValue = observer(({ entry }: { entry: ValueEntry }) => {
  const { otherPlanValue, lastValueText } = entry;
  if (otherPlanValue)
    return (
      // The row keeps the chip as narrow as its text.
      <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
        <Chip role="button" label={otherPlanValue.words} onPress={entry.saveOtherPlanValue} />
      </View>
    );
  return lastValueText ? <AppText type="note">{lastValueText}</AppText> : null;
});

/** Asks before a reminder is logged hours early. Also offers the previous dose, or to skip this one. */
export const EarlyTickQuestion = observer(({ prompt }: { prompt: EarlyTickPrompt }) => (
  <Question
    visible={prompt.isOpen}
    title={prompt.title}
    text={prompt.text}
    yes={translations.log_early}
    other={[
      prompt.previousDose ? { text: prompt.previousDoseLabel, onPress: prompt.logPreviousDose } : [],
      prompt.canSkip ? { text: translations.skip_button, onPress: prompt.skipDose, isQuiet: true } : [],
    ].flat()}
    onYes={prompt.logReminder}
    onClose={prompt.close}
  />
));

const snoozeMinutes = [5, 10, 15, 20, 25, 30];

export const ReminderSnoozeSheet = observer(({ model }: { model: TodayModel }) => (
  <SnoozeSheet
    visible={model.reminderToSnooze !== null}
    onClose={() => model.setReminderToSnooze(null)}
    choices={snoozeMinutes}
    onChoose={model.snooze}
  />
));

/** Selects any day. The week strip only swipes to the next or previous week. */
export const CalendarSheet = observer(({ model }: { model: TodayModel }) => (
  <Sheet
    visible={model.isCalendarOpen}
    onClose={() => model.setCalendarOpen(false)}
    label={translations.today_choose_day}
    action={<Button kind="quiet" text={translations.select_today} onPress={model.goToToday} />}
  >
    <Calendar value={model.selectedDay} onChange={model.selectDay} />
  </Sheet>
));
