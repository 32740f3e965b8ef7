/*
 * Renders a row with a switch for each kind of cycle reminder, and wheels for the time below the
 * row that is open. The times live in the editor, where a kind without a time is switched off.
 * This component itself only remembers which row is open. Switches, row taps and wheels all write
 * back through the editor's changeTimes.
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

const usualTime = '20:00';

/** What the person wants to hear of the day before, and when. */
export const ReminderRows = observer(({ editor }: { editor: CycleEditor }) => {
  // One value for all rows, so at most one kind shows its wheels.
  const [open, setOpen] = useState<CycleReminderKind | null>(null);
  // Switching on stores the time and opens the wheels at once, so that the usual time can be
  // adjusted. Switching off stores undefined under the kind and closes whichever wheels are open.
  const switchTo = (kind: CycleReminderKind, time: string | undefined) => {
    editor.changeTimes({ [kind]: time });
    setOpen(time ? kind : null);
  };
  return (
    <>
      <Section title={translations.cycle_reminders} />
      <AppText type="note">{translations.cycle_reminders_info}</AppText>
      <PlanRemindersOffHint planId={editor.planId} />
      <Card>
        {cycleReminderKinds.map((kind) => {
          const time = editor.times[kind];
          // The editor keeps only a clock time such as "20:00", so a day is put in front for
          // parsing. The wheels' onChange cuts the clock time out again with slice(11, 16).
          const at = time ? parseTime(`${dayText()} ${time}`) : undefined;
          const name = displayName(kind);
          const isOpen = open === kind && !!at;
          return (
            <Fragment key={kind}>
              <Row
                name={name}
                state={at && clockText(at)}
                expanded={at && isOpen}
                onPress={() => (time ? setOpen(isOpen ? null : kind) : switchTo(kind, usualTime))}
                control={
                  <Switch
                    on={!!time}
                    label={name}
                    onChange={(on) => switchTo(kind, on ? usualTime : undefined)}
                  />
                }
              />
              {isOpen && (
                <TimeWheels
                  value={at}
                  onChange={(next) => editor.changeTimes({ [kind]: timeText(next).slice(11, 16) })}
                />
              )}
            </Fragment>
          );
        })}
      </Card>
    </>
  );
});
