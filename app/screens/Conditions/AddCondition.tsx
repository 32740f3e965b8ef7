import { observer } from 'mobx-react';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { Typeahead, type TypeaheadHandle } from '@/components/choices/Typeahead';
import { AppText } from '@/components/look/texts';
import type { ScreenProps } from '@/components/pages/navigation';
import { RecordEditor } from '@/components/records/RecordEditor';
import translations from '@/i18n/translations';
import { conditionChoices } from './catalogue';
import { ConditionDraft } from './ConditionDraft';
import { AboutCondition, ConditionFields } from './ConditionFields';
import { texts } from './texts';

/** A condition that joins a care plan: found in the catalogue, or typed. */
function AddCondition({ route }: ScreenProps<'AddConditionSettingsScreen'>) {
  const [draft] = useState(() => new ConditionDraft({ plan_id: route.params?.plan_id }));
  const [choices] = useState(conditionChoices);
  const list = useRef<TypeaheadHandle>(null);
  const { record, problems } = draft;
  const mustChoose = Boolean(problems.name) && draft.isOpen;
  useEffect(() => {
    if (mustChoose) list.current?.showList();
  }, [mustChoose]);
  return (
    <RecordEditor
      draft={draft}
      icon="pulse"
      title={translations.add_condition}
      name={record.name ?? ''}
      texts={texts()}
    >
      <View style={{ gap: 8 }}>
        <Typeahead
          autoFocus
          ref={list}
          source="condition"
          items={choices}
          placeholder={translations.conditons_holder}
          onTextChange={(text) => draft.setName(text)}
          onItemSelect={({ name }) => draft.setName(name, true)}
        />
        {problems.name && (
          <AppText type="note" color="danger" role="alert">
            {problems.name}
          </AppText>
        )}
      </View>
      <ConditionFields draft={draft} />
      <AboutCondition condition={record} />
    </RecordEditor>
  );
}
export default observer(AddCondition);
