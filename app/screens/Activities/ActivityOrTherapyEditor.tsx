import { observer } from 'mobx-react';
import { useState } from 'react';
import { ItemDraft } from '@/components/planItem/ItemDraft';
import { ItemEditor } from '@/components/planItem/ItemEditor';
import type { ItemNames } from '@/components/planItem/NameField';
import { NewItems } from '@/components/planItem/NewItems';
import { NewItemsEditor } from '@/components/planItem/NewItemsEditor';
import type { ItemParams } from '@/domain/catalogues/route';
import { formatActivity, isFilledSet, formatDuration } from '@/domain/logs/activities';
import type { LoggedRow } from '@/domain/logs/loggedLists';
import translations from '@/i18n/translations';
import { catalogues, createDefaultFields, usesMiles, type ActivityOrTherapy } from './activityOrTherapy';
import { ActivityOrTherapyFields } from './ActivityOrTherapyFields';
import { ExerciseLibraryButton } from './ExerciseLibraryButton';

interface EditorProps {
  kind: ActivityOrTherapy;
  params: ItemParams;
}

const textsOf = {
  activity: () => ({
    add: translations.addactivity,
    edit: translations.editactivity,
    placeholder: translations.activitysearchplaceholder,
    added: translations.activity_added,
    saved: translations.activity_updated,
    deleted: translations.activity_deleted,
  }),
  therapy: () => ({
    add: translations.addtherapy,
    edit: translations.edittherapy,
    placeholder: translations.therapysearchplaceholder,
    added: translations.therapy_added,
    saved: translations.therapy_updated,
    deleted: translations.therapy_deleted,
  }),
};

/** The screen that adds several activities or therapies to a plan, or edits one. */
export const ActivityOrTherapyEditor = (props: EditorProps) =>
  props.params.tracker_id === undefined ? <NewItemsPage {...props} /> : <EditItemPage {...props} />;

const createNameOptions = (kind: ActivityOrTherapy): ItemNames => ({
  catalogue: catalogues[kind].items(),
  source: catalogues[kind].source,
  placeholder: textsOf[kind]().placeholder,
  getFields: createDefaultFields,
});

const NewItemsPage = observer(({ kind, params }: EditorProps) => {
  const [items] = useState(() => new NewItems(kind, params));
  const control = kind === 'activity' && (
    <ExerciseLibraryButton planId={items.plan?.key} opener="AddActivity" />
  );
  return (
    <NewItemsEditor items={items} title={textsOf[kind]().add} names={{ ...createNameOptions(kind), control }}>
      {(draft) => <ActivityOrTherapyFields draft={draft} />}
    </NewItemsEditor>
  );
});

/** Returns the values of the last entry, or else its duration. */
const formatLastEntry = (entry: LoggedRow) => ({
  text: formatActivity(entry, usesMiles()) || formatDuration(entry) || translations.completed,
  isLong: (entry.sets ?? []).some(isFilledSet),
});

const EditItemPage = observer(({ kind, params }: EditorProps) => {
  const [draft] = useState(() => new ItemDraft(kind, params));
  const texts = textsOf[kind]();
  return (
    <ItemEditor
      draft={draft}
      title={texts.edit}
      names={createNameOptions(kind)}
      shareSource={`add_${kind}`}
      texts={texts}
      formatLastEntry={formatLastEntry}
      fromTracker={params.fromTracker}
    >
      <ActivityOrTherapyFields draft={draft} />
    </ItemEditor>
  );
});
