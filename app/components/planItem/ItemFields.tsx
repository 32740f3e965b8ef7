import { observer } from 'mobx-react';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { IconButton } from '../buttons/Button';
import { Card } from '../look/Card';
import { EmojiSheet } from '../choices/EmojiSheet';
import { Field } from '../fields/Field';
import { MistakesContext, useVisibleProblem } from '../fields/mistakes';
import { PlanPicker } from '../choices/PlanPicker';
import { Row } from '../lists/Row';
import { ScheduleEditor } from '@/components/schedule/ScheduleEditor';
import { itemTitle } from '@/domain/catalogues/displayName';
import { emoji } from '@/domain/basics/emoji';
import { formOf } from '@/domain/planItems/itemForms';
import { itemStateText } from '@/domain/planItems/itemState';
import { itemNotes } from '@/domain/planItems/itemWords';
import { planName } from '@/domain/plans/planList';
import { scheduleOf } from '@/domain/reminders/scheduleDraft';
import translations, { fill } from '@/i18n/translations';
import { screenFocus } from '@/platform/screenFocus';
import GlobalStore from '@/store/GlobalStore';
import { withWaterUnit } from '@/store/units';
import type { ItemDraft } from './ItemDraft';
import { ItemTile } from '../pictures/ItemTile';

interface ItemFieldsProps {
  draft: ItemDraft;
  /** The type of its reminders in analytics: "symptoms". */
  countedAs: string;
  /** The placeholder of the notes. */
  notesHint?: string;
  /** Replaces the row to choose an emoji. */
  picture?: React.ReactNode;
  /** Rows for this kind of item, in the card with the picture. */
  children?: React.ReactNode;
  /** Further rows, in a card below the reminders. */
  moreRows?: React.ReactNode;
  /** Sections below the notes. */
  sectionsBelow?: React.ReactNode;
}

/**
 * The fields that all kinds of plan items share, with slots for those of one kind. A field with invalid text must call
 * `useMistake`, as `NumberField` does, to keep the draft from being saved.
 */
export const ItemFields = observer(function ItemFields(props: ItemFieldsProps) {
  const { draft, countedAs, notesHint, picture, children, moreRows, sectionsBelow } = props;
  const { kind, item, options } = draft;
  if (!draft.isOpen) {
    return (
      <Card>
        <FoldableHeader draft={draft} />
      </Card>
    );
  }
  return (
    <MistakesContext value={draft.mistakes}>
      <Card>
        {options.siblings && <FoldableHeader draft={draft} />}
        {picture ?? <EmojiRow draft={draft} />}
        {!options.siblings && (
          <PlanRow
            target={draft}
            isFixed={!draft.isNew && formOf(kind).hasFixedPlan}
            // A saved item keeps its name. If the chosen plan already has that name, the error belongs to the plan.
            problem={draft.isNew ? undefined : draft.problem}
          />
        )}
        {children}
      </Card>
      <ScheduleEditor
        rows={draft.times}
        onChange={draft.setTimes}
        {...scheduleOf(kind)}
        planId={draft.plan?.key}
        defaultTime={item.time_start}
        countedAs={countedAs}
        medication={draft.medication}
        saved={draft.saved}
        isDoseUnclear={draft.isDoseUnclear}
        requiresTime={draft.requiresTime}
      />
      {moreRows && <Card>{moreRows}</Card>}
      <Card padded>
        <Field
          multiline
          label={translations.notes}
          placeholder={notesHint}
          value={item[notesFieldOf(draft)] ?? ''}
          onChangeText={(notes) => draft.change({ [notesFieldOf(draft)]: notes })}
        />
      </Card>
      {sectionsBelow}
    </MistakesContext>
  );
});

const notesFieldOf = ({ kind }: ItemDraft) => formOf(kind).notesField ?? 'notes';

/** Folds and unfolds the fields of one of several new items. Folded, it sums them up. */
const FoldableHeader = observer(({ draft }: { draft: ItemDraft }) => {
  const { kind, item, isOpen, problem, options } = draft;
  const view = useVisibleProblem(problem);
  const row = useRef<View>(null);
  // The name was chosen from a list that has closed. A screen reader would go on with another item's name.
  useEffect(() => {
    if (isOpen) screenFocus.moveTo(row.current);
  }, [isOpen]);
  const name = itemTitle(kind, draft.name);
  const state = [itemStateText(kind, withWaterUnit(item)), itemNotes(item)].filter(Boolean).join('\n');
  return (
    <View ref={view} collapsable={false}>
      <Row
        ref={row}
        name={name}
        state={isOpen ? undefined : state}
        problem={problem}
        tile={<ItemTile kind={kind} item={item} />}
        expanded={isOpen}
        onPress={() => draft.setOpen(!isOpen)}
        control={
          <IconButton
            on="bare"
            icon="trash"
            color="label"
            label={fill(translations.delete_named, { name })}
            onPress={() => options.siblings?.remove(draft)}
          />
        }
      />
    </View>
  );
});

/** Shows the item's emoji and opens the sheet to change it. */
export const EmojiRow = observer(({ draft }: { draft: ItemDraft }) => {
  const [isOpen, setOpen] = useState(false);
  const { kind, item, options } = draft;
  const row = options.siblings
    ? { name: translations.icon, value: emoji(item.icon_unicode) || translations.choose_icon }
    : {
        tile: <ItemTile kind={kind} item={item} />,
        name: itemTitle(kind, draft.name) || translations.icon,
        state: translations.choose_icon,
      };
  return (
    <>
      <Row {...row} onPress={() => setOpen(true)} />
      <EmojiSheet
        visible={isOpen}
        onClose={() => setOpen(false)}
        chosen={item.icon_unicode}
        onChoose={(icon_unicode) => {
          setOpen(false);
          draft.change({ icon_unicode, icon_type: icon_unicode ? 1 : 0 });
        }}
      />
    </>
  );
});

interface PlanRowProps {
  target: Pick<ItemDraft, 'plan' | 'setPlan'>;
  isFixed?: boolean;
  /** The error message. */
  problem?: string;
}

/** Shows the item's plan and opens the sheet to change it. */
export const PlanRow = observer(({ target, isFixed, problem }: PlanRowProps) => {
  const [isOpen, setOpen] = useState(false);
  const plans = GlobalStore.responses.planlist;
  // Without any plan, the picker leads to creating one.
  const canChoose = !target.plan || plans.length > 1;
  const view = useVisibleProblem(problem);
  return (
    <View ref={view} collapsable={false}>
      <Row
        icon="plan"
        name={translations.item_plan}
        state={target.plan && planName(target.plan)}
        problem={problem}
        onPress={canChoose && !isFixed ? () => setOpen(true) : undefined}
      />
      <PlanPicker
        visible={isOpen}
        close={() => setOpen(false)}
        data={plans}
        selectedPlan={target.plan}
        onValueChange={({ key }) => {
          setOpen(false);
          target.setPlan(key);
        }}
      />
    </View>
  );
});
