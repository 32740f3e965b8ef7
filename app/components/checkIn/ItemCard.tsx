import { observer } from 'mobx-react';
import { use, useState } from 'react';
import { View } from 'react-native';
import { IconButton, TextButton } from '../buttons/Button';
import { Chip } from '../buttons/Chip';
import { MarkCircle } from '../buttons/MarkCircle';
import { MistakesContext } from '../fields/mistakes';
import { ItemTile } from '../pictures/ItemTile';
import { Row } from '../lists/Row';
import { minWidthForWeekdays, useIsNarrow } from '../look/Flanked';
import { themedStyles } from '../look/theme';
import type { CheckInEntry } from '@/domain/checkIn/checkIn';
import { timeOfEntry } from '@/domain/checkIn/entryDays';
import { dayOf, timeOf } from '@/domain/basics/dates';
import { itemTitle } from '@/domain/catalogues/displayName';
import type { ItemRow as Item } from '@/domain/planItems/itemForms';
import { itemNotes } from '@/domain/planItems/itemWords';
import { logKindOf } from '@/domain/logKinds';
import { timesOf, type ItemKind } from '@/domain/logs/itemEntries';
import type { LoggedRow } from '@/domain/logs/loggedLists';
import { atStart } from '@/i18n/dates';
import translations, { fill } from '@/i18n/translations';
import { dayInLine } from '@/i18n/when';
import { above, type QuestionWords } from '@/services/data';
import { EntryNotes } from './EntryNotes';
import { EntryTime } from './EntryTime';
import type { ItemsStep } from './ItemsStep';
import type { ItemLine } from '@/domain/checkIn/itemLines';

/** What a kind adds to the cards of its items. */
export interface ItemLook<Kind extends ItemKind> {
  /** What the person is asked before its tick, where that may be a slip. */
  asksFirst?: (line: ItemLine) => Asked | undefined;
  /** What was entered, in a few words. */
  say: (entry: CheckInEntry<Kind>, line: ItemLine) => string;
  /** They tell its day. */
  saysDay?: true;
  /** What was logged the last time. */
  sayLast: (entry: LoggedRow, line: ItemLine) => string;
  /** What there is to say of an item that was never logged, and in a saved log of those that it lacks. */
  sayNew?: (item: Item, line: ItemLine) => string;
  /** The kind's own fields, in the open card. `onEdit` opens the item's own page, when there is one. */
  fields: (line: ItemLine, onEdit?: () => void) => React.ReactNode;
  /** What has to be read beside what was entered, whether its card is open or not. */
  below?: (line: ItemLine, entry?: CheckInEntry<Kind>) => React.ReactNode;
  /** Another answer than the tick, beside it. */
  control?: (line: ItemLine) => React.ReactNode;
  /** With it the control takes the tick's place. */
  hidesTick?: (entry: CheckInEntry<Kind>) => boolean;
  /** For what is logged by its value: that is entered in the row itself, and there is nothing to tick. */
  inRow?: ValueInRow;
  /** What the chip of its time says: "Taken at 8:05 AM". */
  sayTime?: (time: string) => string;
  /** What stands beside that. */
  besideTime?: (line: ItemLine) => React.ReactNode;
  /** Buttons that lengthen its time by a few minutes. */
  showsMinutes?: true;
  /** Asked in the notes. */
  notes: string;
  /** One more of the same: "It came again". */
  again: string;
}

interface Asked extends QuestionWords {
  text: string;
}

const joined = (...words: (string | false | undefined)[]): string => words.filter(Boolean).join(' · ');

/** Ticks it, or changes what is ticked; where the tick may be a slip, once the person has said that they want it. */
export function unlessSlip(look: Pick<ItemLook<any>, 'asksFirst'>, line: ItemLine, act: () => unknown): void {
  const asked = line.place < 0 ? look.asksFirst?.(line) : undefined;
  if (asked) void above.ask(asked.text, asked).then((isSure) => isSure && act());
  else void act();
}

interface ValueInRow {
  value: (line: ItemLine) => React.ReactNode;
  /** What stands below the name, with and without a value. */
  state: (line: ItemLine) => string;
  /** What is wrong with the value, in words. */
  problem: (line: ItemLine) => string | undefined;
}

interface ItemCardProps<Kind extends ItemKind> {
  step: ItemsStep<Kind>;
  line: ItemLine;
  look: ItemLook<Kind>;
  /** Opens the item's own page, also while somebody says how much of it was taken. */
  onEdit?: (line: ItemLine, isTaken?: boolean) => void;
}

/** Folded away, a number that can't be taken would be lost. Those in the rows stay in sight. */
function useUnlessWrong({ inRow }: Pick<ItemLook<ItemKind>, 'inRow'>) {
  const mistakes = use(MistakesContext);
  return (act: () => void) => () => {
    if (inRow || !mistakes?.showFirst(act)) act();
  };
}

