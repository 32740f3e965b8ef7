import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { PlanPicker } from '@/components/choices/PlanPicker';
import { Hint } from '@/components/lists/Hint';
import { Row } from '@/components/lists/Row';
import { Card } from '@/components/look/Card';
import { ListScroll } from '@/components/look/ListScroll';
import { AppText } from '@/components/look/texts';
import { Screen } from '@/components/pages/Screen';
import { Question } from '@/components/sheets/Question';
import { showToast } from '@/components/sheets/Toast';
import type { HealthGroup, HealthKind } from '@/domain/catalogues/healthKinds';
import type { HealthSource as Source } from '@/domain/records/healthHere';
import { dayText } from '@/domain/basics/dates';
import { displayName } from '@/domain/catalogues/displayName';
import translations, { fill } from '@/i18n/translations';
import { appState } from '@/platform/appState';
import { health } from '@/platform/health';
import { speak } from '@/platform/speak';
import { allowedKinds, givenBy, kindsOf } from '@/services/healthReadings';
import GlobalStore from '@/store/GlobalStore';
import { FitbitSignIn, signInAtFitbit } from './FitbitSignIn';
import { ImportState } from './ImportState';
import { NeedsPlan } from './NeedsPlan';
import { Refused } from './Refused';
import { SwitchOnSheet, type Wanted } from './SwitchOnSheet';
import { failedText, groups, partsText, sourceName } from './sources';

/** What came of switching something on, while there is something to say. */
type Problem = 'refused' | 'nothing' | 'failed' | 'offline';
const problems = {
  refused: 'health_refused',
  nothing: 'health_nothing',
  offline: 'connect_to_the_internet',
} as const;

/** Whether the phone still lacks the app that keeps health data. Whoever comes back from the shop may have it. */
function useIsMissing(): boolean {
  const [isMissing, setMissing] = useState(false);
  useEffect(() => {
    const look = () => void health.isMissing().then(setMissing);
    look();
    return appState.watch(look);
  }, []);
  return isMissing;
}

interface HealthSourceProps {
  source: Source;
}

