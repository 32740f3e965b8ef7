import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import { observer } from 'mobx-react';
import { useEffect, useRef, useState } from 'react';
import { View, useWindowDimensions } from 'react-native';
import { Badge } from '@/components/look/Badge';
import { IconButton } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { ChipRow } from '@/components/buttons/Chip';
import { EmptyState } from '@/components/lists/EmptyState';
import { ExercisePicture } from '@/components/pictures/ExercisePicture';
import { Hint } from '@/components/lists/Hint';
import type { Navigation, ScreenProps } from '@/components/pages/navigation';
import { LoadingFailed } from '@/components/pages/LoadingFailed';
import { Screen } from '@/components/pages/Screen';
import { shareScreen } from '@/components/pages/shareScreen';
import { SkeletonRows } from '@/components/look/Skeleton';
import { useLazyTexts } from '@/components/look/useLazyTexts';
import { AppText, HeaderText } from '@/components/look/texts';
import { themedStyles, useTheme } from '@/components/look/theme';
import type { ExerciseRow } from '@/domain/catalogues/exercises/catalogue';
import { exerciseGroupOf } from '@/domain/catalogues/exerciseGroups';
import type { Exercise } from '@/domain/records/catalogueRecords';
import {
  createExercise,
  findExercise,
  exerciseTitle,
  muscleNames,
  splitNames,
  findRelatedExercises,
  findVariations,
} from '@/domain/catalogues/exercises/library';
import type { Id } from '@/domain/records/records';
import { exercisePictureAddress } from '@/domain/basics/webAddress';
import { exerciseTexts, type ExerciseTexts } from '@/i18n/exercises';
import translations from '@/i18n/translations';
import { exerciseInfoKey } from '@/domain/records/storedRecords';
import { fetchExerciseInfo } from '@/services/exercises';
import { record } from '@/store/records';
import { AddToPlan } from './AddToPlan';
import { groupTitle } from './groups';

/** The page of one exercise. */
const ExerciseDetails = observer(({ route }: ScreenProps<'ExerciseDetails'>) => {
  const navigation = useNavigation<{ setParams(changes: { id: Id }): void }>();
  const { id, alreadyExist, ...opener } = route.params;
  const row = findExercise(id);
  const told = record(exerciseInfoKey(id));
  const { texts, hasFailed, retry } = useLazyTexts(exerciseTexts);
  const page = useRef<View>(null);
  const styles = useStyles();
  useEffect(() => {
    if (row) void fetchExerciseInfo(id);
  }, [id, row]);
  if (!row && !told) return <NotInApp id={id} />;
  if (!texts) return <NotHere hasFailed={hasFailed} onRetry={retry} />;
  const exercise = row ? createExercise(texts, row) : told!;

  const open = (other: number) => navigation.setParams({ id: other });
  return (
    <Screen
      // Another exercise begins at its top.
      key={exercise.id}
      back
      title={groupTitle(exerciseGroupOf(exercise))}
      actions={
        <IconButton
          icon="share"
          label={translations.share}
          onPress={() => void shareScreen(page, 'exercises')}
        />
      }
      action={!alreadyExist && <AddToPlan exercise={exercise} opener={opener} />}
    >
      <View ref={page} collapsable={false} style={styles.page}>
        <Picture file={told?.img || told?.images} row={row} />
        <Words exercise={exercise} row={row} texts={texts} />
        <Others exercise={exercise} onOpen={open} />
      </View>
    </Screen>
  );
});
export default ExerciseDetails;

/** The exercise's own photo, if it has one that can be had; else the drawing. */
function Picture({ file, row }: { file?: string | null; row?: ExerciseRow }) {
  const { size, space } = useTheme();
  const screen = useWindowDimensions();
  const [broken, setBroken] = useState('');
  const address = exercisePictureAddress(file);
  const width = Math.min(screen.width, size.phone) - 2 * space.l;
  if (address && address !== broken) {
    return (
      <Card>
        <Image
          source={address}
          cachePolicy="disk"
          priority="high"
          contentFit="contain"
          onError={() => setBroken(address)}
          style={{ width, height: width / 2 }}
        />
      </Card>
    );
  }
  if (!row) return null;
  return (
    <Card padded>
      <ExercisePicture of={row.poses} tool={row.tool} width={(width - 2 * space.l) / 2} />
    </Card>
  );
}

