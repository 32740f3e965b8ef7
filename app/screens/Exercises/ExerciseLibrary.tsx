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

/** What is no group of muscles stands above those. */
const general = ['Cardio', 'Yoga', 'Others'];
/** Its picture stands for all exercises. */
const jumpingJack = 703;

/** The exercise library, by muscle groups. */
export default function ExerciseLibrary({ navigation, route }: ScreenProps<'ExerciseLibrary'>) {
  useEffect(() => AnalyticsService.trackSingleEvent('s_pathways_exercise'), []);
  const groups = groupExercises(exerciseRows);
  const open = (group: string, isSearch = false) =>
    navigation.navigate('SubExercises', { ...route.params, group, isSearch });
  const rows = (isGeneral: boolean) =>
    groups
      .filter(({ type }) => general.includes(type) === isGeneral)
      .map(({ type, data }) => (
        <Row
          key={type}
          tile={<PictureOf id={groupPicture(type)} />}
          name={groupName(type)}
          badge={data.length}
          onPress={() => open(type)}
        />
      ));
  return (
    <Screen back title={translations.exerciselibrary}>
      <SearchButton onPress={() => open('all', true)} />
      <Card>
        <Row
          tile={<PictureOf id={jumpingJack} />}
          name={translations.exercise_all}
          badge={exerciseRows.length}
          onPress={() => open('all')}
        />
        {rows(true)}
      </Card>
      <Section title={translations.exercise_muscel_group} />
      <Card>{rows(false)}</Card>
      <Hint icon="info" text={translations.exercise_ask_first} />
    </Screen>
  );
}

function PictureOf({ id }: { id: number }) {
  const { poses, tool } = findExercise(id)!;
  return <ExerciseTile of={poses} tool={tool} />;
}

/** Looks like the search field that it leads to. */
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
