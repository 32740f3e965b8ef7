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
import { dayOf, parseTime } from '@/domain/basics/dates';
import { itemTitle } from '@/domain/catalogues/displayName';
import type { ItemRow as Item } from '@/domain/planItems/itemForms';
import { itemNotes } from '@/domain/planItems/itemWords';
import { logKindOf } from '@/domain/logKinds';
import { getTimeFields, type ItemKind } from '@/domain/logs/itemEntries';
import type { LoggedRow } from '@/domain/logs/loggedLists';
import { capitalize } from '@/i18n/dates';
import translations, { fill } from '@/i18n/translations';
import { relativeDayText } from '@/i18n/relativeTimes';
import { appHooks, type QuestionTexts } from '@/services/data';
import { EntryNotes } from './EntryNotes';
import { EntryTime } from './EntryTime';
import type { ItemsStep } from './ItemsStep';
import type { ItemLine } from '@/domain/checkIn/itemLines';

/** What each kind of item adds to the cards of the check-in. */
export interface ItemLook<Kind extends ItemKind> {
  /** Returns the question to ask before the item is ticked, if the tick is probably a mistake. */
  findTickQuestion?: (line: ItemLine) => TickQuestion | undefined;
  /** Summarizes the entry of a closed card in a few words. */
  describe: (entry: CheckInEntry<Kind>, line: ItemLine) => string;
  /** Returns only the amount of the entry. The search shows it before the user chooses an item. */
  describeAmount?: (entry: CheckInEntry<Kind>) => string;
  /** Returns what the fields of an open card don't show, such as the duration. */
  describeOpen?: (entry: CheckInEntry<Kind>) => string;
  /** True if `describe` includes the day. */
  describesDay?: true;
  /** Summarizes the last logged entry. */
  describeLast: (entry: LoggedRow, line: ItemLine) => string;
  /** Returns the text for items without an earlier entry, and for those missing from a saved log. */
  describeNew?: (item: Item, line: ItemLine) => string;
  /** Returns the fields of the open card. `onEdit` opens the item's page, if there is one. */
  renderFields: (line: ItemLine, onEdit?: () => void) => React.ReactNode;
  /** Returns content that is always visible, also on a closed card. */
  renderBelow?: (line: ItemLine, entry?: CheckInEntry<Kind>) => React.ReactNode;
  /** True if the item is done for now: the circle then shows that a tap logs it once more. */
  isDone?: (line: ItemLine) => boolean;
  /** Returns a second control beside the tick. */
  renderControl?: (line: ItemLine) => React.ReactNode;
  /** True if the control replaces the tick. */
  hidesTick?: (entry: CheckInEntry<Kind>) => boolean;
  /**
   * Set for items that are logged by a value, such as measurements. The value is entered in the row, and
   * there is no tick.
   */
  valueInRow?: ValueInRow;
  /** Returns the text of the time chip, such as "Taken at 8:05 AM". */
  timeLabel?: (time: string) => string;
  /** Returns content beside the time chip. */
  renderBesideTime?: (line: ItemLine) => React.ReactNode;
  /** Shows buttons that add a few minutes to the duration. */
  showsMinutes?: true;
  /** The placeholder of the notes field. */
  notesHint: string;
  /** Returns a more helpful placeholder for this item's notes, if there is one. */
  findNotesHint?: (line: ItemLine) => string | undefined;
  /** The button that logs the item once more, such as "It came again". */
  repeatText: string;
}

interface TickQuestion extends QuestionTexts {
  text: string;
}

const joinWords = (...words: (string | false | undefined)[]): string => words.filter(Boolean).join(' · ');

/**
 * Runs `tick`, which ticks or changes the item. If the row has no entry yet, and a tick is probably a
 * mistake, asks first, and does nothing unless the user confirms it.
 */
export function confirmUnlikelyTick(
  look: Pick<ItemLook<any>, 'findTickQuestion'>,
  line: ItemLine,
  tick: () => unknown,
): void {
  const question = line.place < 0 ? look.findTickQuestion?.(line) : undefined;
  if (question) void appHooks.ask(question.text, question).then((isSure) => isSure && tick());
  else void tick();
}

interface ValueInRow {
  renderValue: (line: ItemLine) => React.ReactNode;
  /** Returns the text below the name, with or without a value. */
  describe: (line: ItemLine) => string;
  /** Returns the error message for the value. */
  findProblem: (line: ItemLine) => string | undefined;
  /** Returns the text of the button for the item's page. The row has no room for the pencil. */
  editText: (line: ItemLine) => string;
}

interface ItemCardProps<Kind extends ItemKind> {
  step: ItemsStep<Kind>;
  line: ItemLine;
  look: ItemLook<Kind>;
  /** Opens the item's page. `isFromAmount` is true if the user came from the field for the amount. */
  onEdit?: (line: ItemLine, isFromAmount?: boolean) => void;
}

/**
 * Returns a guard for actions that close the card: if the card has an invalid number, which would be lost,
 * the guard shows the error instead. Values in the rows stay visible and need no guard.
 */
function useErrorGuard({ valueInRow }: Pick<ItemLook<ItemKind>, 'valueInRow'>) {
  const mistakes = use(MistakesContext);
  return (act: () => void) => () => {
    if (valueInRow || !mistakes?.showFirst(act)) act();
  };
}

