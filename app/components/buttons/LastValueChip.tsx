import translations, { fill } from '@/i18n/translations';
import { announce } from '@/platform/announce';
import { Chip } from './Chip';

interface LastValueChipProps {
  /** "5", "2 tablets" */
  value: string;
  onPress: () => void;
}

/** "Last time 5": enters the value of the last entry. It then disappears, so it tells screen readers the value. */
export const LastValueChip = ({ value, onPress }: LastValueChipProps) => (
  <Chip
    role="button"
    label={fill(translations.checkin_last_time, { value })}
    onPress={() => {
      onPress();
      announce(value);
    }}
  />
);
