/*
 * Shows the form for a new condition, with a search field above the fields that the page of a
 * saved condition has, too. Typed and chosen names both go to `ConditionDraft.setName`, which
 * looks them up in the catalogue; the draft then supplies the record and the problems that are
 * rendered here.
 */
import { observer } from 'mobx-react';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { Typeahead, type TypeaheadHandle } from '@/components/choices/Typeahead';
import { AppText } from '@/components/look/texts';
import type { ScreenProps } from '@/components/pages/navigation';
import { RecordEditor } from '@/components/records/RecordEditor';
import translations from '@/i18n/translations';
import { listConditionChoices } from './catalogue';
import { ConditionDraft } from './ConditionDraft';
import { ConditionDescription, ConditionFields } from './ConditionFields';
import { conditionTexts } from './conditionTexts';

/** Adds a condition to a care plan. The user chooses its name from the catalogue, or types it. */
function AddCondition({ route }: ScreenProps<'AddConditionSettingsScreen'>) {
  // Made once per mounted screen. The plan from the route is therefore only a starting value.
  const [draft] = useState(() => new ConditionDraft({ plan_id: route.params?.plan_id }));
  const [choices] = useState(listConditionChoices);
  const list = useRef<TypeaheadHandle>(null);
  const { record, problems } = draft;
  // A missing or taken name is a problem, too, but the list is opened only if the text may mean
  // several listed conditions.
  const mustChoose = Boolean(problems.name) && draft.isNameAmbiguous;
  // Runs when `mustChoose` changes, so typing on while the name stays ambiguous doesn't open the
  // list again.
  useEffect(() => {
    if (mustChoose) list.current?.showList();
  }, [mustChoose]);
  return (
    <RecordEditor
      draft={draft}
      icon="pulse"
      title={translations.add_condition}
      name={record.name ?? ''}
      texts={conditionTexts()}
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
      <ConditionDescription condition={record} />
    </RecordEditor>
  );
}
export default observer(AddCondition);
