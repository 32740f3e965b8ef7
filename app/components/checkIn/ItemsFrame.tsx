import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { use, useEffect, useRef, useState } from 'react';
import type { StackNavigation } from '../pages/navigation';
import type { MenuAction } from '../sheets/ActionMenu';
import { IconButton } from '../buttons/Button';
import { MistakesContext, useMistakeIn } from '../fields/mistakes';
import type { IconName } from '../look/Icon';
import { EmptyState } from '../lists/EmptyState';
import { hasScreen } from '../pages/hasScreen';
import { Hint } from '../lists/Hint';
import { openPage } from '../pages/openPage';
import { itemScreens } from '@/components/planItem/itemScreens';
import { SuggestionChips } from '@/components/planItem/SuggestionChips';
import { Question } from '../sheets/Question';
import { RecordList, type RecordGroup, type RecordListHandle } from '../lists/RecordList';
import { showToast } from '../sheets/Toast';
import { DateTimeSheet } from '../times/DateTimeSheet';
import { Typeahead, type TypeaheadHandle, type TypeaheadSource } from '../choices/Typeahead';
import { outsideServices } from '@/config/outsideServices';
import { dayOf, parseTime, timeText } from '@/domain/basics/dates';
import { nameKey } from '@/domain/catalogues/displayName';
import { createTypedItem, hasTypedAmount } from '@/domain/catalogues/typedItem';
import type { TypeaheadItem } from '@/domain/catalogues/typeahead';
import type { ItemKind } from '@/domain/logs/itemEntries';
import { logKindOf } from '@/domain/logKinds';
import { formOf } from '@/domain/planItems/itemForms';
import { recordName } from '@/domain/planItems/listedItems';
import type { SuggestedItem } from '@/domain/records/catalogueRecords';
import { clockText } from '@/i18n/clock';
import { shortDateText } from '@/i18n/dates';
import { dayAndTimeText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { ItemCard, confirmUnlikelyTick, type ItemLook } from './ItemCard';
import type { ItemsStep, Span } from './ItemsStep';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import { SpanSheet } from './SpanSheet';
import { StepFrame } from './StepFrame';
import { useTickHint } from './useTickHint';

interface ItemsFrameProps<Kind extends ItemKind> {
  step: ItemsStep<Kind>;
  look: ItemLook<Kind>;
  info?: React.ComponentProps<typeof StepFrame>['info'];
  source: TypeaheadSource;
  /** Such as "Add a symptom". */
  placeholder: string;
  /** Searches for names online. */
  searchOnline?: React.ComponentProps<typeof Typeahead>['search'];
  /** Another way to enter a name, shown in the search field. */
  control?: React.ReactNode;
  /** Related screens, listed in the menu. */
  relatedScreens?: readonly { icon: IconName; text: string; screen: 'MyGoals' | 'VitalSettings' }[];
  empty: { title: string; subTitle: string };
  /** Shown above the search field. */
  header?: React.ReactNode;
  /** Further questions of the step, below the items. */
  children?: React.ReactNode;
  /** Shows the children above the items, because the list may be very long. */
  childrenFirst?: boolean;
}

const sortScreen = 'SortScreen';

/** How long the list takes to render its rows after scrolling, in milliseconds. */
const listRenderTime = 300;

/**
 * Groups the rows into cards. An open row has its own card. If there are several plans, each has its name as
 * title.
 */
function groupIntoCards(step: ItemsStep): RecordGroup<ItemLine>[] {
  const { lines, openKey } = step;
  const plans = [...new Set(lines.map(({ otherPlan }) => otherPlan))];
  return plans.flatMap((planId) => {
    const planLines = lines.filter(({ otherPlan }) => otherPlan === planId);
    const openIndex = planLines.findIndex(({ key, place }) => key === openKey && place >= 0);
    const parts =
      openIndex < 0
        ? [planLines]
        : [planLines.slice(0, openIndex), [planLines[openIndex]], planLines.slice(openIndex + 1)];
    return parts
      .filter(({ length }) => length > 0)
      .map((data, place) => ({ data, title: place === 0 ? step.planNameOf(data[0]) : undefined }));
  });
}

/** The screen of a check-in step that lists the items of the plan. */
export const ItemsFrame = observer(<Kind extends ItemKind>(props: ItemsFrameProps<Kind>) => {
  const { step, look, info, relatedScreens = [], empty, childrenFirst, children } = props;
  const screens = itemScreens[step.step.kind];
  const navigation = useNavigation<StackNavigation>();
  const list = useRef<RecordListHandle>(null);
  const { lines, openKey } = step;
  // When a single saved dose is edited, the clock button would seem to change that dose. Its own time is on
  // the card.
  const isSingleEntry = step.checkIn.isEdit && step.count === 1;

  // Scrolls to the row with this key, if there is one.
  const scrollToRow = (key?: string | null) => {
    if (key) list.current?.reveal(key);
  };
  useEffect(() => step.search.fetchPlanSuggestions(), [step]);
  // Scrolls to an opened card, which may lie behind the buttons. Waits until the list has rendered.
  useEffect(() => {
    const timer = setTimeout(() => scrollToRow(openKey), listRenderTime);
    return () => clearTimeout(timer);
  }, [step, openKey]);

  useEffect(() => navigation.addListener('focus', () => step.finishPageVisit()), [navigation, step]);
  useTickHint(step, !look.valueInRow);

  // Opens the page of the row's item. When the user returns, the step applies the changes made there.
  const openItemPage = (line: ItemLine, isFromAmount?: boolean) => {
    const pageParams = step.startPageVisit(line, isFromAmount);
    const tracker_id = line.item![formOf(step.step.kind).id]!;
    const plan_id = line.otherPlan ?? step.planId;
    navigation.navigate(screens.edit, { plan_id, tracker_id, fromTracker: true, ...pageParams });
  };
  const openNewItemPage = () => {
    step.startPageVisit();
    navigation.navigate(screens.add, { plan_id: step.planId });
  };
  const { community } = outsideServices.pages;
  const openSortPage = () =>
    navigation.navigate(sortScreen, { plan_id: step.planId!, type: step.step.kind, fromTracker: true });
  const menu: MenuAction[] = [
    ...(step.isAllTicked
      ? []
      : [{ icon: 'checkAll' as const, text: translations.checkin_tick_all, onPress: () => step.tickAll() }]),
    ...(step.isSortable && hasScreen(sortScreen)
      ? [{ icon: 'sort' as const, text: translations.sort, onPress: openSortPage }]
      : []),
    ...(hasScreen(screens.add)
      ? [{ icon: 'plus' as const, text: props.placeholder, onPress: openNewItemPage }]
      : []),
    ...relatedScreens
      .filter(({ screen }) => hasScreen(screen))
      .map(({ icon, text, screen }) => ({ icon, text, onPress: () => navigation.navigate(screen) })),
    ...(community
      ? [
          {
            icon: 'users' as const,
            text: translations.user_community,
            onPress: () => openPage(navigation, translations.community, community),
          },
        ]
      : []),
  ];
  return (
    <StepFrame
      step={step}
      info={info}
      button={
        lines.length > 0 &&
        !isSingleEntry && <NewEntryTimeButton step={step} showMinutes={look.showsMinutes} />
      }
      menu={menu}
      list={({ above, below }) => (
        <RecordList
          ref={list}
          groups={groupIntoCards(step)}
          keyOf={({ key }) => key}
          renderRow={(line) => (
            <ItemCard
              step={step}
              line={line}
              look={look}
              onEdit={hasScreen(screens.edit) ? openItemPage : undefined}
            />
          )}
          header={
            <>
              {above}
              {props.header}
              <HiddenMistake step={step} onShow={scrollToRow} />
              <NewItemSearch {...props} onChosen={scrollToRow} />
              {childrenFirst && children}
              <PlanQuestion step={step} />
            </>
          }
          footer={
            <>
              {!childrenFirst && children}
              {below}
            </>
          }
          empty={<EmptyState emoji={step.step.icon} {...empty} />}
        />
      )}
    />
  );
});

/**
 * Reports an invalid value whose row is out of sight: the list has unmounted that row, so it can't report the value
 * itself. `onShow` scrolls to the row, which then shows its error.
 */
export const HiddenMistake = observer(
  ({ step, onShow }: { step: ItemsStep; onShow: (key?: string) => void }) => {
    const mistakes = use(MistakesContext);
    const hiddenKey = mistakes?.isEmpty ? step.invalidKey : undefined;
    useMistakeIn(step.hiddenLosses, hiddenKey !== undefined, () => {
      onShow(hiddenKey);
      setTimeout(() => mistakes?.showFirstOnce(), listRenderTime);
    });
    return null;
  },
);

/** The search field and suggestions for new items. */
const NewItemSearch = observer(
  <Kind extends ItemKind>(props: ItemsFrameProps<Kind> & { onChosen: (key?: string) => void }) => {
    const { step, look, source, placeholder, searchOnline, onChosen } = props;
    const mistakes = use(MistakesContext);
    const field = useRef<TypeaheadHandle>(null);
    /**
     * Ticks the item, opens its card, and scrolls there. If another card has an invalid number, which
     * closing would lose, that card stays open and shows the error instead.
     */
    const tickAndReveal = async (item: SuggestedItem) => {
      const hasInvalidNumber = !look.valueInRow && mistakes?.isEmpty === false;
      const key = await step.tickByName(item, !hasInvalidNumber);
      if (hasInvalidNumber) mistakes.showFirst();
      else onChosen(key);
    };
    // Ticks the item. If this plan already has it, and a tick is probably a mistake, asks first.
    const choose = (item: SuggestedItem) => {
      const known = step.findLineOf(item);
      if (!known || known.otherPlan !== undefined) return void tickAndReveal(item);
      confirmUnlikelyTick(look, known, () => tickAndReveal(item));
    };
    /** Returns the item of a row of the search, with what the user has typed. */
    const toChosen = (item: TypeaheadItem, typedText: string): SuggestedItem =>
      item.isTyped ? createTypedItem(step.kind, item.name) : { ...item, typedText };
    const preview = (item: TypeaheadItem, typedText: string) => {
      if (!look.describeAmount || !hasTypedAmount(typedText, item)) return undefined;
      const chosen = toChosen(item, typedText);
      const entry = step.previewByName(chosen);
      return entry && { name: chosen.name, amount: look.describeAmount(entry) };
    };
    /** Ticks the item with the typed name, or a new one if none is listed. Spaces alone only get a hint. */
    const submit = (name: string) => {
      if (name.trim()) choose(step.search.itemsByName.get(nameKey(name)) ?? createTypedItem(step.kind, name));
      else if (name) showToast(translations.item_needs_name, { kind: 'info' });
    };
    return (
      <>
        <Typeahead
          ref={field}
          clearField
          items={step.search.names}
          source={source}
          placeholder={placeholder}
          search={searchOnline}
          control={props.control}
          preview={preview}
          onItemSelect={(item, typedText) => choose(toChosen(item, typedText))}
          onSubmitEditing={submit}
          losses={step.hiddenLosses}
        />
        <SuggestionChips
          items={step.suggestions}
          label={placeholder}
          hasRowsBelow={step.lines.length > 0}
          onPress={(item) => {
            field.current?.clearField();
            choose(item);
          }}
        />
        {step.timeOfNewEntries && (
          <Hint
            icon="clock"
            text={fill(translations.checkin_time_for_all, { time: spanText(step.timeOfNewEntries) })}
            onClose={() => step.setTimeOfNewEntries(null)}
          />
        )}
      </>
    );
  },
);

/** Asks whether to add the item of a new entry to the plan. */
const PlanQuestion = observer(({ step: { search } }: { step: ItemsStep }) => {
  const { unplanned } = search;
  const name = unplanned ? search.nameInPlan(recordName(unplanned)) : '';
  return (
    <Question
      visible={search.isAskingForPlan}
      title={translations.jtherapy_save}
      text={fill(translations.alert_add_to_plan, { name })}
      no={translations.not_now}
      yes={translations.add}
      onYes={() => search.addUnplannedToPlan()}
      onClose={() => search.closePlanQuestion()}
    />
  );
});

/** Returns "25 Dec, 9:00 – 10:30". */
function spanText({ start, end }: Span): string {
  const endText = dayAndTimeText(
    dayOf(end) !== dayOf(start) && shortDateText(end),
    clockText(parseTime(end)),
  );
  const clock = clockText(parseTime(start));
  return dayAndTimeText(shortDateText(start), end === start ? clock : `${clock} – ${endText}`);
}

interface NewEntryTimeProps<Kind extends ItemKind> {
  step: ItemsStep<Kind>;
  /** Shows buttons that add a few minutes, as on the cards. */
  showMinutes?: boolean;
}

/** Sets one time for everything that is ticked or entered afterwards. */
const NewEntryTimeButton = observer(
  <Kind extends ItemKind>({ step, showMinutes }: NewEntryTimeProps<Kind>) => {
    const [isOpen, setOpen] = useState(false);
    const defaultTime = GlobalStore.timeForAll(step.now);
    const { start, end } = step.timeOfNewEntries ?? { start: defaultTime, end: defaultTime };
    const title = translations.checkin_one_time;
    const close = () => setOpen(false);
    // Sets the time of everything that is ticked from now on. Other steps then suggest this time, too.
    const applyToNewEntries = (from: Date, to = from) => {
      close();
      GlobalStore.setlastCheckInDate(timeText(from));
      step.setTimeOfNewEntries({ start: timeText(from), end: timeText(to) });
    };
    return (
      <>
        <IconButton icon="clock" label={title} onPress={() => setOpen(true)} />
        {logKindOf(step.step.kind).endField ? (
          <SpanSheet
            visible={isOpen}
            onClose={close}
            onComplete={(span) => applyToNewEntries(span.start, span.end)}
            title={title}
            span={{ start: parseTime(start), end: parseTime(end) }}
            showMinutes={showMinutes}
            showDay
          />
        ) : (
          // Doses and drinks have no duration.
          <DateTimeSheet
            showButton
            visible={isOpen}
            close={close}
            onComplete={(time) => applyToNewEntries(time)}
            text={title}
            date={parseTime(start)}
            maximumDate={new Date()}
          />
        )}
      </>
    );
  },
);