interface WordsProps {
  exercise: Exercise;
  row?: ExerciseRow;
  texts: ExerciseTexts;
}

function Words({ exercise, row, texts }: WordsProps) {
  const styles = useStyles();
  const steps = splitNames(exercise.steps, '\n');
  const muscles = muscleNames(texts, exercise);
  return (
    <>
      <Card padded>
        <View style={styles.name}>
          <HeaderText type="sheetTitle">{exercise.title}</HeaderText>
          <AppText type="body">{exercise.primer}</AppText>
        </View>
        {!!exercise.equipment && (
          <View>
            <HeaderText>{translations.exercise_equipment}</HeaderText>
            <AppText type="text">{exercise.equipment}</AppText>
          </View>
        )}
      </Card>
      {steps.length > 0 && (
        <Card padded>
          <HeaderText>{translations.exercise_steps}</HeaderText>
          {steps.map((step, place) => (
            <View key={place} style={styles.step}>
              <Badge>{place + 1}</Badge>
              <AppText type="text" style={styles.words}>
                {step}
              </AppText>
            </View>
          ))}
        </Card>
      )}
      {row && <Hint tone="attention" text={texts.stops[row.stop]} />}
      {!!exercise.benefits && (
        <Card padded>
          <HeaderText>{translations.exercise_benefits}</HeaderText>
          <AppText type="text">{exercise.benefits}</AppText>
        </Card>
      )}
      {muscles.length > 0 && (
        <Card padded>
          <HeaderText>{translations.exercise_muscles}</HeaderText>
          <View style={styles.muscles}>
            {muscles.map((name) => (
              <Badge key={name}>{name}</Badge>
            ))}
          </View>
        </Card>
      )}
    </>
  );
}

function Others({ exercise, onOpen }: { exercise: Exercise; onOpen: (id: number) => void }) {
  const rows = [
    [translations.exercise_variations, translations.exercise_variations_text, findVariations(exercise)],
    [translations.exercise_related, translations.exercise_related_text, findRelatedExercises(exercise)],
  ] as const;
  const shown = rows.filter(([, , others]) => others.length > 0);
  if (shown.length === 0) return null;
  return (
    <Card padded>
      {shown.map(([title, text, others]) => (
        <View key={title}>
          <HeaderText>{title}</HeaderText>
          <AppText type="note">{text}</AppText>
          <ChipRow
            buttons
            label={title}
            value={null}
            options={others.map((row) => ({ key: row.id, label: exerciseTitle(row) }))}
            onPress={onOpen}
          />
        </View>
      ))}
    </Card>
  );
}

/** Until its words are fetched. */
const NotHere = ({ hasFailed, onRetry }: { hasFailed: boolean; onRetry: () => void }) => (
  <Screen back title={translations.exerciselibrary}>
    {hasFailed ? <LoadingFailed onRetry={onRetry} /> : <SkeletonRows />}
  </Screen>
);

/** One that only the service may know: the page waits for it. */
function NotInApp({ id }: { id: Id | string }) {
  const navigation = useNavigation<Navigation>();
  const [state, setState] = useState<'asking' | 'known' | 'unknown' | 'failed'>('asking');
  const [round, setRound] = useState(0);
  useEffect(() => {
    void fetchExerciseInfo(id).then(setState);
  }, [id, round]);
  const retry = () => {
    setState('asking');
    setRound(round + 1);
  };
  return (
    <Screen back title={translations.exerciselibrary}>
      {state === 'asking' && <SkeletonRows />}
      {state === 'unknown' && (
        <EmptyState
          emoji="🔎"
          title={translations.record_not_found}
          btnText={translations.exerciselibrary}
          btnPress={() => navigation.navigate('ExerciseLibrary')}
        />
      )}
      {state === 'failed' && <LoadingFailed onRetry={retry} />}
    </Screen>
  );
}

const useStyles = themedStyles(({ colors, space }) => ({
  // A picture of the page needs its ground.
  page: { gap: space.cards, backgroundColor: colors.ground },
  name: { gap: space.xs },
  step: { flexDirection: 'row', gap: space.m },
  words: { flex: 1, paddingTop: 2 },
  muscles: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
}));
