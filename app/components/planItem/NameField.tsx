import { observer } from 'mobx-react';
import { useEffect, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { useVisibleProblem } from '../fields/mistakes';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';
import { Typeahead, type TypeaheadHandle, type TypeaheadSource } from '../choices/Typeahead';
import { displayName, itemTitle, nameKey, hasSameMeaning } from '@/domain/catalogues/displayName';
import { storedName } from '@/domain/catalogues/storedName';
import { createTypedItem } from '@/domain/catalogues/typedItem';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { toNameField } from '@/domain/planItems/listedItems';
import type { PlanListEntry } from '@/domain/plans/planList';
import type { SuggestedItem } from '@/domain/records/catalogueRecords';
import { sameName } from '@/domain/basics/same';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import {
  findByOtherName,
  isPartOfListedNames,
  findMatches,
  createSearchIndex,
  type TypeaheadItem,
} from '@/domain/catalogues/typeahead';
import translations, { fill } from '@/i18n/translations';
import { announce } from '@/platform/announce';
import { fetchPlanSuggestions, planSuggestions } from '@/store/planSuggestions';
import { SuggestionChips } from './SuggestionChips';

/** A catalogue entry, a suggestion, or a typed name without further fields. */
export type ChosenName = SuggestedItem;

/** The names for one kind of item. */
export interface ItemNames {
  /** All known names, in the user's language. */
  catalogue: readonly TypeaheadItem[];
  source: TypeaheadSource;
  placeholder: string;
  /** Searches the service for further names. See `useSearch`. */
  search?: (text: string) => Promise<readonly TypeaheadItem[]>;
  /** A button in the field, such as one to scan a package. */
  control?: React.ReactNode;
  /**
   * Returns the fields for a chosen name besides its emoji, such as a unit or a dose. Returns null if the name doesn't make
   * an item, because the caller has handled it in another way.
   */
  getFields?: (chosen: ChosenName) => ItemRow | null;
}

/** The text in the field, until the user chooses a name. */
export interface TypedName {
  /** Chooses the text as the name, with the fields of its catalogue entry, if it has one. */
  choose(): void;
  /** The error message if the text may mean a longer name in the list. */
  readonly ambiguity?: string;
}

/** What gets the name: an `ItemDraft`, or `NewItems`, which add an item for each name. */
interface NameTarget {
  readonly kind: TrackerKind;
  readonly plan: PlanListEntry | undefined;
  readonly name: string;
  readonly problem?: string;
  readonly addsSeveral?: boolean;
  /** The names of the items that are being added together. */
  readonly names?: readonly string[];
  hasDraft?(name: string): boolean;
  /** The names that the plan already has, by `nameKey`. They aren't offered, except for medications. */
  readonly usedNames?: ReadonlySet<string>;
  setName(text: string, typed?: TypedName): void;
  chooseName(fields: ItemRow): void;
}

interface NameFieldProps extends ItemNames {
  target: NameTarget;
}

const maxSuggestions = 6;

/** Returns the items whose names aren't used yet. `usedNames` has the names by `nameKey`. */
const excludeUsedNames = (usedNames: ReadonlySet<string> | undefined, items: readonly TypeaheadItem[]) =>
  usedNames ? items.filter(({ name }) => !usedNames.has(nameKey(name))) : items;

/** The field for the name of a new item, with search results and suggestions for the plan. */
export const NameField = observer(function NameField(props: NameFieldProps) {
  const { target, catalogue, source, placeholder, search, getFields } = props;
  const styles = useStyles();
  const planId = target.plan?.key;
  const { kind, name, problem, addsSeveral } = target;
  const view = useVisibleProblem(problem);
  useEffect(() => {
    if (planId !== undefined) void fetchPlanSuggestions(planId, kind);
  }, [planId, kind]);
  /** Part of the field's key: remounts the field when its text changes by anything but typing. */
  const [resetCount, setResetCount] = useState(0);
  const list = useRef<TypeaheadHandle>(null);
  const suggested = planId === undefined ? [] : planSuggestions(planId, kind, target.names);
  const { usedNames } = target;
  // Without the planned progesterone, "progesterone 200 mg" would find medroxyprogesterone first.
  const hiddenNames = kind === 'medication' ? undefined : usedNames;
  const availableItems = useMemo(() => excludeUsedNames(hiddenNames, catalogue), [hiddenNames, catalogue]);
  const shownSuggestions = suggested.filter((item) => !target.hasDraft?.(item.name)).slice(0, maxSuggestions);

  // Passes the name to the target, with its emoji and the fields from `getFields`. If these are null, only
  // clears the name.
  const chooseItem = (chosen: ChosenName) => {
    const known = [...suggested, ...catalogue].find((item) => sameName(item.name, chosen.name));
    const code = chosen.icon_unicode || known?.icon_unicode;
    const fields = getFields ? getFields(chosen) : {};
    if (!fields) return target.setName('');
    target.chooseName({
      ...toNameField(kind, storedName(kind, chosen.name)),
      ...(code && { icon_unicode: code, icon_type: 1 }),
      ...fields,
    });
  };
  /**
   * True if the plan or a new item already has this name. Such names aren't in the list, but typing one
   * exactly is clear: it leads to the error "You already have …".
   */
  const isUsedName = (text: string) => Boolean(usedNames?.has(nameKey(text)));
  /** Returns the error message if the list has matches for the text, but none with exactly this name. */
  const findAmbiguityError = (text: string) =>
    !isUsedName(text) &&
    isPartOfListedNames(text, findMatches(createSearchIndex(availableItems, source), text))
      ? fill(translations.item_name_open, { name: text.trim() })
      : undefined;
  useEffect(() => {
    if (problem && problem === findAmbiguityError(name)) list.current?.showList();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- only when the error appears
  }, [problem]);
  /** Chooses the catalogue entry for a typed name, or else the text itself. `isAdded`: the user pressed “Add …” below the list. */
  const chooseTyped = (text: string, isAdded = false) => {
    const typed = createTypedItem(kind, text);
    const findListed = (name: string) => catalogue.find((item) => hasSameMeaning(item.name, name));
    const listed = findListed(text) ?? findListed(typed.name);
    // Only new measurements match by their other names: medications keep the name on their package, and renamed items the
    // typed one.
    const otherNamed = addsSeveral && kind === 'measurement' ? findByOtherName(catalogue, text) : undefined;
    // If the user saw the entry in the list and still pressed "Add …", keep the typed text. Used names
    // aren't listed.
    const sawOtherName = isAdded && otherNamed && !isUsedName(otherNamed.name);
    chooseItem({ ...typed, ...(listed ?? (sawOtherName ? undefined : otherNamed)) });
  };
  const submit = (text: string) => {
    if (text) chooseTyped(text);
  };
  return (
    <View ref={view} style={styles.whole}>
      <Typeahead
        key={resetCount}
        ref={list}
        items={availableItems}
        source={source}
        search={search && (async (text) => excludeUsedNames(hiddenNames, await search(text)))}
        control={props.control}
        placeholder={placeholder}
        defaultValue={itemTitle(kind, name)}
        clearField={addsSeveral}
        onTextChange={(text) =>
          target.setName(text, {
            /** Chooses the text as the name, and shows the chosen name in the field. */
            choose() {
              chooseTyped(text);
              setResetCount(resetCount + 1);
            },
            get ambiguity() {
              return findAmbiguityError(text);
            },
          })
        }
        onItemSelect={({ isTyped, ...item }, typedText) =>
          isTyped ? chooseTyped(item.name, true) : chooseItem({ ...item, typedText })
        }
        onSubmitEditing={addsSeveral ? submit : undefined}
        isKnown={isUsedName}
      />
      {problem && (
        <AppText type="note" color="danger" role="alert">
          {problem}
        </AppText>
      )}
      {!name && (
        <SuggestionChips
          items={shownSuggestions}
          label={placeholder}
          onPress={(item) => {
            // The chip disappears, so screen readers would get no confirmation.
            announce(displayName(item.name));
            chooseItem(item);
            setResetCount(resetCount + 1);
          }}
        />
      )}
    </View>
  );
});

const useStyles = themedStyles(({ space }) => ({
  whole: { gap: space.s },
}));
