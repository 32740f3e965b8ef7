import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { Card } from '@/components/look/Card';
import type { StackNavigation } from '@/components/pages/navigation';
import { Section } from '@/components/lists/Section';
import type { Id } from '@/domain/records/records';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { Course, templateOf } from './Course';
import { LessonRow } from './LessonRow';

/** The current plan's lesson of today, below the day. Somebody who has finished the course sees nothing of it. */
export const TodayLessons = observer(() => {
  const planId = GlobalStore.user_default_plan;
  const templateId = templateOf(planId);
  if (planId === null || !templateId || !GlobalStore.showLesson) return null;
  return <LessonOfToday key={`${planId} ${templateId}`} planId={planId} templateId={templateId} />;
});

const LessonOfToday = observer(({ planId, templateId }: { planId: Id; templateId: Id }) => {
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
        title={translations.lesson_of_today}
        action={{
          text: translations.See_All,
          label: `${translations.See_All}: ${translations.lessons_header}`,
          onPress: () => navigation.navigate('GuideLessons', { plan_id: planId }),
        }}
      />
      <Card>
        {course.today.map((day) => (
          <LessonRow key={day.lesson.id} course={course} of={day} navigation={navigation} />
        ))}
      </Card>
    </>
  );
});
