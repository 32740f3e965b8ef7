import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import type { Navigation } from '@/components/pages/navigation';
import { Question } from '@/components/sheets/Question';
import type { ReportsParams } from '@/domain/catalogues/route';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

/** Lets the user see their first entry before the question covers it. */
const questionDelayMs = 3000;

interface CareTeamQuestionProps {
  params: ReportsParams | undefined;
  isShown: boolean;
  navigation: Navigation;
}

/** Asks once during the first steps whether to add a caregiver, if the user has none. */
export const CareTeamQuestion = observer(({ params, isShown, navigation }: CareTeamQuestionProps) => {
  const [isAsking, setAsking] = useState(false);
  const { isTutorial, caregiverShown, caregivers } = GlobalStore;
  const shouldAsk =
    isShown && isTutorial && !caregiverShown && caregivers.length === 0 && !!params && !params.isRatting;
  useEffect(() => {
    if (!shouldAsk) return undefined;
    const timer = setTimeout(() => {
      setAsking(true);
      void GlobalStore.setCaregiverShown(true);
    }, questionDelayMs);
    return () => clearTimeout(timer);
  }, [shouldAsk]);
  return (
    <Question
      visible={isAsking}
      title={translations.careteam_offer}
      text={translations.today_why_careteam}
      no={translations.not_now}
      yes={translations.addcaregiver}
      onYes={() => navigation.navigate('AddCaregiver')}
      onClose={() => setAsking(false)}
    />
  );
});
