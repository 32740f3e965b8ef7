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
import { otherRemindersText, savedReminderText } from '../schedule/reminderChanges';
import { showLastDoseToast } from '../schedule/showLastDoseToast';
import { showPauseToast } from '../schedule/showPauseToast';
import { showToast } from '../sheets/Toast';
import { themedStyles } from '../look/theme';
import { UnsavedChanges } from '../sheets/UnsavedChanges';
import { isScoreName } from '@/domain/catalogues/assessments';
import { itemTitle } from '@/domain/catalogues/displayName';
import { formOf } from '@/domain/planItems/itemForms';
import { trackerOfKind } from '@/domain/catalogues/trackers';
import { planName } from '@/domain/plans/planList';
import { dateText } from '@/i18n/dates';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { openTracker } from '@/store/openTracker';
import { DeleteItemQuestion } from './DeleteItemQuestion';
import type { ItemDraft } from './ItemDraft';
import { LastEntries, type LastEntriesProps } from './LastEntries';
import { NameField, type ItemNames } from './NameField';

interface ItemEditorProps {
  draft: ItemDraft;
  title: string;
  /** The names to choose from for a new item. */
  names: ItemNames;
  /** Adds a button to share a picture of the page. The value names the page in analytics. */
  shareSource?: string;
  /** The toasts. */
  texts: { added: string; saved: string; deleted: string };
  formatLastEntry: LastEntriesProps['formatValue'];
  fromTracker?: boolean;
  /** The item's `ItemFields`. */
  children: React.ReactNode;
}

/** The page to edit a plan's item or to create one. `NewItemsEditor` creates several at once. */
export const ItemEditor = observer(function ItemEditor(props: ItemEditorProps) {
  const { draft, title, names, shareSource, texts, formatLastEntry, fromTracker, children } = props;
  const styles = useStyles();
  const navigation = useNavigation<Navigation>();
  const page = useRef<View>(null);
  const [openQuestion, setOpenQuestion] = useState<'delete' | 'another' | null>(null);
  const [formKey, setFormKey] = useState(0);
  const { isNew, saved, item, kind, canSave } = draft;
  if (!isNew && !saved) return <DeletedPage title={title} icon="plan" text={translations.item_gone} />;

  const leave = () => navigation.goBack();
  /**
   * Saves the draft, and shows toasts about the changes to an existing item. Returns false if it
   * couldn't be saved. `retry` is called after an open question about the dose is answered: see
   * `ItemDraft.validate`.
   */
  const saveDraft = async (retry: () => unknown) => {
    const { changesTimes, saved: before } = draft;
    const isStored = await draft.save(retry);
    const after = draft.saved;
    if (isStored && !isNew) {
      const isMedication = before && after && kind === 'medication';
      // If the unit was only asked on "Save", the page hasn't shown yet that all reminders follow the dose.
      const amounts = isMedication && !changesTimes ? otherRemindersText(before, after) : '';
      showToast(changesTimes ? savedReminderText(kind, before, after, texts.saved) : amounts || texts.saved);
      if (isMedication) {
        showLastDoseToast(before, after);
        showPauseToast(before, after);
      }
    }
    return isStored;
  };
  // Saves the draft. Then asks whether to add another item after a new one, or else leaves the page.
  const saveAndGoOn = async () => {
    if (!(await saveDraft(saveAndGoOn))) return;
    if (isNew) return setOpenQuestion('another');
    leave();
  };
  const deleteAndLeave = async () => {
    await draft.remove();
    showToast(texts.deleted);
    leave();
  };
  // Scores are logged by their questionnaire.
  const tracker = trackerOfKind(isScoreName(draft.name) ? 'assessment' : kind);
  /** Opens the item's check-in step. Saves changes first, because the check-in uses the saved item. */
  const openCheckIn = async () => {
    if (draft.canSave && !(await saveDraft(openCheckIn))) return;
    openTracker(navigation, tracker.kind, { planId: item.stack_id, itemId: saved![formOf(kind).id]! });
  };
  // If the page was opened from the check-in, the user can just go back.
  const canLog = !isNew && !fromTracker && hasScreen(tracker.route);
  const isOfOtherPerson = !GlobalStore.isOwnPlan(draft.plan?.key);
  // The title bar stays in sight when the user scrolls down to the doses, so it names the person's plan.
  const planSuffix = isOfOtherPerson && draft.plan ? ` (${planName(draft.plan)})` : '';
  const itemName = itemTitle(draft.kind, draft.name) + planSuffix;
  /** Shares a picture of the page, with the item's name from the title bar as its caption. */
  const sharePicture = (source: string) =>
    shareScreen(page, source, { caption: { title: itemName, details: dateText(GlobalStore.today) } });
  return (
    <Screen
      back
      title={title}
      subtitle={isNew ? undefined : itemName}
      isOthers={isOfOtherPerson}
      actions={
        !isNew &&
        shareSource && (
          <IconButton
            icon="share"
            label={translations.share}
            onPress={() => void sharePicture(shareSource)}
          />
        )
      }
      action={
        <SaveActions
          canSave={isNew || canSave}
          onSave={saveAndGoOn}
          onDelete={isNew ? undefined : () => setOpenQuestion('delete')}
        />
      }
    >
      {canLog && (
        <Card>
          <Row tile={<CheckInIcon />} name={translations.item_log_it} onPress={openCheckIn} />
        </Card>
      )}
      <View ref={page} collapsable={false} style={styles.page} key={formKey}>
        {isNew && (
          <MistakesContext value={draft.mistakes}>
            <NameField {...names} target={draft} />
          </MistakesContext>
        )}
        {children}
        {!isNew && <LastEntries draft={draft} formatValue={formatLastEntry} />}
      </View>
      <DeleteItemQuestion
        visible={openQuestion === 'delete'}
        kind={kind}
        item={saved ?? item}
        onDelete={deleteAndLeave}
        onClose={() => setOpenQuestion(null)}
      />
      <Question
        visible={openQuestion === 'another'}
        title={texts.added}
        text={translations.item_add_another}
        no={translations.done}
        yes={translations.item_another}
        onNo={leave}
        onYes={() => setFormKey(formKey + 1)}
        onClose={() => setOpenQuestion(null)}
      />
      <UnsavedChanges of={draft} />
    </Screen>
  );
});

const useStyles = themedStyles(({ colors, space }) => ({
  // For the shared picture, which would otherwise be transparent.
  page: { gap: space.cards, backgroundColor: colors.ground },
}));
