import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { ActionMenu, type MenuAction } from '../sheets/ActionMenu';
import { IconButton } from '../buttons/Button';
import { InfoSheet, type InfoTopic } from '../choices/InfoSheet';
import type { ListScroll } from '../look/ListScroll';
import { Mistakes, MistakesContext } from '../fields/mistakes';
import { useSwipe } from '../look/motion';
import { Screen } from '../pages/Screen';
import { useHints } from '../sheets/useHints';
import type { SettingKey } from '@/domain/records/settings';
import { atStart, briefWeekdayText } from '@/i18n/dates';
import translations from '@/i18n/translations';
import { AnalyticsService } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';
import { ClearQuestion } from './ClearQuestion';
import { ClashQuestion } from './ClashQuestion';
import { DayQuestion } from './DayQuestion';
import { DoseQuestion } from './DoseQuestion';
import { OpenedLog } from './OpenedLog';
import { ShortcutButton } from './ShortcutButton';
import { StepBar } from './StepBar';
import { useStepWays } from './stepWays';
import type { TrackerStep } from './TrackerStep';

interface StepFrameProps {
  step: TrackerStep<any>;
  /** The tracker's name, without it. */
  title?: string;
  /** What the button with the "i" explains, and the screen by itself at the first visit. */
  info?: { topic: InfoTopic; setting: Extract<SettingKey, `info_pop_${string}`> };
  /** Moves the screen to one of its entries. */
  scroll?: ListScroll;
  /** Stands beside the other buttons at the top. */
  button?: React.ReactNode;
  /** What else can be done with the step as a whole: all of it then stands behind one button. */
  menu?: readonly MenuAction[];
  /** A swipe to the left leads to the next step. */
  swipesOn?: boolean;
  /** In place of the bar at the thumb, while something else comes first. `null` for none. */
  action?: React.ReactNode;
  children?: React.ReactNode;
  /** In place of children: a list that scrolls on its own, with what the frame wants above and below its rows. */
  list?: (edges: { above: React.ReactNode; below: React.ReactNode }) => React.ReactNode;
}

/** How long a new person may think about an entry before they are told how to save it, in milliseconds. */
const thinkingTime = 7000;

const halfMinute = 30_000;

function useDayOfStep(step: TrackerStep<any>) {
  const { today, appState } = GlobalStore;
  useEffect(() => {
    const follow = () => step.followClock();
    follow();
    const timer = setInterval(follow, halfMinute);
    return () => clearInterval(timer);
  }, [step, today, appState]);
}

/** Where the button that it speaks of is in sight. */
function useNextTouch({ checkIn, hasContent }: TrackerStep<any>, hasBar: boolean) {
  const isInSight = useIsFocused() && hasBar;
  const isWanted = GlobalStore.isTutorial && hasContent && !checkIn.isEdit && isInSight;
  const text = isWanted ? translations.toast_checkin_activity : undefined;
  useHints(text, { delay: thinkingTime, restartKey: checkIn.state });
}

/**
 * The frame of every step: title and date, the way back, to the neighbours and into the journal, and clearing. The
 * screen inside it draws the entries and nothing else.
 */
export const StepFrame = observer(function StepFrame(props: StepFrameProps) {
  const { step, title, info, scroll, button, menu, action, swipesOn, children, list } = props;
  const [asks, setAsks] = useState(false);
  const [explains, setExplains] = useState(false);
  const [clearings, setClearings] = useState(0);
  const [mistakes] = useState(() => new Mistakes());
  const ways = useStepWays(step, mistakes);
  const post = () => mistakes.showFirst(ways.post) || ways.post();
  /** For the day on which it was begun. */
  const postAsBegun = () => {
    step.checkIn.settle();
    return ways.post();
  };
  // A number that can't be taken would be lost.
  const leave = () => mistakes.showFirstOnce() || ways.leave();
  const move = (direction: 1 | -1) => mistakes.showFirstOnce() || ways.move(direction);
  // For those who wish so, a swipe leads back like the arrow.
  const { swipeCheckin } = GlobalStore;
  const swiped = useSwipe(
    (direction) => (direction < 0 ? swipeCheckin && leave() : swipesOn && move(1)),
    !swipeCheckin && !swipesOn,
  );
  const { event, shortcut } = step.step;
  useEffect(() => {
    if (event) AnalyticsService.trackSingleEvent(event);
    if (shortcut) GlobalStore.offerShortcut(shortcut, step.plan);
  }, [step, event, shortcut]);
  useDayOfStep(step);
  useNextTouch(step, action === undefined);
  // The fields begin anew: what was typed into them is gone too.
  const clear = () => {
    step.clear();
    setClearings(clearings + 1);
  };
  /** Other lines, and pages, may fold away what can't be taken yet. */
  const asked = menu?.map((one) => ({ ...one, onPress: () => mistakes.showFirstOnce() || one.onPress() }));
  const { count } = step;
  const name = title ?? translations[step.step.title];
  const day = atStart(briefWeekdayText(step.checkIn.state.time));
  const own = [
    step.canClear && {
      icon: 'sweep' as const,
      text: translations.checkin_clear,
      onPress: () => setAsks(true),
    },
    info && { icon: 'info' as const, text: translations.checkin_explain, onPress: () => setExplains(true) },
  ].filter((action) => !!action);
  const above = <OpenedLog checkIn={step.checkIn} />;
  const below = shortcut && <ShortcutButton screen={shortcut} />;
  return (
    <View {...swiped} style={{ flex: 1 }}>
      <Screen
        title={count > 1 ? `${name} (${count})` : name}
        subtitle={day}
        secondSubtitle={step.saidPlan}
        isOthers={step.isOthers}
        back={leave}
        listRef={scroll?.listRef}
        onScroll={scroll?.onScroll}
        scroll={!list}
        actions={
          <>
            {button}
            {asked ? (
              <ActionMenu actions={[...asked, ...own]} />
            ) : (
              own.map(({ icon, text, onPress }) => (
                <IconButton key={icon} icon={icon} label={text} onPress={onPress} />
              ))
            )}
          </>
        }
        action={action === undefined ? <StepBar step={step} ways={{ ...ways, move, post }} /> : action}
      >
        {!list && above}
        <MistakesContext value={mistakes} key={clearings}>
          {list ? list({ above, below }) : children}
        </MistakesContext>
        {!list && below}
        {info && <InfoSheet {...info} visible={explains} onClose={() => setExplains(false)} />}
        <ClearQuestion visible={asks} onClose={() => setAsks(false)} onYes={clear} />
        <ClashQuestion step={step} ways={ways} />
        <DayQuestion checkIn={step.checkIn} onSave={step.isAlone ? postAsBegun : undefined} />
        <DoseQuestion checkIn={step.checkIn} />
      </Screen>
    </View>
  );
});
