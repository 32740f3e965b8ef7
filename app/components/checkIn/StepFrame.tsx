import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { ActionMenu, type MenuAction } from '../sheets/ActionMenu';
import { IconButton } from '../buttons/Button';
import { InfoSheet, type InfoOptions } from '../choices/InfoSheet';
import type { ListScroll } from '../look/ListScroll';
import { Mistakes, MistakesContext } from '../fields/mistakes';
import { useSwipe } from '../look/motion';
import { Screen } from '../pages/Screen';
import { hideToast } from '../sheets/Toast';
import { useHints } from '../sheets/useHints';
import { capitalize, shortWeekdayDateText } from '@/i18n/dates';
import translations from '@/i18n/translations';
import { AnalyticsService } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';
import { ClearQuestion } from './ClearQuestion';
import { ClashQuestion } from './ClashQuestion';
import { DayQuestion } from './DayQuestion';
import { DoseQuestion } from './DoseQuestion';
import { EditedLogHint } from './EditedLogHint';
import { ShortcutButton } from './ShortcutButton';
import { StepBar } from './StepBar';
import { useStepNavigation } from './stepNavigation';
import type { TrackerStep } from './TrackerStep';

interface StepFrameProps {
  step: TrackerStep<any>;
  /** Defaults to the tracker's name. */
  title?: string;
  /** The explanation that opens on the first visit and with the info button. */
  info?: InfoOptions;
  /** Lets the screen scroll to an entry. */
  scroll?: ListScroll;
  /** An additional button in the header. */
  button?: React.ReactNode;
  /** Actions for the whole step. With them, all actions move into a menu. */
  menu?: readonly MenuAction[];
  /** A swipe to the left opens the next step. */
  swipesToNext?: boolean;
  /** Replaces the buttons at the bottom. Pass null for none. */
  action?: React.ReactNode;
  children?: React.ReactNode;
  /** Replaces the children by a list that scrolls itself. It has to render `above` and `below`. */
  list?: (edges: { above: React.ReactNode; below: React.ReactNode }) => React.ReactNode;
}

/** How long a new user may fill in an entry before a hint explains how to save it, in milliseconds. */
const saveHintDelay = 7000;

const clockInterval = 30_000;

/** Keeps the time of an empty step up to date while it is open. */
function useClockUpdates(step: TrackerStep<any>) {
  const { today, appState } = GlobalStore;
  useEffect(() => {
    const follow = () => step.followClock();
    follow();
    const timer = setInterval(follow, clockInterval);
    return () => clearInterval(timer);
  }, [step, today, appState]);
}

/** Explains to new users how to save an entry, while the save button is visible. */
function useSaveHint({ checkIn, hasContent }: TrackerStep<any>, hasBar: boolean) {
  const isBarShown = useIsFocused() && hasBar;
  const isWanted = GlobalStore.isTutorial && hasContent && !checkIn.isEdit && isBarShown;
  const text = isWanted ? translations.toast_checkin_activity : undefined;
  useHints(text, { delay: saveHintDelay, restartKey: checkIn.state });
}

/**
 * The frame of each check-in step: header, buttons to save and to change steps, and the questions before
 * saving. Its children only show the entries.
 */
