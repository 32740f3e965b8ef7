/*
 * Draws one lesson as a row with two separate parts: the words open the lesson's page, and the
 * circle beside them marks it. The lesson's state decides what both do. A locked lesson has a lock
 * in place of the circle, and pressing its words only shows a message. Marking is left to the
 * Course, whose pending id disables the circles of all its rows until the request has ended.
 */
import { observer } from 'mobx-react';
import { View } from 'react-native';
import { Icon } from '@/components/look/Icon';
import { MarkCircle } from '@/components/buttons/MarkCircle';
import type { Navigation } from '@/components/pages/navigation';
import { Press } from '@/components/buttons/Press';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { Tile } from '@/components/look/Tile';
import { showToast } from '@/components/sheets/Toast';
import { displayName } from '@/domain/catalogues/displayName';
import type { Id } from '@/domain/records/records';
import translations, { fill } from '@/i18n/translations';
import type { Course, CourseDay } from './Course';

interface LessonRowProps {
  course: Course;
  /**
   * One entry of `course.days`, so the state is already worked out and the row only shows it.
   */
  courseDay: CourseDay;
  navigation: Pick<Navigation, 'navigate'>;
}

/**
 * Also the title of the lesson's page while the number of lessons is unknown.
 */
export const dayTitle = (day: number): string => fill(translations.day_modal, { day });

/** Creates the route params of the lesson's page. */
const createLessonParams = ({ planId, templateId }: { planId: Id; templateId: Id }, day: number) => ({
  plan_id: planId,
  parent_stack_id: templateId,
  lesson_number: day,
});

/** A lesson in a list, with its day, its description and its mark. */
export const LessonRow = observer(({ course, courseDay, navigation }: LessonRowProps) => {
  const styles = useStyles();
  const { lesson, day, state } = courseDay;
  const isLocked = state === 'locked';
  const name = displayName(lesson.lesson_name);
  // An empty description stays an empty string. The `!!` further down turns it into false, because
  // React Native doesn't accept a bare string inside a View, not even an empty one.
  const about = lesson.lesson_desc && displayName(lesson.lesson_desc);
  // Only today and tomorrow get a word. The empty text of the other two states also gives the
  // heading its plain style and colour.
  const dayLabel = { today: translations.today, tomorrow: translations.tomorrow, done: '', locked: '' }[
    state
  ];
  // Dropping empty parts avoids a loose dot: a lesson of today reads as its day, a dot and the
  // word for today, and a completed one as its day alone.
  const heading = [dayTitle(day), dayLabel].filter(Boolean).join(' · ');
  // The label stands in for the texts inside the pressable part, so it has to repeat them. It also
  // says that the lesson is locked, as the lock icon is outside that part.
  const labelParts = [heading, name, about, isLocked && translations.locked_lesson];
  /** Opens the lesson's page. If the lesson is locked, only says so. */
  const openLesson = () =>
    isLocked
      ? showToast(translations.locked_lesson_msg, { kind: 'info' })
      : navigation.navigate('LessonDetails', createLessonParams(course, day));
  return (
    <View style={styles.row}>
      <Press
        shade
        aria-label={labelParts.filter(Boolean).join(', ')}
        onPress={openLesson}
        style={styles.content}
      >
        <Tile tracker={isLocked ? undefined : 'diary'}>
          <AppText type="row" color={isLocked ? 'label' : 'strong'}>
            {day}
          </AppText>
        </Tile>
        <View style={styles.words}>
          <AppText type={dayLabel ? 'strongNote' : 'note'} color={dayLabel ? 'link' : undefined}>
            {heading}
          </AppText>
          <AppText type="row" color={isLocked ? 'label' : undefined}>
            {name}
          </AppText>
          {!!about && <AppText type="note">{about}</AppText>}
        </View>
      </Press>
      <View style={styles.mark}>
        {isLocked ? (
          <View style={styles.lock}>
            <Icon name="lock" size={20} color="placeholder" />
          </View>
        ) : (
          <MarkCircle
            on={state === 'done'}
            label={`${name}: ${translations.completed}`}
            disabled={course.pendingLessonId !== null}
            onPress={(isDone) => void course.mark(courseDay, isDone)}
          />
        )}
      </View>
    </View>
  );
});

/**
 * `content` has a minimum height and not a fixed one, so a long description makes the row taller.
 * `lock` is as wide as a touch target, which gives the small icon more room than its own size.
 */
const useStyles = themedStyles(({ colors, size, space }) => ({
  row: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: colors.line },
  content: {
    flex: 1,
    minHeight: size.row + space.xs,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingLeft: space.l,
    paddingVertical: space.m,
  },
  words: { flex: 1, gap: 2 },
  mark: { justifyContent: 'center', paddingHorizontal: space.s },
  lock: { width: size.touch, alignItems: 'center' },
}));
