/*
 * Lets the user edit the cycle settings of one plan, and saves them together. The fields don't
 * save anything themselves: they send their changes to one shared `CycleEditor`, whose merged
 * settings come back to the fields and the calendar, so the calendar previews the result. Until
 * there is a first day, the screen offers nothing but the card to enter one. Saving goes through
 * the editor, which may first ask the user about the new first day.
 */
import { observer } from 'mobx-react';
import { Component, useState } from 'react';
import { Button } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { DateTimeSheet } from '@/components/times/DateTimeSheet';
import type { ScreenProps } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import { Section } from '@/components/lists/Section';
import { Tabs } from '@/components/buttons/Tabs';
import { AppText } from '@/components/look/texts';
import { UnsavedChanges } from '@/components/sheets/UnsavedChanges';
import { dayText, parseTime } from '@/domain/basics/dates';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { CycleCalendar } from './CycleCalendar';
import { CycleEditor } from './CycleEditor';
import { FirstDayCard, FirstDayRow } from './FirstDayCard';
import { CycleLengthRows } from './CycleLengthRows';
import { CycleReminderRows } from './CycleReminderRows';

/** The screen with the cycle settings of a plan and its reminders. */
class CycleSettings extends Component<ScreenProps<'CycleSettings'>> {
  /**
   * Created once for each mounted screen, so unsaved changes survive renders. The editor binds its
   * methods, which is why `editor.change` can be handed to the length rows as it is.
   */
  editor = new CycleEditor(Number(this.props.route.params.plan_id));

  /**
   * An arrow function keeps `this` when the button calls it.
   */
  save = async () => {
    // False means that the user cancelled the question about the first day; the screen then stays
    // open with the changes intact. After a successful save the editor has already dropped its
    // changes, so nothing is unsaved when the screen goes back.
    if (await this.editor.save()) this.props.navigation.goBack();
  };

  render() {
    const { editor } = this;
    // Read from the merged settings, so a day that was just picked reveals the other fields before
    // it is saved. It is also the calendar's key: another first day mounts a new calendar, which
    // gets that day as its month.
    const { start_date: firstDay } = editor.settings;
    const reminders = <CycleReminderRows editor={editor} />;
    // The presence of `type` counts, not its value. With it, the reminders move from the end of
    // the page to just below the first day.
    const isForReminder = this.props.route.params.type !== undefined;
    return (
      <Screen
        back
        title={translations.cycle_setting}
        action={<Button text={translations.save} disabled={!editor.canSave} onPress={this.save} />}
      >
        {!firstDay ? (
          <FirstDayCard value={undefined} onChange={(start_date) => editor.change({ start_date })} />
        ) : (
          <>
            <FirstDayField editor={editor} day={firstDay} />
            {isForReminder && reminders}
            <Card padded>
              <CycleCalendar
                key={firstDay}
                cycles={editor.cycles}
                pregnancy={editor.pregnancy}
                month={firstDay}
              />
              <AppText type="note">{translations.cycle_estimate_note}</AppText>
            </Card>
            <Card>
              <CycleLengthRows lengths={editor.settings} onChange={editor.change} />
            </Card>
            <Section title={translations.cycle_track} />
            <Tabs
              label={translations.cycle_track}
              options={[
                { key: 0, label: translations.cycle_reminder_period },
                { key: 1, label: translations.cycle_reminder_ovulation },
              ]}
              value={editor.settings.track}
              onChange={(track) => editor.change({ track })}
            />
            {!isForReminder && reminders}
          </>
        )}
        <UnsavedChanges of={editor} />
      </Screen>
    );
  }
}
export default observer(CycleSettings);

/**
 * Keeps the state of the sheet out of the class. The sheet's maximum is the current date, as the
 * field asks for a period that has begun.
 */
const FirstDayField = observer(({ editor, day }: { editor: CycleEditor; day: string }) => {
  const [isOpen, setOpen] = useState(false);
  return (
    <Card>
      <FirstDayRow day={day} onPress={() => setOpen(true)} />
      <DateTimeSheet
        visible={isOpen}
        close={() => setOpen(false)}
        mode="date"
        text={translations.cycle_last_period}
        date={parseTime(day)}
        month={GlobalStore.today}
        maximumDate={new Date()}
        onComplete={(date) => {
          setOpen(false);
          // Changes only the editor. The date is turned into a day text, the form in which
          // settings are compared and which `parseTime` reads above.
          editor.change({ start_date: dayText(date) });
        }}
      />
    </Card>
  );
});
