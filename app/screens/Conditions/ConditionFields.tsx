/*
 * Renders the editable fields that new and saved conditions share, and the catalogue's text about
 * a condition. The fields hold no copy of the values: each input goes to the draft through
 * `change`, and the observer renders the new record. Only the open state of the date sheet is kept
 * here.
 */
import { observer } from 'mobx-react';
import { useState } from 'react';
import { Field } from '@/components/fields/Field';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { Card } from '@/components/look/Card';
import { AppText } from '@/components/look/texts';
import { PlanRow } from '@/components/planItem/ItemFields';
import { DateTimeSheet } from '@/components/times/DateTimeSheet';
import { dayIn, dayText, parseTime } from '@/domain/basics/dates';
import type { Condition } from '@/domain/records/healthRecords/condition';
import { dateText } from '@/i18n/dates';
import translations from '@/i18n/translations';
import { describeCondition } from './catalogue';
import type { ConditionDraft } from './ConditionDraft';

/** The fields for the day of the diagnosis, the care plan and the notes. */
export const ConditionFields = observer(({ draft }: { draft: ConditionDraft }) => {
  const [isChoosing, setChoosing] = useState(false);
  // `change` is taken off the draft and called on its own, so it has to work without the draft as
  // `this`.
  const { record, problems, change } = draft;
  // Without a day of diagnosis, the row shows no date and the sheet gets null instead of a date to
  // start with.
  const since = dayIn(record.med_time);
  return (
    <>
      <Card>
        <Row
          icon="calendar"
          name={translations.WHEN_WERE_YOU_DIAGNOSED}
          state={since && dateText(since)}
          onPress={() => setChoosing(true)}
        />
        <PlanRow target={draft} problem={problems.stack_id} />
      </Card>
      <Card padded>
        <Field
          multiline
          maxLength={500}
          label={translations.notes}
          placeholder={translations.typenotes}
          value={record.info ?? ''}
          onChangeText={(info) => change({ info })}
        />
      </Card>
      <DateTimeSheet
        mode="date"
        visible={isChoosing}
        text={translations.WHEN_WERE_YOU_DIAGNOSED}
        date={since ? parseTime(since) : null}
        maximumDate={new Date()}
        close={() => setChoosing(false)}
        onComplete={(day) => {
          // Only this handler writes the day. Closing the sheet without a choice leaves the record
          // as it was.
          setChoosing(false);
          // Stores the day as text, without a time, as the sheet asks only for a date.
          change({ med_time: dayText(day) });
        }}
      />
    </>
  );
});

/** The catalogue's text about the condition. Nothing if it has none, as for most typed conditions. */
export function ConditionDescription({ condition }: { condition: Partial<Condition> }) {
  // Looked up from the condition that is passed in, so on a page with a draft the text follows the
  // unsaved name.
  const description = describeCondition(condition);
  if (!description) return null;
  return (
    <>
      <Section title={translations.about_condition} />
      <Card padded>
        <AppText type="body">{description}</AppText>
      </Card>
    </>
  );
}
