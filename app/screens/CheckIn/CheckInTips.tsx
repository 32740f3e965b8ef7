import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { useHints } from '@/components/sheets/useHints';
import type { CheckInStep } from '@/domain/checkIn/steps';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import type { CheckInNavigation } from './CheckIn';

/** When a tip is shown first, and how often it is repeated, in milliseconds. */
const tapTipTiming = { delay: 1_000, interval: 11_000 };
const saveTipTiming = { delay: 8_000, interval: 8_000 };

/** Returns the tip to open the tracker of the last added item: "👆 Tap Symptoms to see what you've added". */
function getTapTip(steps: readonly CheckInStep[]): string | undefined {
  const { lastAdded } = GlobalStore;
  const step = steps.find(({ kind }) => kind === (lastAdded === 'medicine' ? 'medication' : lastAdded));
  return step && `👆 ${fill(translations.see_treatment, { name: translations[step.title] })}`;
}

interface CheckInTipsProps {
  navigation: CheckInNavigation;
  steps: readonly CheckInStep[];
}

/** Shows tips during the user's first check-in: which tracker to tap, then to save. */
export const CheckInTips = observer(function CheckInTips({ navigation, steps }: CheckInTipsProps) {
  const [isFocused, setFocused] = useState(true);
  useEffect(() => {
    const cleanups = [
      navigation.addListener('focus', () => setFocused(true)),
      navigation.addListener('blur', () => setFocused(false)),
    ];
    return () => cleanups.forEach((stop) => stop());
  }, [navigation]);
  const { hasEntries } = GlobalStore.checkIn;
  const isNew = GlobalStore.showCheckInToast && isFocused;
  // The hint at the top already says what to tap.
  const tapTip = GlobalStore.lbl_chkin ? undefined : getTapTip(steps);
  const text = hasEntries ? translations.post_checkin_save : tapTip;
  useHints(isNew ? text : undefined, hasEntries ? saveTipTiming : tapTipTiming);
  return null;
});
