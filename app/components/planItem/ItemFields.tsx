import { observer } from 'mobx-react';
import { useState } from 'react';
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
import { itemState } from '@/domain/planItems/itemState';
import { itemNotes } from '@/domain/planItems/itemWords';
import { planName } from '@/domain/plans/planList';
import { scheduleOf } from '@/domain/reminders/scheduleDraft';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { asRead } from '@/store/units';
import type { ItemDraft } from './ItemDraft';
import { ItemTile } from '../pictures/ItemTile';

interface ItemFieldsProps {
  draft: ItemDraft;
  /** How its reminders are counted: "symptoms". */
  countedAs: string;
  /** An example of what can be noted. */
  notesHint?: string;
  /** The way to its picture, for a kind that has others than emoji. */
  picture?: React.ReactNode;
  /** The kind's own rows, in the card with the picture. */
  children?: React.ReactNode;
  /** More of them, in a card below the reminders. */
  more?: React.ReactNode;
  /** The kind's own sections, below the notes. */
  below?: React.ReactNode;
}

/**
 * All that can be said of a plan's item: a kind adds its own fields. Those that can't take what was typed tell it by
 * `useMistake`, as `NumberField` does: then nothing is saved before that is mended.
 */
export const ItemFields = observer(function ItemFields(props: ItemFieldsProps) {
  const { draft, countedAs, notesHint, picture, children, more, below } = props;
  const { kind, item, options } = draft;
  if (!draft.isOpen) {
    return (
      <Card>
        <Head draft={draft} />
      </Card>
    );
  }
  return (
    <MistakesContext value={draft.mistakes}>
      <Card>
        {options.among && <Head draft={draft} />}
        {picture ?? <EmojiRow draft={draft} />}
        {!options.among && (
          <PlanRow
            of={draft}
            isFixed={!draft.isNew && formOf(kind).isOfOnePlan}
            // A known item keeps its name: when that is taken, it needs another plan.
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
        dosed={draft.dosed}
        saved={draft.saved}
        asksDose={draft.asksDose}
        isMissing={draft.lacksTime}
      />
      {more && <Card>{more}</Card>}
      <Card padded>
        <Field
          multiline
          label={translations.notes}
          placeholder={notesHint}
          value={item[notesOf(draft)] ?? ''}
          onChangeText={(notes) => draft.change({ [notesOf(draft)]: notes })}
        />
      </Card>
      {below}
    </MistakesContext>
  );
});

const notesOf = ({ kind }: ItemDraft) => formOf(kind).notesIn ?? 'notes';

/** Among several, it folds the item's fields and says what they hold. */
const Head = observer(({ draft }: { draft: ItemDraft }) => {
  const { kind, item, isOpen, problem, options } = draft;
  const view = useVisibleProblem(problem);
  const name = itemTitle(kind, draft.name);
  const state = [itemState(kind, asRead(item)), itemNotes(item)].filter(Boolean).join('\n');
  return (
    <View ref={view} collapsable={false}>
      <Row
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
            onPress={() => options.among?.remove(draft)}
          />
        }
      />
    </View>
  );
});

/** The item's emoji, with the way to another one. */
export const EmojiRow = observer(({ draft }: { draft: ItemDraft }) => {
  const [isOpen, setOpen] = useState(false);
  const { kind, item, options } = draft;
  const row = options.among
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
  of: Pick<ItemDraft, 'plan' | 'setPlan'>;
  isFixed?: boolean;
  /** Why it needs another one, in words. */
  problem?: string;
}

/** The plan that it belongs to, with a choice of the others. */
export const PlanRow = observer(({ of, isFixed, problem }: PlanRowProps) => {
  const [isOpen, setOpen] = useState(false);
  const plans = GlobalStore.responses.planlist;
  // Who has no plan at all learns here where to make one.
  const canChoose = !of.plan || plans.length > 1;
  const view = useVisibleProblem(problem);
  return (
    <View ref={view} collapsable={false}>
      <Row
        icon="plan"
        name={translations.item_plan}
        state={of.plan && planName(of.plan)}
        problem={problem}
        onPress={canChoose && !isFixed ? () => setOpen(true) : undefined}
      />
      <PlanPicker
        visible={isOpen}
        close={() => setOpen(false)}
        data={plans}
        selectedPlan={of.plan}
        onValueChange={({ key }) => {
          setOpen(false);
          of.setPlan(key);
        }}
      />
    </View>
  );
});
