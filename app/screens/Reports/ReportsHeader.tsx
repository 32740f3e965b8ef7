import { observer } from 'mobx-react';
import { useState } from 'react';
import { IconButton } from '@/components/Button';
import { Header } from '@/components/Header';
import { PlanChoice } from '@/components/PlanChoice';
import { HeaderText } from '@/components/texts';
import { displayName } from '@/domain/displayName';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import type { LogHistory } from './LogHistory';
import type { ReportView } from './ReportView';
import { SummarySheet } from './SummarySheet';

interface ReportsHeaderProps {
  history: LogHistory;
  view: ReportView;
}

/** What the screen is, whose logs it shows, and the way to search them. */
export const ReportsHeader = observer(({ history, view }: ReportsHeaderProps) => {
  const [isAddingUp, setAddingUp] = useState(false);
  const isSearching = history.search !== null;
  const isTimeline = view.tab === 'timeline';
  return (
    <Header
      actions={
        <>
          {isTimeline && history.history.summaries.length > 0 && (
            <IconButton icon="list" label={translations.reports_summary} onPress={() => setAddingUp(true)} />
          )}
          {isTimeline && (
            <IconButton
              icon={isSearching ? 'close' : 'search'}
              label={isSearching ? translations.close : translations.search}
              onPress={() => history.setSearch(isSearching ? null : '')}
            />
          )}
        </>
      }
    >
      <HeaderText type="screenTitle" aria-level={1} numberOfLines={1}>
        {translations.reports}
      </HeaderText>
      <PlanOfLogs history={history} />
      <SummarySheet {...{ history, view }} visible={isAddingUp} close={() => setAddingUp(false)} />
    </Header>
  );
});

const PlanOfLogs = observer(({ history }: { history: LogHistory }) => {
  const plans = GlobalStore.responses.planlist;
  if (plans.length === 0) return null;
  const allPlans = { key: 'all' as const, name: translations.show_all };
  const plan = plans.length === 1 ? plans[0] : history.scope.plan;
  const name = plan
    ? displayName(plan.name) || translations.default_plan_name
    : translations.reports_all_plans;
  return (
    <PlanChoice
      name={name}
      plans={plans.length === 1 ? plans : [allPlans, ...plans]}
      chosen={plan ?? allPlans}
      onChoose={({ key }) => history.scope.choosePlan(key)}
    />
  );
});
