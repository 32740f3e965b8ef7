import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { showToast } from '@/components/Toast';
import { trackerOfKind, type TrackerKind } from '@/domain/trackers';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import type { CheckInNavigation } from './CheckIn';

/** How often the first steps are told, in milliseconds. */
const whatToTapEvery = 11_000;
const toPostEvery = 8_000;

const tappedFirst: Record<string, TrackerKind> = { medicine: 'medication' };

/** "👇 Tap Symptoms to see what you've added": the tracker of the item that the person added last. */
function whatToTap(): string | undefined {
  const { lastAdded } = GlobalStore;
  if (!lastAdded) return undefined;
  const { title } = trackerOfKind(tappedFirst[lastAdded] ?? (lastAdded as TrackerKind)) ?? {};
  return title && `👇 ${translations.tap} ${translations[title]} ${translations.see_treatment}`;
}

/** Leads a new person through their first check-in: what to tap, then that it wants to be saved. */
export const CheckInTips = observer(function CheckInTips({ navigation }: { navigation: CheckInNavigation }) {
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
  useEffect(() => {
    if (!isWanted) return;
    const say = () => {
      const text = hasEntries ? `✅ ${translations.post_checkin_save}` : whatToTap();
      if (text) showToast(text, { kind: 'info', aboveAction: hasEntries });
    };
    if (!hasEntries) say();
    const timer = setInterval(say, hasEntries ? toPostEvery : whatToTapEvery);
    return () => clearInterval(timer);
  }, [isWanted, hasEntries]);
  return null;
});