export const StepFrame = observer(function StepFrame(props: StepFrameProps) {
  const { step, title, info, scroll, button, menu, action, swipesToNext, children, list } = props;
  const [asksToClear, setAsksToClear] = useState(false);
  const [showsInfo, setShowsInfo] = useState(false);
  const [clearCount, setClearCount] = useState(0);
  const [mistakes] = useState(() => new Mistakes());
  const { hiddenLosses } = step;
  /** What leaving would lose. */
  const losses = {
    isEmpty: mistakes.isEmpty && hiddenLosses.isEmpty,
    showFirstOnce: () => mistakes.showFirstOnce() || hiddenLosses.showFirstOnce(),
  };
  const actions = useStepNavigation(step, losses);
  const post = (): unknown => {
    // It may cover the field with the error.
    if (!mistakes.isEmpty) hideToast();
    // Saving again may find another error, once the step has rendered with the answer.
    return mistakes.showFirst(() => setTimeout(post)) || hiddenLosses.showFirstOnce() || actions.post();
  };
  /** Saves a step from an earlier day for that day. */
  const postForItsDay = () => {
    step.checkIn.confirmDay();
    return actions.post();
  };
  const leave = () => losses.showFirstOnce() || actions.leave();
  const goToNeighbour = (direction: 1 | -1) => losses.showFirstOnce() || actions.goToNeighbour(direction);
  // Optional setting: swiping to the right goes back.
  const { swipeCheckin } = GlobalStore;
  const swipeHandlers = useSwipe(
    (direction) => (direction < 0 ? swipeCheckin && leave() : swipesToNext && goToNeighbour(1)),
    !swipeCheckin && !swipesToNext,
  );
  const { event, shortcut } = step.step;
  useEffect(() => {
    step.openingTrace?.stop();
    if (event) AnalyticsService.trackSingleEvent(event);
    if (shortcut) GlobalStore.offerShortcut(shortcut, step.planId);
  }, [step, event, shortcut]);
  useClockUpdates(step);
  useSaveHint(step, action === undefined);
  // Remount the fields, because they also hold text that isn't stored.
  const clear = () => {
    step.clear();
    setClearCount(clearCount + 1);
  };
  /** Guards the menu's actions, because they may close a card with an invalid number. */
  const menuWithGuards = menu?.map((menuAction) => ({
    ...menuAction,
    onPress: () => mistakes.showFirstOnce() || menuAction.onPress(),
  }));
  const { count } = step;
  const name = title ?? translations[step.step.title];
  const day = capitalize(shortWeekdayDateText(step.checkIn.state.time));
  const defaultActions = [
    step.canClear && {
      icon: 'sweep' as const,
      text: translations.checkin_clear,
      onPress: () => setAsksToClear(true),
    },
    info && { icon: 'info' as const, text: translations.checkin_explain, onPress: () => setShowsInfo(true) },
  ].filter((action) => !!action);
  const above = <EditedLogHint checkIn={step.checkIn} />;
  const below = shortcut && <ShortcutButton screen={shortcut} />;
  return (
    <View {...swipeHandlers} style={{ flex: 1 }}>
      <Screen
        title={count > 1 ? `${name} (${count})` : name}
        subtitle={day}
        secondSubtitle={step.planLabel}
        isOthers={step.isOthers}
        back={leave}
        listRef={scroll?.listRef}
        onScroll={scroll?.onScroll}
        scroll={!list}
        actions={
          <>
            {button}
            {menuWithGuards ? (
              <ActionMenu actions={[...menuWithGuards, ...defaultActions]} />
            ) : (
              defaultActions.map(({ icon, text, onPress }) => (
                <IconButton key={icon} icon={icon} label={text} onPress={onPress} />
              ))
            )}
          </>
        }
        action={
          action === undefined ? (
            <StepBar step={step} actions={{ ...actions, goToNeighbour, post }} />
          ) : (
            action
          )
        }
      >
        {!list && above}
        <MistakesContext value={mistakes} key={clearCount}>
          {list ? list({ above, below }) : children}
        </MistakesContext>
        {!list && below}
        {info && <InfoSheet {...info} visible={showsInfo} onClose={() => setShowsInfo(false)} />}
        <ClearQuestion visible={asksToClear} onClose={() => setAsksToClear(false)} onYes={clear} />
        <ClashQuestion step={step} actions={actions} />
        <DayQuestion checkIn={step.checkIn} onSave={step.isStandalone ? postForItsDay : undefined} />
        <DoseQuestion checkIn={step.checkIn} />
      </Screen>
    </View>
  );
});
