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
import { describeReminder } from '@/domain/today/rowState';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { withWaterUnit } from '@/store/units';
import type { TodayModel } from './TodayModel';

interface ReminderRowProps {
  reminder: DayReminder;
  isDone: boolean;
  canSnooze: boolean;
  /** False if the reminder can't be answered on this day. */
  hasCircle: boolean;
  /** Pressing the row opens a screen, and only the circle ticks the reminder. Otherwise the whole row ticks it. */
  canOpen: boolean;
  /** Names the plan: another plan has the same reminder. */
  showsPlan: boolean;
  /** The logged value, or the amount that was taken. */
  value?: string;
  /** The day's value from another plan: "Last time: 71.5 kg, 4:34 PM (Heart)". */
  otherPlanValue?: string;
  /** Other doses of the same medication. */
  others?: OtherDoses;
  /** "3 left", if the medication needs a refill. */
  refill?: string;
  model: TodayModel;
}

const ReminderRowContent = observer((props: ReminderRowProps) => {
  const { reminder, isDone, canSnooze, hasCircle, canOpen, model, refill, ...facts } = props;
  const { otherPlanValue } = facts;
  const styles = useStyles();
  const { name, spoken, showsPlan } = reminderNames(reminder, facts.showsPlan);
  const isSkipped = !isDone && GlobalStore.isSkipped(reminder);
  // Without a log entry, there is nothing to delete.
  const cannotUntick = isDone && reminder.reminder_type === 'stack_reminder' && !reminder.last_taken;
  const handlePress = cannotUntick ? undefined : () => void model.handleCirclePress(reminder);
  const circle = (
    <MarkCircle on={isDone} label={`${spoken}: ${translations.completed}`} onPress={handlePress} />
  );
  return (
    <>
      <Row
        name={name}
        state={describeReminder(withWaterUnit(reminder), {
          ...facts,
          showsPlan,
          isSkipped,
          isOver: model.isPast,
        })}
        wholeState={reminder.reminder_type === 'supp_reminder' || Boolean(otherPlanValue)}
        tile={<ReminderTile reminder={reminder} />}
        badge={refill}
        badgeTone="attention"
        done={isDone}
        {...(canOpen
          ? {
              onPress: () => model.openReminder(reminder as PlanOccurrence, true),
              control: hasCircle && circle,
            }
          : hasCircle && { mark: isDone, onPress: handlePress })}
      />
      {canSnooze && (
        <View style={styles.later}>
          <TextButton
            icon="clock"
            text={translations.Snooze}
            label={`${translations.Snooze}: ${spoken}`}
            onPress={() => model.setReminderToSnooze(reminder)}
          />
        </View>
      )}
    </>
  );
});

/** Compares by value: each log entry creates all reminder objects anew, and only the changed row should render. */
export const ReminderRow = memo(ReminderRowContent, compareStructural);

const useStyles = themedStyles(({ size, space }) => ({
  // Aligned with the row's text.
  later: { alignItems: 'flex-start', marginTop: -space.m, marginLeft: size.tile + 2 * space.m - 2 },
}));
