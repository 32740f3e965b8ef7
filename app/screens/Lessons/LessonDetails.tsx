/*
 * Shows a lesson's web page inside the app, with buttons to mark the lesson and to go on to the
 * next. LessonReader turns the route params into a Course and a day, and the address, the current
 * lesson and the next one follow from these. The address needs only the template and the day, so
 * the web page can load before the list of lessons is there. Until then the title names just the
 * day, and the button for marking is left out.
 */
import { makeAutoObservable } from 'mobx';
import { observer } from 'mobx-react';
import { Component } from 'react';
import { Button, IconButton } from '@/components/buttons/Button';
import type { ScreenProps } from '@/components/pages/navigation';
import { EmbeddedPage, PageLoad } from '@/components/pages/EmbeddedPage';
import { Screen } from '@/components/pages/Screen';
import type { ScreenParams } from '@/domain/catalogues/route';
import { displayName } from '@/domain/catalogues/displayName';
import { findLessonLink } from '@/domain/plans/lessonLinks';
import { lessonPageUrl } from '@/domain/plans/lessons';
import translations, { fill } from '@/i18n/translations';
import { openAddress } from '@/platform/openAddress';
import GlobalStore from '@/store/GlobalStore';
import { openTracker } from '@/store/openTracker';
import { Course, type CourseDay } from './Course';
import { dayTitle } from './LessonRow';

/** The lesson on the screen, and the next one. */
class LessonReader {
  readonly course: Course;
  /**
   * Belongs to one address. The button for marking appears only once this says that the address is
   * shown.
   */
  load = new PageLoad();
  day: number;

  constructor({ plan_id, parent_stack_id, lesson_number }: ScreenParams['LessonDetails']) {
    this.course = new Course(Number(plan_id), Number(parent_stack_id));
    // Counts from 1. A missing number, 0 or text that is no number opens the first lesson.
    this.day = Number(lesson_number) || 1;
    // `course` is left out because it is never replaced and observes its own fields. `autoBind`
    // lets `render` take `showNext` off the object and pass it on as a handler.
    makeAutoObservable(this, { course: false }, { autoBind: true, deep: false });
  }

  get address(): string {
    return lessonPageUrl(this.course.templateId, this.day);
  }

  get current(): CourseDay | undefined {
    // Day 3 is at index 2. Undefined while the lessons are not there, or if the day is past the
    // last one.
    return this.course.days[this.day - 1];
  }

  get next(): CourseDay | undefined {
    return this.course.findOpenLessonAfter(this.day);
  }

  /**
   * Both fields change in one action, so no render sees the new day with the old page's load. The
   * button for this is shown only while `next` exists.
   */
  showNext() {
    this.day += 1;
    this.load = new PageLoad();
  }
}

/** The page of a lesson. Its links open screens of the app. */
class LessonDetails extends Component<ScreenProps<'LessonDetails'>> {
  /**
   * Created once from the first params. After that, only `showNext` changes the day.
   */
  lesson = new LessonReader(this.props.route.params);

  componentDidMount() {
    void this.lesson.course.refresh();
  }

  /**
   * An arrow function, so that `this` still holds when EmbeddedPage calls it. Addresses without a
   * match in the app go to `openAddress`, links to a tracker open that tracker, and the rest
   * navigate to a route.
   */
  openLink = (address: string) => {
    const { navigation } = this.props;
    const { planId } = this.lesson.course;
    const link = findLessonLink(address, { planId, currentPlan: GlobalStore.user_default_plan });
    if (!link) return void openAddress(address);
    if ('tracker' in link) return void openTracker(navigation, link.tracker, { planId });
    // Has to run before `navigate`, so that it is done when the Reports page opens.
    if (link.route === 'Reports') GlobalStore.setRouteLogs(true);
    navigation.navigate(link.route, link.params);
  };

  /** Shows the lesson's web page. Once it is loaded, the user can mark the lesson as completed. */
  render() {
    const { course, load, day, address, current, next, showNext } = this.lesson;
    const total = course.days.length;
    // Day 3 of a course with ten lessons fills in 3 and 10.
    const title = total > 0 ? fill(translations.lesson_day_of, { day, all: total }) : dayTitle(day);
    const name = displayName(current?.lesson.lesson_name);
    return (
      <Screen
        back
        scroll={false}
        title={title}
        subtitle={name}
        actions={next && <IconButton icon="next" label={translations.lesson_next} onPress={showNext} />}
        action={load.isShown(address) && current && <DoneButton course={course} courseDay={current} />}
      >
        <EmbeddedPage
          key={address}
          load={load}
          address={address}
          title={name || title}
          onLink={this.openLink}
          dark={Boolean(GlobalStore.isDark)}
        />
      </Screen>
    );
  }
}
export default observer(LessonDetails);

const DoneButton = observer(({ course, courseDay }: { course: Course; courseDay: CourseDay }) => {
  // One button serves both ways: it reopens a completed lesson and completes any other. It is busy
  // while any lesson of the course is being marked, because `mark` ignores calls in that time.
  const isDone = courseDay.state === 'done';
  return (
    <Button
      kind={isDone ? 'quiet' : 'main'}
      icon={isDone ? 'undo' : 'check'}
      text={isDone ? translations.lesson_open_again : translations.lesson_mark_done}
      busy={course.pendingLessonId !== null}
      disabled={courseDay.state === 'locked'}
      onPress={() => course.mark(courseDay, !isDone)}
    />
  );
});
