/*
 * Shows the cycle calendar of one plan, either the user's own or that of somebody else. The
 * route's `user_id` decides which: it selects the title, the subtitle with the last update, the
 * button for past periods and the component inside the card. `OwnCycles` reads the user's records
 * and logs itself, while `OthersCycles` gets the route's parameters unchanged.
 */
import { observer } from 'mobx-react';
import { IconButton } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import type { ScreenProps } from '@/components/pages/navigation';
import { withSharedReports } from '@/components/pages/withSharedReports';
import { lastUpdateText } from '@/components/pages/reportCaption';
import { Screen } from '@/components/pages/Screen';
import { Section } from '@/components/lists/Section';
import { AppText } from '@/components/look/texts';
import { findCycleSettings, findPregnancyOfPlan } from '@/domain/logs/cycles';
import type { Id } from '@/domain/records/records';
import translations from '@/i18n/translations';
import { othersReports } from '@/store/othersReports';
import { records } from '@/store/records';
import { CycleCalendar } from './CycleCalendar';
import { recordedCyclesOf } from './CycleEditor';
import { OthersCycles } from './OthersCycles';

/** The screen with the calendar of recorded and expected cycles. */
const CycleInsights = observer(({ navigation, route: { params } }: ScreenProps<'CycleInsights'>) => {
  const stack_id = Number(params.plan_id);
  // The loose comparison covers both a missing `user_id` and null.
  const isOwn = params.user_id == null;
  return (
    <Screen
      back
      title={isOwn ? translations.cycle_insights : translations.cycle}
      subtitle={isOwn ? undefined : lastUpdateText({ source: othersReports(params.user_id!) })}
      actions={
        isOwn && (
          <IconButton
            icon="plus"
            label={translations.past_periods}
            onPress={() => navigation.navigate('PastPeriods', { plan_id: stack_id })}
          />
        )
      }
    >
      <Section title={translations.cycle_preview} />
      <Card padded>{isOwn ? <OwnCycles planId={stack_id} /> : <OthersCycles params={params} />}</Card>
      <AppText type="note">{translations.cycle_estimate_note}</AppText>
    </Screen>
  );
});
export default withSharedReports(CycleInsights);

/**
 * Being an observer of its own, it tracks what `recordedCyclesOf` observes, so a changed log
 * renders the calendar again and not the whole screen.
 */
const OwnCycles = observer(({ planId }: { planId: Id }) => {
  // A plan without saved settings still gets a record with its id, as both functions below need
  // one to look things up.
  const settings = findCycleSettings(records, planId) ?? { stack_id: planId };
  return (
    <CycleCalendar cycles={recordedCyclesOf(settings)} pregnancy={findPregnancyOfPlan(records, settings)} />
  );
});
