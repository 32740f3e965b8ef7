import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { useHints } from '@/components/sheets/useHints';
import type { CheckInStep } from '@/domain/checkIn/steps';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import type { CheckInNavigation } from './CheckIn';

/** How often the first steps are told, in milliseconds. */
const toTap = { delay: 1_000, interval: 11_000 };
const toPost = { delay: 8_000, interval: 8_000 };

/** "👆 Tap Symptoms to see what you've added": the tracker of the item that the person added last. */
function whatToTap(steps: readonly CheckInStep[]): string | undefined {
  const { lastAdded } = GlobalStore;
  const step = steps.find(({ kind }) => kind === (lastAdded === 'medicine' ? 'medication' : lastAdded));
  return step && `👆 ${fill(translations.see_treatment, { name: translations[step.title] })}`;
}

interface CheckInTipsProps {
  navigation: CheckInNavigation;
  steps: readonly CheckInStep[];
}

/** Leads a new person through their first check-in: what to tap, then that it wants to be saved. */
export const CheckInTips = observer(function CheckInTips({ navigation, steps }: CheckInTipsProps) {
  const [isFocused, setFocused] = useState(true);
  useEffect(() => {
    const stops = [
      navigation.addListener('focus', () => setFocused(true)),
      navigation.addListener('blur', () => setFocused(false)),
    ];
    return () => stops.forEach((stop) => stop());
  }, [navigation]);
  const { hasEntries } = GlobalStore.checkIn;
  const isNew = GlobalStore.showCheckInToast && isFocused;
  // The card at the top says the same of the first touch.
  const whatNow = GlobalStore.lbl_chkin ? undefined : whatToTap(steps);
  const text = hasEntries ? translations.post_checkin_save : whatNow;
  useHints(isNew ? text : undefined, hasEntries ? toPost : toTap);
  return null;
});
