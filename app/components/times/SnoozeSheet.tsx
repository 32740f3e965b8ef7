import { plural } from '@/i18n/plural';
import translations, { fill } from '@/i18n/translations';
import { ChipRow } from '../buttons/Chip';
import { Sheet } from '../sheets/Sheet';

/** Returns "10 min" or "2 hours". Expects whole hours from 60 minutes on. */
export function snoozeText(minutes: number): string {
  if (minutes < 60) return fill(translations.min, { count: minutes });
  return plural('count_hours', minutes / 60);
}

const defaultMinutes = 5;

interface SnoozeSheetProps {
  visible: boolean;
  onClose: () => void;
  /** In minutes. */
  choices: readonly number[];
  /** Called with the chosen minutes. The owner has to set `visible` to false. */
  onChoose: (minutes: number) => void;
}

/** Asks when a reminder should ring again. */
export const SnoozeSheet = ({ visible, onClose, choices, onChoose }: SnoozeSheetProps) => (
  <Sheet visible={visible} onClose={onClose} title={translations.snooze_modal_label}>
    <ChipRow
      wrap
      label={translations.snooze_modal_label}
      options={choices.map((minutes) => ({ key: minutes, label: snoozeText(minutes) }))}
      value={defaultMinutes}
      onPress={onChoose}
    />
  </Sheet>
);
