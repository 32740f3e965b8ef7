/*
 * Shows the form in which an appointment is added, edited or copied. An AppointmentDraft made from
 * the route's parameters holds the record, its problems and the calendar switch; the fields read
 * from it and send what is typed back through `change`. The component observes the draft, so a
 * change redraws the form with the new values. The time is chosen in a sheet that its row opens,
 * and RecordEditor gets the draft as a whole.
 */
import { observer } from 'mobx-react';
import { useState } from 'react';
import { IconButton } from '@/components/buttons/Button';
import { Field } from '@/components/fields/Field';
import { Hint } from '@/components/lists/Hint';
import { Row } from '@/components/lists/Row';
import { Card } from '@/components/look/Card';
import type { ScreenProps, StackNavigation } from '@/components/pages/navigation';
import { HelperChoice, PatientChoice } from '@/components/records/PeopleChoices';
import { RecordEditor } from '@/components/records/RecordEditor';
import { DateTimeSheet } from '@/components/times/DateTimeSheet';
import { parseTime, timeText } from '@/domain/basics/dates';
import { clockText } from '@/i18n/clock';
import { capitalize, shortWeekdayDateText } from '@/i18n/dates';
import { dayAndTimeText } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { calendar } from '@/platform/calendar';
import { deviceInfo } from '@/platform/deviceInfo';
import { openAppSettings } from '@/platform/openAddress';
import { AppointmentDraft } from './AppointmentDraft';

interface Props extends ScreenProps<'AddAppointment'> {
  /**
   * Copying replaces the page, which needs a stack's navigation, so the type from ScreenProps is
   * narrowed here.
   */
  navigation: StackNavigation;
}

/** Returns how the user can allow access to the calendar in the phone's settings. */
const calendarPermissionText = () =>
  deviceInfo.platform === 'ios'
    ? translations.calendar_permission
    : translations.Settings_to_give_Permissions;

/** Adds or edits an appointment. */
function AddAppointment({ navigation, route }: Props) {
  // Made once for the life of the page: a draft created on every render would lose what was typed.
  // Later changes of the route's parameters don't reach it, so a copy needs a new page.
  const [draft] = useState(() => new AppointmentDraft(route.params));
  const [isTimeSheetOpen, setTimeSheetOpen] = useState(false);
  const { record, problems, change, isNew } = draft;
  // The time gets no default, so that a missing one can be told from a chosen one and `time`
  // becomes null.
  const { title = '', appt_time, location = '', notes = '' } = record;
  const time = appt_time ? parseTime(appt_time) : null;
  /** Opens a new appointment with the same fields, in place of this page. */
  const openCopy = () => navigation.replace('AddAppointment', { copy: route.params!.id });
  // The copy button is left out for a new appointment, and openCopy counts on that, as it reads
  // the id from the route's parameters unchecked. If access to the calendar is refused, the switch
  // stays off and the hint appears.
  return (
    <RecordEditor
      draft={draft}
      icon="calendar"
      title={isNew ? translations.addappointment : translations.edit_appointment}
      name={title}
      texts={{
        added: translations.appointment_added,
        saved: translations.appointment_updated,
        deleted: translations.appointment_archived,
      }}
      actions={!isNew && <IconButton icon="copy" label={translations.appointment_copy} onPress={openCopy} />}
    >
      <Card padded>
        <Field
          label={translations.appointment_title}
          value={title}
          onChangeText={(text) => change({ title: text })}
          error={problems.title}
          returnKeyType="done"
        />
      </Card>
      <Card>
        <Row
          icon="clock"
          name={translations.appointment_time}
          state={time ? dayAndTimeText(capitalize(shortWeekdayDateText(time)), clockText(time)) : undefined}
          problem={problems.appt_time}
          onPress={() => setTimeSheetOpen(true)}
        />
      </Card>
      <Card padded>
        <PatientChoice record={record} onChange={change} />
        <HelperChoice
          label={translations.appointment_caregiver}
          record={record}
          onChange={change}
          navigation={navigation}
        />
      </Card>
      <Card padded>
        <Field
          label={translations.appointment_location}
          value={location}
          onChangeText={(text) => change({ location: text })}
          returnKeyType="done"
        />
        <Field
          multiline
          label={translations.appointment_notes}
          value={notes}
          onChangeText={(text) => change({ notes: text })}
        />
      </Card>
      {calendar.isAvailable && (
        <Card>
          <Row
            icon="calendar"
            name={translations.appointment_calendar}
            on={draft.isInCalendar}
            onPress={() => void draft.toggleCalendar()}
          />
        </Card>
      )}
      {draft.isCalendarDenied && (
        <Hint
          tone="attention"
          text={`${translations.Permission_not_Granted}\n${calendarPermissionText()}`}
          action={{ text: translations.enable, onPress: () => void openAppSettings() }}
        />
      )}
      <DateTimeSheet
        dayFirst
        visible={isTimeSheetOpen}
        text={translations.appointment_time}
        date={time}
        close={() => setTimeSheetOpen(false)}
        onComplete={(chosen) => {
          setTimeSheetOpen(false);
          // Cuts the seconds: 14:30:47 on 2024-05-22 is kept as "2024-05-22 14:30:00". The list
          // compares and sorts these times as text, so they all need this form.
          change({ appt_time: `${timeText(chosen).slice(0, 16)}:00` });
        }}
      />
    </RecordEditor>
  );
}
export default observer(AddAppointment);
