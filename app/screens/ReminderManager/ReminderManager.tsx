import { computed, makeObservable, observable, runInAction } from 'mobx';
import { observer } from 'mobx-react';
import { Component } from 'react';
import { View } from 'react-native';
import { IconButton } from '@/components/buttons/Button';
import { InfoButton } from '@/components/choices/InfoButton';
import { EmptyState } from '@/components/lists/EmptyState';
import { hasScreen } from '@/components/pages/hasScreen';
import { reminderItemRoute } from '@/components/planItem/itemScreens';
import { findItemOf } from '@/components/schedule/reminderChanges';
import { ReminderList } from '@/components/schedule/ReminderList';
import type { ScreenProps } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import { SegmentedTabs } from '@/components/buttons/SegmentedTabs';
import { NotificationsOffHint } from '@/components/schedule/NotificationsOffHint';
import type { Route } from '@/domain/catalogues/route';
import {
  countTimes,
  remindersByPlan,
  type PlanReminders,
  type ReminderRow,
} from '@/domain/reminders/reminderRows';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { AddReminder } from './AddReminder';
import { AddReminderSheet } from './AddReminderSheet';

/**
 * The reminders of all plans, on two tabs: plans with reminders that are on, and plans whose reminders
 * are off.
 */
export class ManagedReminders {
  /** 0 for plans with reminders that are on, 1 for those that are off. */
  tab = 0;

  constructor() {
    makeObservable(this, { tab: observable, plansByTab: computed, shownPlans: computed, counts: computed });
  }

  get plansByTab(): [PlanReminders[], PlanReminders[]] {
    const all = remindersByPlan(GlobalStore.responseArray, GlobalStore.responses.planlist);
    return [all.filter(({ isOn }) => isOn), all.filter(({ isOn }) => !isOn)];
  }

  get shownPlans(): PlanReminders[] {
    return this.plansByTab[this.tab];
  }

  /** How many reminder times each tab has. */
  get counts(): number[] {
    return this.plansByTab.map(countTimes);
  }

  setTab = (tab: number) => runInAction(() => (this.tab = tab));
}

class ReminderManager extends Component<ScreenProps<'ManageReminder'>> {
  reminders = new ManagedReminders();
  /**
   * Copied, because the list and the sheet use it while they render. Then only this component may read
   * its `props`.
   */
  navigation = this.props.navigation;
  addReminder = new AddReminder((route) => this.open(route), hasScreen);

  /** True if the user has come to add a reminder. The page then asks at once what it is for, and isn't explained. */
  asksAtOnce = Boolean(this.props.route.params?.isMore);

  componentDidMount() {
    if (this.asksAtOnce) this.addReminder.start();
  }

  open = ({ name, params }: Route) => this.navigation.navigate(name, params);

  /** Opens the page of the row's item, unless it was deleted meanwhile. */
  openItem = (row: ReminderRow) => {
    const { name = '' } = this.reminders.shownPlans.find(({ rows }) => rows.includes(row)) ?? {};
    if (findItemOf(row)) this.open(reminderItemRoute(row, name));
  };

  openPlan = ({ plan, name }: PlanReminders) =>
    this.navigation.navigate('CarePlanView', { plan_id: plan.key, plan_name: name });

  render() {
    const { shownPlans, counts, tab, setTab } = this.reminders;
    return (
      <Screen
        back
        scroll={false}
        title={translations.Manage_Reminders}
        actions={
          <>
            <InfoButton topic="reminder" setting="info_pop_reminders" isDelayed={this.asksAtOnce} />
            <IconButton
              icon="plus"
              label={translations.today_add_reminder}
              onPress={this.addReminder.start}
            />
          </>
        }
      >
        <ReminderList
          plans={shownPlans}
          canOpen={(row) => hasScreen(reminderItemRoute(row, '').name)}
          onOpen={this.openItem}
          onOpenPlan={hasScreen('CarePlanView') ? this.openPlan : undefined}
          header={
            <View style={{ gap: 10 }}>
              <SegmentedTabs source="STATUSTABS" tabIndex={tab} onTabPress={setTab} counts={counts} />
              <NotificationsOffHint />
            </View>
          }
          empty={<EmptyReminders reminders={this.reminders} onAdd={this.addReminder.start} />}
        />
        <AddReminderSheet addReminder={this.addReminder} />
      </Screen>
    );
  }
}
export default observer(ReminderManager);

interface EmptyRemindersProps {
  reminders: ManagedReminders;
  onAdd: () => void;
}

/** Shown on an empty tab. Says whether there are no reminders at all, or only on the other tab. */
const EmptyReminders = observer(({ reminders: { counts, tab, setTab }, onAdd }: EmptyRemindersProps) => {
  if (counts[0] + counts[1] === 0) {
    return (
      <EmptyState
        emoji="⏰"
        title={translations.not_added_any_reminder}
        subTitle={translations.adding_reminders_will_help_you}
        btnText={translations.today_add_reminder}
        btnPress={onAdd}
      />
    );
  }
  return tab === 0 ? (
    <EmptyState
      emoji="🔕"
      title={translations.all_reminders_off}
      btnText={translations.inactive_reminders}
      btnPress={() => setTab(1)}
    />
  ) : (
    <EmptyState
      emoji="🔔"
      title={translations.all_reminders_on}
      subTitle={translations.all_reminders_on_hint}
    />
  );
});
