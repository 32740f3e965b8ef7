/*
 * Renders the time of the open check-in between two day buttons, and opens a sheet to pick another
 * date and time. The time is read from `GlobalStore.checkIn`, so a change there renders the card
 * again; the card itself holds whether the sheet is open. The day buttons and the sheet both wrap
 * their change in a function and hand it to `moveCheckIn`, which decides on the toast and passes
 * the function on to the store.
 */
import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { Card } from '@/components/look/Card';
import { DateTimeSheet } from '@/components/times/DateTimeSheet';
import { PreviousNext } from '@/components/buttons/PreviousNext';
import { minWidthForWeekdays, useIsNarrow } from '@/components/look/Flanked';
import { Press } from '@/components/buttons/Press';
import { useMinute } from '@/components/pages/useMinute';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { showToast } from '@/components/sheets/Toast';
import { addDays, dayOf, parseTime, timeText } from '@/domain/basics/dates';
import { clockText } from '@/i18n/clock';
import { capitalize, fullDateText, weekdayDateText } from '@/i18n/dates';
import { dayAndTimeText } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

/** Shows the time of the check-in, with buttons for the previous and the next day. */
export const DateCard = observer(function DateCard() {
  const styles = useStyles();
  const [isOpen, setOpen] = useState(false);
  const { checkIn } = GlobalStore;
  // The day of this time decides whether there is a next day: with 2026-05-22 as today, 2026-05-21
  // can move forward, but 2026-05-22 can't.
  const { time } = checkIn;
  // The value isn't shown. It is a dependency of the effect below, so that a new minute runs
  // `updateTime` again.
  const minute = useMinute();
  // An empty check-in that was left open overnight gets the present time.
  useEffect(() => checkIn.updateTime(), [checkIn, minute]);
  const maxLines = useIsNarrow(minWidthForWeekdays) ? 3 : 1;
  /**
   * Moves the check-in. If it has new entries, a toast says that they stay on their day. Those of a saved log
   * move with it.
   */
  const moveCheckIn = (change: () => void) => {
    // Decided before the change runs, so the toast depends on the check-in as it was before the
    // move.
    if (checkIn.hasEntries && !checkIn.isEdit) showToast(translations.toast_journal, { kind: 'info' });
    GlobalStore.moveCheckIn(change);
  };
  const handleChoose = (chosen: Date, shownTime: Date) => {
    setOpen(false);
    // Passes the time that the sheet showed along with the chosen one, both as time texts.
    moveCheckIn(() => checkIn.setTime(timeText(chosen), timeText(shownTime)));
  };
  // A time text begins with its four-digit year. In 2026, a time in 2026 gets the text with the
  // weekday, one in 2025 the full date.
  const isThisYear = time.slice(0, 4) === GlobalStore.today.slice(0, 4);
  const day = capitalize(isThisYear ? weekdayDateText(time) : fullDateText(time));
  const clock = dayAndTimeText(relativeDayName(dayOf(time)), clockText(parseTime(time)));
  return (
    <Card>
      <View style={styles.card}>
        <PreviousNext
          previousLabel={translations.checkin_day_before}
          nextLabel={translations.checkin_day_after}
          period={day}
          hasNext={dayOf(time) < GlobalStore.today}
          onMove={(step) => moveCheckIn(() => checkIn.moveDay(step))}
        >
          <Press
            aria-label={`${day}, ${clock}. ${translations.checkintime}`}
            onPress={() => setOpen(true)}
            style={styles.time}
          >
            <AppText type="row" numberOfLines={maxLines} style={styles.text}>
              {day}
            </AppText>
            <AppText type="note" numberOfLines={maxLines} style={styles.text}>
              {clock}
            </AppText>
          </Press>
        </PreviousNext>
      </View>
      <DateTimeSheet
        visible={isOpen}
        close={() => setOpen(false)}
        onComplete={handleChoose}
        text={translations.checkintime}
        date={parseTime(time)}
        maximumDate={new Date()}
        showToday
      />
    </Card>
  );
});

/** Returns "Today", "Yesterday" or "Tomorrow"; empty for other days. */
function relativeDayName(day: string): string {
  // With 2026-05-22 as today, 2026-05-21 gives yesterday's name, 2026-05-23 tomorrow's, and
  // 2026-05-20 an empty text.
  const { today } = GlobalStore;
  if (day === today) return translations.today;
  if (day === addDays(today, -1)) return translations.today_yesterday;
  return day === addDays(today, 1) ? translations.tomorrow : '';
}

const useStyles = themedStyles(({ size, space }) => ({
  card: { padding: space.xs },
  time: { flex: 1, minHeight: size.touch, alignItems: 'center', justifyContent: 'center' },
  text: { textAlign: 'center' },
}));
