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
import type { ListedAppointment } from './upcomingAndPast';

interface AppointmentRowProps extends ListedAppointment {
  /** "for Karl · with Tom" */
  people: string;
  /** Without it, the appointment can only be read. */
  onOpen?: (appointment: Appointment) => void;
}

/** In milliseconds. */
const halfYear = 183 * 24 * 60 * 60_000;

/** The day stands beside it, without its year: months later or earlier that has to be told. */
function whenOf(time: Date, isToday: boolean): string {
  const isNear = Math.abs(time.getTime() - Date.now()) < halfYear;
  return dayAndTimeText(isToday ? translations.today : !isNear && dateText(time), clockText(time));
}

/** An appointment with all that one has to know on the way there. */
export function AppointmentRow(props: AppointmentRowProps) {
  const { appointment, isToday, isAhead, people, onOpen } = props;
  const { title = '', appt_time, notes } = appointment;
  const location = appointment.location?.trim();
  const time = parseTime(appt_time!);
  const state = [whenOf(time, isToday), people].filter(Boolean).join(' · ');
  const detail = [location, notes].filter(Boolean).join('\n');
  return (
    <Row
      whole
      name={title}
      state={state}
      detail={detail}
      label={[title, fullDateText(time), state, location, notes].filter(Boolean).join(', ')}
      tile={<DayTile time={time} isNext={isToday && isAhead} />}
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
  /** It is still to come today: nobody is to miss it. */
  isNext: boolean;
}

/** "JUN 3" */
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
