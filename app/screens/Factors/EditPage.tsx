import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useState } from 'react';
import type { Navigation } from '@/components/pages/navigation';
import { DeletedPage } from '@/components/pages/DeletedPage';
import { Question } from '@/components/sheets/Question';
import { SaveActions } from '@/components/pages/SaveActions';
import { Screen } from '@/components/pages/Screen';
import { UnsavedChanges } from '@/components/sheets/UnsavedChanges';
import type { FactorCategory, CatalogueFactor } from '@/domain/catalogues/factors/catalogue';
import { findFactorReminders } from '@/domain/changes/factorReminders';
import translations, { fill } from '@/i18n/translations';
import { records } from '@/store/records';
import type { FactorDraft } from './FactorDraft';

interface EditPageProps {
  draft: FactorDraft<any>;
  title: string;
  /** The name of the category or factor, for the question before it is deleted. */
  name: string;
  children: React.ReactNode;
}

/** The page that edits a category or a factor, with its buttons to save and delete. */
export const EditPage = observer(function EditPage({ draft, title, name, children }: EditPageProps) {
  const navigation = useNavigation<Navigation>();
  const [isAsking, setAsking] = useState(false);
  const goBackAfter = (saving: Promise<boolean>) => saving.then((isDone) => isDone && navigation.goBack());
  return (
    <Screen
      back
      title={title}
      action={
        <SaveActions
          canSave={draft.canSave}
          onSave={() => goBackAfter(draft.save())}
          onDelete={() => setAsking(true)}
        />
      }
    >
      {children}
      <RemoveQuestion
        name={isAsking ? name : null}
        item={draft.row}
        onYes={() => goBackAfter(draft.remove())}
        onClose={() => setAsking(false)}
      />
      <UnsavedChanges of={draft} />
    </Screen>
  );
});

interface RemoveQuestionProps {
  /** The name of what is to be deleted. Null hides the question. */
  name: string | null;
  item: FactorCategory | CatalogueFactor | null;
  onYes: () => unknown;
  onClose: () => void;
}

export const RemoveQuestion = ({ name, item, onYes, onClose }: RemoveQuestionProps) => (
  <Question
    mustAnswer
    isDanger
    visible={name !== null}
    title={fill(translations.removedrugmsg, { name: name ?? '' })}
    text={[
      translations.factor_remove_text,
      item && findFactorReminders(records, item).length > 0 && translations.factor_remove_reminders,
    ]
      .filter(Boolean)
      .join(' ')}
    no={translations.cancel}
    yes={translations.delete}
    onYes={onYes}
    onClose={onClose}
  />
);

/** Shown if the category or factor was deleted, for example on another phone. */
export const DeletedFactorPage = ({ title }: { title: string }) => (
  <DeletedPage title={title} icon="filter" text={translations.factor_gone} />
);
