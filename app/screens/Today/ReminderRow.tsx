import { compareStructural } from 'mobx';
import { observer } from 'mobx-react';
import { memo } from 'react';
import { View } from 'react-native';
import { TextButton } from '@/components/buttons/Button';
import { MarkCircle } from '@/components/buttons/MarkCircle';
import { reminderNames } from '@/components/schedule/reminderNames';
import { ReminderTile } from '@/components/schedule/ReminderTile';
import { Row } from '@/components/lists/Row';
import { themedStyles } from '@/components/look/theme';
import type { OtherDoses } from '@/domain/reminders/otherDoses';
import type { DayReminder, PlanOccurrence } from '@/domain/records/dayReminders';
import { stateOf } from '@/domain/today/rowState';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { asRead } from '@/store/units';
import type { TodayDay } from './TodayDay';

interface ReminderRowProps {
  reminder: DayReminder;
  isDone: boolean;
  canSnooze: boolean;
  /** Without one, nothing can be answered here. */
  hasCircle: boolean;
  /** The row leads to the tracker's screen, and the circle stands apart. */
  canOpen: boolean;
  /** It says for which plan it is. */
  showsPlan: boolean;
  /** What was logged. */
  value?: string;
  /** What another plan has of the value that it asks for. */
  measured?: string;
  /** What else was taken of the medication. */
  others?: OtherDoses;
  /** "3 left": it is time for a refill. */
  refill?: string;
  day: TodayDay;
}

const Reminder = observer((props: ReminderRowProps) => {
  const { reminder, isDone, canSnooze, hasCircle, canOpen, day, ...facts } = props;
  const { measured } = facts;
  const styles = useStyles();
  const { name, spoken, showsPlan } = reminderNames(reminder, facts.showsPlan);
  const isSkipped = !isDone && GlobalStore.isSkipped(reminder);
  // Nothing takes the mark of a whole plan back that no log keeps.
  const isFinal = isDone && reminder.reminder_type === 'stack_reminder' && !reminder.last_taken;
  const touch = isFinal ? undefined : () => void day.touch(reminder);
  const circle = <MarkCircle on={isDone} label={`${spoken}: ${translations.completed}`} onPress={touch} />;
  return (
    <>
      <Row
        name={name}
        state={stateOf(asRead(reminder), { ...facts, showsPlan, isSkipped, isOver: day.isOver })}
        wholeState={reminder.reminder_type === 'supp_reminder' || Boolean(measured)}
        tile={<ReminderTile reminder={reminder} />}
        done={isDone}
        {...(canOpen
          ? { onPress: () => day.open(reminder as PlanOccurrence, true), control: hasCircle && circle }
          : hasCircle && { mark: isDone, onPress: touch })}
      />
      {canSnooze && (
        <View style={styles.later}>
          <TextButton
            icon="clock"
            text={translations.Snooze}
            label={`${translations.Snooze}: ${spoken}`}
            onPress={() => day.askForSnooze(reminder)}
          />
        </View>
      )}
    </>
  );
});

/** A mark redraws its own row only: every reminder is made anew with each log, and compared by what it says. */
export const ReminderRow = memo(Reminder, compareStructural);

const useStyles = themedStyles(({ size, space }) => ({
  // Below the words of its row.
  later: { alignItems: 'flex-start', marginTop: -space.m, marginLeft: size.tile + 2 * space.m - 2 },
}));
