/*
 * Shows the start page of the exercise library: a search button, a card with all exercises and the
 * general groups, and a card with the muscle groups. The catalogue's rows are grouped by type, and
 * that type then serves as the row's key, as the key for its name and picture, and as the group
 * passed on. The rows and the search button all go through openGroup, which leads to SubExercises.
 * The page keeps no state of its own.
 */
import { useEffect } from 'react';
import { Card } from '@/components/look/Card';
import { ExerciseTile } from '@/components/pictures/ExercisePicture';
import { Hint } from '@/components/lists/Hint';
import { Icon } from '@/components/look/Icon';
import type { ScreenProps } from '@/components/pages/navigation';
import { Press } from '@/components/buttons/Press';
import { Row } from '@/components/lists/Row';
import { Screen } from '@/components/pages/Screen';
import { Section } from '@/components/lists/Section';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { groupExercises } from '@/domain/catalogues/exerciseGroups';
import { exerciseRows } from '@/domain/catalogues/exercises/catalogue';
import { findExercise } from '@/domain/catalogues/exercises/library';
import translations from '@/i18n/translations';
import { AnalyticsService } from '@/services/analytics';
import { groupName, groupPicture } from './groups';

/** The groups that aren't muscle groups. They are listed first. */
const generalGroups = ['Cardio', 'Yoga', 'Others'];
/** The exercise whose picture stands for all exercises. */
const jumpingJack = 703;

/** Lists the groups of the exercise library. */
export default function ExerciseLibrary({ navigation, route }: ScreenProps<'ExerciseLibrary'>) {
  // The empty list makes this run once when the page mounts, not on later renders. React takes
  // what the arrow function returns as the cleanup, so the tracking call must return nothing or a
  // function.
  useEffect(() => AnalyticsService.trackSingleEvent('s_pathways_exercise'), []);
  // Each type found here needs an entry in the groups record, because groupName and groupPicture
  // read it without a check and would throw.
  const groups = groupExercises(exerciseRows);
  // The page's own parameters are spread first, so that group and isSearch win over older values.
  // "all" is no key of the groups record, which is how SubExercises knows to list everything.
  const openGroup = (group: string, isSearch = false) =>
    navigation.navigate('SubExercises', { ...route.params, group, isSearch });
  // Comparing with isGeneral lets one function fill both cards: "Yoga" gives true and appears for
  // renderGroups(true), "Legs" gives false and appears for renderGroups(false). A type that
  // generalGroups doesn't name ends up among the muscle groups.
  const renderGroups = (isGeneral: boolean) =>
    groups
      .filter(({ type }) => generalGroups.includes(type) === isGeneral)
      .map(({ type, data }) => (
        <Row
          key={type}
          tile={<GroupPicture exerciseId={groupPicture(type)} />}
          name={groupName(type)}
          badge={data.length}
          onPress={() => openGroup(type)}
        />
      ));
  return (
    <Screen back title={translations.exerciselibrary}>
      <SearchButton onPress={() => openGroup('all', true)} />
      <Card>
        <Row
          tile={<GroupPicture exerciseId={jumpingJack} />}
          name={translations.exercise_all}
          badge={exerciseRows.length}
          onPress={() => openGroup('all')}
        />
        {renderGroups(true)}
      </Card>
      <Section title={translations.exercise_muscel_group} />
      <Card>{renderGroups(false)}</Card>
      <Hint icon="info" text={translations.exercise_ask_first} />
    </Screen>
  );
}

/**
 * Takes poses and tool straight from the exercise that is found, so an id that isn't in the
 * catalogue would throw while rendering. This holds for jumpingJack and for the picture numbers of
 * the groups.
 */
function GroupPicture({ exerciseId }: { exerciseId: number }) {
  const { poses, tool } = findExercise(exerciseId)!;
  return <ExerciseTile of={poses} tool={tool} />;
}

/** A button that looks like a search field, and opens the search. */
function SearchButton({ onPress }: { onPress: () => void }) {
  const styles = useStyles();
  return (
    <Press role="button" aria-label={translations.search_exercise} onPress={onPress} style={styles.search}>
      <Icon name="search" size={20} color="label" />
      <AppText type="body" color="label">
        {translations.search_exercise}
      </AppText>
    </Press>
  );
}

const useStyles = themedStyles(({ colors, radius, size, space }) => ({
  search: {
    minHeight: size.field,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.m,
    borderRadius: radius.field,
    backgroundColor: colors.card,
    boxShadow: colors.shadow,
  },
}));
