import { observer } from 'mobx-react';
import { useEffect, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { useVisibleProblem } from '../fields/mistakes';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';
import { Typeahead, type TypeaheadHandle, type TypeaheadSource } from '../choices/Typeahead';
import { itemTitle, nameKey, readsAs } from '@/domain/catalogues/displayName';
import { storedName } from '@/domain/catalogues/storedName';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { withName } from '@/domain/planItems/listedItems';
import type { PlanListEntry } from '@/domain/plans/planList';
import type { SuggestedItem } from '@/domain/records/catalogueRecords';
import { sameName } from '@/domain/basics/same';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import { alsoCalled, isBegun, matches, searchIndex, type TypeaheadItem } from '@/domain/catalogues/typeahead';
import translations, { fill } from '@/i18n/translations';
import { fetchSuggestions, planSuggestions } from '@/store/planSuggestions';
import { SuggestionChips } from './SuggestionChips';

/** A row of the catalogue, a suggestion, or a typed name, which has nothing but that. */
export type ChosenName = SuggestedItem;

/** What a kind's items can be called. */
export interface ItemNames {
  /** All names of the kind, in the person's language. */
  catalogue: readonly TypeaheadItem[];
  source: TypeaheadSource;
  placeholder: string;
  /** Looks beyond the phone for what is typed. See `useSearch`. */
  search?: (text: string) => Promise<readonly TypeaheadItem[]>;
  /** In the field: another way to a name, such as a photo. */
  control?: React.ReactNode;
  /**
   * What a name brings along besides itself and its emoji, such as a unit or a dose. Null when it makes no item,
   * because the kind has dealt with it in another way.
   */
  fieldsOf?: (chosen: ChosenName) => ItemRow | null;
}

/** What stands in the field, until it is chosen. */
export interface TypedName {
  /** Takes it as the name, with all that the catalogue knows of it. */
  take(): void;
  /** Why it isn't taken without a choice, in words. */
  readonly doubt?: string;
}

/** What is named: an `ItemDraft`, or `NewItems`, which make an item of each name. */
interface Named {
  readonly kind: TrackerKind;
  readonly plan: PlanListEntry | undefined;
  readonly name: string;
  readonly problem?: string;
  readonly collects?: boolean;
  /** Of the items that are added with it, and aren't saved yet. */
  readonly names?: readonly string[];
  has?(name: string): boolean;
  /** What is not offered, by `nameKey`: the plan has it. */
  readonly taken?: ReadonlySet<string>;
  setName(text: string, typed?: TypedName): void;
  take(fields: ItemRow): void;
}

interface NameFieldProps extends ItemNames {
  of: Named;
}

const mostChips = 6;

const without = (taken: ReadonlySet<string> | undefined, items: readonly TypeaheadItem[]) =>
  taken ? items.filter(({ name }) => !taken.has(nameKey(name))) : items;

/** What a new item is called: typed, found, or one of those that are common in such a plan. */
export const NameField = observer(function NameField(props: NameFieldProps) {
  const { of, catalogue, source, placeholder, search, fieldsOf } = props;
  const styles = useStyles();
  const planId = of.plan?.key;
  const { kind, name, problem, collects } = of;
  const view = useVisibleProblem(problem);
  useEffect(() => {
    if (planId !== undefined) void fetchSuggestions(planId, kind);
  }, [planId, kind]);
  /** The field is drawn anew when its text is not what was typed. */
  const [picks, setPicks] = useState(0);
  const list = useRef<TypeaheadHandle>(null);
  const suggested = planId === undefined ? [] : planSuggestions(planId, kind, of.names);
  const { taken } = of;
  const free = useMemo(() => without(taken, catalogue), [taken, catalogue]);
  const offered = suggested.filter((item) => !of.has?.(item.name)).slice(0, mostChips);

  const take = (chosen: ChosenName) => {
    const known = [...suggested, ...catalogue].find((one) => sameName(one.name, chosen.name));
    const code = chosen.icon_unicode || known?.icon_unicode;
    const fields = fieldsOf ? fieldsOf(chosen) : {};
    if (!fields) return of.setName('');
    of.take({
      ...withName(kind, storedName(kind, chosen.name)),
      ...(code && { icon_unicode: code, icon_type: 1 }),
      ...fields,
    });
  };
  /** It is not offered any more, but whoever types it means that one, and hears that it is there. */
  const isTaken = (text: string) => Boolean(taken?.has(nameKey(text)));
  const doubtOf = (text: string) =>
    !isTaken(text) && isBegun(text, matches(searchIndex(free, source), text))
      ? fill(translations.item_name_open, { name: text.trim() })
      : undefined;
  useEffect(() => {
    if (problem && problem === doubtOf(name)) list.current?.showList();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- when it is said
  }, [problem]);
  /** The name as the catalogue has it, with all that stands there. `isAdded`: the person chose “Add …” below what is listed. */
  const takeTyped = (text: string, isAdded = false) => {
    const listed = catalogue.find((one) => readsAs(one.name, text));
    // A medication may keep the name on its package, and whoever renames an item means what they type.
    const called = collects && kind === 'measurement' ? alsoCalled(catalogue, text) : undefined;
    // Whoever saw it means their own words. What the plan has isn't offered: nobody saw that.
    const wasSeen = isAdded && called && !isTaken(called.name);
    take(listed ?? (wasSeen ? undefined : called) ?? { name: text });
  };
  const submit = (text: string) => {
    if (text) takeTyped(text);
  };
  return (
    <View ref={view} style={styles.whole}>
      <Typeahead
        key={picks}
        ref={list}
        items={free}
        source={source}
        search={search && (async (text) => without(taken, await search(text)))}
        control={props.control}
        placeholder={placeholder}
        defaultValue={itemTitle(kind, name)}
        clearField={collects}
        onTextChange={(text) =>
          of.setName(text, {
            take() {
              takeTyped(text);
              setPicks(picks + 1);
            },
            get doubt() {
              return doubtOf(text);
            },
          })
        }
        onItemSelect={({ isTyped, ...item }) => (isTyped ? takeTyped(item.name, true) : take(item))}
        onSubmitEditing={collects ? submit : undefined}
        isKnown={isTaken}
      />
      {problem && (
        <AppText type="note" color="danger" role="alert">
          {problem}
        </AppText>
      )}
      {!name && (
        <SuggestionChips
          items={offered}
          label={placeholder}
          onPress={(item) => {
            take(item);
            setPicks(picks + 1);
          }}
        />
      )}
    </View>
  );
});

const useStyles = themedStyles(({ space }) => ({
  whole: { gap: space.s },
}));
