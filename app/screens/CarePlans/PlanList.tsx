import { observer } from 'mobx-react';
import { Component } from 'react';
import { Button, IconButton } from '@/components/buttons/Button';
import { EmptyState } from '@/components/lists/EmptyState';
import { Hint } from '@/components/lists/Hint';
import { InfoSheet } from '@/components/choices/InfoSheet';
import type { ScreenProps } from '@/components/pages/navigation';
import { RecordList } from '@/components/lists/RecordList';
import { PersonPicture } from '@/components/pictures/PersonPicture';
import { Row } from '@/components/lists/Row';
import { Screen } from '@/components/pages/Screen';
import { SearchBar } from '@/components/fields/SearchBar';
import { dependentName } from '@/domain/records/careTeam';
import type { PlanCard } from '@/domain/plans/planCards';
import { planPurpose } from '@/domain/plans/planPurposes';
import { trackerOfKind } from '@/domain/catalogues/trackers';
import { sameId } from '@/domain/basics/same';
import { remindersText } from '@/domain/planItems/itemWords';
import { shortMonthText } from '@/i18n/dates';
import { plural } from '@/i18n/plural';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { ListedPlans } from './ListedPlans';
import { NoPlan } from './NoPlan';
import { lookedAfter, personOf } from './people';

/**
 * All care plans, newest first, with the way to a new one and to the ready-made ones; or those of somebody else, to
 * look at.
 */
class PlanList extends Component<ScreenProps<'CarePlans'>, { isExplained: boolean }> {
  state = { isExplained: false };
  params = this.props.route.params ?? {};
  list = new ListedPlans(this.params.data);

  makePlan = () => this.props.navigation.navigate('CarePlanMake', { isNew: false });

  openStore = () => this.props.navigation.navigate('CarePlanStore');

  openPlan = ({ id, name }: PlanCard) => {
    const { dependent } = this.params;
    this.props.navigation.navigate('CarePlanView', { plan_id: id, plan_name: name, dependent });
  };

  explain = (isExplained: boolean) => this.setState({ isExplained });

  render() {
    const { plans, found, isLoading, isRefreshing, refresh } = this.list;
    const owner = lookedAfter().find(({ user_id }) => sameId(user_id, this.params.dependent));
    return (
      <Screen
        back
        scroll={false}
        title={translations.careplan}
        subtitle={owner && dependentName(owner)}
        actions={
          this.list.isOwn && (
            <>
              <IconButton
                icon="info"
                label={translations.checkin_explain}
                onPress={() => this.explain(true)}
              />
              <IconButton icon="compass" label={translations.Store_Beta} onPress={this.openStore} />
            </>
          )
        }
        action={
          this.list.isOwn &&
          !!plans?.length && <Button icon="plus" text={translations.addCarePlan} onPress={this.makePlan} />
        }
      >
        <RecordList
          groups={[{ data: found }]}
          keyOf={(plan) => plan.id}
          extraData={GlobalStore.user_default_plan}
          renderRow={(plan) => <PlanRow plan={plan} onPress={() => this.openPlan(plan)} />}
          isLoading={isLoading}
          onRefresh={this.list.isOwn ? refresh : undefined}
          refreshing={isRefreshing}
          header={<Head list={this.list} />}
          empty={
            plans?.length ? (
              <EmptyState
                icon="search"
                title={fill(translations.nothing_found, { text: this.list.search })}
                subTitle={translations.nothing_found_hint}
              />
            ) : this.list.isOwn ? (
              <NoPlan navigation={this.props.navigation} />
            ) : (
              <EmptyState emoji="🌱" title={translations.no_careplan_found} />
            )
          }
        />
        <InfoSheet
          isHeld
          topic="planlist"
          setting="info_pop_planlist"
          visible={this.state.isExplained}
          onClose={() => this.explain(false)}
        />
      </Screen>
    );
  }
}
export default observer(PlanList);

const Head = observer(({ list }: { list: ListedPlans }) => (
  <>
    {list.canSearch && (
      <SearchBar
        value={list.search}
        placeHolder={translations.storesearch}
        onChangeText={list.setSearch}
        found={list.found.length}
      />
    )}
    {GlobalStore.lbl_plan_list && list.isOwn && list.found.length > 0 && (
      <Hint
        text={translations.plans_header}
        onClose={() => void GlobalStore.updateEnableModule('lbl_plan_list', false)}
      />
    )}
  </>
));

const PlanRow = observer(({ plan, onPress }: { plan: PlanCard; onPress: () => void }) => {
  const name = plan.name || translations.default_plan_name;
  const state = stateOf(plan, String(GlobalStore.user_default_plan) === String(plan.id));
  const { reminders } = plan;
  const person = personOf(plan.dependentId);
  const kinds = plan.kinds.map(trackerOfKind);
  const said = [
    ...[name, state, ...kinds.map(({ title }) => translations[title])],
    reminders > 0 && remindersText(reminders),
  ];
  return (
    <Row
      name={name}
      state={state}
      detail={kinds.map(({ icon }) => icon).join(' ')}
      emoji={planPurpose(plan.purpose)?.emoji ?? '📋'}
      tile={person && <PersonPicture person={person} />}
      value={reminders > 0 ? `⏰\u00a0${reminders}` : undefined}
      label={said.filter(Boolean).join(', ')}
      onPress={onPress}
    />
  );
});

/** Two short lines: how much is in it, and what it is for. */
function stateOf({ purpose, since, items }: PlanCard, isCurrent: boolean): string {
  const name = planPurpose(purpose)?.name;
  const date = since && fill(translations.plan_since, { date: shortMonthText(since) });
  const contents = [countOf(items), date];
  const role = [isCurrent && translations.current, name && translations[name]];
  return [contents, role]
    .map((line) => line.filter(Boolean).join(' · '))
    .filter(Boolean)
    .join('\n');
}

function countOf(items: number | undefined): string {
  if (items === undefined) return '';
  return items === 0 ? translations.plan_no_items : plural('plan_items', items);
}
