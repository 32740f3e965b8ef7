/*
 * Draws the parts of a care plan list: the search field, the message for a search without results,
 * and a row for each plan. The field and the message share one `ListedPlans`, which holds the
 * search text and the plans found. A row gets its plan as a `PlanCard` and looks up the default
 * plan and the people cared for itself, so the caller passes only the card and what a press does.
 */
import { observer } from 'mobx-react';
import { View } from 'react-native';
import { EmptyState } from '@/components/lists/EmptyState';
import { planPersonName } from '@/components/choices/PlanPersonRow';
import { findPersonCaredFor } from '@/components/choices/planPeople';
import { LineDrawing } from '@/components/look/Icon';
import { iconPaths } from '@/components/look/iconPaths';
import { themedStyles } from '@/components/look/theme';
import { categoryPaths } from '@/components/pictures/categoryPaths';
import { PersonPicture } from '@/components/pictures/PersonPicture';
import { Row } from '@/components/lists/Row';
import { SearchBar } from '@/components/fields/SearchBar';
import type { PlanCard } from '@/domain/plans/planCards';
import { findPlanPurpose } from '@/domain/plans/planPurposes';
import { trackerOfKind, type TrackerKind } from '@/domain/catalogues/trackers';
import { reminderCountText } from '@/domain/planItems/itemWords';
import { dependentName } from '@/domain/records/careTeam';
import { capitalize, shortMonthText } from '@/i18n/dates';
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

/**
 * Doesn't check whether the list is empty: the caller decides when to show it.
 */
export const NoPlanFound = observer(({ list }: { list: ListedPlans }) => (
  <EmptyState
    icon="search"
    title={fill(translations.nothing_found, { text: list.search })}
    subTitle={translations.nothing_found_hint}
  />
));

export const PlanRow = observer(({ plan, onPress }: { plan: PlanCard; onPress: () => void }) => {
  const name = plan.name || translations.default_plan_name;
  // Both ids are compared as text, so 12 and "12" are the same plan.
  const state = describePlan(plan, String(GlobalStore.user_default_plan) === String(plan.id));
  const { reminders, isSilent, kinds } = plan;
  const detail = plan.items === 0 ? capitalize(translations.plan_no_items) : undefined;
  const person = findPersonCaredFor(plan.dependentId);
  // Puts into words what the row shows as pictures and symbols. A plan with 3 silent reminders
  // shows 🔕 and 3, while its label has the reminder count and the text for silent ones. Parts that
  // are false or undefined are filtered out before joining.
  const labelParts = [
    ...[name, state, detail, ...kinds.map((kind) => translations[trackerOfKind(kind).title])],
    reminders > 0 && reminderCountText(reminders),
    reminders > 0 && isSilent && translations.silent_off,
  ];
  return (
    <Row
      name={name}
      state={state}
      detail={detail}
      pictures={kinds.length > 0 && <KindPictures kinds={kinds} />}
      emoji={findPlanPurpose(plan.purpose)?.emoji ?? '📋'}
      tile={person && <PersonPicture person={person} />}
      value={reminders > 0 ? `${isSilent ? '🔕' : '⏰'}\u00a0${reminders}` : undefined}
      keepsArrow
      label={labelParts.filter(Boolean).join(', ')}
      onPress={onPress}
    />
  );
});

const pictureSize = 15;
/** The width of a picture and its space. */
const kindWidth = 26;
/** The pictures of what a plan has. */
const kindPaths: Partial<Record<TrackerKind, string>> = {
  medication: iconPaths.pill,
  nutrition: iconPaths.food,
  fluid: iconPaths.drop,
  activity: iconPaths.dumbbell,
  therapy: categoryPaths.y_1,
  symptom: categoryPaths.hed_1,
  measurement: iconPaths.pulse,
};

/** Shows the pictures in one line. On small phones, they move together. */
function KindPictures({ kinds }: Pick<PlanCard, 'kinds'>) {
  const styles = useStyles();
  // The maximum width stops a few pictures from spreading over the whole row: three kinds get at
  // most 3 × 26 = 78. Within it, the space left over is shared out between the pictures. A kind
  // without an entry in `kindPaths` gets an empty path but keeps its place.
  return (
    <View style={[styles.kinds, { maxWidth: kinds.length * kindWidth }]}>
      {kinds.map((kind) => (
        <LineDrawing key={kind} path={kindPaths[kind] ?? ''} size={pictureSize} color="placeholder" />
      ))}
    </View>
  );
}

/**
 * "Current · since Oct 2026 · for Karl". Plans that others share may lack the date, and show their purpose in
 * its place.
 */
function describePlan({ purpose, since, dependentId }: PlanCard, isDefault: boolean): string {
  const purposeName = findPlanPurpose(purpose)?.name;
  const person = findPersonCaredFor(dependentId);
  // The date takes precedence over the purpose. A dependent who isn't found among the people cared
  // for is named by `planPersonName` instead, and a plan without a dependent gets no such part.
  const parts = [
    isDefault && translations.current,
    since
      ? fill(translations.plan_since, { date: shortMonthText(since) })
      : purposeName && translations[purposeName],
    person
      ? fill(translations.for_somebody, { name: dependentName(person) })
      : dependentId && planPersonName(dependentId),
  ];
  // Missing parts are removed before joining, so no stray dot remains. If all are missing, the
  // text is empty.
  return capitalize(parts.filter(Boolean).join(' · '));
}

const useStyles = themedStyles(({ space }) => ({
  kinds: { flexDirection: 'row', justifyContent: 'space-between', paddingTop: space.xs },
}));
