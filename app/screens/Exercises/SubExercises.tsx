/*
 * Lists the exercises of one group, or all of them, and narrows the list while the user types. The
 * route's group picks the rows, which get their translated title, are sorted by it and are then
 * filtered by the search text. The typed text is the only state; the list and the title are worked
 * out again on each render. Pressing a row opens the exercise's details with the parameters the
 * library was opened with.
 */
import { containsText } from '@/domain/basics/search';
import { useState } from 'react';
import { View } from 'react-native';
import { EmptyState } from '@/components/lists/EmptyState';
import { ExerciseTile } from '@/components/pictures/ExercisePicture';
import type { ScreenProps } from '@/components/pages/navigation';
import { RecordList } from '@/components/lists/RecordList';
import { Row } from '@/components/lists/Row';
import { Screen } from '@/components/pages/Screen';
import { SearchBar } from '@/components/fields/SearchBar';
import { useTheme } from '@/components/look/theme';
import { useAnnounceCount } from '@/components/fields/useAnnounceCount';
import { exerciseGroupOf } from '@/domain/catalogues/exerciseGroups';
import { exerciseRows } from '@/domain/catalogues/exercises/catalogue';
import { exerciseTitle } from '@/domain/catalogues/exercises/library';
import { compareTexts } from '@/i18n/compareTexts';
import translations, { fill } from '@/i18n/translations';
import { groupName, singularGroupName, isGroup } from './groups';

/** Returns the exercises of a group by name, or all if there is no such group. */
const listExercises = (group: string) =>
  exerciseRows
    .filter((row) => !isGroup(group) || exerciseGroupOf(row) === group)
    .map((row) => ({ ...row, title: exerciseTitle(row) }))
    .sort((a, b) => compareTexts(a.title, b.title));

/** Lists the exercises of a group, or all, with a search. */
export default function SubExercises({ navigation, route }: ScreenProps<'SubExercises'>) {
  // Splits off what concerns this list only. The rest, opener, goes on to ExerciseDetails together
  // with the exercise's id.
  const { group, isSearch, ...opener } = route.params;
  const { space } = useTheme();
  const [text, setText] = useState('');
  // Only the search uses the trimmed text. The field keeps the text as typed, or a space between
  // two words would vanish as soon as it was entered.
  const searchedText = text.trim();
  const found = listExercises(group).filter(({ title }) => containsText(title, searchedText));
  // Passes null while nothing is searched, also when only spaces were typed. A search without
  // results passes 0, which differs from null.
  useAnnounceCount(searchedText ? found.length : null);
  // This check has to come before singularGroupName, which would throw for a group without an
  // entry, such as "all". It also decides whether the rows name their group, which would be the
  // same on every row of a single group.
  const isAll = !isGroup(group);
  const title = isAll
    ? translations.exercise_all
    : fill(translations.exercises_of_group, { group: singularGroupName(group) });
  return (
    <Screen back title={title} scroll={false}>
      <View style={{ paddingHorizontal: space.l, paddingBottom: space.cards }}>
        <SearchBar
          value={text}
          placeHolder={translations.search_exercise}
          autoFocus={isSearch}
          onChangeText={setText}
        />
      </View>
      <RecordList
        groups={[{ data: found }]}
        keyOf={({ id }) => id}
        renderRow={(exercise) => (
          <Row
            tile={<ExerciseTile of={exercise.poses} tool={exercise.tool} />}
            name={exercise.title}
            state={isAll ? groupName(exerciseGroupOf(exercise)) : undefined}
            onPress={() => navigation.navigate('ExerciseDetails', { ...opener, id: exercise.id })}
          />
        )}
        empty={
          <EmptyState
            emoji="🔎"
            title={translations.exercise_none_found}
            subTitle={translations.exercise_none_found_hint}
          />
        }
      />
    </Screen>
  );
}