/** What one source gives, kind by kind. */
export const HealthSource = observer(function HealthSource({ source }: HealthSourceProps) {
  const app = sourceName(source);
  const [asked, setAsked] = useState<HealthGroup | null>(null);
  const [open, setOpen] = useState<'parts' | 'takeover' | 'plan' | null>(null);
  const [problem, setProblem] = useState<Problem | null>(null);
  const [scroll] = useState(() => new ListScroll());
  const problemText =
    problem === 'failed'
      ? failedText(GlobalStore.failedKinds())
      : problem && fill(translations[problems[problem]], { app });
  useEffect(() => {
    // On a small screen, the row that was pressed may be far below.
    if (!problemText) return;
    speak(problemText);
    // By then the sheet has given the focus back to that row, which brings it in sight.
    const timer = setTimeout(scroll.toTop, 600);
    return () => clearTimeout(timer);
  }, [problemText, scroll]);
  const isMissing = useIsMissing();
  useEffect(() => void GlobalStore.keepHealthPlan(), []);
  const { selectedPlan, ownPlans } = GlobalStore;
  const other = asked && givenBy(source, kindsOf(source, asked), GlobalStore);

  const flip = (group: HealthGroup, off: string) => {
    setProblem(null);
    if (GlobalStore.kindsOn(source, group).length > 0) {
      GlobalStore.switchGroupOff(source, group);
      return showToast(off);
    }
    if (source === 'fitbit' && !GlobalStore.isConnected) return setProblem('offline');
    if (allowedKinds(source, group, GlobalStore).length === 0) return setProblem('refused');
    setAsked(group);
    setOpen(givenBy(source, kindsOf(source, group), GlobalStore) ? 'takeover' : 'parts');
  };
  const switchOn = async (
    group: HealthGroup,
    kinds: readonly HealthKind[],
    { firstDay, workouts }: Wanted,
  ) => {
    setOpen(null);
    if (workouts) GlobalStore.changeSettings({ healthWorkout: JSON.stringify(workouts) });
    const access = await GlobalStore.connectHealth(kinds, { source, group, firstDay });
    if (access !== 'on') return setProblem('refused');
    if (GlobalStore.lacksHealthPlan) return (speak(translations.health_needs_plan), scroll.toTop());
    const answer = await GlobalStore.importHealth(kinds);
    // Who wants only what is new has nothing to miss yet.
    const isFine = answer === 'done' || (answer === 'nothing' && firstDay === dayText());
    if (GlobalStore.refusedKinds().some((kind) => kinds.includes(kind))) return scroll.toTop();
    if (isFine) showToast(translations.health_imported);
    else setProblem(answer);
  };

  const importAgain = async () => {
    setProblem(null);
    await GlobalStore.startHealthImport();
    if (GlobalStore.syncStatus === 'green') showToast(translations.health_imported);
    else setProblem('failed');
  };
  /** To where the phone has the switch, where we can lead there. */
  const wayTo = (text: string) =>
    source !== 'fitbit' && health.openSettings
      ? { text: fill(text, { app }), onPress: health.openSettings }
      : undefined;
  const again = { text: translations.retry, onPress: () => void importAgain() };
  const allowAgain = async () => {
    if (await signInAtFitbit()) setProblem(null);
  };

  if (source === 'fitbit' && !GlobalStore.fitbit_token)
    return (
      <Screen back title={app}>
        <FitbitSignIn />
      </Screen>
    );
  const wayOn = problem === 'failed' ? again : wayTo(translations.health_open);
  const isForFitbit = source === 'fitbit' && problem === 'refused';
  return (
    <Screen back title={app} listRef={scroll.takeList}>
      {isMissing && source === 'google' && (
        <Hint
          tone="attention"
          text={fill(translations.health_missing, { app })}
          action={wayTo(translations.health_get)}
        />
      )}
      {problemText && (
        <Hint
          tone="attention"
          text={problemText}
          action={isForFitbit ? { text: translations.fitbit_sign_in, onPress: allowAgain } : wayOn}
        />
      )}
      {source === 'fitbit' && <FitbitSignIn />}
      <NeedsPlan />
      {!problemText && source !== 'fitbit' && <Refused />}
      <ImportState />
      {selectedPlan !== '' && (
        <Card>
          <Row
            name={translations.health_plan}
            state={displayName(selectedPlan.name)}
            emoji="📋"
            onPress={ownPlans.length > 1 ? () => setOpen('plan') : undefined}
          />
        </Card>
      )}
      <Card>
        {groups
          .filter(({ group }) => kindsOf(source, group).length > 0)
          .map(({ group, title, emoji, off }) => (
            <Row
              key={group}
              name={translations[title]}
              emoji={emoji}
              state={partsText(source, GlobalStore.kindsOn(source, group))}
              on={GlobalStore.kindsOn(source, group).length > 0}
              onPress={() => flip(group, translations[off])}
            />
          ))}
      </Card>
      <AppText type="note">{translations.health_from_now}</AppText>
      <PlanPicker
        visible={open === 'plan'}
        close={() => setOpen(null)}
        data={ownPlans}
        selectedPlan={selectedPlan}
        onValueChange={(plan) => {
          setOpen(null);
          void GlobalStore.selectedPlanForHealthdata(plan);
        }}
      />
      <Question
        visible={open === 'takeover'}
        title={app}
        text={other ? fill(translations.health_take_over, { source: sourceName(other), app }) : undefined}
        yes={fill(translations.health_take_it, { app })}
        onYes={() => setOpen('parts')}
        onClose={() => setOpen(null)}
      />
      {asked && (
        <SwitchOnSheet
          key={asked}
          visible={open === 'parts'}
          source={source}
          group={asked}
          onClose={() => setOpen(null)}
          onChosen={(kinds, wanted) => void switchOn(asked, kinds, wanted)}
        />
      )}
    </Screen>
  );
});
