import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { Card } from '@/components/look/Card';
import type { StackNavigation } from '@/components/pages/navigation';
import { Section } from '@/components/lists/Section';
import { apiEndpoints } from '@/config/apiEndpoints';
import { findPlansWithLessonsToday } from '@/domain/plans/lessons';
import { planName } from '@/domain/plans/planList';
import type { Id } from '@/domain/records/records';
import { joinWithCommas } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { record } from '@/store/records';
import { Course, findTemplateId } from './Course';
import { LessonRow } from './LessonRow';

/** Today's lesson of each plan that has lessons, below the day's reminders. Finished courses are hidden. */
export const TodayLessons = observer(() => {
  if (!GlobalStore.showLesson) return null;
  const plans = findPlansWithLessonsToday(
    record(apiEndpoints.GET_PLAN_LIST_STACK),
    GlobalStore.user_default_plan,
  );
  return plans.map((plan) => {
    const templateId = findTemplateId(plan.id)!;
    const name = plans.length > 1 ? planName({ name: String(plan.name) }) : undefined;
    return <LessonsOfPlan key={`${plan.id} ${templateId}`} planId={plan.id} {...{ templateId, name }} />;
  });
});

interface LessonsOfPlanProps {
  planId: Id;
  templateId: Id;
  /** The plan's name, if several plans have lessons. */
  name?: string;
}

const LessonsOfPlan = observer(({ planId, templateId, name }: LessonsOfPlanProps) => {
  const navigation = useNavigation<StackNavigation>();
  const [course] = useState(() => new Course(planId, templateId));
  useEffect(() => {
    void course.refresh();
    return navigation.addListener('focus', () => void course.refresh());
  }, [course, navigation]);
  if (course.today.length === 0) return null;
  return (
    <>
      <Section
        title={name ?? translations.lesson_of_today}
        icon={name === undefined ? undefined : 'book'}
        action={{
          text: translations.See_All,
          label: `${translations.See_All}: ${joinWithCommas([translations.lessons_header, name])}`,
          onPress: () => navigation.navigate('GuideLessons', { plan_id: planId }),
        }}
      />
      <Card>
        {course.today.map((day) => (
          <LessonRow key={day.lesson.id} course={course} courseDay={day} navigation={navigation} />
        ))}
      </Card>
    </>
  );
});
