import { computed, makeObservable, observable, runInAction } from 'mobx';
import { observer } from 'mobx-react';
import { Component } from 'react';
import { View } from 'react-native';
import { IconButton } from '@/components/buttons/Button';
import { EmptyState } from '@/components/lists/EmptyState';
import { hasScreen } from '@/components/pages/hasScreen';
import { toItem } from '@/components/planItem/itemScreens';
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

/** All reminders of all plans: those that ring, and those of plans that are switched off. */
export class ManagedReminders {
  /** 0 for those that ring. */
  tab = 0;

  constructor() {
    makeObservable(this, { tab: observable, plans: computed, shown: computed, counts: computed });
  }

  get plans(): [PlanReminders[], PlanReminders[]] {
    const all = remindersByPlan(GlobalStore.responseArray, GlobalStore.responses.planlist);
    return [all.filter(({ isOn }) => isOn), all.filter(({ isOn }) => !isOn)];
  }

  get shown(): PlanReminders[] {
    return this.plans[this.tab];
  }

  get counts(): number[] {
    return this.plans.map(countTimes);
  }

  show = (tab: number) => runInAction(() => (this.tab = tab));
}

class ReminderManager extends Component<ScreenProps<'ManageReminder'>> {
  reminders = new ManagedReminders();
  /** Kept apart: the list and the sheet ask while they draw, when nobody but this screen may read its properties. */
  navigation = this.props.navigation;
  adding = new AddReminder((route) => this.open(route), hasScreen);

  componentDidMount() {
    if (this.props.route.params?.isMore) this.adding.begin();
  }

  open = ({ name, params }: Route) => this.navigation.navigate(name, params);

  openItem = (row: ReminderRow) => {
    const { name = '' } = this.reminders.shown.find(({ rows }) => rows.includes(row)) ?? {};
    if (findItemOf(row)) this.open(toItem(row, name));
  };

  openPlan = ({ plan, name }: PlanReminders) =>
    this.navigation.navigate('CarePlanView', { plan_id: plan.key, plan_name: name });

  render() {
    const { shown, counts, tab, show } = this.reminders;
    return (
      <Screen
        back
        scroll={false}
        title={translations.Manage_Reminders}
        actions={
          <IconButton icon="plus" label={translations.today_add_reminder} onPress={this.adding.begin} />
        }
      >
        <ReminderList
          plans={shown}
          canOpen={(row) => hasScreen(toItem(row, '').name)}
          onOpen={this.openItem}
          onOpenPlan={hasScreen('CarePlanView') ? this.openPlan : undefined}
          header={
            <View style={{ gap: 10 }}>
              <SegmentedTabs source="STATUSTABS" tabIndex={tab} onTabPress={show} counts={counts} />
              <NotificationsOffHint />
            </View>
          }
          empty={<NothingHere reminders={this.reminders} onAdd={this.adding.begin} />}
        />
        <AddReminderSheet adding={this.adding} />
      </Screen>
    );
  }
}
export default observer(ReminderManager);

interface NothingHereProps {
  reminders: ManagedReminders;
  onAdd: () => void;
}

/** There may be none at all, or the others are behind the other tab. */
const NothingHere = observer(({ reminders: { counts, tab, show }, onAdd }: NothingHereProps) => {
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
      btnPress={() => show(1)}
    />
  ) : (
    <EmptyState
      emoji="🔔"
      title={translations.all_reminders_on}
      subTitle={translations.all_reminders_on_hint}
    />
  );
});
