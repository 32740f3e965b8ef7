import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { Component, useEffect } from 'react';
import { Animated, View } from 'react-native';
import { Button, ButtonRow, IconButton, TextButton } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { EmptyState } from '@/components/lists/EmptyState';
import { MarkCircle } from '@/components/buttons/MarkCircle';
import { animateTo, useAnimated } from '@/components/look/motion';
import { Question } from '@/components/sheets/Question';
import { reminderNames } from '@/components/schedule/reminderNames';
import { ReminderTile } from '@/components/schedule/ReminderTile';
import { ReminderValueInput } from '@/components/schedule/ReminderValueInput';
import { Row } from '@/components/lists/Row';
import { SelfHarmHelp } from '@/components/lists/SelfHarmHelp';
import type { Navigation, StackNavigation } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import { Sheet } from '@/components/sheets/Sheet';
import { UnsavedChanges } from '@/components/sheets/UnsavedChanges';
import { snoozeText, SnoozeSheet } from '@/components/times/SnoozeSheet';
import { themedStyles } from '@/components/look/theme';
import { dayOf, parseTime } from '@/domain/basics/dates';
import { reminderKey } from '@/domain/reminders/reminderState';
import { isCallForHelp, valueKindOf } from '@/domain/reminders/enteredValue';
import { reminderName } from '@/domain/reminders/reminderTexts';
import { recordKindOf, type DayReminder, type MedicationOccurrence } from '@/domain/records/dayReminders';
import { getAnsweredValue } from '@/domain/today/loggedValue';
import { describeReminder } from '@/domain/today/rowState';
import translations, { fill } from '@/i18n/translations';
import { dueTimeText } from '@/i18n/relativeTimes';
import { appState } from '@/platform/appState';
import { logBook } from '@/services/logBook';
import GlobalStore from '@/store/GlobalStore';
import { withWaterUnit, changeReminderUnit, unitsOf } from '@/store/units';
import { AnnouncedReminders, opensScreen } from './NotificationHandlerModel';

const snoozeMinutes = [1, 5, 10, 15, 20, 25, 30, 35, 40, 45, 60, 120, 180];

/**
 * The page of a pressed notification. Its reminders can be ticked, skipped or snoozed, one by one or all
 * at once.
 */
class NotificationHandler extends Component<{ navigation: StackNavigation }> {
  announced = new AnnouncedReminders(this.props.navigation);
  private stopWatching?: () => void;

  componentDidMount() {
    // Close the page before the user returns hours later: “All done here” would hide reminders due since then.
    this.stopWatching = appState.watch(() => {
      if (appState.isOffScreen() && this.props.navigation.isFocused()) this.announced.closeIfEmpty();
    });
  }
  componentWillUnmount() {
    this.stopWatching?.();
  }

  render() {
    const { announced } = this;
    const { rows, takenDoses, keysShowingPlan } = announced;
    const all = [...rows, ...takenDoses];
    return (
      <Screen
        back
        title={translations.notification_header}
        subtitle={all.length > 0 ? dueTimeText(parseTime(all[0].time)) : undefined}
        actions={
          rows.length > 1 && (
            <IconButton icon="more" label={translations.more} onPress={() => announced.setMenuOpen(true)} />
          )
        }
        action={
          rows.length === 0 ? (
            <ContinueButtons {...this.props} {...{ announced }} />
          ) : (
            (rows.length === 1 || announced.canTakeAll) && <TakeButton announced={announced} />
          )
        }
      >
        {rows.map((reminder) => {
          const key = reminderKey(reminder);
          return (
            <ReminderCard key={key} isPlanShown={keysShowingPlan.has(key)} {...{ reminder, announced }} />
          );
        })}
        {takenDoses.length > 0 && <TakenDosesCard reminders={takenDoses} {...{ keysShowingPlan }} />}
        {rows.length === 0 && (
          <EmptyState
            {...(GlobalStore.mayCheer()
              ? { emoji: '🎉', title: translations.reminder_alert_title }
              : { icon: 'check' as const })}
            subTitle={
              announced.nextTimeIndex > 0
                ? translations.reminder_alert_message
                : translations.reminder_alert_message_1
            }
          />
        )}
        <AllRemindersSheet announced={announced} />
        <SnoozeSheet
          visible={announced.reminderToSnooze !== null}
          onClose={() => announced.setReminderToSnooze(null)}
          choices={snoozeMinutes}
          onChoose={(minutes) => announced.snooze(minutes * 60_000)}
        />
        <UnfeltQuestion announced={announced} />
        <UnsavedValues announced={announced} />
      </Screen>
    );
  }
}
export default observer(NotificationHandler);

interface PartProps {
  announced: AnnouncedReminders;
}

const TakeButton = observer(({ announced }: PartProps) => {
  const { rows, take, takeAll } = announced;
  if (rows.length > 1) return <Button text={translations.Mark_All_As_Taken} onPress={takeAll} />;
  const [onlyRow] = rows;
  return <Button text={takeLabel(onlyRow)} onPress={() => take(onlyRow)} />;
});

/** Returns what the reminder's button does: "Open", "Log now", "Save" or "Taken". */
function takeLabel(reminder: DayReminder): string {
  if (recordKindOf(reminder)) return translations.open;
  if (opensScreen(reminder)) return translations.today_log_now;
  return valueKindOf(reminder) ? translations.save : translations.taken_button;
}

const ContinueButtons = observer(({ announced, navigation }: PartProps & { navigation: Navigation }) => (
  <ButtonRow>
    <Button kind="quiet" text={translations.close} onPress={() => navigation.goBack()} style={{ flex: 1 }} />
    <Button text={translations.continue} onPress={announced.openNext} style={{ flex: 1 }} />
  </ButtonRow>
));

