import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { Fragment } from 'react';
import { Button } from '../buttons/Button';
import { Card } from '../look/Card';
import { Screen } from '../pages/Screen';
import { showToast } from '../sheets/Toast';
import { UnsavedChanges } from '../sheets/UnsavedChanges';
import { planName } from '@/domain/plans/planList';
import { titleAndText } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import type { ItemDraft } from './ItemDraft';
import { PlanRow } from './ItemFields';
import { NameField, type ItemNames } from './NameField';
import type { NewItems } from './NewItems';

interface NewItemsEditorProps {
  items: NewItems;
  title: string;
  /** The names to choose from. */
  names: ItemNames;
  /** Shown below the field: other ways to choose a name, such as a photo. */
  belowName?: React.ReactNode;
  /** Returns the `ItemFields` of one item. */
  children: (draft: ItemDraft) => React.ReactNode;
}

/** The page that adds several items to a plan at once: each chosen name adds one with its own fields. */
export const NewItemsEditor = observer(function NewItemsEditor(props: NewItemsEditorProps) {
  const { items, title, names, belowName, children } = props;
  const navigation = useNavigation();
  // Saves all items, says so in a toast, and leaves the page. Stays if they can't be saved yet.
  const save = async () => {
    if (!(await items.save(save))) return;
    // Name the plan: the next page may show another one, and the user might add the item again.
    const plan = GlobalStore.responses.planlist.length > 1 && items.plan;
    showToast(plan ? titleAndText(translations.item_added, planName(plan)) : translations.item_added);
    navigation.goBack();
  };
  return (
    <Screen
      back
      title={title}
      isOthers={!GlobalStore.isOwnPlan(items.plan?.key)}
      action={<Button text={translations.save} disabled={!items.canSave} onPress={save} />}
    >
      <NameField {...names} target={items} />
      {belowName}
      {GlobalStore.responses.planlist.length > 1 && (
        <Card>
          <PlanRow target={items} />
        </Card>
      )}
      {items.drafts.map((draft) => (
        <Fragment key={draft.key}>{children(draft)}</Fragment>
      ))}
      <UnsavedChanges of={items} />
    </Screen>
  );
});
