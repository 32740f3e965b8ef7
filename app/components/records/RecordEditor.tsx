import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useState } from 'react';
import type { IconName } from '../look/Icon';
import { DeletedPage } from '../pages/DeletedPage';
import type { Navigation } from '../pages/navigation';
import { SaveActions } from '../pages/SaveActions';
import { Screen } from '../pages/Screen';
import { Question } from '../sheets/Question';
import { showToast } from '../sheets/Toast';
import { UnsavedChanges } from '../sheets/UnsavedChanges';
import type { HealthRecordKind } from '@/domain/records/healthRecords';
import translations, { fill } from '@/i18n/translations';
import type { RecordDraft } from './RecordDraft';

interface RecordEditorProps {
  draft: RecordDraft<HealthRecordKind>;
  title: string;
  subtitle?: string;
  /** Shown if the record was deleted meanwhile. */
  icon: IconName;
  /** An `IconButton` in the header. */
  actions?: React.ReactNode;
  /** The record's name in the question "Delete …?" */
  name: string;
  /** The messages after each action. `ask` replaces the question "Delete …?" */
  texts: { added: string; saved: string; deleted: string; ask?: string };
  /** The fields, in cards. */
  children: React.ReactNode;
}

/**
 * The page to create, edit and delete a health record. It closes after saving, and asks before changes are
 * lost.
 */
export const RecordEditor = observer(function RecordEditor(props: RecordEditorProps) {
  const { draft, title, subtitle, icon, actions, name, texts, children } = props;
  const navigation = useNavigation<Navigation>();
  const [isAsking, setAsking] = useState(false);
  if (draft.isGone) return <DeletedPage title={title} icon={icon} text={translations.record_gone} />;

  const { isNew } = draft;
  const leaveAfter = async (written: Promise<boolean>, message: string) => {
    if (!(await written)) return;
    showToast(message);
    navigation.goBack();
  };
  return (
    <Screen
      back
      title={title}
      subtitle={subtitle}
      actions={actions}
      action={
        <SaveActions
          canSave={isNew || draft.canSave}
          onSave={() => leaveAfter(draft.save(), isNew ? texts.added : texts.saved)}
          onDelete={isNew ? undefined : () => setAsking(true)}
        />
      }
    >
      {children}
      <Question
        isDanger
        visible={isAsking}
        title={texts.ask ?? fill(translations.removedrugmsg, { name })}
        yes={translations.delete}
        onYes={() => leaveAfter(draft.remove(), texts.deleted)}
        onClose={() => setAsking(false)}
      />
      <UnsavedChanges of={draft} />
    </Screen>
  );
});
