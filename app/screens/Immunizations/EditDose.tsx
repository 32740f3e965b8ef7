import { observer } from 'mobx-react';
import { useState } from 'react';
import type { ScreenProps, StackNavigation } from '@/components/pages/navigation';
import { RecordEditor } from '@/components/records/RecordEditor';
import { displayName } from '@/domain/catalogues/displayName';
import { patientName, peopleText } from '@/domain/records/recordPeople';
import { dateText } from '@/i18n/dates';
import { joinWithCommas } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { DoseDraft } from './DoseDraft';
import { DoseFields } from './DoseFields';

interface Props extends ScreenProps<'EditDose'> {
  navigation: StackNavigation;
}

/** Edits a dose that was given. */
function EditDose({ navigation, route }: Props) {
  const [draft] = useState(() => new DoseDraft({ id: route.params.id }));
  const name = displayName(draft.record.immun_name);
  return (
    <RecordEditor
      draft={draft}
      icon="calendar"
      title={name || translations.immunizations}
      subtitle={peopleText(patientName(draft.record, GlobalStore.user_id, GlobalStore)) || undefined}
      name={joinWithCommas([name, draft.record.date_admin && dateText(draft.record.date_admin)])}
      texts={{
        added: translations.immunization_added,
        saved: translations.immunization_added,
        deleted: translations.archived_entry,
      }}
    >
      <DoseFields draft={draft} navigation={navigation} />
    </RecordEditor>
  );
}
export default observer(EditDose);
