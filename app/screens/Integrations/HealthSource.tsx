/*
 * Lays out the settings of one health source: hints about what is in the way, the care plan for
 * the data, and a switch for each group of data. Presses go to one `SourceSwitches` object, from
 * which the page reads back which sheet is open, which group was asked about and what problem to
 * tell. The rest comes from `GlobalStore`, read while rendering so that `observer` can follow it.
 * Fitbit without a token gets a page with nothing but the sign-in.
 */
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
import type { HealthSource as Source } from '@/domain/records/importedKinds';
import { displayName } from '@/domain/catalogues/displayName';
import translations, { fill } from '@/i18n/translations';
import { appState } from '@/platform/appState';
import { health } from '@/platform/health';
import { announce } from '@/platform/announce';
import { kindsOf } from '@/services/healthReadings';
import GlobalStore from '@/store/GlobalStore';
import { FitbitSignIn } from './FitbitSignIn';
import { ImportState } from './ImportState';
import { NeedsPlan } from './NeedsPlan';
import { Refused } from './Refused';
import { SourceSwitches } from './SourceSwitches';
import { SwitchOnSheet } from './SwitchOnSheet';
import { groups, partsText, sourceName } from './sources';

/** Whether the phone still lacks the app that keeps health data. Whoever comes back from the shop may have it. */
function useIsMissing(): boolean {
  // Stays false until the first answer arrives, so the hint doesn't flash up while the phone is
  // still being asked.
  const [isMissing, setMissing] = useState(false);
  useEffect(() => {
    const look = () => void health.needsInstallation().then(setMissing);
    look();
    // What `watch` returns becomes the cleanup of the effect, so it has to be the function that
    // ends the watching.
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
  const [scroll] = useState(() => new ListScroll());
  // Made once per mount, so the switches outlast each render, but also keep the `source` they
  // began with. `scroll.toTop` is handed over as a bare function and must work without being
  // called on `scroll`.
  const [switches] = useState(() => new SourceSwitches(source, scroll.toTop));
  const { asked, open, otherGiver, problemText, close } = switches;
  useEffect(() => {
    // On a small screen, the row that was pressed may be far below.
    if (!problemText) return;
    announce(problemText);
    // By then the sheet has given the focus back to that row, which brings it in sight.
    const timer = setTimeout(scroll.toTop, 600);
    // Leaving the page, or another problem within the 600 ms, cancels the scroll that is still
    // waiting.
    return () => clearTimeout(timer);
  }, [problemText, scroll]);
  const isMissing = useIsMissing();
  // `void` drops the returned value, which React would otherwise take for a cleanup function.
  useEffect(() => void GlobalStore.keepHealthPlan(), []);
  const { selectedPlan, ownPlans } = GlobalStore;

  // Has to stay below all hooks: the token can come or go while the page is open, and React needs
  // the same hooks in each render.
  if (source === 'fitbit' && !GlobalStore.fitbit_token)
    return (
      <Screen back title={app}>
        <FitbitSignIn />
      </Screen>
    );
  // The single value `open` decides between the three sheets, so no two are visible together.
  // Saying yes to `takeover` leads on to `parts`. That sheet has the group as its key, so asking
  // about another group starts it afresh instead of keeping the choices made for the last one.
  return (
    <Screen back title={app} listRef={scroll.listRef}>
      {isMissing && source === 'google' && (
        <Hint
          tone="attention"
          text={fill(translations.health_missing, { app })}
          action={switches.wayTo(translations.health_get)}
        />
      )}
      {problemText && <Hint tone="attention" text={problemText} action={switches.wayOn} />}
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
            onPress={ownPlans.length > 1 ? () => switches.show('plan') : undefined}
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
              on={switches.isOn(group)}
              onPress={() => switches.flip(group, translations[off])}
            />
          ))}
      </Card>
      <AppText type="note">{translations.health_from_now}</AppText>
      <PlanPicker
        visible={open === 'plan'}
        close={close}
        data={ownPlans}
        selectedPlan={selectedPlan}
        onValueChange={(plan) => {
          // The sheet closes right away and doesn't wait for the plan to be saved.
          close();
          void GlobalStore.selectedPlanForHealthdata(plan);
        }}
      />
      <Question
        visible={open === 'takeover'}
        title={app}
        text={
          otherGiver
            ? fill(translations.health_take_over, { source: sourceName(otherGiver), app })
            : undefined
        }
        yes={fill(translations.health_take_it, { app })}
        onYes={() => switches.show('parts')}
        onClose={close}
      />
      {asked && (
        <SwitchOnSheet
          key={asked}
          visible={open === 'parts'}
          source={source}
          group={asked}
          onClose={close}
          onChosen={(kinds, wanted) => void switches.switchOn(asked, kinds, wanted)}
        />
      )}
    </Screen>
  );
});
