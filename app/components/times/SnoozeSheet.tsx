import { plural } from '@/i18n/plural';
import translations, { fill } from '@/i18n/translations';
import { ChipRow } from '../buttons/Chip';
import { Sheet } from '../sheets/Sheet';

/** "10 min", "2 hours": minutes below an hour, whole hours from there on. */
export function lengthText(minutes: number): string {
  if (minutes < 60) return fill(translations.min, { count: minutes });
  return plural('count_hours', minutes / 60);
}

const usual = 5;

interface SnoozeSheetProps {
  visible: boolean;
  onClose: () => void;
  /** In minutes. */
  choices: readonly number[];
  onChoose: (minutes: number) => void;
}

/** Asks when a reminder is to come again. */
export const SnoozeSheet = ({ visible, onClose, choices, onChoose }: SnoozeSheetProps) => (
  <Sheet visible={visible} onClose={onClose} title={translations.snooze_modal_label}>
    <ChipRow
      wrap
      label={translations.snooze_modal_label}
      options={choices.map((minutes) => ({ key: minutes, label: lengthText(minutes) }))}
      value={usual}
      onPress={onChoose}
    />
  </Sheet>
);
