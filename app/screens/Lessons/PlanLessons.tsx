/*
 * Creates the Course of a plan and shows it in two parts: a card about the plan, and a list of
 * lessons that can be searched. Both parts and all rows share that one object, so the progress and
 * the rows come from the same lessons. Stored lessons are shown at once, while a refresh runs for
 * each new course and each change of the connection. Whether there are lessons, and how the last
 * request ended, decides if the list shows a skeleton, an empty state or rows.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { Avatar } from '@/components/pictures/Avatar';
import { TextButton } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { EmptyState } from '@/components/lists/EmptyState';
import { Hint } from '@/components/lists/Hint';
import type { Navigation } from '@/components/pages/navigation';
import { PlanPicture } from '@/components/pictures/PlanPicture';
import { SearchBar } from '@/components/fields/SearchBar';
import { Section } from '@/components/lists/Section';
import { SkeletonRows } from '@/components/look/Skeleton';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { Progress } from '@/components/pages/WizardPage';
import { containsText } from '@/domain/basics/search';
import { displayName } from '@/domain/catalogues/displayName';
import type { Id } from '@/domain/records/records';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { Course, type CourseDay } from './Course';
import { LessonRow } from './LessonRow';

/**
 * In characters of the text as it is stored, before `displayName` is applied.
 */
const shortenedLength = 250;

interface PlanLessonsProps {
  /**
   * The plan under which the lessons are stored and marked.
   */
  planId: Id;
  /**
   * Where the lessons are fetched from, and the key to the plan's entry in the store.
   */
  templateId: Id;
}

/** The lessons of a guided plan, with its description and progress. The parent must scroll. */
export const PlanLessons = observer(({ planId, templateId }: PlanLessonsProps) => {
  const styles = useStyles();
  const navigation = useNavigation<Navigation>();
  // Passed as a function, so that a Course is created for the first render only and not on each
  // one.
  const [course, setCourse] = useState(() => new Course(planId, templateId));
  // State outlives a change of props, so another plan needs a new Course. Setting it while
  // rendering makes React start again before it draws the children with the old plan. The ids
  // match in the second pass, so this doesn't loop.
  if (course.planId !== planId || course.templateId !== templateId) setCourse(new Course(planId, templateId));
  // Reading it here makes the observer render again when it changes. The effect doesn't use the
  // value, and lists it only to run again.
  const { isConnected } = GlobalStore;
  // Refresh on each change of the connection, also to show that it is lost.
  useEffect(() => void course.refresh(), [course, isConnected]);
  return (
    <View style={styles.whole}>
      <CourseOverview course={course} />
      <LessonList course={course} navigation={navigation} />
    </View>
  );
});

const CourseOverview = observer(({ course }: { course: Course }) => {
  const styles = useStyles();
  // `offer` is undefined if the template is not in the loaded store. The card then has no author,
  // and the description comes from the plan's own page if there is one.
  const { offer, description, days, doneCount } = course;
  return (
    <Card>
      <PlanPicture picture={offer?.img} style={styles.picture} />
      <View style={styles.about}>
        <Description text={description} />
        {days.length > 0 && (
          <Progress page={doneCount} total={days.length} text={translations.days_completed} />
        )}
        {offer?.user && (
          <View style={styles.author}>
            <Avatar picture={offer.user_img} userId={offer.id} userName={offer.user} size={32} />
            <AppText type="note" numberOfLines={1} style={styles.name}>
              {offer.user}
            </AppText>
          </View>
        )}
      </View>
    </Card>
  );
});

/** Shows the beginning of a long text with a button for the rest. */
function Description({ text }: { text: string }) {
  // Goes only from false to true: an opened text has no button to shorten it again.
  const [isExpanded, setExpanded] = useState(false);
  if (!text) return null;
  // A text of 250 characters is shown whole. One of 251 is cut to its first 250, followed by dots
  // and the button.
  const isComplete = text.length <= shortenedLength || isExpanded;
  return (
    <View>
      <AppText type="body">
        {isComplete ? displayName(text) : `${displayName(text.slice(0, shortenedLength))} ...`}
      </AppText>
      {!isComplete && (
        <View style={{ alignItems: 'flex-start' }}>
          <TextButton text={translations.read_more} onPress={() => setExpanded(true)} />
        </View>
      )}
    </View>
  );
}

/** Returns the lessons whose name contains the text. */
const findLessons = (days: readonly CourseDay[], text: string) =>
  days.filter(({ lesson }) => containsText(lesson.lesson_name, text));

const LessonList = observer(({ course, navigation }: { course: Course; navigation: Navigation }) => {
  // Null while the search field is hidden.
  const [searchText, setSearchText] = useState<string | null>(null);
  const { days, outcome, isLoading } = course;
  // True only without stored lessons and before the first outcome, so later refreshes leave the
  // rows on the screen.
  if (isLoading) return <SkeletonRows count={4} />;
  // Here the outcome tells two cases apart: without lessons the user is asked to connect, and with
  // stored ones a hint says that they are from before.
  const isOffline = outcome === 'offline';
  // The old outcome stays until a retry has ended, so pressing the button doesn't bring the
  // skeleton back.
  if (days.length === 0) {
    return (
      <EmptyState
        icon={isOffline ? 'offline' : 'book'}
        title={isOffline ? translations.lessons_need_connection : translations.no_lessons}
        btnText={translations.retry}
        btnPress={() => void course.refresh()}
      />
    );
  }
  // Compared with null, because an empty text means that the field is open and nothing is typed
  // yet.
  const isSearching = searchText !== null;
  // Each entry keeps its day and state from the full list, so searching doesn't renumber the
  // lessons.
  const foundDays = findLessons(days, searchText ?? '');
  return (
    <>
      {isOffline && (
        <Hint
          icon="offline"
          text={translations.lessons_from_before}
          action={{ text: translations.retry, onPress: () => void course.refresh() }}
        />
      )}
      <Section
        title={translations.store_lessons}
        action={{
          text: isSearching ? translations.close : translations.search,
          label: isSearching ? undefined : translations.lesson_placeholder,
          // Closing drops the text, so the next search starts empty.
          onPress: () => setSearchText(isSearching ? null : ''),
        }}
      />
      {isSearching && (
        <SearchBar
          value={searchText}
          placeHolder={translations.lesson_placeholder}
          onChangeText={setSearchText}
          found={foundDays.length}
          autoFocus
        />
      )}
      {foundDays.length > 0 && (
        <Card>
          {foundDays.map((day) => (
            <LessonRow key={day.lesson.id} course={course} courseDay={day} navigation={navigation} />
          ))}
        </Card>
      )}
      <AppText type="note" style={{ textAlign: 'center', padding: 16 }}>
        {foundDays.length > 0 ? translations.lesson_footer : translations.lessons_none_found}
      </AppText>
    </>
  );
});

/**
 * The padding is on `about` and not on the whole card, so the picture reaches the card's edges.
 */
const useStyles = themedStyles(({ space }) => ({
  whole: { gap: space.cards },
  picture: { width: '100%', height: 180 },
  about: { padding: space.l, gap: space.m },
  author: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  name: { flex: 1 },
}));