/** An item of the plan in a check-in step. The first tap ticks the item and opens its card. */
export const ItemCard = observer(<Kind extends ItemKind>(props: ItemCardProps<Kind>) => {
  const { step, line, look, onEdit } = props;
  const styles = useStyles();
  const isSmall = useIsNarrow(minWidthForWeekdays);
  const entry = line.place < 0 ? undefined : step.entries[line.place];
  const isOpen = entry !== undefined && step.openKey === line.key;
  const last = entry || step.checkIn.isEdit ? undefined : step.findLastLogged(line);
  const name = itemTitle(step.kind, line.name) || translations.no_name;
  const spokenName = step.spokenName(line);
  const { valueInRow } = look;
  const canEdit = onEdit !== undefined && line.item !== undefined && !line.isRepeat;
  const hidesTick = valueInRow || (entry !== undefined && look.hidesTick?.(entry));
  // Shown if it isn't the day of the check-in, because one check-in may cover two days.
  const day =
    entry &&
    !look.describesDay &&
    !step.isOfCheckInDay(entry) &&
    relativeDayText(parseTime(timeOfEntry(step.kind, entry)), parseTime(step.now));
  const getSummary = () => {
    if (isOpen) return look.describeOpen?.(entry);
    if (entry) return joinWords(look.describe(entry, line), day);
    return (last && look.describeLast(last, line)) || (line.item && look.describeNew?.(line.item, line));
  };
  const below = look.renderBelow?.(line, entry);
  const unlessInvalid = useErrorGuard(look);
  const toggle = () => confirmUnlikelyTick(look, line, () => step.toggleTick(line));
  const canUntickInvalid = isOpen && !step.rules.needsAnswer?.(entry);
  return (
    <View style={step.highlightedKey === line.key && styles.highlighted}>
      <Row
        name={name}
        spokenName={spokenName}
        state={valueInRow ? joinWords(day && capitalize(day), valueInRow.describe(line)) : getSummary()}
        wholeState
        detail={line.item && itemNotes(line.item)}
        problem={valueInRow?.findProblem(line)}
        keepsTextWide={valueInRow !== undefined}
        // On small phones, a second control leaves no room for the picture.
        tile={
          isSmall && look.renderControl ? undefined : (
            <ItemTile kind={step.step.kind} item={line.item ?? entry ?? {}} />
          )
        }
        expanded={entry && isOpen}
        onPress={unlessInvalid(() => confirmUnlikelyTick(look, line, () => step.handleTap(line)))}
        control={
          <View style={[styles.controls, valueInRow && styles.value]}>
            {isOpen && canEdit && !valueInRow && (
              <IconButton
                on="bare"
                color="label"
                icon="edit"
                label={fill(translations.edit_named, { name: spokenName })}
                onPress={() => onEdit(line)}
              />
            )}
            {look.renderControl?.(line)}
            {valueInRow?.renderValue(line)}
            {!hidesTick && (
              <MarkCircle
                on={entry !== undefined}
                color="accent"
                icon={!entry && look.isDone?.(line) ? 'plus' : undefined}
                label={fill(translations.mark_tracked, { name: spokenName })}
                onPress={canUntickInvalid ? toggle : unlessInvalid(toggle)}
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
    const unlessInvalid = useErrorGuard(look);
    const { startField, endField } = logKindOf(step.step.kind);
    const times = entry as unknown as Record<string, string>;
    const [showsNotes, setShowsNotes] = useState(Boolean(entry.notes));
    const changeEntry = (changes: object) => step.change(line.place, changes as Partial<CheckInEntry<Kind>>);
    return (
      <View style={styles.open}>
        {look.renderFields(line, onEdit && (() => onEdit(line, true)))}
        {showsNotes && (
          <EntryNotes
            isPlain
            value={entry.notes}
            placeholder={look.findNotesHint?.(line) ?? look.notesHint}
            autoFocus={!entry.notes}
            onChange={(notes) => changeEntry({ notes })}
          />
        )}
        <View style={[styles.more, look.valueInRow && !showsNotes && styles.belowChips]}>
          <EntryTime
            as="chip"
            day={dayOf(step.now)}
            start={times[startField!]}
            end={endField && times[endField]}
            onChange={(from, to) => changeEntry(getTimeFields(step.step.kind, from, to))}
            showMinutes={look.showsMinutes}
            showDay
            timeLabel={look.timeLabel}
          />
          {look.renderBesideTime?.(line)}
          {!showsNotes && (
            <Chip
              role="button"
              emoji="✏️"
              label={translations.stool_add_notes}
              onPress={() => setShowsNotes(true)}
            />
          )}
          <View style={[styles.more, styles.links]}>
            <TextButton text={look.repeatText} onPress={unlessInvalid(() => step.repeatEntry(line))} />
            {look.valueInRow && onEdit && (
              <TextButton text={look.valueInRow.editText(line)} onPress={() => onEdit(line, true)} />
            )}
          </View>
        </View>
      </View>
    );
  },
);

const useStyles = themedStyles(({ colors, space }) => ({
  highlighted: { backgroundColor: colors.tint },
  controls: { flexDirection: 'row', alignItems: 'center' },
  value: { paddingVertical: space.s },
  below: { paddingHorizontal: space.m + 2, paddingBottom: space.m },
  open: { paddingHorizontal: space.m + 2, paddingBottom: space.m, gap: space.s },
  more: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.s },
  // The chips' touch targets already keep the lines apart.
  belowChips: { marginTop: -space.s },
  links: { flexShrink: 1 },
}));
