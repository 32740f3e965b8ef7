/*
 * Opens a question sheet after a short wait, and its yes leads to the AddCaregiver screen. Store
 * values and props collapse into one flag, which starts and cancels the timer, while local state
 * keeps the sheet open.
 */
import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import type { Navigation } from '@/components/pages/navigation';
import { Question } from '@/components/sheets/Question';
import type { ReportsParams } from '@/domain/catalogues/route';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

/** Long enough to see the first entry. */
const pause = 3000;

interface TeamOfferProps {
  params: ReportsParams | undefined;
  isShown: boolean;
  navigation: Navigation;
}

/** During the first steps, once: whoever has nobody in their care team may add somebody. */
export const TeamOffer = observer(({ params, isShown, navigation }: TeamOfferProps) => {
  const [isAsking, setAsking] = useState(false);
  const { isTutorial, caregiverShown, caregivers } = GlobalStore;
  const isDue =
    isShown && isTutorial && !caregiverShown && caregivers.length === 0 && !!params && !params.isRatting;
  useEffect(() => {
    if (!isDue) return undefined;
    const timer = setTimeout(() => {
      setAsking(true);
      // Recorded when the question opens, not when it is answered. The flag then turns false, but
      // the sheet stays, as it depends on `isAsking`.
      void GlobalStore.setCaregiverShown(true);
    }, pause);
    // Leaving within the three seconds cancels the question unrecorded, so a later visit waits
    // again.
    return () => clearTimeout(timer);
  }, [isDue]);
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
