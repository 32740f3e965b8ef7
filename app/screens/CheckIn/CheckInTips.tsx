import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { showToast } from '@/components/sheets/Toast';
import type { CheckInStep } from '@/domain/checkIn/steps';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import type { CheckInNavigation } from './CheckIn';

/** How often the first steps are told, in milliseconds. */
const whatToTapEvery = 11_000;
const toPostEvery = 8_000;

/** "👇 Tap Symptoms to see what you've added": the tracker of the item that the person added last. */
function whatToTap(steps: readonly CheckInStep[]): string | undefined {
  const { lastAdded } = GlobalStore;
  const step = steps.find(({ kind }) => kind === (lastAdded === 'medicine' ? 'medication' : lastAdded));
  return step && `👇 ${fill(translations.see_treatment, { name: translations[step.title] })}`;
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
  const isWanted = GlobalStore.showCheckInToast && isFocused && !GlobalStore.info_pop_journal;
  const { hasEntries } = GlobalStore.checkIn;
  const text = hasEntries ? translations.post_checkin_save : whatToTap(steps);
  useEffect(() => {
    if (!isWanted || !text) return;
    const say = () => showToast(text, { kind: hasEntries ? 'done' : 'info', aboveAction: hasEntries });
    if (!hasEntries) say();
    const timer = setInterval(say, hasEntries ? toPostEvery : whatToTapEvery);
    return () => clearInterval(timer);
  }, [isWanted, hasEntries, text]);
  return null;
});
