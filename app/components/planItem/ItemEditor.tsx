import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import type { Navigation } from '../pages/navigation';
import { IconButton } from '../buttons/Button';
import { Card } from '../look/Card';
import { CheckInIcon } from '../look/CheckInIcon';
import { Row } from '../lists/Row';
import { DeletedPage } from '../pages/DeletedPage';
import { MistakesContext } from '../fields/mistakes';
import { hasScreen } from '../pages/hasScreen';
import { Question } from '../sheets/Question';
import { SaveActions } from '../pages/SaveActions';
import { Screen } from '../pages/Screen';
import { shareScreen } from '../pages/shareScreen';
import { savedText } from '../schedule/reminderChanges';
import { sayPause } from '../schedule/sayPause';
import { showToast } from '../sheets/Toast';
import { themedStyles } from '../look/theme';
import { UnsavedChanges } from '../sheets/UnsavedChanges';
import { isScoreName } from '@/domain/catalogues/assessments';
import { itemTitle } from '@/domain/catalogues/displayName';
import { formOf } from '@/domain/planItems/itemForms';
import { trackerOfKind } from '@/domain/catalogues/trackers';
import { planName } from '@/domain/plans/planList';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { openTracker } from '@/store/openTracker';
import { DeleteItem } from './DeleteItem';
import type { ItemDraft } from './ItemDraft';
import { LastEntries, type LastEntriesProps } from './LastEntries';
import { NameField, type ItemNames } from './NameField';

interface ItemEditorProps {
  draft: ItemDraft;
  title: string;
  /** For a new item: the names to choose from. */
  names: ItemNames;
  /** Counted when a picture of the page is shared. */
  shareSource?: string;
  /** Said after a change, and after it was deleted. */
  texts: { added: string; saved: string; deleted: string };
  /** What the last entries say. */
  sayLast: LastEntriesProps['value'];
  fromTracker?: boolean;
  /** Its `ItemFields`. */
  children: React.ReactNode;
}

/** The page of a plan's item: to change it, or to make one. `NewItemsEditor` makes several at once. */
export const ItemEditor = observer(function ItemEditor(props: ItemEditorProps) {
  const { draft, title, names, shareSource, texts, sayLast, fromTracker, children } = props;
  const styles = useStyles();
  const navigation = useNavigation<Navigation>();
  const page = useRef<View>(null);
  const [asks, setAsks] = useState<'delete' | 'another' | null>(null);
  const [round, setRound] = useState(0);
  const { isNew, saved, item, kind, canSave } = draft;
  if (!isNew && !saved) return <DeletedPage title={title} icon="plan" text={translations.item_gone} />;

  const leave = () => navigation.goBack();
  /** `goOn` is what the person was about to do, where they are asked for a unit first. */
  const storeIt = async (goOn: () => unknown) => {
    const { changesTimes, saved: before } = draft;
    const isStored = await draft.save(goOn);
    if (isStored && !isNew) {
      showToast(changesTimes ? savedText(kind, before, draft.saved, texts.saved) : texts.saved);
      if (before && draft.saved && kind === 'medication') sayPause(before, draft.saved);
    }
    return isStored;
  };
  const save = async () => {
    if (!(await storeIt(save))) return;
    if (isNew) return setAsks('another');
    leave();
  };
  const remove = async () => {
    await draft.remove();
    showToast(texts.deleted);
    leave();
  };
  // What keeps a score is filled by its questionnaire.
  const tracker = trackerOfKind(isScoreName(draft.name) ? 'assessment' : kind);
  /** As it stands on this page: what was changed here is saved first. */
  const logIt = async () => {
    if (draft.canSave && !(await storeIt(logIt))) return;
    openTracker(navigation, tracker.kind, { planId: item.stack_id, itemId: saved![formOf(kind).id]! });
  };
  // Opened from the check-in, its step is right behind this page.
  const canLog = !isNew && !fromTracker && hasScreen(tracker.route);
  const isOthers = !GlobalStore.isOwnPlan(draft.plan?.key);
  // It stays in sight further down, where the doses are.
  const whose = isOthers && draft.plan ? ` (${planName(draft.plan)})` : '';
  return (
    <Screen
      back
      title={title}
      subtitle={isNew ? undefined : itemTitle(draft.kind, draft.name) + whose}
      isOthers={isOthers}
      actions={
        !isNew &&
        shareSource && (
          <IconButton
            icon="share"
            label={translations.share}
            onPress={() => void shareScreen(page, shareSource)}
          />
        )
      }
      action={
        <SaveActions
          canSave={isNew || canSave}
          onSave={save}
          onDelete={isNew ? undefined : () => setAsks('delete')}
        />
      }
    >
      {canLog && (
        <Card>
          <Row tile={<CheckInIcon />} name={translations.item_log_it} onPress={logIt} />
        </Card>
      )}
      <View ref={page} collapsable={false} style={styles.page} key={round}>
        {isNew && (
          <MistakesContext value={draft.mistakes}>
            <NameField {...names} of={draft} />
          </MistakesContext>
        )}
        {children}
        {!isNew && <LastEntries draft={draft} value={sayLast} />}
      </View>
      <DeleteItem
        visible={asks === 'delete'}
        kind={kind}
        item={saved ?? item}
        onDelete={remove}
        onClose={() => setAsks(null)}
      />
      <Question
        visible={asks === 'another'}
        title={texts.added}
        text={translations.item_add_another}
        no={translations.done}
        yes={translations.item_another}
        onNo={leave}
        onYes={() => setRound(round + 1)}
        onClose={() => setAsks(null)}
      />
      <UnsavedChanges of={draft} />
    </Screen>
  );
});

const useStyles = themedStyles(({ colors, space }) => ({
  // A picture of the page needs its ground.
  page: { gap: space.cards, backgroundColor: colors.ground },
}));
