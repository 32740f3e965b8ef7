/*
 * Edits one custom diary prompt: its title in a plain field and its text in a rich text field.
 * Both write into a PromptDraft, which holds the record, its problems and the saved state, and the
 * components read everything back from it. Saving and deleting are left to the draft, and the page
 * closes only if the draft reports success. Deleting first goes through a question.
 */
import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { Card } from '@/components/look/Card';
import { Field } from '@/components/fields/Field';
import { DeletedPage } from '@/components/pages/DeletedPage';
import type { ScreenProps } from '@/components/pages/navigation';
import { Question } from '@/components/sheets/Question';
import { RichText } from '@/components/fields/RichText';
import { SaveActions } from '@/components/pages/SaveActions';
import { Screen } from '@/components/pages/Screen';
import { AppText } from '@/components/look/texts';
import { showToast } from '@/components/sheets/Toast';
import { UnsavedChanges } from '@/components/sheets/UnsavedChanges';
import { plainText } from '@/domain/basics/richText';
import translations, { fill } from '@/i18n/translations';
import { PromptDraft } from './PromptDraft';

/** The page on which the user creates, edits or deletes a custom prompt. */
function DiaryPrompts({ navigation, route }: ScreenProps<'DiaryPrompts'>) {
  // Without route params, or without an id in them, the draft is created with undefined.
  const { prompt_id } = route.params ?? {};
  // The initializer function makes the draft on the first render only. Creating it directly in the
  // body would replace it at each render and lose what was typed.
  const [draft] = useState(() => new PromptDraft(prompt_id));
  const [isConfirmingDelete, setConfirmingDelete] = useState(false);
  const { isNew, saved, record, problems } = draft;
  // This return has to stay below the useState calls, as React needs the same hooks in the same
  // order at every render.
  if (draft.isGone)
    return <DeletedPage title={translations.diaryprompt_txt} icon="note" text={translations.prompt_gone} />;
  // If the draft doesn't save, the page stays open with the input intact, and neither the toast
  // nor the navigation follows.
  const save = async () => {
    if (!(await draft.save())) return;
    showToast(translations.toast_prompt_saved);
    navigation.goBack();
  };
  // Runs only after the question was answered with yes. The delete action isn't offered at all for
  // a new prompt.
  const remove = async () => {
    if (await draft.remove()) navigation.goBack();
  };
  return (
    <Screen
      back
      title={translations.diaryprompt_txt}
      action={
        <SaveActions
          text={isNew ? translations.prompt_save : translations.prompt_update}
          canSave={isNew || draft.canSave}
          onSave={save}
          onDelete={isNew ? undefined : () => setConfirmingDelete(true)}
        />
      }
    >
      <Card padded>
        <Field
          label={translations.prompt_title}
          placeholder={translations.prompt_name}
          value={record.label ?? ''}
          onChangeText={(label) => draft.change({ label })}
          error={problems.label}
          autoCorrect={false}
          returnKeyType="done"
        />
      </Card>
      <PromptTextCard draft={draft} />
      <Question
        isDanger
        visible={isConfirmingDelete}
        title={fill(translations.removedrugmsg, { name: saved?.label ?? '' })}
        no={translations.cancel}
        yes={translations.delete}
        onYes={remove}
        onClose={() => setConfirmingDelete(false)}
      />
      <UnsavedChanges of={draft} />
    </Screen>
  );
}

export default observer(DiaryPrompts);

/**
 * An observer of its own, so it tracks the draft's text and problem itself. The problem takes the
 * free width of the line and pushes the character count to the right.
 */
const PromptTextCard = observer(({ draft }: { draft: PromptDraft }) => {
  const { desc = '' } = draft.record;
  const problem = draft.problems.desc;
  // Counts the characters of the plain text, not of the HTML, so that tags don't add to the
  // number: "<b>Hi</b>" should count as 2. The count is hidden at 0.
  const { length } = plainText(desc);
  return (
    <Card padded>
      <RichText
        value={desc}
        onChange={(html) => draft.change({ desc: html })}
        label={translations.entertextforyourentry}
        placeholder={translations.entertextforyourentry}
      />
      <View style={{ flexDirection: 'row', gap: 12 }}>
        <AppText type="note" color="danger" role={problem ? 'alert' : undefined} style={{ flex: 1 }}>
          {problem}
        </AppText>
        {length > 0 && <AppText type="note">{length}</AppText>}
      </View>
    </Card>
  );
});
