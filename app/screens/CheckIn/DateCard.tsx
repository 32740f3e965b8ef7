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
import { addDays, dayOf, timeOf, timeText } from '@/domain/basics/dates';
import { clockText } from '@/i18n/clock';
import { atStart, fullDateText, weekdayText } from '@/i18n/dates';
import { dayAndTime } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

/** The time that the check-in is for, with a step to the day before and, up to today, the day after. */
export const DateCard = observer(function DateCard() {
  const styles = useStyles();
  const [isOpen, setOpen] = useState(false);
  const { checkIn } = GlobalStore;
  const { time } = checkIn;
  const minute = useMinute();
  // Whoever left an empty check-in open last evening finds one of this morning.
  useEffect(() => checkIn.updateTime(), [checkIn, minute]);
  const lines = useIsNarrow(minWidthForWeekdays) ? 3 : 1;
  /** Says what becomes of entries that are there already: those of a saved log move with it. */
  const move = (change: () => void) => {
    if (checkIn.hasEntries && !checkIn.isEdit) showToast(translations.toast_journal, { kind: 'info' });
    GlobalStore.moveCheckIn(change);
  };
  const choose = (chosen: Date, stood: Date) => {
    setOpen(false);
    move(() => checkIn.setTime(timeText(chosen), timeText(stood)));
  };
  const isThisYear = time.slice(0, 4) === GlobalStore.today.slice(0, 4);
  const day = atStart(isThisYear ? weekdayText(time) : fullDateText(time));
  const clock = dayAndTime(dayWord(dayOf(time)), clockText(timeOf(time)));
  return (
    <Card>
      <View style={styles.card}>
        <PreviousNext
          previousLabel={translations.checkin_day_before}
          nextLabel={translations.checkin_day_after}
          period={day}
          hasNext={dayOf(time) < GlobalStore.today}
          onMove={(step) => move(() => checkIn.moveDay(step))}
        >
          <Press
            aria-label={`${day}, ${clock}. ${translations.checkintime}`}
            onPress={() => setOpen(true)}
            style={styles.time}
          >
            <AppText type="row" numberOfLines={lines} style={styles.text}>
              {day}
            </AppText>
            <AppText type="note" numberOfLines={lines} style={styles.text}>
              {clock}
            </AppText>
          </Press>
        </PreviousNext>
      </View>
      <DateTimeSheet
        visible={isOpen}
        close={() => setOpen(false)}
        onComplete={choose}
        text={translations.checkintime}
        date={timeOf(time)}
        maximumDate={new Date()}
        showToday
      />
    </Card>
  );
});

function dayWord(day: string): string {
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
