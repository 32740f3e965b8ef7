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
import type { Draft } from './Draft';

interface EditPageProps {
  draft: Draft<any>;
  title: string;
  /** What is deleted. */
  name: string;
  children: React.ReactNode;
}

/** The page on which a category or a factor is changed. */
export const EditPage = observer(function EditPage({ draft, title, name, children }: EditPageProps) {
  const navigation = useNavigation<Navigation>();
  const [asks, setAsks] = useState(false);
  const leaveAfter = (done: Promise<boolean>) => done.then((isDone) => isDone && navigation.goBack());
  return (
    <Screen
      back
      title={title}
      action={
        <SaveActions
          canSave={draft.canSave}
          onSave={() => leaveAfter(draft.save())}
          onDelete={() => setAsks(true)}
        />
      }
    >
      {children}
      <RemoveQuestion
        name={asks ? name : null}
        subject={draft.row}
        onYes={() => leaveAfter(draft.remove())}
        onClose={() => setAsks(false)}
      />
      <UnsavedChanges of={draft} />
    </Screen>
  );
});

interface RemoveQuestionProps {
  /** What is to go; none while nobody asks. */
  name: string | null;
  subject: FactorCategory | CatalogueFactor | null;
  onYes: () => unknown;
  onClose: () => void;
}

export const RemoveQuestion = ({ name, subject, onYes, onClose }: RemoveQuestionProps) => (
  <Question
    mustAnswer
    isDanger
    visible={name !== null}
    title={fill(translations.removedrugmsg, { name: name ?? '' })}
    text={[
      translations.factor_remove_text,
      subject && findFactorReminders(records, subject).length > 0 && translations.factor_remove_reminders,
    ]
      .filter(Boolean)
      .join(' ')}
    no={translations.cancel}
    yes={translations.delete}
    onYes={onYes}
    onClose={onClose}
  />
);

/** Removed on another phone, or by an old link. */
export const Gone = ({ title }: { title: string }) => (
  <DeletedPage title={title} icon="filter" text={translations.factor_gone} />
);
