import { View } from 'react-native';
import { IconButton } from '@/components/buttons/Button';
import { Row } from '@/components/lists/Row';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { parseTime } from '@/domain/basics/dates';
import type { Appointment } from '@/domain/records/healthRecords/appointment';
import { clockText } from '@/i18n/clock';
import { dateText, fullDateText, shortMonthName } from '@/i18n/dates';
import { dayAndTimeText } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { openDirections } from '@/platform/directions';
import type { ListedAppointment } from './splitAppointments';

interface AppointmentRowProps extends ListedAppointment {
  /** The patient and the helper, such as "for Karl · with Tom". */
  people: string;
  /** Called when the row is tapped. Missing if the appointment is read-only. */
  onOpen?: (appointment: Appointment) => void;
}

const halfYearMs = 183 * 24 * 60 * 60_000;

/**
 * Returns the time for the row. The tile beside it shows the day without its year, so dates more than
 * half a year away are written in full.
 */
function appointmentTimeText(time: Date, isToday: boolean): string {
  const isWithinHalfYear = Math.abs(time.getTime() - Date.now()) < halfYearMs;
  return dayAndTimeText(isToday ? translations.today : !isWithinHalfYear && dateText(time), clockText(time));
}

/** An appointment in the list. If it has a location, a button shows the way there. */
export function AppointmentRow(props: AppointmentRowProps) {
  const { appointment, isToday, isUpcoming, people, onOpen } = props;
  const { title = '', appt_time, notes } = appointment;
  const location = appointment.location?.trim();
  const time = parseTime(appt_time!);
  const state = [appointmentTimeText(time, isToday), people].filter(Boolean).join(' · ');
  // An empty line sets the user's questions apart from time and place.
  const detail = [location, notes && `\n${notes}`].filter(Boolean).join('\n');
  return (
    <Row
      whole
      name={title}
      state={state}
      detail={detail}
      label={[title, fullDateText(time), state, location, notes].filter(Boolean).join(', ')}
      tile={<DayTile time={time} isNext={isToday && isUpcoming} />}
      onPress={onOpen && (() => onOpen(appointment))}
      control={
        location && (
          <IconButton
            on="tint"
            icon="place"
            label={`${translations.profile_map}: ${location}`}
            onPress={() => void openDirections(location)}
          />
        )
      }
    />
  );
}

interface DayTileProps {
  time: Date;
  /** True for an upcoming appointment of today, which is highlighted. */
  isNext: boolean;
}

/** The day of the appointment, such as "JUN 3". */
function DayTile({ time, isNext }: DayTileProps) {
  const styles = useStyles();
  return (
    <View aria-hidden style={[styles.tile, isNext && styles.next]}>
      <AppText type="caption" color={isNext ? 'onAccent' : 'link'}>
        {shortMonthName(time)}
      </AppText>
      <AppText type="row" color={isNext ? 'onAccent' : undefined}>
        {time.getDate()}
      </AppText>
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, size, tint }) => ({
  tile: {
    width: size.tile,
    minHeight: size.tile,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.tile,
    backgroundColor: tint(),
  },
  next: { backgroundColor: colors.accent },
}));
