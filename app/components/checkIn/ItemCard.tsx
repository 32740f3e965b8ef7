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
import { getTimeFields, type ItemKind } from '@/domain/logs/itemEntries';
import type { LoggedRow } from '@/domain/logs/loggedLists';
import { atStart } from '@/i18n/dates';
import translations, { fill } from '@/i18n/translations';
import { dayInLine } from '@/i18n/when';
import { appHooks, type QuestionTexts } from '@/services/data';
import { EntryNotes } from './EntryNotes';
import { EntryTime } from './EntryTime';
import type { ItemsStep } from './ItemsStep';
import type { ItemLine } from '@/domain/checkIn/itemLines';

/** What each kind of item adds to the cards of the check-in. */
export interface ItemLook<Kind extends ItemKind> {
  /** Returns a question to ask before the item is ticked, if the tick is probably a mistake. */
  asksFirst?: (line: ItemLine) => Asked | undefined;
  /** Summarizes the entry in a few words. */
  say: (entry: CheckInEntry<Kind>, line: ItemLine) => string;
  /** True if `say` includes the day. */
  saysDay?: true;
  /** Summarizes the last logged entry. */
  sayLast: (entry: LoggedRow, line: ItemLine) => string;
  /** Returns the text for items without an earlier entry, and for those missing from a saved log. */
  sayNew?: (item: Item, line: ItemLine) => string;
  /** Returns the fields of the open card. `onEdit` opens the item's page, if there is one. */
  fields: (line: ItemLine, onEdit?: () => void) => React.ReactNode;
  /** Returns content that is always visible, also on a closed card. */
  below?: (line: ItemLine, entry?: CheckInEntry<Kind>) => React.ReactNode;
  /** Returns a second control beside the tick. */
  control?: (line: ItemLine) => React.ReactNode;
  /** True if the control replaces the tick. */
  hidesTick?: (entry: CheckInEntry<Kind>) => boolean;
  /**
   * Set for items that are logged by a value, such as measurements. The value is entered in the row, and
   * there is no tick.
   */
  inRow?: ValueInRow;
  /** Returns the text of the time chip, such as "Taken at 8:05 AM". */
  sayTime?: (time: string) => string;
  /** Returns content beside the time chip. */
  besideTime?: (line: ItemLine) => React.ReactNode;
  /** Shows buttons that add a few minutes to the duration. */
  showsMinutes?: true;
  /** The placeholder of the notes field. */
  notes: string;
  /** The button that logs the item once more, such as "It came again". */
  again: string;
}

interface Asked extends QuestionTexts {
  text: string;
}

const joinWords = (...words: (string | false | undefined)[]): string => words.filter(Boolean).join(' · ');

/** Runs `act`, which ticks or changes the item. If the tick is probably a mistake, asks first. */
export function confirmUnlikelyTick(
  look: Pick<ItemLook<any>, 'asksFirst'>,
  line: ItemLine,
  act: () => unknown,
): void {
  const asked = line.place < 0 ? look.asksFirst?.(line) : undefined;
  if (asked) void appHooks.ask(asked.text, asked).then((isSure) => isSure && act());
  else void act();
}

interface ValueInRow {
  value: (line: ItemLine) => React.ReactNode;
  /** Returns the text below the name, with or without a value. */
  state: (line: ItemLine) => string;
  /** Returns the error message for the value. */
  problem: (line: ItemLine) => string | undefined;
}

interface ItemCardProps<Kind extends ItemKind> {
  step: ItemsStep<Kind>;
  line: ItemLine;
  look: ItemLook<Kind>;
  /** Opens the item's page. `isTaken` is true if the user came from the field for the amount. */
  onEdit?: (line: ItemLine, isTaken?: boolean) => void;
}

/**
 * Returns a guard that doesn't close a card with an invalid number, because the number would be lost. Values
 * in the rows stay visible and need no guard.
 */
function useErrorGuard({ inRow }: Pick<ItemLook<ItemKind>, 'inRow'>) {
  const mistakes = use(MistakesContext);
  return (act: () => void) => () => {
    if (inRow || !mistakes?.showFirst(act)) act();
  };
}

/** An item of the plan in a check-in step. The first tap ticks the item and opens its card. */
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
  // Shown if it isn't the day of the check-in, because one check-in may cover two days.
  const day =
    entry &&
    !look.saysDay &&
    !step.isOfDay(entry) &&
    dayInLine(timeOf(timeOfEntry(step.kind, entry)), timeOf(step.now));
  const said = entry
    ? joinWords(look.say(entry, line), day)
    : (last && look.sayLast(last, line)) || (line.item && look.sayNew?.(line.item, line));
  const below = look.below?.(line, entry);
  const unlessWrong = useErrorGuard(look);
  const toggle = () => confirmUnlikelyTick(look, line, () => step.toggle(line));
  const losesNothing = isOpen && !step.rules.isSaidInPart?.(entry);
  return (
    <View style={step.litKey === line.key && styles.lit}>
      <Row
        name={name}
        spokenName={spokenName}
        state={inRow ? joinWords(day && atStart(day), inRow.state(line)) : said}
        wholeState
        detail={line.item && itemNotes(line.item)}
        problem={inRow?.problem(line)}
        keepsTextWide={inRow !== undefined}
        // On small phones, a second control leaves no room for the picture.
        tile={
          isSmall && look.control ? undefined : (
            <ItemTile kind={step.step.kind} item={line.item ?? entry ?? {}} />
          )
        }
        expanded={entry && isOpen}
        onPress={unlessWrong(() => confirmUnlikelyTick(look, line, () => step.touch(line)))}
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

/** The open card: the fields of the kind, then time, notes and a button to log it once more. */
const OpenCard = observer(
  <Kind extends ItemKind>({
    step,
    line,
    look,
    entry,
    onEdit,
  }: ItemCardProps<Kind> & { entry: CheckInEntry<Kind> }) => {
    const styles = useStyles();
    const unlessWrong = useErrorGuard(look);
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
            onChange={(from, to) => change(getTimeFields(step.step.kind, from, to))}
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
