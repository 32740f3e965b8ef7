/*
 * Builds the page on which a user connects one health source and chooses what it imports. A press
 * on a group goes to `SourceSwitches`, which answers through `openSheet`, `askedGroup` and
 * `problemText`; the page turns these into a picker, a question, a sheet or a hint at the top.
 * What is switched on and which plan is selected is read from `GlobalStore` in each render. A
 * source of `fitbit` first needs a token, and until then the page offers only the sign-in.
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
import { FitbitSignInHint } from './FitbitSignInHint';
import { ImportProgress } from './ImportProgress';
import { NeedsPlanHint } from './NeedsPlanHint';
import { RefusedHint } from './RefusedHint';
import { SourceSwitches } from './SourceSwitches';
import { SwitchOnSheet } from './SwitchOnSheet';
import { healthGroups, activePartsText, sourceName } from './sources';

/**
 * True if the phone needs to install an app for health data first. Checks again when the user returns
 * from the store.
 */
function useIsHealthAppMissing(): boolean {
  const [isMissing, setMissing] = useState(false);
  useEffect(() => {
    // Runs at once and again whenever `watch` calls it, so the hint can go away after an
    // installation without the page being opened anew.
    const check = () => void health.needsInstallation().then(setMissing);
    check();
    return appState.watch(check);
  }, []);
  return isMissing;
}

interface HealthSourcePageProps {
  source: Source;
}

/** The page of a source of health data, with a switch for each group of data. */
export const HealthSourcePage = observer(function HealthSourcePage({ source }: HealthSourcePageProps) {
  const app = sourceName(source);
  const [scroll] = useState(() => new ListScroll());
  // The function given to `useState` runs only on the first render. A mounted page therefore can't
  // change to another `source`: its switches would still belong to the first one.
  const [switches] = useState(() => new SourceSwitches(source, scroll.toTop));
  // `close` is taken off its object here and passed on as a bare handler, so it must work without
  // `this` being set by the call.
  const { askedGroup, openSheet, otherSource, problemText, close } = switches;
  // Depends on the text itself: a render with the same text neither announces nor scrolls again,
  // and a text that has become empty only cancels a scroll that is still waiting.
  useEffect(() => {
    // Scroll to the problem, because the pressed row may be far below it.
    if (!problemText) return;
    announce(problemText);
    // Wait until the closed sheet has returned the focus to that row, which scrolls back to the row.
    const timer = setTimeout(scroll.toTop, 600);
    return () => clearTimeout(timer);
  }, [problemText, scroll]);
  const isMissing = useIsHealthAppMissing();
  // Starts once per mount and isn't awaited, so the first render can still show the plan from
  // before.
  useEffect(() => void GlobalStore.keepHealthPlan(), []);
  // An empty string as `selectedPlan` means that none is chosen, and the row of the plan is left
  // out. With a single own plan, the row is there but can't be pressed, as there is nothing to
  // pick.
  const { selectedPlan, ownPlans } = GlobalStore;

  // The same hint is also part of the full page below, where a token exists: there it appears only
  // if Fitbit forbids some kinds of data. This return must follow the last hook, because the token
  // can change between two renders.
  if (source === 'fitbit' && !GlobalStore.fitbit_token)
    return (
      <Screen back title={app}>
        <FitbitSignInHint />
      </Screen>
    );
  // Only groups with at least one kind from this source get a row. A known problem takes the place
  // of the hint about refused data, so the two never compete.
  return (
    <Screen back title={app} listRef={scroll.listRef}>
      {isMissing && source === 'google' && (
        <Hint
          tone="attention"
          text={fill(translations.health_missing, { app })}
          action={switches.createOpenAction(translations.health_get)}
        />
      )}
      {problemText && <Hint tone="attention" text={problemText} action={switches.problemAction} />}
      {source === 'fitbit' && <FitbitSignInHint />}
      <NeedsPlanHint />
      {!problemText && source !== 'fitbit' && <RefusedHint />}
      <ImportProgress />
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
        {healthGroups
          .filter(({ group }) => kindsOf(source, group).length > 0)
          .map(({ group, title, emoji, offText }) => (
            <Row
              key={group}
              name={translations[title]}
              emoji={emoji}
              state={activePartsText(source, GlobalStore.kindsOn(source, group))}
              on={switches.isOn(group)}
              onPress={() => switches.toggle(group, translations[offText])}
            />
          ))}
      </Card>
      <AppText type="note">{translations.health_from_now}</AppText>
      <PlanPicker
        visible={openSheet === 'plan'}
        close={close}
        data={ownPlans}
        selectedPlan={selectedPlan}
        onValueChange={(plan) => {
          // Closing comes first, so the picker is gone while the plan is still being saved.
          close();
          void GlobalStore.selectedPlanForHealthdata(plan);
        }}
      />
      <Question
        visible={openSheet === 'takeover'}
        title={app}
        text={
          otherSource
            ? fill(translations.health_take_over, { source: sourceName(otherSource), app })
            : undefined
        }
        yes={fill(translations.health_take_it, { app })}
        onYes={() => switches.show('parts')}
        onClose={close}
      />
      {askedGroup && (
        <SwitchOnSheet
          key={askedGroup}
          visible={openSheet === 'parts'}
          source={source}
          group={askedGroup}
          onClose={close}
          onChosen={(kinds, options) => void switches.switchOn(askedGroup, kinds, options)}
        />
      )}
    </Screen>
  );
});
