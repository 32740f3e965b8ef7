/*
 * Lists appointments in two groups, upcoming and past, either the user's own from the store or
 * those of a dependent. Both kinds of rows take the same path through splitAppointments and
 * AppointmentRow; a dependent's rows just can't be opened. The current minute decides the group,
 * so an appointment changes groups while the page is open.
 */
import { observer } from 'mobx-react';
import { useState } from 'react';
import type { ScreenProps } from '@/components/pages/navigation';
import { OthersRecords } from '@/components/records/OthersRecords';
import { RecordsPage } from '@/components/records/RecordsPage';
import { findDependent } from '@/domain/records/careTeam';
import { healthRecordsIn } from '@/domain/records/healthRecords';
import { helperName, patientName, peopleText } from '@/domain/records/recordPeople';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';
import { AppointmentRow } from './AppointmentRow';
import { splitAppointments } from './splitAppointments';
import { useMinute } from '@/components/pages/useMinute';

/** The list of upcoming and past appointments, or that of another user, read-only. */
function Appointments({ navigation, route }: ScreenProps<'Appointments'>) {
  const { dependent } = route.params ?? {};
  // Created once, so that redrawing every minute keeps the same OthersRecords.
  const [others] = useState(() =>
    dependent === undefined ? undefined : new OthersRecords('appointment', dependent),
  );
  // Another user's appointments are past by the time in their time zone.
  const now = useMinute(findDependent({ dependents: GlobalStore.dependents }, dependent)?.time_zone);
  const rows = others ? others.rows : healthRecordsIn(records, 'appointment');
  // An appointment at 17:30:00 is upcoming while `now` is 17:29:00 and past once it is 17:30:00.
  const { upcoming, past } = splitAppointments(rows, now);
  // The user's own care team is left out for a dependent's list, so that names there aren't looked
  // up in the wrong team.
  const [userId, team] = others ? [dependent, undefined] : [GlobalStore.user_id, GlobalStore];
  return (
    <RecordsPage
      hasReminders
      kind="appointment"
      others={others}
      groups={[
        { title: translations.UPCOMING, data: upcoming },
        { title: translations.PAST, data: past },
      ]}
      keyOf={({ appointment }) => appointment.id}
      renderRow={(listed) => (
        <AppointmentRow
          {...listed}
          people={peopleText(
            patientName(listed.appointment, userId, team),
            helperName(listed.appointment, team),
          )}
          onOpen={others ? undefined : ({ id }) => navigation.navigate('AddAppointment', { id })}
        />
      )}
      extraData={others ? undefined : GlobalStore.caregivers}
      onAdd={() => navigation.navigate('AddAppointment')}
    />
  );
}
export default observer(Appointments);
