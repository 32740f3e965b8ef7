import { useIsFocused } from '@react-navigation/native';
import { useHints } from '../sheets/useHints';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import type { ItemsStep } from './ItemsStep';

/** The delay before the first hint and the interval of the next ones, in milliseconds. */
const firstHintDelay = 4000;
const hintInterval = 9000;

/**
 * Explains to new users how to tick a row while none is ticked, until they have saved their first
 * check-in.
 */
export function useTickHint({ lines, hasContent }: ItemsStep, hasTicks: boolean): void {
  const isFocused = useIsFocused();
  const isNew = GlobalStore.showCheckInToast && isFocused;
  const isWanted = isNew && hasTicks && lines.length > 0 && !hasContent;
  useHints(isWanted ? translations.tap_checkmark : undefined, {
    delay: firstHintDelay,
    interval: hintInterval,
  });
}
