import { observer } from 'mobx-react';
import { use, useEffect, useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { Chip } from '@/components/buttons/Chip';
import { Mistakes, MistakesContext } from '@/components/fields/mistakes';
import { SelfHarmHelp } from '@/components/lists/SelfHarmHelp';
import { Calendar } from '@/components/times/Calendar';
import { ReminderValue } from '@/components/schedule/ReminderValue';
import { Question } from '@/components/sheets/Question';
import { Sheet } from '@/components/sheets/Sheet';
import { SnoozeSheet } from '@/components/times/SnoozeSheet';
import { ScrollAreaContext } from '@/components/look/Scroller';
import { AppText } from '@/components/look/texts';
import translations from '@/i18n/translations';
import type { EarlyTouch } from './EarlyTouch';
import type { TodayDay } from './TodayDay';
import type { ValueEntry } from './ValueEntry';

/** Asks for the value of a symptom or a measurement. */
export const ValueSheet = observer(({ entry }: { entry: ValueEntry }) => {
  const [mistakes] = useState(() => new Mistakes());
  const save = () => void (mistakes.showFirst() || entry.save());
  return (
    <Sheet
      visible={entry.isOpen}
      onClose={entry.close}
      title={entry.name}
      text={entry.about}
      action={<Button text={translations.save} onPress={save} />}
    >
      {entry.callsForHelp && <HelpFirst />}
      {entry.reminder && (
        <MistakesContext value={mistakes}>
          <ReminderValue
            reminder={entry.reminder}
            entered={entry.entered}
            problem={entry.problem ? translations[entry.problem] : undefined}
            onChange={entry.enter}
            onUnit={entry.remindIn}
            onSubmit={save}
          />
        </MistakesContext>
      )}
      <Known entry={entry} />
    </Sheet>
  );
});

/** Above the scale, which then stays where the finger is. Where both have no room, as on an enlarged page, this is read first. */
function HelpFirst() {
  const scrolling = use(ScrollAreaContext);
  useEffect(() => scrolling?.list.current?.scrollTo({ y: 0, animated: false }), [scrolling]);
  return <SelfHarmHelp />;
}

/** The last value; one of today that another plan has is saved with a touch. */
const Known = observer(({ entry }: { entry: ValueEntry }) => {
  const { measured, lastTime } = entry;
  if (measured)
    return (
      // As wide as its words: it is no field.
      <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
        <Chip role="button" label={measured.words} onPress={entry.takeMeasured} />
      </View>
    );
  return lastTime ? <AppText type="note">{lastTime}</AppText> : null;
});

/** Before something is logged long before its time. */
export const EarlyQuestion = observer(({ early }: { early: EarlyTouch }) => (
  <Question
    visible={early.isOpen}
    title={early.name}
    text={early.text}
    yes={translations.log_early}
    other={[
      early.before ? { text: early.nameOfBefore, onPress: early.answerBefore } : [],
      early.canSkip ? { text: translations.skip_button, onPress: early.skip, isQuiet: true } : [],
    ].flat()}
    onYes={early.answer}
    onClose={early.close}
  />
));

/** In minutes. */
const snoozeChoices = [5, 10, 15, 20, 25, 30];

/** Puts a reminder off. */
export const LaterSheet = observer(({ day }: { day: TodayDay }) => (
  <SnoozeSheet
    visible={day.snoozing !== null}
    onClose={() => day.askForSnooze(null)}
    choices={snoozeChoices}
    onChoose={day.snooze}
  />
));

/** Any day, for those that no swipe reaches. */
export const CalendarSheet = observer(({ day }: { day: TodayDay }) => (
  <Sheet
    visible={day.isCalendarOpen}
    onClose={() => day.setCalendarOpen(false)}
    label={translations.today_choose_day}
    action={<Button kind="quiet" text={translations.select_today} onPress={day.goToToday} />}
  >
    <Calendar value={day.day} onChange={day.choose} />
  </Sheet>
));
