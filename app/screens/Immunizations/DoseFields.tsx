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
  /** Stands above the day, in its card. */
  children?: React.ReactNode;
}

/** When a dose was given, for whom and by whom, and when the next one is due. */
export const DoseFields = observer(({ draft, navigation, children }: DoseFieldsProps) => {
  const [asksFor, setAsksFor] = useState<'day' | 'next' | null>(null);
  const { record, problems, change, isNew, canRemind, endsReminder } = draft;
  const { date_admin, date_time, drug_brand } = record;
  const close = () => setAsksFor(null);
  const next = date_time ? parseTime(date_time) : undefined;
  return (
    <>
      <Card>
        {children}
        <Row
          icon="calendar"
          name={translations.Date_Administered}
          state={date_admin && dateText(date_admin)}
          detail={problems.date_admin ? undefined : endsReminder}
          whole
          problem={problems.date_admin}
          onPress={() => setAsksFor('day')}
        />
        {canRemind && (
          <Row
            icon="bell"
            name={next ? translations.immunity_next_dose : translations.immunity_reminder}
            state={next && dayAndTimeText(dateText(next), clockText(next))}
            onPress={() => setAsksFor('next')}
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
        visible={asksFor === 'day'}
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
        visible={asksFor === 'next'}
        time={date_time}
        close={close}
        onChange={(time) => change({ date_time: time })}
      />
    </>
  );
});
