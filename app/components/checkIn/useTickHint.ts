import { useIsFocused } from '@react-navigation/native';
import { useHints } from '../sheets/useHints';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import type { ItemsStep } from './ItemsStep';

/** How long a new person may look at the rows before they are told what to do, and how often, in milliseconds. */
const firstHint = 4000;
const nextHints = 9000;

/** Until their first check-in is posted, a person who ticks nothing hears how a row is logged. */
export function useTickHint({ lines, hasContent }: ItemsStep, hasTicks: boolean): void {
  const isInFront = useIsFocused();
  const isNew = GlobalStore.showCheckInToast && isInFront;
  const isWanted = isNew && hasTicks && lines.length > 0 && !hasContent;
  useHints(isWanted ? translations.tap_checkmark : undefined, { delay: firstHint, interval: nextHints });
}
