import { observer } from 'mobx-react';
import { useState } from 'react';
import { Typeahead } from '@/components/choices/Typeahead';
import { Field } from '@/components/fields/Field';
import { Row } from '@/components/lists/Row';
import { Card } from '@/components/look/Card';
import { AppText } from '@/components/look/texts';
import type { ScreenProps } from '@/components/pages/navigation';
import { RecordEditor } from '@/components/records/RecordEditor';
import { DateTimeSheet } from '@/components/times/DateTimeSheet';
import { dayText, parseTime } from '@/domain/basics/dates';
import { displayName } from '@/domain/catalogues/displayName';
import { dateText } from '@/i18n/dates';
import { ReportListProvider } from '@/i18n/lists/providers';
import translations from '@/i18n/translations';
import { ReportDraft } from './ReportDraft';
import { ReportPages } from './ReportPages';

const createNameList = () =>
  ReportListProvider.reportsData().map(({ name }, id) => ({ id, name: displayName(name) }));

/** Screen that adds or edits a lab report: its name, date, notes and photographed pages. */
function AddReport({ route }: ScreenProps<'AddReport'>) {
  const [draft] = useState(() => new ReportDraft(route.params));
  const [names] = useState(createNameList);
  const [isDateSheetOpen, setDateSheetOpen] = useState(false);
  const { record, problems, change, isNew } = draft;
  const { date, notes } = record;
  const name = displayName(record.name);
  return (
    <RecordEditor
      draft={draft}
      icon="note"
      title={isNew ? translations.add_report : name}
      name={name}
      texts={{
        added: translations.report_added_toast,
        saved: translations.report_updated_toast,
        deleted: translations.report_archive_toast,
      }}
    >
      {isNew && (
        <Typeahead
          autoFocus={!name}
          items={names}
          source="Report"
          placeholder={translations.search_header_placeholder}
          defaultValue={name}
          onTextChange={(text) => change({ name: text })}
          onItemSelect={(item) => change({ name: item.name })}
        />
      )}
      {problems.name && (
        <AppText type="note" color="danger" role="alert">
          {problems.name}
        </AppText>
      )}
      <ReportPages draft={draft} />
      <Card>
        <Row
          icon="calendar"
          name={translations.report_date}
          state={date && dateText(date)}
          onPress={() => setDateSheetOpen(true)}
        />
      </Card>
      <Card padded>
        <Field
          multiline
          label={translations.notes}
          placeholder={translations.report_notes}
          maxLength={500}
          value={notes ?? ''}
          onChangeText={(text) => change({ notes: text })}
        />
      </Card>
      <DateTimeSheet
        visible={isDateSheetOpen}
        mode="date"
        text={translations.report_date}
        date={date ? parseTime(date) : null}
        maximumDate={new Date()}
        close={() => setDateSheetOpen(false)}
        onComplete={(day) => {
          setDateSheetOpen(false);
          change({ date: dayText(day) });
        }}
      />
    </RecordEditor>
  );
}
export default observer(AddReport);
