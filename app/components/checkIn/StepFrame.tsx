import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { IconButton } from '@/components/Button';
import { InfoSheet, type InfoTopic } from '@/components/InfoSheet';
import type { ListScroll } from '@/components/ListScroll';
import { Mistakes, MistakesContext } from '@/components/mistakes';
import { Screen } from '@/components/Screen';
import { showToast } from '@/components/Toast';
import type { SettingKey } from '@/domain/settings';
import { weekdayText } from '@/i18n/dates';
import translations from '@/i18n/translations';
import { AnalyticsService } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';
import { ClearQuestion } from './ClearQuestion';
import { ClashQuestion } from './ClashQuestion';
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
  children: React.ReactNode;
}

/** How long a new person may think about an entry before they are told how to save it, in milliseconds. */
const thinkingTime = 7000;

function useNextTouch({ checkIn, hasContent }: TrackerStep<any>) {
  const { state } = checkIn;
  const isWanted = GlobalStore.isTutorial && hasContent;
  useEffect(() => {
    if (!isWanted) return;
    const say = () => showToast(translations.toast_checkin_activity, { aboveAction: true });
    const timer = setTimeout(say, thinkingTime);
    return () => clearTimeout(timer);
  }, [isWanted, state]);
}

/**
 * The frame of every step: title and date, the way back, to the neighbours and into the journal, and clearing. The
 * screen inside it draws the entries and nothing else.
 */
export const StepFrame = observer(function StepFrame(props: StepFrameProps) {
  const { step, title, info, scroll, children } = props;
  const [asks, setAsks] = useState(false);
  const [explains, setExplains] = useState(false);
  const [clearings, setClearings] = useState(0);
  const [mistakes] = useState(() => new Mistakes());
  const ways = useStepWays(step);
  const post = () => mistakes.showFirst() || ways.post();
  const { event, shortcut } = step.step;
  useEffect(() => {
    if (event) AnalyticsService.trackSingleEvent(event);
    if (shortcut) GlobalStore.offerShortcut(shortcut, GlobalStore.planOfCheckIn(step.checkIn.state));
  }, [step, event, shortcut]);
  useNextTouch(step);
  // The fields begin anew: what was typed into them is gone too.
  const clear = () => {
    step.clear();
    setClearings(clearings + 1);
  };
  const { count } = step;
  const name = title ?? translations[step.step.title];
  return (
    <Screen
      title={count > 1 ? `${name} (${count})` : name}
      subtitle={weekdayText(step.checkIn.state.time)}
      back={ways.leave}
      listRef={scroll?.takeList}
      onScroll={scroll?.follow}
      actions={
        <>
          {step.hasContent && (
            <IconButton icon="sweep" label={translations.checkin_clear} onPress={() => setAsks(true)} />
          )}
          {info && (
            <IconButton icon="info" label={translations.checkin_explain} onPress={() => setExplains(true)} />
          )}
        </>
      }
      action={<StepBar step={step} ways={{ ...ways, post }} />}
    >
      <OpenedLog checkIn={step.checkIn} />
      <MistakesContext value={mistakes} key={clearings}>
        {children}
      </MistakesContext>
      {shortcut && <ShortcutButton screen={shortcut} />}
      {info && <InfoSheet {...info} visible={explains} onClose={() => setExplains(false)} />}
      <ClearQuestion visible={asks} onClose={() => setAsks(false)} onYes={clear} />
      <ClashQuestion step={step} ways={ways} />
    </Screen>
  );
});