/** Slides a row to the side once its tick is full. */
function SlideAway({ isLeaving, children }: { isLeaving: boolean; children: React.ReactNode }) {
  const away = useAnimated(0);
  useEffect(() => {
    const motion = isLeaving
      ? Animated.sequence([Animated.delay(200), animateTo(away, 1)])
      : animateTo(away, 0, { duration: 0 });
    motion.start();
    return () => motion.stop();
  }, [away, isLeaving]);
  const translateX = away.interpolate({ inputRange: [0, 1], outputRange: [0, 80] });
  const opacity = away.interpolate({ inputRange: [0, 1], outputRange: [1, 0] });
  return <Animated.View style={{ opacity, transform: [{ translateX }] }}>{children}</Animated.View>;
}

interface ReminderCardProps extends PartProps {
  reminder: DayReminder;
  /** Shows the plan's name in the row. */
  isPlanShown: boolean;
}

const ReminderCard = observer(({ reminder, isPlanShown, announced }: ReminderCardProps) => {
  const styles = useStyles();
  const key = reminderKey(reminder);
  const { name, spoken, showsPlan } = reminderNames(reminder, isPlanShown);
  const problem = announced.problems[key];
  return (
    <SlideAway isLeaving={announced.isLeaving(reminder)}>
      <Card>
        <Row
          name={name}
          state={describeReminder(withWaterUnit(reminder), {
            showsPlan,
            others: GlobalStore.otherDosesOf(reminder),
            isOver: dayOf(reminder.time) < GlobalStore.today,
          })}
          wholeState
          tile={<ReminderTile reminder={reminder} />}
          control={
            opensScreen(reminder) ? (
              <IconButton
                on="bare"
                icon="next"
                label={`${spoken}: ${takeLabel(reminder)}`}
                onPress={() => announced.take(reminder)}
              />
            ) : (
              <MarkCircle
                on={announced.isLeaving(reminder)}
                label={`${spoken}: ${takeLabel(reminder)}`}
                onPress={() => announced.take(reminder)}
              />
            )
          }
        />
        {reminder.reminder_type === 'plan_reminder' && valueKindOf(reminder) && (
          <View style={styles.value}>
            <ReminderValueInput
              reminder={reminder}
              entered={announced.enteredValues[key] ?? {}}
              problem={problem && translations[problem]}
              onChange={(entered) => announced.setValue(reminder, entered)}
              onUnit={(unit) => changeReminderUnit(unit, reminder)}
            />
            {isCallForHelp(reminder, announced.enteredValues[key]) && <SelfHarmHelp />}
          </View>
        )}
        <View style={styles.choices}>
          <TextButton
            text={translations.skip_button}
            label={`${translations.skip_button}: ${spoken}`}
            color="label"
            onPress={() => announced.skip(reminder)}
          />
          <TextButton
            icon="clock"
            color="label"
            text={translations.Snooze}
            label={`${translations.Snooze}: ${spoken}`}
            onPress={() => announced.setReminderToSnooze(reminder)}
          />
        </View>
      </Card>
    </SlideAway>
  );
});

/** Lists the doses that were already taken elsewhere, so that nobody takes or gives them again. */
const TakenDosesCard = observer(
  ({
    reminders,
    keysShowingPlan,
  }: {
    reminders: MedicationOccurrence[];
    keysShowingPlan: ReadonlySet<string>;
  }) => (
    <Card>
      {reminders.map((reminder) => {
        const key = reminderKey(reminder);
        const { name, showsPlan } = reminderNames(reminder, keysShowingPlan.has(key));
        return (
          <Row
            key={key}
            done
            wholeState
            name={name}
            state={describeReminder(reminder, {
              value: getAnsweredValue(logBook, reminder, unitsOf()),
              showsPlan,
              others: GlobalStore.otherDosesOf(reminder),
            })}
            tile={<ReminderTile reminder={reminder} />}
          />
        );
      })}
    </Card>
  ),
);

const AllRemindersSheet = observer(({ announced }: PartProps) => (
  <Sheet
    visible={announced.isMenuOpen}
    onClose={() => announced.setMenuOpen(false)}
    label={translations.more}
    flush
  >
    {announced.canTakeAll && (
      <Row icon="checkAll" name={translations.Mark_All_As_Taken} onPress={announced.takeAll} />
    )}
    <Row icon="clock" name={translations.Snooze_All} state={snoozeText(10)} onPress={announced.snoozeAll} />
    <Row icon="forward" name={translations.Skip_All} onPress={announced.skipAll} />
  </Sheet>
));

/**
 * Asks whether to save the entered values when the user leaves the page. Doesn't ask below a step that was opened from
 * here: the question would be hidden, and the step couldn't be left.
 */
const UnsavedValues = ({ announced }: PartProps) => useIsFocused() && <UnsavedChanges of={announced} />;

const UnfeltQuestion = observer(({ announced }: PartProps) => {
  const { unfeltSymptom } = announced;
  return (
    <Question
      mustAnswer
      visible={unfeltSymptom !== null}
      title={translations.check_in_missing_title}
      text={
        unfeltSymptom
          ? fill(translations.check_in_missing_message_1, { name: reminderName(unfeltSymptom) })
          : undefined
      }
      no={translations.edit_1}
      yes={translations.save_unfelt}
      onYes={() => unfeltSymptom && announced.saveUnfelt(unfeltSymptom)}
      onClose={() => announced.setUnfeltSymptom(null)}
    />
  );
});

const useStyles = themedStyles(({ space }) => ({
  value: { paddingHorizontal: space.l, paddingBottom: space.l },
  choices: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    marginTop: -space.s,
    paddingHorizontal: space.m,
  },
}));
