import { observer } from 'mobx-react';
import { EmptyState } from '@/components/lists/EmptyState';
import { planPersonName } from '@/components/choices/PlanPersonRow';
import { findPersonCaredFor } from '@/components/choices/planPeople';
import { PersonPicture } from '@/components/pictures/PersonPicture';
import { Row } from '@/components/lists/Row';
import { SearchBar } from '@/components/fields/SearchBar';
import type { PlanCard } from '@/domain/plans/planCards';
import { findPlanPurpose } from '@/domain/plans/planPurposes';
import { trackerOfKind } from '@/domain/catalogues/trackers';
import { reminderCountText } from '@/domain/planItems/itemWords';
import { dependentName } from '@/domain/records/careTeam';
import { shortMonthText } from '@/i18n/dates';
import { plural } from '@/i18n/plural';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { ListedPlans } from './ListedPlans';

/** The search field. Hidden if there are only a few plans. */
export const PlanSearch = observer(({ list }: { list: ListedPlans }) =>
  list.canSearch ? (
    <SearchBar
      value={list.search}
      placeHolder={translations.storesearch}
      onChangeText={list.setSearch}
      found={list.foundPlans.length}
    />
  ) : null,
);

export const NoPlanFound = observer(({ list }: { list: ListedPlans }) => (
  <EmptyState
    icon="search"
    title={fill(translations.nothing_found, { text: list.search })}
    subTitle={translations.nothing_found_hint}
  />
));

export const PlanRow = observer(({ plan, onPress }: { plan: PlanCard; onPress: () => void }) => {
  const name = plan.name || translations.default_plan_name;
  const state = describePlan(plan, String(GlobalStore.user_default_plan) === String(plan.id));
  const { reminders, isSilent } = plan;
  const person = findPersonCaredFor(plan.dependentId);
  const kinds = plan.kinds.map(trackerOfKind);
  const labelParts = [
    ...[name, state, ...kinds.map(({ title }) => translations[title])],
    reminders > 0 && reminderCountText(reminders),
    reminders > 0 && isSilent && translations.silent_off,
  ];
  return (
    <Row
      name={name}
      state={state}
      detail={kinds.map(({ icon }) => icon).join(' ')}
      emoji={findPlanPurpose(plan.purpose)?.emoji ?? '📋'}
      tile={person && <PersonPicture person={person} />}
      value={reminders > 0 ? `${isSilent ? '🔕' : '⏰'}\u00a0${reminders}` : undefined}
      label={labelParts.filter(Boolean).join(', ')}
      onPress={onPress}
    />
  );
});

/** Describes a plan in two lines: how many items it has and since when, then its purpose and its person. */
function describePlan({ purpose, since, items, dependentId }: PlanCard, isDefault: boolean): string {
  const name = findPlanPurpose(purpose)?.name;
  const date = since && fill(translations.plan_since, { date: shortMonthText(since) });
  const contents = [itemCountText(items), date];
  const person = findPersonCaredFor(dependentId);
  const role = [
    isDefault && translations.current,
    name && translations[name],
    person
      ? fill(translations.for_somebody, { name: dependentName(person) })
      : dependentId && planPersonName(dependentId),
  ];
  return [contents, role]
    .map((line) => line.filter(Boolean).join(' · '))
    .filter(Boolean)
    .join('\n');
}

/** "3 items", "no items yet"; empty if the number isn't known. */
function itemCountText(items: number | undefined): string {
  if (items === undefined) return '';
  return items === 0 ? translations.plan_no_items : plural('plan_items', items);
}
