import { observer } from 'mobx-react';
import { useState } from 'react';
import { Field } from '@/components/fields/Field';
import { Row } from '@/components/lists/Row';
import { Card } from '@/components/look/Card';
import type { StackNavigation } from '@/components/pages/navigation';
import { HelperChoice, PatientChoice } from '@/components/records/PeopleChoices';
import { DateTimeSheet } from '@/components/times/DateTimeSheet';
import { dayText, parseTime } from '@/domain/basics/dates';
import { clockText } from '@/i18n/clock';
import { dateText } from '@/i18n/dates';
import { dayAndTimeText } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import type { DoseDraft } from './DoseDraft';
import { NextDoseSheet } from './NextDoseSheet';

interface DoseFieldsProps {
  draft: DoseDraft;
  navigation: StackNavigation;
  /** Shown above the day, in the same card. */
  children?: React.ReactNode;
}

/** The fields of a dose: its day, the next dose, the patient, who gave it, and the brand. */
export const DoseFields = observer(({ draft, navigation, children }: DoseFieldsProps) => {
  const [openSheet, setOpenSheet] = useState<'day' | 'next' | null>(null);
  const { record, problems, change, isNew, canSetReminder, endedReminderText } = draft;
  const { date_admin, date_time, drug_brand } = record;
  const close = () => setOpenSheet(null);
  const nextTime = date_time ? parseTime(date_time) : undefined;
  return (
    <>
      <Card>
        {children}
        <Row
          icon="calendar"
          name={translations.Date_Administered}
          state={date_admin && dateText(date_admin)}
          detail={problems.date_admin ? undefined : endedReminderText}
          whole
          problem={problems.date_admin}
          onPress={() => setOpenSheet('day')}
        />
        {canSetReminder && (
          <Row
            icon="bell"
            name={nextTime ? translations.immunity_next_dose : translations.immunity_reminder}
            state={nextTime && dayAndTimeText(dateText(nextTime), clockText(nextTime))}
            onPress={() => setOpenSheet('next')}
          />
        )}
      </Card>
      <Card padded>
        {isNew && <PatientChoice record={record} onChange={change} />}
        <HelperChoice
          label={translations.Clinician}
          none={translations.giver_unknown}
          record={record}
          onChange={change}
          navigation={navigation}
        />
        <Field
          label={translations.brand}
          value={drug_brand ?? ''}
          onChangeText={(text) => change({ drug_brand: text })}
          autoCorrect={false}
          returnKeyType="done"
        />
      </Card>
      <DateTimeSheet
        visible={openSheet === 'day'}
        mode="date"
        text={translations.Date_Administered}
        date={date_admin ? parseTime(date_admin) : null}
        maximumDate={new Date()}
        close={close}
        onComplete={(day) => {
          close();
          change({ date_admin: dayText(day) });
        }}
      />
      <NextDoseSheet
        visible={openSheet === 'next'}
        time={date_time}
        close={close}
        onChange={(time) => change({ date_time: time })}
      />
    </>
  );
});
