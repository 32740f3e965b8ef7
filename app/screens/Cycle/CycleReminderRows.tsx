/*
 * Lists a switch and a time for each kind of cycle reminder. The times live in the `CycleEditor`,
 * which holds them as unsaved changes until the screen saves; only the choice of the open row is
 * kept here. Switching on, or tapping a row that is off, sets the default time and opens its
 * wheels, and turning the wheels writes the new time back to the editor.
 */
import { observer } from 'mobx-react';
import { Fragment, useState } from 'react';
import { Card } from '@/components/look/Card';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { Switch } from '@/components/buttons/Switch';
import { AppText } from '@/components/look/texts';
import { PlanRemindersOffHint } from '@/components/schedule/PlanRemindersOffHint';
import { TimeWheels } from '@/components/times/TimeWheels';
import { dayText, parseTime, timeText } from '@/domain/basics/dates';
import { displayName } from '@/domain/catalogues/displayName';
import { cycleReminderKinds, type CycleReminderKind } from '@/domain/reminders/cycleReminders';
import { clockText } from '@/i18n/clock';
import translations from '@/i18n/translations';
import type { CycleEditor } from './CycleEditor';

/**
 * Needs the form HH:MM, because the rows put it after a day and parse the result.
 */
const defaultTime = '20:00';

/** The reminders of the day before a phase of the cycle, with their times. */
export const CycleReminderRows = observer(({ editor }: { editor: CycleEditor }) => {
  // Holds a single kind, so opening the wheels of one reminder closes those of another.
  const [openKind, setOpenKind] = useState<CycleReminderKind | null>(null);
  // Without a time, the reminder is switched off.
  const setReminder = (kind: CycleReminderKind, time: string | undefined) => {
    // The key is passed even if the time is undefined. The editor spreads its changes over the
    // saved times, so an explicit undefined hides a saved time, while a missing key would let it
    // show again.
    editor.changeTimes({ [kind]: time });
    setOpenKind(time ? kind : null);
  };
  return (
    <>
      <Section title={translations.cycle_reminders} />
      <AppText type="note">{translations.cycle_reminders_info}</AppText>
      <PlanRemindersOffHint planId={editor.planId} />
      <Card>
        {cycleReminderKinds.map((kind) => {
          const time = editor.times[kind];
          // A reminder has no day, so today's is added just for parsing. The row shows only the
          // clock time, and the wheels' result is cut back to its clock part before it is stored.
          const parsedTime = time ? parseTime(`${dayText()} ${time}`) : undefined;
          const name = displayName(kind);
          // The wheels need a value, so a row whose time is gone counts as closed, whatever
          // `openKind` says.
          const isOpen = openKind === kind && !!parsedTime;
          return (
            <Fragment key={kind}>
              <Row
                name={name}
                state={parsedTime && clockText(parsedTime)}
                expanded={parsedTime && isOpen}
                onPress={() => (time ? setOpenKind(isOpen ? null : kind) : setReminder(kind, defaultTime))}
                control={
                  <Switch
                    on={!!time}
                    label={name}
                    onChange={(on) => setReminder(kind, on ? defaultTime : undefined)}
                  />
                }
              />
              {isOpen && (
                <TimeWheels
                  value={parsedTime}
                  onChange={(newTime) => editor.changeTimes({ [kind]: timeText(newTime).slice(11, 16) })}
                />
              )}
            </Fragment>
          );
        })}
      </Card>
    </>
  );
});