/** An item of the plan in a step: one touch ticks it, and what can be said about it unfolds. */
export const ItemCard = observer(<Kind extends ItemKind>(props: ItemCardProps<Kind>) => {
  const { step, line, look, onEdit } = props;
  const styles = useStyles();
  const isSmall = useIsNarrow(minWidthForWeekdays);
  const entry = line.place < 0 ? undefined : step.entries[line.place];
  const isOpen = entry !== undefined && step.openKey === line.key;
  const last = entry || step.checkIn.isEdit ? undefined : step.lastOf(line);
  const name = itemTitle(step.kind, line.name) || translations.no_name;
  const spokenName = step.spokenName(line);
  const { inRow } = look;
  const canEdit = onEdit !== undefined && line.item !== undefined && !line.isMore;
  const hidesTick = inRow || (entry !== undefined && look.hidesTick?.(entry));
  // Of another day than the check-in's, as it may tell of two.
  const day =
    entry &&
    !look.saysDay &&
    !step.isOfDay(entry) &&
    dayInLine(timeOf(timeOfEntry(step.kind, entry)), timeOf(step.now));
  const said = entry
    ? joined(look.say(entry, line), day)
    : (last && look.sayLast(last, line)) || (line.item && look.sayNew?.(line.item, line));
  const below = look.below?.(line, entry);
  const unlessWrong = useUnlessWrong(look);
  const toggle = () => unlessSlip(look, line, () => step.toggle(line));
  const losesNothing = isOpen && !step.rules.isSaidInPart?.(entry);
  return (
    <View style={step.litKey === line.key && styles.lit}>
      <Row
        name={name}
        spokenName={spokenName}
        state={inRow ? joined(day && atStart(day), inRow.state(line)) : said}
        wholeState
        detail={line.item && itemNotes(line.item)}
        problem={inRow?.problem(line)}
        keepsTextWide={inRow !== undefined}
        // Beside two answers, a small phone has no room for both picture and name.
        tile={
          isSmall && look.control ? undefined : (
            <ItemTile kind={step.step.kind} item={line.item ?? entry ?? {}} />
          )
        }
        expanded={entry && isOpen}
        onPress={unlessWrong(() => unlessSlip(look, line, () => step.touch(line)))}
        control={
          <View style={[styles.controls, inRow && styles.value]}>
            {isOpen && canEdit && !inRow && (
              <IconButton
                on="bare"
                color="label"
                icon="edit"
                label={fill(translations.edit_named, { name: spokenName })}
                onPress={() => onEdit(line)}
              />
            )}
            {look.control?.(line)}
            {inRow?.value(line)}
            {!hidesTick && (
              <MarkCircle
                on={entry !== undefined}
                color="accent"
                label={fill(translations.mark_tracked, { name: spokenName })}
                onPress={losesNothing ? toggle : unlessWrong(toggle)}
              />
            )}
          </View>
        }
      />
      {below && <View style={styles.below}>{below}</View>}
      {isOpen && <OpenCard key={line.key} {...props} entry={entry} onEdit={canEdit ? onEdit : undefined} />}
    </View>
  );
});

/** The kind's own fields, and what every entry has: when it was, notes, one more of the same. */
const OpenCard = observer(
  <Kind extends ItemKind>({
    step,
    line,
    look,
    entry,
    onEdit,
  }: ItemCardProps<Kind> & { entry: CheckInEntry<Kind> }) => {
    const styles = useStyles();
    const unlessWrong = useUnlessWrong(look);
    const { startIn, endIn } = logKindOf(step.step.kind);
    const times = entry as unknown as Record<string, string>;
    const [showsNotes, setShowsNotes] = useState(Boolean(entry.notes));
    const change = (changes: object) => step.change(line.place, changes as Partial<CheckInEntry<Kind>>);
    return (
      <View style={styles.open}>
        {look.fields(line, onEdit && (() => onEdit(line, true)))}
        {showsNotes && (
          <EntryNotes
            isPlain
            value={entry.notes}
            placeholder={look.notes}
            autoFocus={!entry.notes}
            onChange={(notes) => change({ notes })}
          />
        )}
        <View style={styles.more}>
          <EntryTime
            as="chip"
            day={dayOf(step.now)}
            start={times[startIn!]}
            end={endIn && times[endIn]}
            onChange={(from, to) => change(timesOf(step.step.kind, from, to))}
            showMinutes={look.showsMinutes}
            showDay
            say={look.sayTime}
          />
          {look.besideTime?.(line)}
          {!showsNotes && (
            <Chip
              role="button"
              emoji="✏️"
              label={translations.stool_add_notes}
              onPress={() => setShowsNotes(true)}
            />
          )}
          <TextButton text={look.again} onPress={unlessWrong(() => step.again(line))} />
        </View>
      </View>
    );
  },
);

const useStyles = themedStyles(({ colors, space }) => ({
  lit: { backgroundColor: colors.tint },
  controls: { flexDirection: 'row', alignItems: 'center' },
  value: { paddingVertical: space.s },
  below: { paddingHorizontal: space.m + 2, paddingBottom: space.m },
  open: { paddingHorizontal: space.m + 2, paddingBottom: space.m, gap: space.s },
  more: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.s },
}));
