/*
 * Edits activities or therapies of a plan, with the texts and the catalogue picked by `kind`. The
 * parameters decide the way: without a `tracker_id` several new items are collected in `NewItems`,
 * with one a single `ItemDraft` is changed. Both ways end in the same `MoveFields` for a draft.
 */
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
import { moves, newMove, readsMiles, type MoveKind } from './kinds';
import { MoveFields } from './MoveFields';
import { ToExercises } from './ToExercises';

interface MoveProps {
  kind: MoveKind;
  params: ItemParams;
}

/**
 * Functions, so that the texts are looked up at each call and not once when the module loads.
 */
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

/** Activities or therapies of a plan: several new ones at once, or a known one to change. */
export const MoveEditor = (props: MoveProps) =>
  props.params.tracker_id === undefined ? <NewMoves {...props} /> : <KnownMove {...props} />;

const namesOf = (kind: MoveKind): ItemNames => ({
  catalogue: moves[kind].catalogue(),
  source: moves[kind].source,
  placeholder: textsOf[kind]().placeholder,
  getFields: newMove,
});

const NewMoves = observer(({ kind, params }: MoveProps) => {
  // Created once per mounted screen. Made anew at each render, it would lose what was already
  // entered.
  const [items] = useState(() => new NewItems(kind, params));
  // For therapies this is `false`, which draws nothing.
  const control = kind === 'activity' && <ToExercises planId={items.plan?.key} opener="AddActivity" />;
  return (
    <NewItemsEditor items={items} title={textsOf[kind]().add} names={{ ...namesOf(kind), control }}>
      {(draft) => <MoveFields draft={draft} />}
    </NewItemsEditor>
  );
});

/** What was logged: its numbers, else how long it took. */
const sayLast = (entry: LoggedRow) => ({
  text: formatActivity(entry, readsMiles()) || formatDuration(entry) || translations.completed,
  isLong: (entry.sets ?? []).some(isFilledSet),
});

const KnownMove = observer(({ kind, params }: MoveProps) => {
  // The initial function runs only on the first render, so later parameters don't replace a draft
  // that is being edited.
  const [draft] = useState(() => new ItemDraft(kind, params));
  const texts = textsOf[kind]();
  return (
    <ItemEditor
      draft={draft}
      title={texts.edit}
      names={namesOf(kind)}
      shareSource={`add_${kind}`}
      texts={texts}
      formatLastEntry={sayLast}
      fromTracker={params.fromTracker}
    >
      <MoveFields draft={draft} />
    </ItemEditor>
  );
});
