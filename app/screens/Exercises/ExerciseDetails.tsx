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
import { AddToPlanButton } from './AddToPlanButton';
import { groupTitle } from './groups';

/** The page of one exercise. */
const ExerciseDetails = observer(({ route }: ScreenProps<'ExerciseDetails'>) => {
  const navigation = useNavigation<{ setParams(changes: { id: Id }): void }>();
  const { id, alreadyExist, ...opener } = route.params;
  const row = findExercise(id);
  const fetchedInfo = record(exerciseInfoKey(id));
  const { texts, hasFailed, retry } = useLazyTexts(exerciseTexts);
  const page = useRef<View>(null);
  const styles = useStyles();
  useEffect(() => {
    if (row) void fetchExerciseInfo(id);
  }, [id, row]);
  if (!row && !fetchedInfo) return <FetchedExercisePage id={id} />;
  if (!texts) return <LoadingPage hasFailed={hasFailed} onRetry={retry} />;
  const exercise = row ? createExercise(texts, row) : fetchedInfo!;

  const openExercise = (newId: number) => navigation.setParams({ id: newId });
  return (
    <Screen
      // Scrolls to the top when another exercise opens.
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
      action={!alreadyExist && <AddToPlanButton exercise={exercise} opener={opener} />}
    >
      <View ref={page} collapsable={false} style={styles.page}>
        <ExercisePhoto file={fetchedInfo?.img || fetchedInfo?.images} row={row} />
        <Description exercise={exercise} row={row} texts={texts} />
        <OtherExercises exercise={exercise} onOpen={openExercise} />
      </View>
    </Screen>
  );
});
export default ExerciseDetails;

/** Shows the exercise's photo, or a drawing if there is none or it can't be loaded. */
function ExercisePhoto({ file, row }: { file?: string | null; row?: ExerciseRow }) {
  const { size, space } = useTheme();
  const screen = useWindowDimensions();
  const [failedAddress, setFailedAddress] = useState('');
  const address = exercisePictureAddress(file);
  const width = Math.min(screen.width, size.phone) - 2 * space.l;
  if (address && address !== failedAddress) {
    return (
      <Card>
        <Image
          source={address}
          cachePolicy="disk"
          priority="high"
          contentFit="contain"
          onError={() => setFailedAddress(address)}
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

interface DescriptionProps {
  exercise: Exercise;
  row?: ExerciseRow;
  texts: ExerciseTexts;
}

function Description({ exercise, row, texts }: DescriptionProps) {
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
          {steps.map((step, index) => (
            <View key={index} style={styles.step}>
              <Badge>{index + 1}</Badge>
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

function OtherExercises({ exercise, onOpen }: { exercise: Exercise; onOpen: (id: number) => void }) {
  const sections = [
    [translations.exercise_variations, translations.exercise_variations_text, findVariations(exercise)],
    [translations.exercise_related, translations.exercise_related_text, findRelatedExercises(exercise)],
  ] as const;
  const filledSections = sections.filter(([, , others]) => others.length > 0);
  if (filledSections.length === 0) return null;
  return (
    <Card padded>
      {filledSections.map(([title, text, others]) => (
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

/** Shown until the texts of the exercises are loaded. */
const LoadingPage = ({ hasFailed, onRetry }: { hasFailed: boolean; onRetry: () => void }) => (
  <Screen back title={translations.exerciselibrary}>
    {hasFailed ? <LoadingFailed onRetry={onRetry} /> : <SkeletonRows />}
  </Screen>
);

/** Fetches an exercise that isn't in the app's list. Once it is stored, `ExerciseDetails` shows it. */
function FetchedExercisePage({ id }: { id: Id | string }) {
  const navigation = useNavigation<Navigation>();
  const [state, setState] = useState<'asking' | 'known' | 'unknown' | 'failed'>('asking');
  const [attempt, setAttempt] = useState(0);
  useEffect(() => {
    void fetchExerciseInfo(id).then(setState);
  }, [id, attempt]);
  const retry = () => {
    setState('asking');
    setAttempt(attempt + 1);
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
  // Shared pictures of the page would be transparent without a background.
  page: { gap: space.cards, backgroundColor: colors.ground },
  name: { gap: space.xs },
  step: { flexDirection: 'row', gap: space.m },
  words: { flex: 1, paddingTop: 2 },
  muscles: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
}));
